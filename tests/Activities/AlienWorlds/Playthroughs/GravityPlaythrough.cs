namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the gravity scene: throws and drops figures and objects in zero gravity, on the moon and on a high-gravity
/// planet.
/// </summary>
sealed class GravityPlaythrough() : Playthrough("AlienWorlds/Gravity")
{
    SceneController_ZGRV game = null!;

    protected override void Play()
    {
        game = Require<SceneController_ZGRV>();
        var haveRocksFallen = ListenFor("rocks_fall");
        PlayInOpenSpace();
        PlayOnMoon();
        GoTo(GravityState.Heavy);
        Wait(.55f);
        TakeScreenshot("Bump! Here everything is heavy");
        WaitForReward("all things came down", haveRocksFallen);
        Wait(2);
        GoTo(GravityState.Normal);
        Wait(2);
        TakeScreenshot("Home again");
    }

    void PlayInOpenSpace()
    {
        GoTo(GravityState.Zero);
        Wait(2.5f);
        TakeScreenshot("Nothing weighs anything");
        var astronaut = RepeatUntil("somebody is there to be thrown", FindFreeAstronaut);
        Flick(astronaut, PickRandom(-.5f, .5f), .1f);
        Wait(.7f);
        TakeScreenshot("Wheee!");
        var prop = RepeatUntil("a thing floats by", () => FindAll<GravityProp>().Find(prop => !prop.IsAttached && CanTouch(prop)));
        Drag(prop, onto: Target.OnScreen(.4f, .55f));
        Wait(1);
    }

    void PlayOnMoon()
    {
        GoTo(GravityState.Low);
        Wait(1.3f);
        TakeScreenshot("On the moon all things sink slowly");
        var astronaut = RepeatUntil("somebody is there to be lifted", FindFreeAstronaut);
        Drag(astronaut, onto: Target.OnScreen(.55f, .6f));
        Wait(1);
        TakeScreenshot("like feathers");
    }

    AstronautTottle? FindFreeAstronaut() => FindAll<AstronautTottle>().Find(astronaut => CanTouch(astronaut) && !astronaut.IsDragging);

    void GoTo(GravityState gravity)
    {
        int buttonIndex = Array.IndexOf(game.choices, gravity);
        RepeatUntil($"the place is {gravity}", () => game.Gravity == gravity, () => Tap(game.panel.buttons[buttonIndex]));
    }
}
