using Mobbi.AttachPoints;
using Mobbi.Tottle.States;
using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

/// <summary>
/// Automated playthrough of the vet's waiting area: plays with the owners and their pets on the slide, in the tree and with the flying
/// disc, until the vet calls a pair.
/// </summary>
sealed class WaitingPlaythrough() : Playthrough("VetVisit/Waiting")
{
    COIN_SceneController controller = null!;

    IEnumerable<COIN_Tottle> Players => controller.FamiliesInScene.Where(static family => !family.IsLeaving)
        .SelectMany(static family => new[] { family.Carer, family.Patient })
        .Where(static figure => figure.WantsToPlay && figure.flyingAnimal is null);

    protected override void Play()
    {
        controller = Require<COIN_SceneController>();
        WaitUntil("three pairs wait", () => controller.FamiliesInScene.Count == 3);
        Wait(4);
        TakeScreenshot("Owners and pets wait");
        SlideDownTongue();
        ThrowTreat();
        ShakeTree();
        ThrowFrisbee();
        SendFamilyToVet();
    }

    void SlideDownTongue()
    {
        var hasBumped = Watch(() => Players.Any(static figure => figure.CurrentState is BounceOnButtState));
        RepeatUntil("somebody has slid down the tongue", hasBumped, UseSlide);
        WaitForReward("a bump on the bottom", hasBumped);
    }

    void ThrowTreat()
    {
        Tap(FindAll<COIN_BoxOfTreats>().Single());
        Wait(.4f);
        TakeScreenshot("A treat flies");
    }

    void ThrowFrisbee()
    {
        var isThrown = Watch(() => controller.frisbee is { IsFrisbeeThrown: true, IsAttached: false });
        RepeatUntil("the disc flies", isThrown, GetFrisbeeThrown);
        WaitUntil("the throw is over", () => !controller.frisbee.IsFrisbeeThrown);
        TakeScreenshot("The disc is back");
    }

    void SendFamilyToVet()
    {
        WaitUntil("the vet calls", () => controller.doctor.SpeechBubble.IsFullyOpen, LongTimeout);
        var family = controller.CurrentFamily!;
        Wait(.5f);
        TakeScreenshot("Whose turn is it?");
        RepeatUntil("they set out", () => family.IsLeaving, () => Tap(controller.doctor.SpeechBubble));
        Wait(3);
        TakeScreenshot("In they go");
        WaitForReward("the next pair comes", () => !controller.FamiliesInScene.Contains(family) && controller.FamiliesInScene.Count == 3);
    }

    void ShakeTree()
    {
        var pet = controller.FamiliesInScene.Select(static family => family.Patient)
            .FirstOrDefault(pet => pet is { flyingAnimal: null, IsIdle: true } && CanTouch(pet));
        if (pet is null) return;
        var branches = pet.HasFourLegs ? controller.fourLeggedPerches : controller.twoLeggedPerches;
        if (branches[0] is { IsAvailable: true } branch) Drag(pet, onto: branch);
        Wait(.5f);
        TakeScreenshot("Up in the tree");
        if (CanTouch(controller.tree)) Tap(controller.tree);
        Wait(1);
        TakeScreenshot("And down again");
    }

    void UseSlide()
    {
        var top = controller.Slide.topAttachpoint;
        if (top.Attached is COIN_Tottle { IsIdle: true } waiting && CanTouch(waiting)) Tap(waiting);
        else if (top.IsAvailable && !Players.Any(static figure => figure.IsOnSlide)) DragPlayerOnto(top);
        Wait(.5f);
    }

    void DragPlayerOnto(AttachPoint topOfSlide)
    {
        var player = Players.FirstOrDefault(figure => figure is { IsIdle: true, IsBusy: false } && CanTouch(figure));
        if (player is null) return;
        Drag(player, onto: Target.Point(() => topOfSlide.Transform.Position.Add(y: 1), "the top of the slide"));
    }

    // Gives the frisbee to a pet owner, or taps the owner who holds it, so that it is thrown.
    void GetFrisbeeThrown()
    {
        if (controller.frisbee.AttachPoint is COIN_FrisbeeHoldPoint hand)
        {
            bool tapsFrisbee = PickRandom(false, true) && CanTouch(controller.frisbee);
            Tap(tapsFrisbee ? controller.frisbee : hand.tottle);
        }
        else if (controller.GetCarersWithFreeHands().Any()) Tap(controller.frisbee);
        else DragOwnerToGround();
        Wait(1);
    }

    // Drags a sitting pet owner to the ground, because sitting owners do not take the frisbee.
    void DragOwnerToGround()
    {
        var owners = controller.FamiliesInScene.Select(static family => family.Carer);
        var owner = owners.FirstOrDefault(owner => !owner.IsOnSlide && CanTouch(owner));
        if (owner is not null) Drag(owner, onto: Target.Beside(controller.Slide.bottomAttachpoint, 2.5f, 0));
    }
}
