using Mobbi.Tottle.States;
using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

sealed class WaitingRound() : Round("VetVisit/Waiting")
{
    COIN_SceneController yard = null!;

    IEnumerable<COIN_Tottle> Players => yard.FamiliesInScene.Where(family => !family.IsLeaving)
        .SelectMany(family => new[] { family.Keeper, family.Charge }).Where(fig => fig.WantsToPlay && fig.flyingAnimal is null);

    protected override void Play()
    {
        yard = Require<COIN_SceneController>();
        WaitUntil("three pairs wait", () => yard.FamiliesInScene.Count == 3);
        Wait(4);
        Show("Owners and pets wait");

        var bumped = Watch(() => Players.Any(fig => fig.CurrentState is BounceOnButtState));
        Until("somebody has slid down the tongue", bumped, UseSlide);
        Reward("a bump on the bottom", bumped);

        Tap(All<COIN_BoxOfTreats>().Single());
        Wait(.4f);
        Show("A treat flies");
        ShakeTree();

        var thrown = Watch(() => yard.frisbee is { IsFrisbeeThrown: true, IsAttached: false });
        Until("the disc flies", thrown, () =>
        {
            if (yard.frisbee.AttachPoint is COIN_FrisbeeHoldPoint hand)
                Tap(AnyOf(false, true) && CanTouch(yard.frisbee) ? yard.frisbee : hand.tottle);
            else if (yard.OwnersWithFreeHands().Any()) Tap(yard.frisbee);
            else if (yard.FamiliesInScene.Select(family => family.Keeper)
                .FirstOrDefault(fig => !fig.IsOnSlide && CanTouch(fig)) is { } owner)
                Drag(owner, onto: Target.Beside(yard.Slide.bottomAttachpoint, 2.5f, 0));
            Wait(1);
        });
        WaitUntil("the throw is over", () => !yard.frisbee.IsFrisbeeThrown);
        Show("The disc is back");

        WaitUntil("the vet calls", () => yard.doctor.SpeechBubble.IsGrown, LongTimeout);
        var family = yard.CurrentFamily!;
        Wait(.5f);
        Show("Whose turn is it?");
        Until("they set out", () => family.IsLeaving, () => Tap(yard.doctor.SpeechBubble));
        Wait(3);
        Show("In they go");
        Reward("the next pair comes", () => !yard.FamiliesInScene.Contains(family) && yard.FamiliesInScene.Count == 3);
    }

    void ShakeTree()
    {
        if (yard.FamiliesInScene.Select(static family => family.Charge).FirstOrDefault(pet => pet is { flyingAnimal: null, IsIdle: true }
            && CanTouch(pet)) is not { } pet) return;
        if ((pet.HasFourLegs ? yard.fourPegs : yard.twoPegs)[0] is { IsAvailable: true } bough) Drag(pet, onto: bough);
        Wait(.5f);
        Show("Up in the tree");
        if (CanTouch(yard.tree)) Tap(yard.tree);
        Wait(1);
        Show("And down again");
    }

    void UseSlide()
    {
        var slide = yard.Slide;
        if (slide.topAttachpoint.Attached is COIN_Tottle { IsIdle: true } ready && CanTouch(ready)) Tap(ready);
        else if (slide.topAttachpoint.IsAvailable && !Players.Any(fig => fig.IsOnSlide)
            && Players.FirstOrDefault(fig => fig is { IsIdle: true, IsBusy: false } && CanTouch(fig)) is { } player)
            Drag(player, onto: Target.Point(() => slide.topAttachpoint.Transform.Position.Add(y: 1), "the top of the slide"));
        Wait(.5f);
    }
}
