using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.FigureClips;

namespace Toybox.Toys.Motion;

/// <summary>
/// Animator controllers for figures, with their triggers and parameters. If the conditions of several states are met, the first one in the
/// list plays.
/// </summary>
public static class FigureControllers
{
    public static readonly AnimatorController Figure = new("Figure",
        FigureStates.WholeBody,
        CreateArmLayer(ArmClips.CreateRightArmLayer, "RightArmLiftAmount"),
        CreateArmLayer(ArmClips.CreateLeftArmLayer, "LeftArmLiftAmount"),
        AnimalControllers.Eyelids,
        CreateEarLayer("Left ear", "DoEarFlick_L", AnimalClips.EarFlickLeft),
        CreateEarLayer("Right ear", "DoEarFlick_R", AnimalClips.EarFlick))
    {
        Bools =
        [
            "IsIdle", "IsInAir", "IsDragged", "IsSitting", "IsHoldingItem", "IsPlayingGuitar", "IsDancing", "IsSwimming", "IsSleeping",
            "NeedToPee", "IsPlayingBell", "IsConducting", "IsSeenFromLeft",
            "EyesOpen = 1",
        ],
        Floats = ["WalkSpeed", "RightArmLiftAmount", "LeftArmLiftAmount"],
        Triggers =
        [
            "Hop", "Jump", "Land", "StandUp", "Fall", "Freak", "Wave", "Celebrate", "Eat", "Drink", "Laugh", "Fret", "PickUp", "Climb",
            "Fart", "Splash", "Sleep", "WakeUp", "DiscoPoses", "Glitterstep", "Spin", "Brush", "Shake", "Flying", "CelebrateInTrain",
            "LaughCelebrateInTrain", "FretInTrain",
            "Catch", "Throw", "Happy", "EyeBlink", "DoEarFlick_L", "DoEarFlick_R",
        ],
        FallbackClips = FigureClips.All,
    };

    /// <summary>Animator controller for figures with wings or a cape. While airborne, they hover when idle and fly when moving.</summary>
    public static readonly AnimatorController Flier = Figure.With("Flier",
        While("IsInAir, IsIdle, !IsSitting", HoveringClips.Hovering) with { BlendSeconds = .3f },
        While("IsInAir, !IsIdle", HoveringClips.Flying) with { BlendSeconds = .3f });

    /// <summary>Animator controller for figures lying in bed. Their feet point in the forward direction of the scene object.</summary>
    public static readonly AnimatorController InBed = Figure.With("Figure in bed",
        WhenTriggered("Sleep", BedtimeClips.LyingFallingAsleep),
        WhenTriggered("WakeUp", BedtimeClips.LyingWakingUp) with { BlendSeconds = .3f },
        While("IsSleeping", Sleeping));

    /// <summary>
    /// Animator controller for four-legged characters. Has the same triggers and parameters as <see cref="Figure"/>, but plays animal
    /// clips.
    /// </summary>
    public static readonly AnimatorController Quadruped = Figure.WithClips("Four-legged figure", QuadrupedClips.FindClip);

    /// <summary>Creates the animator layer that raises an arm by a parameter. The parameter also sets the weight of the layer.</summary>
    static AnimatorLayer CreateArmLayer(Func<string, AnimatorLayer> createLayer, string parameter) =>
        createLayer(parameter) with { WeightParameter = parameter };

    static AnimatorLayer CreateEarLayer(string name, string trigger, Clip flick) =>
        new(name, WhenTriggered(trigger, flick)) { IsAdditive = true };
}
