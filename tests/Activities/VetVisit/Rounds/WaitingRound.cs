using Mobbi.Tottle.States;
using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

/// <summary>
/// Automated playthrough of the vet's waiting area: plays with the owners and their pets on the slide, in the tree and with the flying
/// disc, until the vet calls a pair.
/// </summary>
sealed class WaitingRound() : Round("VetVisit/Waiting")
{
    COIN_SceneController yard = null!;

    IEnumerable<COIN_Tottle> Players => yard.FamiliesInScene.Where(static family => !family.IsLeaving)
        .SelectMany(static family => new[] { family.Carer, family.Patient })
        .Where(static figure => figure.WantsToPlay && figure.flyingAnimal is null);

    protected override void Play()
    {
        yard = Require<COIN_SceneController>();
        WaitUntil("three pairs wait", () => yard.FamiliesInScene.Count == 3);
        Wait(4);
        Show("Owners and pets wait");

        var hasBumped = Watch(() => Players.Any(static figure => figure.CurrentState is BounceOnButtState));
        Until("somebody has slid down the tongue", hasBumped, UseSlide);
        Reward("a bump on the bottom", hasBumped);

        Tap(All<COIN_BoxOfTreats>().Single());
        Wait(.4f);
        Show("A treat flies");
        ShakeTree();

        var isThrown = Watch(() => yard.frisbee is { IsFrisbeeThrown: true, IsAttached: false });
        Until("the disc flies", isThrown, () =>
        {
            if (yard.frisbee.AttachPoint is COIN_FrisbeeHoldPoint hand)
                Tap(AnyOf(false, true) && CanTouch(yard.frisbee) ? yard.frisbee : hand.tottle);
            else if (yard.GetOwnersWithFreeHands().Any()) Tap(yard.frisbee);
            else if (yard.FamiliesInScene.Select(static family => family.Carer)
                .FirstOrDefault(figure => !figure.IsOnSlide && CanTouch(figure)) is { } owner)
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
        var pet = yard.FamiliesInScene.Select(static family => family.Patient)
            .FirstOrDefault(pet => pet is { flyingAnimal: null, IsIdle: true } && CanTouch(pet));
        if (pet is null) return;
        var branches = pet.HasFourLegs ? yard.fourPegs : yard.twoPegs;
        if (branches[0] is { IsAvailable: true } branch) Drag(pet, onto: branch);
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
        else if (slide.topAttachpoint.IsAvailable && !Players.Any(static figure => figure.IsOnSlide)
            && Players.FirstOrDefault(figure => figure is { IsIdle: true, IsBusy: false } && CanTouch(figure)) is { } player)
            Drag(player, onto: Target.Point(() => slide.topAttachpoint.Transform.Position.Add(y: 1), "the top of the slide"));
        Wait(.5f);
    }
}
