using static Toybox.AnimatorState;

namespace Mobbi.SummerAdventure;

/// <summary>Animator controllers of the conga dancers, with animations for dancing in the line and for hanging on the vine.</summary>
static class CongaAnimators
{
    static readonly AnimatorController bipedController = AddCongaMoves(FigureControllers.Figure);
    static readonly AnimatorController quadrupedController = AddCongaMoves(FigureControllers.Quadruped);

    /// <summary>Returns the animator controller for a dancer, depending on whether it is a biped or a quadruped.</summary>
    public static AnimatorController GetController(SceneObject dancer) =>
        dancer.Require<RiggedModelRenderer>().RiggedModel.HasJoint(Joint.ElbowRight) ? bipedController : quadrupedController;

    /// <summary>Creates a controller with the animations of a figure and those of the conga.</summary>
    static AnimatorController AddCongaMoves(AnimatorController controller) => controller.With(
        $"{controller.Name} in a conga",
        WhenTriggered("Freak", VineClips.Frightened, condition: "IsOnVine", name: "SwingOnVine")
            with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        WhenTriggered("Attached", VineClips.Arriving) with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        While("IsOnVine", VineClips.Hanging) with { BlendSeconds = .2f },
        While("IsDancing, IsCongaLeft", CongaSteps.Left) with { BlendSeconds = .08f },
        While("IsDancing, IsCongaRight", CongaSteps.Right) with { BlendSeconds = .08f });
}
