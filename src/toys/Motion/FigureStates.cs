using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.FigureClips;

namespace Toybox.Toys.Motion;

/// <summary>Whole-body animator states for figures.</summary>
public static class FigureStates
{
    const string IdleCondition = "IsIdle";
    const string SeatedCondition = "IsSitting, IsIdle | IsSitting, !IsInAir, WalkSpeed < .1";
    const string SeatedHoldingCondition = "IsHoldingItem, IsSitting, IsIdle | IsHoldingItem, IsSitting, !IsInAir, WalkSpeed < .1";
    const string StoppedOrMovingCondition = "IsIdle | IsDragged | IsSitting | WalkSpeed > .1";

    const string StoppedCondition = "WalkSpeed < .1";

    /// <summary>Blend time for calm transitions between states, in seconds.</summary>
    const float GentleBlend = .3f;

    static readonly AnimatorState[] jumps =
    [
        WhenTriggered("Fall", HangingClips.Falling) with { ExitCondition = "IsIdle | IsDragged | !IsInAir", BlendSeconds = .1f },
        WhenTriggered("Land", JumpingClips.Landing) with { BlendSeconds = .05f, HoldSeconds = .1f },
        WhenTriggered("StandUp", JumpingClips.StandingUp) with { BlendSeconds = .1f },
        WhenTriggered("Hop", JumpingClips.Hopping) with { BlendSeconds = .08f },
        // The code that starts the jump also ends it.
        WhenTriggered("Jump", JumpingClips.Jumping) with { ExitCondition = StoppedOrMovingCondition, BlendSeconds = .06f, HoldSeconds = 2 },
    ];

    // States for eating and drinking. They end only when another animation is requested.
    static readonly AnimatorState[] meals =
    [
        WhenTriggered("Eat", FigureHandClips.EatingHolding.Seated(), condition: "IsSitting, IsHoldingItem", name: "Sitting-Eating")
            with { ExitCondition = IdleCondition },
        WhenTriggered("Eat", FigureHandClips.EatingHolding, condition: "IsHoldingItem", name: "Eating")
            with { ExitCondition = IdleCondition },
        WhenTriggered("Eat", SeatedClips.SittingEating, condition: FigureGestures.SittingCondition) with { ExitCondition = IdleCondition },
        WhenTriggered("Eat", FigureHandClips.Eating) with { ExitCondition = IdleCondition },
        WhenTriggered("Drink", FigureHandClips.Drinking) with { ExitCondition = IdleCondition },
    ];

    static readonly AnimatorState[] tricks =
    [
        WhenTriggered("DiscoPoses", DanceClips.Pointing.Once(), name: "Disco-Poses"),
        WhenTriggered("Glitterstep", DanceClips.Flapping.Once(), name: "Glitterstep"),
        WhenTriggered("Spin", HoveringClips.Spinning),
        WhenTriggered("Brush", OutingClips.Brushing),
        WhenTriggered("Shake", OutingClips.Shaking),
        WhenTriggered("Flying", HoveringClips.Flying) with { BlendSeconds = GentleBlend },
    ];

    static readonly AnimatorState[] performances =
    [
        While("IsDancing, IsSitting", DanceClips.Twisting.Seated()),
        While("IsDancing", DanceClips.Twisting),
        While("IsPlayingGuitar, IsSitting", SeatedClips.SittingPlayingGuitar),
        While("IsPlayingGuitar", FigureHandClips.PlayingGuitar),
        While("IsPlayingBell", CarolClips.PlayingBell) with { BlendSeconds = GentleBlend },
        While("IsConducting", CarolClips.Conducting) with { BlendSeconds = GentleBlend },
    ];

    static readonly AnimatorState[] swimming =
    [
        While("IsSwimming, WalkSpeed > .1", SwimmingClips.Swimming) with { BlendSeconds = GentleBlend },
        While("IsSwimming", SwimmingClips.Treading) with { BlendSeconds = GentleBlend },
    ];

    static readonly AnimatorState[] seated =
    [
        While(SeatedHoldingCondition, SeatedClips.SittingHolding),
        While(SeatedCondition, SeatedClips.Sitting),
    ];

    // States of a figure that is marked as idle. Code can still move it, and "WalkSpeed" is then in units per second.
    static readonly AnimatorState[] idle =
    [
        AtWalkingSpeed(While("IsIdle, IsHoldingItem", WalkingClips.WalkingHolding)),
        While("IsIdle, " + StoppedCondition, Idling),
        AtWalkingSpeed(While(IdleCondition, WalkingClips.Walking)),
    ];

    static readonly AnimatorState[] airborne =
    [
        While("IsInAir, IsHoldingItem", HangingClips.HangingHolding) with { BlendSeconds = .12f },
        While("IsInAir", HangingClips.Hanging) with { BlendSeconds = .12f },
    ];

    static readonly AnimatorState[] walking =
    [
        While("IsHoldingItem", WalkingClips.WalkingHolding) with { SpeedParameter = "WalkSpeed" },
        Else(WalkingClips.Walking) with { SpeedParameter = "WalkSpeed" },
    ];

    /// <summary>Whole-body animator layer. Its states are in order of priority: the first one whose condition is met plays.</summary>
    internal static readonly AnimatorLayer WholeBody = new("Whole body",
    [
        .. jumps,
        WhenTriggered("Splash", SwimmingClips.SwimmingSplash),
        .. FigureGestures.Waves,
        .. FigureGestures.Feelings,
        WhenTriggered("Climb", PlaygroundClips.Climbing) with { ExitCondition = StoppedOrMovingCondition },
        .. FigureGestures.HandGestures,
        .. meals,
        .. FigureGestures.SleepGestures,
        .. tricks,
        .. FigureGestures.TrainGestures,

        .. performances,
        While("IsSleeping", BedtimeClips.Sleeping) with { BlendSeconds = GentleBlend },
        .. swimming,
        While("NeedToPee, !IsInAir, !IsSitting, " + StoppedCondition, OutingClips.NeedingToPee),
        .. seated,
        .. idle,
        .. airborne,
        .. walking,
    ])
    {
        DefaultExitCondition = "IsIdle | IsDragged",
    };

    /// <summary>Returns a copy of a walking state whose playback speed matches the figure's walking speed.</summary>
    static AnimatorState AtWalkingSpeed(AnimatorState state) =>
        state with { SpeedParameter = "WalkSpeed", ReferenceSpeed = Grid.WalkSpeed };
}
