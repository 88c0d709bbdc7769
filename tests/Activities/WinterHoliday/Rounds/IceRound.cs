namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Taps a skater for a trick, waits until two spin and one falls, sets one down elsewhere, and lets them all come to rest.
/// </summary>
sealed class IceRound() : Round("WinterHoliday/Ice")
{
    protected override void Play()
    {
        var skaters = The<SkateController>().skaters;
        var (spun, fell) = (Watch(() => skaters.Any(one => one.IsDoingTrick)), Watch(() => skaters.Any(one => one.IsSliding)));
        bool DoesTrick(Skater one) => one.animator.State()?.Trigger == "DoSkateTrick";
        Until("somebody does a trick", () => skaters.Any(DoesTrick), () => TapOne());
        Show("A trick");
        Until("two spin hand in hand", spun, () => TapOne(), atMost: 90);
        Until("one has been set down elsewhere", Watch(() => skaters.Any(one => one.IsInAir)), () =>
        {
            if (skaters.FirstOrDefault(one => one.IsSkating && !one.IsDoingTrick && CanTouch(one)) is not { } one) return;
            float side = one.Transform.Position.X > 0 ? -2 : 2;
            Drag(one, onto: Target.Point(() => new(side, 1.4f, one.Transform.Position.Z), "the other side"));
        });
        Until("somebody has fallen", fell, () => TapOne(), atMost: 120);
        var resting = Until("somebody has stopped, and waves", () => skaters.FirstOrDefault(one => one.IsWaving() && !one.IsSkating),
            atMost: 90);
        Show("A skater who wants to be played with");
        Until("the skater sets off again", () => resting.IsSkating, () =>
        {
            // Somebody else may have stopped right before him.
            if ((CanTouch(resting) ? resting : skaters.FirstOrDefault(one => !one.IsSkating && CanTouch(one))) is { } seen) Tap(seen);
        });
        Reward("everybody is on the lake", () => skaters.All(one => Vector3.Distance(one.Transform.Position, default) < 6), atMost: 20);

        void TapOne()
        {
            // Whoever stands and waves comes first: one alone meets nobody.
            if (skaters.Where(one => CanTouch(one)).OrderBy(static one => one.IsSkating).ThenBy(static one => one.Transform.Position.Z)
                .FirstOrDefault() is { } next) Tap(next);
            Wait(1.2f);
        }
    }
}
