namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the launch pad: boards two astronauts, loads three items, and launches the shuttle.</summary>
sealed class LaunchPlaythrough() : ShuttlePlaythrough("SpaceExplorers/Launch")
{
    BO_SceneController game = null!;

    protected override void Play()
    {
        game = Require<BO_SceneController>();
        StandShuttleUp();
        RepeatInSceneUntil("two friends are on board", () => game.IsAstronautsLoaded, BoardAstronaut);
        WaitInSceneUntil("the cart is here", () => game.IsPropsLoaded || game.cart.IsUnloading);
        // Waits while the driver waves and the cargo jumps.
        if (IsInScene) Wait(8.5f);
        RepeatInSceneUntil("three things are on board", () => game.IsPropsLoaded, LoadItem);
        Launch();
        WaitForReward("the camera follows them", () => !IsInScene);
    }

    void StandShuttleUp()
    {
        RepeatInSceneUntil("the shuttle stands", () => game.IsShuttleStanding, () =>
        {
            if (game.CanStandUp) Tap(game.spaceShuttle);
        });
        TakeScreenshotAfter(seconds: 2.2f, "Up it stands, and opens its doors");
        // An astronaut waves eight seconds after the tap.
        TakeScreenshotAfter(seconds: 6.4f, "Take me along!");
    }

    void BoardAstronaut()
    {
        var astronaut = FindAll<BO_Astronaut>().Find(candidate => CanTouch(candidate) && candidate.IsIdle());
        if (astronaut is null) return;
        if (game.LoadedAstronauts == 0) DragAboard(astronaut);
        else CallAboard(astronaut);
        Wait(.8f);
    }

    void DragAboard(BO_Astronaut astronaut)
    {
        Drag(astronaut, onto: game.ShuttlePeg);
        Wait(.05f);
        if (IsInScene) TakeScreenshot("In you go");
    }

    void CallAboard(BO_Astronaut astronaut)
    {
        Tap(astronaut);
        Wait(.66f);
        if (IsInScene) TakeScreenshot("And you: hop!");
    }

    void LoadItem()
    {
        var item = FindAll<BO_Cargo>().Find(cargo => cargo.IsWaiting && CanTouch(cargo));
        if (item is null || !game.cart.IsUnloading) return;
        if (PickRandom(true, false)) Drag(item, onto: game.ShuttlePeg);
        else Tap(item);
        Wait(.4f);
        if (IsInScene) TakeScreenshot("That must come along");
        Wait(.5f);
    }

    void Launch()
    {
        var panel = game.panelController;
        WaitInSceneUntil("the countdown has begun", () => game.blastOff.AreEnginesRunning);
        TakeScreenshotAfter(seconds: 1.3f, "Five, four, three …");
        RepeatInSceneUntil("the button is pressed", () => panel.IsLaunched, () =>
        {
            if (panel.IsReady) Tap(panel.launchButton);
        });
        TakeScreenshotAfter(seconds: 1.9f, "Blast-off!");
        TakeScreenshotAfter(seconds: 1.4f, "Through the clouds");
        TakeScreenshotAfter(seconds: 1.2f, "and up to the stars");
    }
}
