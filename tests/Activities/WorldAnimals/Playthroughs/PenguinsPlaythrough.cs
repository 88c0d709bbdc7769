using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the penguin slide: sends penguins down the slide until some have flown, drops one into the pond, and wakes the
/// crocodile.
/// </summary>
sealed class PenguinsPlaythrough() : Playthrough("WorldAnimals/Penguins")
{
    PenguinsGameController game = null!;

    Penguin? PenguinOnTop => game.queueLine.steps[^1].Occupant;

    bool IsBack(Penguin penguin) => penguin.OccupiedStep is not null || game.queueLine.QueueingPenguins.Contains(penguin)
        || game.skittleLine.QueueingPenguins.Contains(penguin);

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
        var hasSlid = Watch(() => FindAll<Penguin>().Exists(static penguin => penguin.IsSliding));
        var haveFlown = Watch(() => FindAll<Penguin>().Exists(static penguin => penguin.animator.IsInState("Tumbling")));
        RepeatUntil("a penguin slides", hasSlid, () =>
        {
            if (PenguinOnTop is { } penguin && CanTouch(penguin)) Tap(penguin);
        });
        Wait(.5f);
        TakeScreenshot("Down on its belly");
        WaitForReward("the others fly", haveFlown);
        WaitForReward("all are back", () => FindAll<Penguin>().TrueForAll(IsBack), LongTimeout);
    }

    void DropPenguinIntoPond()
    {
        var next = game.queueLine.QueueingPenguins.Find(penguin => CanTouch(penguin));
        if (next is not null) Drag(next, onto: Target.OnScreen(.6f, .22f));
        Wait(.2f);
        TakeScreenshot("Into the pond");
    }

    void WakeCrocodile()
    {
        var croc = Require<Crocodile>();
        RepeatUntil("the crocodile looks out", () => croc.peekValue > .9f, () =>
        {
            if (croc.peekValue == 0) Tap(Target.OnScreen(.45f, .08f));
        });
        RepeatUntil("it snaps", () => croc.peekValue == 0, () => Tap(croc));
        WaitForReward("it is gone", () => croc.peekValue == 0);
    }
}
