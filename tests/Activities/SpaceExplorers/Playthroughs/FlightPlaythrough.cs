namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the space flight: taps the shuttle until it flies on to the next scene.</summary>
sealed class FlightPlaythrough() : Playthrough("SpaceExplorers/Flight")
{
    protected override SceneNavigator CreateNavigator() => new FlightNavigator(SceneName);

    protected override void Play()
    {
        var shuttle = Require<FlyingSceneController>().shuttle;
        WaitUntil("the shuttle waits for a finger", () => !IsInScene || shuttle.IsInteractive);
        if (IsInScene) TakeScreenshot("Here they are, and they wave");
        RepeatUntil("the shuttle flies on", () => !IsInScene, () =>
        {
            if (!shuttle.IsInteractive) return;
            Tap(shuttle);
            Wait(.45f);
            if (IsInScene) TakeScreenshot("Look what it can do");
            Wait(.8f);
            if (IsInScene) TakeScreenshot("And back again");
        });
        WaitForReward("the camera follows it", () => !IsInScene);
    }

    /// <summary>
    /// Scene navigator for tests of the flight between two scenes. The flight is not listed in the play time report for parents.
    /// </summary>
    sealed class FlightNavigator(string place) : SubSceneNavigator(place)
    {
        public override bool IsListedInReport => false;
    }
}
