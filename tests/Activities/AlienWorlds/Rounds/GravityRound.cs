namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the gravity scene: throws and drops figures and toys in weightlessness, on the moon and on a heavy planet.
/// </summary>
sealed class GravityRound() : Round("AlienWorlds/Gravity")
{
    protected override void Play()
    {
        var game = Require<SceneController_ZGRV>();
        var crashed = ListenFor("rocks_fall");
        AstronautTottle? FindFreeAstronaut() => All<AstronautTottle>().Find(tottle => CanTouch(tottle) && !tottle.IsDragging);
        GoTo(GravityState.Zero);
        Wait(2.5f);
        Show("Nothing weighs anything");
        var flier = Until("somebody is there to be thrown", FindFreeAstronaut);
        Flick(flier, AnyOf(-.5f, .5f), .1f);
        Wait(.7f);
        Show("Wheee!");
        var toy = Until("a thing floats by", () => All<GravityProp>().Find(prop => !prop.IsAttached && CanTouch(prop)));
        Drag(toy, onto: Target.OnScreen(.4f, .55f));
        Wait(1);
        GoTo(GravityState.Low);
        Wait(1.3f);
        Show("On the moon all things sink slowly");
        var sinker = Until("somebody is there to be lifted", FindFreeAstronaut);
        Drag(sinker, onto: Target.OnScreen(.55f, .6f));
        Wait(1);
        Show("like feathers");
        GoTo(GravityState.Heavy);
        Wait(.55f);
        Show("Bump! Here everything is heavy");
        Reward("all things came down", crashed);
        Wait(2);
        GoTo(GravityState.Normal);
        Wait(2);
        Show("Home again");
    }

    void GoTo(GravityState gravity)
    {
        var game = Require<SceneController_ZGRV>();
        Until($"the place is {gravity}", () => game.Gravity == gravity, () =>
        {
            int buttonIndex = Array.IndexOf(game.choices, gravity);
            Tap(game.panel.buttons[buttonIndex]);
        });
    }
}
