using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalClips;
using static Toybox.Toys.Motion.CharacterStates;

namespace Toybox.Toys.Motion;

/// <summary>Animator states for animals.</summary>
public static class AnimalStates
{
    static readonly AnimatorState[] reactions =
    [
        CreateNamedState("Land", AnimalFlightClips.Land) with { BlendSeconds = .04f, ExitCondition = DraggedCondition },
        CreateNamedState("Jump", AnimalGaits.Hop) with { BlendSeconds = .06f, ExitCondition = DraggedCondition },
        CreateNamedState("Somersault", AnimalTricks.Somersault) with { BlendSeconds = .06f, ExitCondition = DraggedCondition },
        CreateNamedState("Tap", AnimalMoodClips.Giggling) with { BlendSeconds = .05f },
        CreateNamedState("Startled", AnimalMoodClips.Startled) with { BlendSeconds = .04f },
        CreateNamedState("Spin", AnimalTricks.ChasingTail),
        CreateNamedState("Beg", AnimalTricks.Begging),
        CreateNamedState("WagTail", AnimalMoodClips.Wagging),
        CreateNamedState("Call", Calling),
        CreateNamedState("Eat", AnimalTricks.Gobbling),
        CreateNamedState("Shake", OutingClips.Shaking),
        CreateNamedState("Happy", Dancing),
        CreateNamedState("Sad", AnimalMoodClips.Moping),
        CreateNamedState("Freak", Cowering),
        CreateNamedState("Yawn", AnimalMoodClips.Yawning),
        CreateNamedState("Sleep", AnimalSleepClips.FallingAsleep) with { HoldSeconds = .3f },
        CreateNamedState("WakeUp", AnimalSleepClips.WakingUp) with { BlendSeconds = .3f },
        CreateNamedState("Fly", AnimalFlightClips.Flying) with { ExitCondition = "isDragged | !isInAir" },
        CreateNamedState("Flutter", AnimalFlightClips.Flying with { Name = "Flutter", Loops = false }) with { Speed = 1.6f },
    ];

    static readonly AnimatorState[] airborne =
    [
        While("isInAir, isDragged", AnimalFlightClips.Hanging) with { BlendSeconds = .12f },
        While("isFlying", AnimalFlightClips.Flying) with { BlendSeconds = .2f },
        While("isInAir", AnimalFlightClips.Falling) with { BlendSeconds = .1f },
    ];

    static readonly AnimatorState[] onTheGround =
    [
        While("isSleeping", AnimalSleepClips.Sleeping) with { BlendSeconds = .4f },
        While("isEating, " + StandingCondition, Eating),
        While("isScared, " + StandingCondition, Cowering.Looped(), name: "Scared"),
        While("isSitting, " + StandingCondition, AnimalTricks.Sitting, name: "Sit") with { BlendSeconds = .25f },
        While(StandingCondition, Idle) with { BlendSeconds = .2f },
        Else(AnimalGaits.Walk).AtWalkingSpeed(),
    ];

    /// <summary>Whole-body states of an animal, in order of priority. The first state whose condition is met plays.</summary>
    internal static readonly AnimatorState[] All =
    [
        .. reactions,
        .. airborne,
        While(SwimmingCondition, AnimalTricks.Paddling, name: "Swimming") with { BlendSeconds = .3f },
        .. onTheGround,
    ];
}
