namespace Mobbi.WinterHoliday.Tests;

/// <summary>Sends one present by way of Santa and carries another one to a child, lifts the reindeer, and has photos taken.</summary>
sealed class GrottoRound() : Round("WinterHoliday/Grotto")
{
    protected override void Play()
    {
        var (grotto, line) = (The<SantaGrottoActivityController>(), The<SantaQueueController>());
        var santa = grotto.Santa;
        Until("the first child waits", () => line.First is { IsReadyForPresent: true }, ComeDown);
        var flew = Watch(() => santa.PresentInHands is not null);
        var first = line.First!;
        Until("a present is on its way to the child", () => first.PresentInHands is not null, () =>
        {
            if (santa.PresentInHands is null && Spare is { } present) Tap(present);
            ComeDown();
            first = line.First ?? first;
        });
        Show("Santa hands it over");
        Until("the next one waits", () => line.First is { IsReadyForPresent: true } next && next != first, ComeDown);
        Until("a present is in the arms of another child", () => All<QueueingHuman>().Exists(child => child != first && child.PresentInHands is not null), () =>
        {
            if (Spare is { } present && line.First is { IsReadyForPresent: true } next) Drag(present, onto: next);
        });
        var reindeer = grotto.Reindeer;
        Until("the reindeer floats", () => reindeer.IsLevitating && reindeer.Transform.Position.Y > .5f, () =>
        {
            if (!reindeer.IsLevitating) Tap(reindeer);
        });
        var elf = The<CameraElf>();
        Until("a photo is on show", () => elf.PhotoCheck() > 0, () => Tap(elf));
        Show("A photo of the line");
        Reward("a child dances off with its present, and an elf brings a new one", Watch(() => All<Elf>().Count > 0), atMost: 40);

        // Santa on a stump keeps what he gets.
        void ComeDown()
        {
            if (santa.SnapPeg.IsAlive() && CanTouch(santa) && santa.PresentInHands is null) Drag(santa, onto: Target.Point(() => new(-.7f, 0, .2f), "his place"));
            else if (santa.SnapPeg.IsAlive() && santa.PresentInHands is { } kept && line.First is { IsReadyForPresent: true } child) Drag(kept, onto: child);
        }
    }

    SantaPresent? Spare => All<SantaPresent>().Find(present => present.IsInSpot && CanTouch(present));
}
