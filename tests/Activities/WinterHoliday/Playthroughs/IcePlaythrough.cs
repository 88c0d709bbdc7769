namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of the ice rink: taps skaters until one does a trick, two spin together and one falls. Also drags a skater, and
/// makes a resting skater get going again.
/// </summary>
sealed class IcePlaythrough() : Playthrough("WinterHoliday/Ice")
{
    Skater[] skaters = [];

    protected override void Play()
    {
        skaters = Require<SkateController>().skaters;
        var havePairsSpun = Watch(() => skaters.Any(IsSpinningInPair));
        var hasFallen = Watch(() => skaters.Any(static skater => skater.IsSliding));
        RepeatUntil("somebody does a trick", () => skaters.Any(static skater => skater.IsDoingSoloTrick), TapSkater);
        TakeScreenshot("A trick");
        RepeatUntil("two spin hand in hand", havePairsSpun, TapSkater, timeout: 90);
        RepeatUntil("one has been set down elsewhere", Watch(() => skaters.Any(static skater => skater.IsInAir)), DragSkaterAcross);
        RepeatUntil("somebody has fallen", hasFallen, TapSkater, timeout: 120);
        WakeRestingSkater();
        WaitForReward("everybody is on the lake",
            () => skaters.All(skater => Vector3.Distance(skater.Transform.Position, default) < 6), timeout: 20);
    }

    static bool IsSpinningInPair(Skater skater) => skater.IsDoingTrick;

    void TapSkater()
    {
        // Resting skaters come first, because a trick for two needs two moving skaters.
        var next = skaters.Where(skater => CanTouch(skater))
            .OrderBy(static skater => skater.IsSkating)
            .ThenBy(static skater => skater.Transform.Position.Z)
            .FirstOrDefault();
        if (next is not null) Tap(next);
        Wait(1.2f);
    }

    /// <summary>Drags a skater to the other side of the lake.</summary>
    void DragSkaterAcross()
    {
        var skater = skaters.FirstOrDefault(candidate => candidate.IsSkating && !candidate.IsDoingTrick && CanTouch(candidate));
        if (skater is null) return;
        float targetX = skater.Transform.Position.X > 0 ? -2 : 2;
        Drag(skater, onto: Target.Point(() => new(targetX, 1.4f, skater.Transform.Position.Z), "the other side"));
    }

    void WakeRestingSkater()
    {
        var resting = RepeatUntil("somebody has stopped, and waves",
            () => skaters.FirstOrDefault(static skater => skater.IsWaving() && !skater.IsSkating), timeout: 90);
        TakeScreenshot("A skater who wants to be played with");
        RepeatUntil("the skater sets off again", () => resting.IsSkating, () =>
        {
            // Another resting skater may cover the first one.
            var visible = CanTouch(resting) ? resting : skaters.FirstOrDefault(skater => !skater.IsSkating && CanTouch(skater));
            if (visible is not null) Tap(visible);
        });
    }
}
