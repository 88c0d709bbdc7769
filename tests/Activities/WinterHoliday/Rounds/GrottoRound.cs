namespace Mobbi.WinterHoliday.Tests;

/// <summary>Sends one present by way of Santa and carries another one to a child, lifts the reindeer, and has photos taken.</summary>
sealed class GrottoRound() : Round("WinterHoliday/Grotto")
{
    protected override void Play()
    {
        var grotto = Require<SantaGrottoActivityController>();
        var line = Require<SantaQueueController>();
        var santa = grotto.santa;
        Until("the first child waits", () => line.First is { IsReadyForPresent: true }, ComeDown);
        var restocked = Watch(() => All<Elf>().Count > 0);
        // While he stands up there, presents fly to the child.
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
            if (santa.PresentInHands is null && Spare is { } present) Tap(present);
            ComeDown();
            first = line.First ?? first;
        }, atMost: 40);
        Show("Santa hands it over");
        Until("the next one waits", () => line.First is { IsReadyForPresent: true } next && next != first, ComeDown, atMost: 40);
        Until("a present is in the arms of another child", () =>
            All<QueueingHuman>().Exists(child => child != first && child.PresentInHands is not null), () =>
        {
            if (Spare is { } present && line.First is { IsReadyForPresent: true } next) Drag(present, onto: next);
        }, atMost: 40);
        var reindeer = grotto.reindeer;
        // A spot clear of the arrow. One above the reindeer itself would move on with it as it is carried.
        if (AnyOf(false, true) && CanTouch(reindeer)) Drag(reindeer, onto: Target.InPicture(.85f, .8f));
        Until("the reindeer floats", () => reindeer.Transform.Position.Y > .5f, () =>
        {
            Tap(reindeer);
            Wait(1);
        }, atMost: 40);
        var elf = Require<CameraElf>();
        Until("a photo is on show", () => elf.PhotoCheck() > 0, () => Tap(elf));
        Show("A photo of the line");
        Reward("a child dances off with its present, and an elf brings a new one", restocked);

        // Santa on a stump keeps what he gets.
        void ComeDown()
        {
            if (santa.SnapPeg is not null && CanTouch(santa) && santa.PresentInHands is null) Drag(santa,
                onto: Target.Point(() => new(-.7f, 0, .2f), "his place"));
            else if (santa.SnapPeg is not null && santa.PresentInHands is { } kept
                && line.First is { IsReadyForPresent: true } child) Drag(kept, onto: child);
        }
    }

    SantaPresent? Spare => All<SantaPresent>().Find(present => present.IsInSpot && CanTouch(present));
}
