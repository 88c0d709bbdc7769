namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of Santa's grotto: gives one present to a child through Santa and another one directly, makes the reindeer float,
/// and takes photos.
/// </summary>
sealed class GrottoRound() : Round("WinterHoliday/Grotto")
{
    protected override void Play()
    {
        var grotto = Require<SantaGrottoActivityController>();
        var line = Require<SantaQueueController>();
        var santa = grotto.santa;
        Until("the first child waits", () => line.First is { IsReadyForPresent: true }, BringSantaBack);
        var isRestocked = Watch(() => All<Elf>().Count > 0);
        // While Santa stands on a stump, a tapped present flies to the child.
        if (AnyOf(false, true) && grotto.snapPegs.FirstOrDefault(static stump => stump.AttachedItem is null) is { } stump
            && CanTouch(santa))
        {
            Drag(santa, onto: stump);
            Wait(.5f);
            Show("Santa on a stump");
        }
        var first = line.First!;
        Until("a present is on its way to the child", () => first.PresentInHands is not null, () =>
        {
            if (santa.PresentInHands is null && FindPresent() is { } present) Tap(present);
            BringSantaBack();
            first = line.First ?? first;
        }, atMost: 40);
        Show("Santa hands it over");
        Until("the next one waits", () => line.First is { IsReadyForPresent: true } next && next != first, BringSantaBack, atMost: 40);
        Until("a present is in the arms of another child", () =>
            All<QueueingHuman>().Exists(child => child != first && child.PresentInHands is not null), () =>
        {
            if (FindPresent() is { } present && line.First is { IsReadyForPresent: true } next) Drag(present, onto: next);
        }, atMost: 40);
        var reindeer = grotto.reindeer;
        // This position is clear of the arrow button. A position relative to the reindeer would move with it.
        if (AnyOf(false, true) && CanTouch(reindeer)) Drag(reindeer, onto: Target.OnScreen(.85f, .8f));
        Until("the reindeer floats", () => reindeer.Transform.Position.Y > .5f, () =>
        {
            Tap(reindeer);
            Wait(1);
        }, atMost: 40);
        var elf = Require<CameraElf>();
        Until("a photo is on show", () => elf.PhotoCheck() > 0, () => Tap(elf));
        Show("A photo of the line");
        Reward("a child dances off with its present, and an elf brings a new one", isRestocked);

        // Brings Santa back to his place, or takes the present from him and gives it to the first child. On a stump, Santa keeps the
        // presents that he gets.
        void BringSantaBack()
        {
            if (santa.SnapPeg is null) return;
            if (santa.PresentInHands is not { } present)
            {
                if (CanTouch(santa)) Drag(santa, onto: Target.Point(static () => new(-.7f, 0, .2f), "his place"));
            }
            else if (line.First is { IsReadyForPresent: true } child) Drag(present, onto: child);
        }
    }

    SantaPresent? FindPresent() => All<SantaPresent>().Find(present => present.IsInSpot && CanTouch(present));
}
