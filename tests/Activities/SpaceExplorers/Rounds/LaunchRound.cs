namespace Mobbi.SpaceExplorers.Tests;

sealed class LaunchRound() : Round("SpaceExplorers/Launch")
{
    protected override void Play()
    {
        var game = Require<BO_SceneController>();
        var panel = game.panelController;
        Until("the shuttle stands", () => !IsHere || game.HasStandupShuttle, () =>
        {
            if (game.CanStandUp) Tap(game.spaceShuttle);
        });
        if (IsHere) Wait(2.2f);
        if (IsHere) Show("Up it stands, and opens its doors");
        // An astronaut waves eight seconds after the tap.
        if (IsHere) Wait(6.4f);
        if (IsHere) Show("Take me along!");
        Until("two friends are on board", () => !IsHere || game.IsAstronautsLoaded, () =>
        {
            if (All<BO_Astronaut>().Find(astronaut => CanTouch(astronaut) && astronaut.IsIdle()) is not { } next) return;
            bool isFirst = game.LoadedAstronauts == 0;
            if (isFirst) Drag(next, onto: game.ShuttlePeg);
            else Tap(next);
            Wait(isFirst ? .05f : .66f);
            if (IsHere) Show(isFirst ? "In you go" : "And you: hop!");
            Wait(.8f);
        });
        WaitUntil("the cart is here", () => !IsHere || game.IsPropsLoaded || game.cart.IsUnloading);
        // Meanwhile the driver waves, and the cargo jumps.
        if (IsHere) Wait(8.5f);
        Until("three things are on board", () => !IsHere || game.IsPropsLoaded, () =>
        {
            if (All<BO_Cargo>().Find(cargo => cargo.IsWaiting && CanTouch(cargo)) is not { } next || !game.cart.IsUnloading) return;
            if (AnyOf(true, false)) Drag(next, onto: game.ShuttlePeg);
            else Tap(next);
            Wait(.4f);
            if (IsHere) Show("That must come along");
            Wait(.5f);
        });
        WaitUntil("the countdown has begun", () => !IsHere || game.blastOff.HasCalledLaunch);
        if (IsHere) Wait(1.3f);
        if (IsHere) Show("Five, four, three …");
        Until("the button is pressed", () => !IsHere || panel.IsLaunched, () =>
        {
            if (panel.IsReady) Tap(panel.btnLaunch);
        });
        if (IsHere) Wait(1.9f);
        if (IsHere) Show("Blast-off!");
        if (IsHere) Wait(1.4f);
        if (IsHere) Show("Through the clouds");
        if (IsHere) Wait(1.2f);
        if (IsHere) Show("and up to the stars");
        Reward("the camera follows them", () => !IsHere);
    }
}
