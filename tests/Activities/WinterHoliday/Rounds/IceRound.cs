namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of the ice rink: taps skaters until one does a trick, two spin together and one falls. Also drags a skater, and
/// makes a resting one skate again.
/// </summary>
sealed class IceRound() : Round("WinterHoliday/Ice")
{
    protected override void Play()
    {
        var skaters = Require<SkateController>().skaters;
        var hasSpun = Watch(() => skaters.Any(static skater => skater.IsDoingTrick));
        var hasFallen = Watch(() => skaters.Any(static skater => skater.IsSliding));
        bool DoesTrick(Skater skater) => skater.animator.CurrentState()?.Trigger == "DoSkateTrick";
        Until("somebody does a trick", () => skaters.Any(DoesTrick), () => TapSkater());
        Show("A trick");
        Until("two spin hand in hand", hasSpun, () => TapSkater(), atMost: 90);
        Until("one has been set down elsewhere", Watch(() => skaters.Any(static skater => skater.IsInAir)), () =>
        {
            if (skaters.FirstOrDefault(skater => skater.IsSkating && !skater.IsDoingTrick && CanTouch(skater)) is not { } skater) return;
            float side = skater.Transform.Position.X > 0 ? -2 : 2;
            Drag(skater, onto: Target.Point(() => new(side, 1.4f, skater.Transform.Position.Z), "the other side"));
        });
        Until("somebody has fallen", hasFallen, () => TapSkater(), atMost: 120);
        var resting = Until("somebody has stopped, and waves",
            () => skaters.FirstOrDefault(static skater => skater.IsWaving() && !skater.IsSkating), atMost: 90);
        Show("A skater who wants to be played with");
        Until("the skater sets off again", () => resting.IsSkating, () =>
        {
            // Another resting skater may cover this one.
            var visible = CanTouch(resting) ? resting : skaters.FirstOrDefault(skater => !skater.IsSkating && CanTouch(skater));
            if (visible is not null) Tap(visible);
        });
        Reward("everybody is on the lake",
            () => skaters.All(skater => Vector3.Distance(skater.Transform.Position, default) < 6), atMost: 20);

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
    }
}
