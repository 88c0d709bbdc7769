namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the penguin slide: sends penguins down the slide until some have flown, drops one into the pond, and wakes the
/// crocodile.
/// </summary>
sealed class PenguinsPlaythrough() : Playthrough("WorldAnimals/Penguins")
{
    static readonly Target pond = Target.OnScreen(.6f, .22f);
    static readonly Target waterAboveCrocodile = Target.OnScreen(.45f, .08f);

    PenguinsGameController game = null!;

    Penguin? PenguinOnTop => game.queueLine.steps[^1].Occupant;

    protected override void Play()
    {
        game = Require<PenguinsGameController>();
        KnockDownPenguins();
        DropPenguinIntoPond();
        WakeCrocodile();
    }

    void KnockDownPenguins()
    {
        WaitUntil("somebody stands in the row", () => game.skittleLine.QueueingPenguins.Count > 1, LongTimeout);
        var haveFlown = Watch(() => FindAll<Penguin>().Exists(static penguin => penguin.animator.IsInState("Tumbling")));
        SlideIntoRow();
        WaitForReward("the others fly", haveFlown);
        WaitForReward("all are back", () => FindAll<Penguin>().TrueForAll(IsBack), LongTimeout);
    }

    void SlideIntoRow()
    {
        var hasSlid = Watch(() => FindAll<Penguin>().Exists(static penguin => penguin.IsSliding));
        RepeatUntil("a penguin slides", hasSlid, () =>
        {
            if (PenguinOnTop is { } penguin && CanTouch(penguin)) Tap(penguin);
        });
        Wait(.5f);
        TakeScreenshot("Down on its belly");
    }

    /// <summary>Whether a penguin is back on the steps or in one of the two queues.</summary>
    bool IsBack(Penguin penguin) => penguin.OccupiedStep is not null || game.queueLine.QueueingPenguins.Contains(penguin)
        || game.skittleLine.QueueingPenguins.Contains(penguin);

    void DropPenguinIntoPond()
    {
        var next = game.queueLine.QueueingPenguins.Find(penguin => CanTouch(penguin));
        if (next is not null) Drag(next, onto: pond);
        Wait(.2f);
        TakeScreenshot("Into the pond");
    }

    void WakeCrocodile()
    {
        var croc = Require<Crocodile>();
        RepeatUntil("the crocodile looks out", () => croc.peekValue > .9f, () =>
        {
            if (croc.peekValue == 0) Tap(waterAboveCrocodile);
        });
        var hasSnapped = Watch(() => croc.animator.IsInState("Snapping"));
        RepeatUntil("it snaps", hasSnapped, () => Tap(croc));
        WaitForReward("it is gone", () => croc.peekValue == 0);
    }
}
