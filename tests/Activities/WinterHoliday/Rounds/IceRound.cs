namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Taps a skater for a trick, waits until two spin and one falls, sets one down elsewhere, and lets them all come to rest.
/// </summary>
sealed class IceRound() : Round("WinterHoliday/Ice")
{
    protected override void Play()
    {
        var skaters = Require<SkateController>().skaters;
        var spun = Watch(() => skaters.Any(skater => skater.IsDoingTrick));
        var fell = Watch(() => skaters.Any(skater => skater.IsSliding));
        bool DoesTrick(Skater skater) => skater.animator.State()?.Trigger == "DoSkateTrick";
        Until("somebody does a trick", () => skaters.Any(DoesTrick), () => TapOne());
        Show("A trick");
        Until("two spin hand in hand", spun, () => TapOne(), atMost: 90);
        Until("one has been set down elsewhere", Watch(() => skaters.Any(skater => skater.IsInAir)), () =>
        {
            if (skaters.FirstOrDefault(skater => skater.IsSkating && !skater.IsDoingTrick && CanTouch(skater)) is not { } skater) return;
            float side = skater.Transform.Position.X > 0 ? -2 : 2;
            Drag(skater, onto: Target.Point(() => new(side, 1.4f, skater.Transform.Position.Z), "the other side"));
        });
        Until("somebody has fallen", fell, () => TapOne(), atMost: 120);
        var resting =
            Until("somebody has stopped, and waves", () => skaters.FirstOrDefault(skater => skater.IsWaving() && !skater.IsSkating),
            atMost: 90);
        Show("A skater who wants to be played with");
        Until("the skater sets off again", () => resting.IsSkating, () =>
        {
            // Somebody else may have stopped right before him.
            if ((CanTouch(resting)
                ? resting : skaters.FirstOrDefault(skater => !skater.IsSkating && CanTouch(skater))) is { } seen) Tap(seen);
        });
        Reward("everybody is on the lake",
            () => skaters.All(skater => Vector3.Distance(skater.Transform.Position, default) < 6), atMost: 20);

        void TapOne()
        {
            // Whoever stands and waves comes first: one alone meets nobody.
            if (skaters.Where(skater => CanTouch(skater)).OrderBy(static skater => skater.IsSkating).ThenBy(static skater =>
                skater.Transform.Position.Z)
                .FirstOrDefault() is { } next) Tap(next);
            Wait(1.2f);
        }
    }
}
