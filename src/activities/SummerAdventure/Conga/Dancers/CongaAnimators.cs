using static Toybox.AnimatorState;

namespace Mobbi.SummerAdventure;

/// <summary>Animator controllers of the conga dancers, with animations for the conga line and the vine.</summary>
static class CongaAnimators
{
    static readonly AnimatorController bipedController = AddCongaMoves(FigureControllers.Figure);
    static readonly AnimatorController quadrupedController = AddCongaMoves(FigureControllers.Quadruped);

    /// <summary>Returns the animator controller that suits the dancer: biped or quadruped.</summary>
    public static AnimatorController GetController(SceneObject dancer) =>
        dancer.Require<RiggedModelRenderer>().RiggedModel.HasJoint(Joint.ElbowRight) ? bipedController : quadrupedController;

    /// <summary>Creates a copy of an animator controller with the conga animations added.</summary>
    static AnimatorController AddCongaMoves(AnimatorController controller) => controller.With(
        $"{controller.Name} in a conga",
        WhenTriggered("Freak", VineClips.Frightened, condition: "IsOnVine", name: "SwingOnVine")
            with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        WhenTriggered("Attached", VineClips.Arriving) with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        While("IsOnVine", VineClips.Hanging) with { BlendSeconds = .2f },
        While("IsDancing, IsCongaLeft", CongaSteps.Left) with { BlendSeconds = .08f },
        While("IsDancing, IsCongaRight", CongaSteps.Right) with { BlendSeconds = .08f });
}
