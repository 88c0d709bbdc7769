using static Toybox.AnimatorState;

namespace Mobbi.WinterHoliday;

/// <summary>Animator controllers for people and animals in the winter play set.</summary>
static class WinterAnimators
{
    const string PresentIsGone = "isDragged | !isHoldingBlock";

    public static readonly AnimatorController People = AnimalControllers.Person
        .WithAliases("isHoldingBlock = isHoldingItem", "PutDownBlock = PutDownItem")
        .With("In the snow",
            WhenTriggered("TakePresent", PresentClips.Taking) with { BlendSeconds = .06f, ExitCondition = PresentIsGone },
            WhenTriggered("CatReunite", PresentClips.Rejoicing) with { ExitCondition = PresentIsGone },
            WhenTriggered("TakePhoto1", PhotoClips.CreateTakingPhoto("TakePhoto1", crouch: .3f, tilt: 0, kick: 0)),
            WhenTriggered("TakePhoto2", PhotoClips.CreateTakingPhoto("TakePhoto2", crouch: 0, tilt: 26, kick: 55)),
            WhenTriggered("TakePhoto3", PhotoClips.CreateTakingPhoto("TakePhoto3", crouch: -.08f, tilt: -14, kick: 0, lean: -24)),
            WhenTriggered("LookPhotos", PhotoClips.LookingAtPhotos) with { ExitCondition = "isDragged | isInAir | walkSpeed > .3" },
            While("isHoldingBlock, !isSitting, !isInAir, walkSpeed < .01", PresentClips.Holding),
            While("!isHoldingBlock, !isSitting, !isInAir, !isDragged, walkSpeed < .01", PresentClips.Waiting, name: "Idle")
                with { BlendSeconds = .2f });

    /// <summary>
    /// Animator controller of the kids who build a snowman. They carry bricks overhead and throw snowballs with either hand.
    /// </summary>
    public static readonly AnimatorController Builders = People
        .WithAliases("PickUpBlock = PickUp", "CatchBlock = Catch")
        .With("Builds a snowman",
            WhenTriggered("ThrowR", SnowBuildingClips.CreateThrowing(side: 1)),
            WhenTriggered("ThrowL", SnowBuildingClips.CreateThrowing(side: -1)))
        .With(new AnimatorLayer("Load", While("isHoldingBlock", SnowBuildingClips.CarryingOverhead) with { BlendSeconds = .2f })
        {
            Joints = [.. ArmClips.Right, .. ArmClips.Left],
        });

    public static readonly AnimatorController Animals = AnimalControllers.Animal
        .WithAliases("TailSwish = WagTail", "LevitatingSurprise = Startled")
        .With("In the snow",
            WhenTriggered("TapReact", WinterAnimalClips.Skipping, name: "Skip") with { BlendSeconds = .06f },
            While("isLevitating, !isDragged", WinterAnimalClips.Levitating) with { BlendSeconds = .3f });
}
