using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.FigureClips;

namespace Toybox.Toys.Motion;

/// <summary>Whole-body states for the animator controllers of small figures.</summary>
public static class FigureStates
{
    const string IdleCondition = "IsIdle";
    const string SeatedCondition = "IsSitting, IsIdle | IsSitting, !IsInAir, WalkSpeed < .1";
    const string StoppedOrMovingCondition = "IsIdle | IsDragged | IsSitting | WalkSpeed > .1";

    internal static readonly AnimatorLayer WholeBody = new("Whole body",
    [
        WhenTriggered("Fall", HangingClips.Falling) with { ExitCondition = "IsIdle | IsDragged | !IsInAir", BlendSeconds = .1f },
        WhenTriggered("Land", JumpingClips.Landing) with { BlendSeconds = .05f, HoldSeconds = .1f },
        WhenTriggered("StandUp", JumpingClips.StandingUp) with { BlendSeconds = .1f },
        WhenTriggered("Hop", JumpingClips.Hopping) with { BlendSeconds = .08f },
        // The code that starts the jump also ends it.
        WhenTriggered("Jump", JumpingClips.Jumping) with { ExitCondition = StoppedOrMovingCondition, BlendSeconds = .06f, HoldSeconds = 2 },
        WhenTriggered("Splash", SwimmingClips.SwimmingSplash),
        .. FigureGestures.Waves,
        .. FigureGestures.Feelings,
        WhenTriggered("Climb", PlaygroundClips.Climbing) with { ExitCondition = StoppedOrMovingCondition },
        .. FigureGestures.HandGestures,
        // Eating ends only when another animation is requested.
        WhenTriggered("Eat", SeatedClips.SittingEating, condition: FigureGestures.SittingCondition) with { ExitCondition = IdleCondition },
        WhenTriggered("Eat", FigureHandClips.Eating) with { ExitCondition = IdleCondition },
        WhenTriggered("Drink", FigureHandClips.Drinking) with { ExitCondition = IdleCondition },
        .. FigureGestures.SleepGestures,
        WhenTriggered("DiscoPoses", DanceClips.Pointing.Once(), name: "Disco-Poses"),
        WhenTriggered("Glitterstep", DanceClips.Flapping.Once(), name: "Glitterstep"),
        WhenTriggered("Spin", HoveringClips.Spinning),
        WhenTriggered("Brush", OutingClips.Brushing),
        WhenTriggered("Shake", OutingClips.Shaking),
        WhenTriggered("Flying", HoveringClips.Flying) with { BlendSeconds = .3f },
        .. FigureGestures.TrainGestures,

        While("IsDancing, IsSitting", DanceClips.Twisting.Seated()),
        While("IsDancing", DanceClips.Twisting),
        While("IsPlayingGuitar, IsSitting", SeatedClips.SittingPlayingGuitar),
        While("IsPlayingGuitar", FigureHandClips.PlayingGuitar),
        While("IsPlayingBell", CarolClips.PlayingBell) with { BlendSeconds = .3f },
        While("IsConducting", CarolClips.Conducting) with { BlendSeconds = .3f },
        While("IsSleeping", BedtimeClips.Sleeping) with { BlendSeconds = .3f },
        While("IsSwimming, WalkSpeed > .1", SwimmingClips.Swimming) with { BlendSeconds = .3f },
        While("IsSwimming", SwimmingClips.Treading) with { BlendSeconds = .3f },
        While("NeedToPee, !IsInAir, !IsSitting, WalkSpeed < .1", OutingClips.NeedingToPee),
        While("IsHoldingItem, IsSitting, IsIdle | IsHoldingItem, IsSitting, !IsInAir, WalkSpeed < .1", SeatedClips.SittingHolding),
        While(SeatedCondition, SeatedClips.Sitting),
        // Code can move a figure that is marked as idle. "WalkSpeed" is then in units per second.
        While("IsIdle, IsHoldingItem", WalkingClips.WalkingHolding) with { SpeedParameter = "WalkSpeed", ReferenceSpeed = Grid.WalkSpeed },
        While("IsIdle, WalkSpeed < .1", Idling),
        While(IdleCondition, WalkingClips.Walking) with { SpeedParameter = "WalkSpeed", ReferenceSpeed = Grid.WalkSpeed },
        While("IsInAir, IsHoldingItem", HangingClips.HangingHolding) with { BlendSeconds = .12f },
        While("IsInAir", HangingClips.Hanging) with { BlendSeconds = .12f },
        While("IsHoldingItem", WalkingClips.WalkingHolding) with { SpeedParameter = "WalkSpeed" },
        Else(WalkingClips.Walking) with { SpeedParameter = "WalkSpeed" },
    ])
    {
        DefaultExitCondition = "IsIdle | IsDragged",
    };
}
