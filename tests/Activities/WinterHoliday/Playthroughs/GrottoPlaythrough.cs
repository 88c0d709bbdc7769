namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of Santa's grotto: gives presents to two kids, one through Santa and one directly, makes the reindeer float, and
/// takes photos.
/// </summary>
sealed class GrottoPlaythrough() : Playthrough("WinterHoliday/Grotto")
{
    const float StepTimeout = 40;

    static readonly Vector3 santasPlace = new(-.7f, 0, .2f);

    SantaGrottoActivityController grotto = null!;
    SantaQueueController queue = null!;

    /// <summary>First kid in the queue if they are ready for a present, or null.</summary>
    QueueingHuman? ReadyChild => queue.First is { IsReadyForPresent: true } child ? child : null;

    protected override void Play()
    {
        grotto = Require<SantaGrottoActivityController>();
        queue = Require<SantaQueueController>();
        RepeatUntil("the first child waits", () => ReadyChild is not null, FreeSanta);
        var isRestocked = Watch(() => FindAll<Elf>().Count > 0);
        bool isSantaOnStump = PickRandom(false, true);
        if (isSantaOnStump) PutSantaOnStump();
        var firstChild = GivePresentThroughSanta();
        GivePresentDirectly(firstChild);
        MakeReindeerFloat();
        TakePhoto();
        WaitForReward("a child dances off with its present, and an elf brings a new one", isRestocked);
    }

    /// <summary>
    /// Drags Santa onto a free stump, if there is one. While he is there, tapped presents fly directly to the first kid in the queue.
    /// </summary>
    void PutSantaOnStump()
    {
        var stump = grotto.snapPegs.FirstOrDefault(static stump => stump.AttachedItem is null);
        if (stump is null || !CanTouch(grotto.santa)) return;
        Drag(grotto.santa, onto: stump);
        Wait(.5f);
        TakeScreenshot("Santa on a stump");
    }

    /// <summary>Taps presents until Santa has given one to a kid, and returns the kid.</summary>
    QueueingHuman GivePresentThroughSanta()
    {
        RepeatUntil("a present is on its way to the child", () => FindChildWithPresent() is not null, () =>
        {
            if (grotto.santa.PresentInHands is null && FindPresent() is { } present) Tap(present);
            FreeSanta();
        }, StepTimeout);
        var child = FindChildWithPresent()!;
        TakeScreenshot("Santa hands it over");
        return child;
    }

    void GivePresentDirectly(QueueingHuman firstChild)
    {
        RepeatUntil("the next one waits", IsNextChildReady, FreeSanta, StepTimeout);
        RepeatUntil("a present is in the arms of another child", HasOtherChildPresent, () =>
        {
            if (FindPresent() is { } present && ReadyChild is { } next) Drag(present, onto: next);
        }, StepTimeout);

        bool IsNextChildReady() => ReadyChild is { } next && next != firstChild;

        bool HasOtherChildPresent() =>
            FindAll<QueueingHuman>().Exists(child => child != firstChild && child.PresentInHands is not null);
    }

    void MakeReindeerFloat()
    {
        // This position is clear of the arrow button. A position relative to the reindeer would move with it.
        var freeSpot = Target.OnScreen(.85f, .8f);
        var reindeer = grotto.reindeer;
        bool isMovedFirst = PickRandom(false, true);
        if (isMovedFirst && CanTouch(reindeer)) Drag(reindeer, onto: freeSpot);
        RepeatUntil("the reindeer floats", () => reindeer.Transform.Position.Y > .5f, () =>
        {
            Tap(reindeer);
            Wait(1);
        }, StepTimeout);
    }

    void TakePhoto()
    {
        var elf = Require<CameraElf>();
        RepeatUntil("a photo is on show", () => elf.PhotoCheck() > 0, () => Tap(elf));
        TakeScreenshot("A photo of the line");
    }

    /// <summary>
    /// Gets Santa off a stump, where he would keep his presents. If he is holding one, hands that over instead. Does nothing if he is not
    /// on a stump.
    /// </summary>
    void FreeSanta()
    {
        if (grotto.santa.SnapPeg is null) return;
        if (grotto.santa.PresentInHands is { } present) HandOver(present);
        else BringSantaBack();
    }

    void HandOver(SantaPresent present)
    {
        if (ReadyChild is { } child) Drag(present, onto: child);
    }

    void BringSantaBack()
    {
        if (CanTouch(grotto.santa)) Drag(grotto.santa, onto: Target.Point(static () => santasPlace, "his place"));
    }

    QueueingHuman? FindChildWithPresent() => FindAll<QueueingHuman>().Find(static child => child.PresentInHands is not null);

    SantaPresent? FindPresent() => FindAll<SantaPresent>().Find(present => present.IsInRow && CanTouch(present));
}
