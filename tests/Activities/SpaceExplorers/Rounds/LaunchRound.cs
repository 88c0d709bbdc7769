namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the launch pad: boards two astronauts, loads three items, and launches the shuttle.</summary>
sealed class LaunchRound() : Round("SpaceExplorers/Launch")
{
    protected override void Play()
    {
        var game = Require<BO_SceneController>();
        var panel = game.panelController;
        Until("the shuttle stands", () => !IsInScene || game.HasStandupShuttle, () =>
        {
            if (game.CanStandUp) Tap(game.spaceShuttle);
        });
        if (IsInScene) Wait(2.2f);
        if (IsInScene) Show("Up it stands, and opens its doors");
        // An astronaut waves eight seconds after the tap.
        if (IsInScene) Wait(6.4f);
        if (IsInScene) Show("Take me along!");
        Until("two friends are on board", () => !IsInScene || game.IsAstronautsLoaded, () =>
        {
            if (All<BO_Astronaut>().Find(astronaut => CanTouch(astronaut) && astronaut.IsIdle()) is not { } next) return;
            bool isFirst = game.LoadedAstronauts == 0;
            if (isFirst) Drag(next, onto: game.ShuttlePeg);
            else Tap(next);
            Wait(isFirst ? .05f : .66f);
            if (IsInScene) Show(isFirst ? "In you go" : "And you: hop!");
            Wait(.8f);
        });
        WaitUntil("the cart is here", () => !IsInScene || game.IsPropsLoaded || game.cart.IsUnloading);
        // Meanwhile the driver waves, and the cargo jumps.
        if (IsInScene) Wait(8.5f);
        Until("three things are on board", () => !IsInScene || game.IsPropsLoaded, () =>
        {
            if (All<BO_Cargo>().Find(cargo => cargo.IsWaiting && CanTouch(cargo)) is not { } next || !game.cart.IsUnloading) return;
            if (AnyOf(true, false)) Drag(next, onto: game.ShuttlePeg);
            else Tap(next);
            Wait(.4f);
            if (IsInScene) Show("That must come along");
            Wait(.5f);
        });
        WaitUntil("the countdown has begun", () => !IsInScene || game.blastOff.HasCalledLaunch);
        if (IsInScene) Wait(1.3f);
        if (IsInScene) Show("Five, four, three …");
        Until("the button is pressed", () => !IsInScene || panel.IsLaunched, () =>
        {
            if (panel.IsReady) Tap(panel.launchButton);
        });
        if (IsInScene) Wait(1.9f);
        if (IsInScene) Show("Blast-off!");
        if (IsInScene) Wait(1.4f);
        if (IsInScene) Show("Through the clouds");
        if (IsInScene) Wait(1.2f);
        if (IsInScene) Show("and up to the stars");
        Reward("the camera follows them", () => !IsInScene);
    }
}
