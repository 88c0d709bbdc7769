namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the space flight: taps the shuttle until it flies on to the next scene.</summary>
sealed class FlightRound() : Round("SpaceExplorers/Flight")
{
    protected override Tour NewTour() => new UnreportedTour(SceneName);

    protected override void Play()
    {
        var shuttle = Require<FlyingSceneController>().shuttle;
        WaitUntil("the shuttle waits for a finger", () => !IsInScene || shuttle.IsInteractive);
        if (IsInScene) Show("Here they are, and they wave");
        Until("the shuttle flies on", () => !IsInScene, () =>
        {
            if (!shuttle.IsInteractive) return;
            Tap(shuttle);
            Wait(.45f);
            if (IsInScene) Show("Look what it can do");
            Wait(.8f);
            if (IsInScene) Show("And back again");
        });
        Reward("the camera follows it", () => !IsInScene);
    }

    /// <summary>Tour for the flight between two scenes, whose play time is not reported to parents.</summary>
    sealed class UnreportedTour(string place) : RowTour(place)
    {
        public override bool IsReported => false;
    }
}
