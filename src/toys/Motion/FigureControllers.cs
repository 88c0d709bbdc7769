using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.FigureClips;

namespace Toybox.Toys.Motion;

/// <summary>
/// Animator controllers of the small figures, with the triggers and parameters that start their animations. If the conditions of several
/// states are met, the first one in the list plays.
/// </summary>
public static class FigureControllers
{
    const string SittingCondition = "IsSitting";
    const string IdleCondition = "IsIdle";
    const string SeatedCondition = "IsSitting, IsIdle | IsSitting, !IsInAir, WalkSpeed < .1";
    const string StoppedOrMovingCondition = "IsIdle | IsDragged | IsSitting | WalkSpeed > .1";

    static readonly AnimatorState[] waves =
    [
        WhenTriggered("Wave", SwimmingClips.SwimmingWave, condition: "IsSwimming"),
        WhenTriggered("Wave", WavingClips.WavingHolding.Seated(), condition: "IsSitting, IsHoldingItem", name: "Sitting-Waving"),
        WhenTriggered("Wave", SeatedClips.SittingWaving, condition: SittingCondition),
        WhenTriggered("Wave", WavingClips.WavingHolding, condition: "IsHoldingItem | RightArmLiftAmount > .1, LeftArmLiftAmount > .1", name: "Waving"),
        // If the right hand holds up an object, the figure waves with the left.
        WhenTriggered("Wave", WavingClips.WavingLeft, condition: "RightArmLiftAmount > .1", name: "Waving"),
        WhenTriggered("Wave", WavingClips.Waving),
    ];

    static readonly AnimatorState[] gestures =
    [
        WhenTriggered("Laugh", SwimmingClips.SwimmingLaugh, condition: "IsSwimming"),
        .. CreateGesture("Laugh", sitting: SeatedClips.SittingLaughing, standing: ReactionClips.Laughing),
        .. CreateGesture("Celebrate", sitting: SeatedClips.SittingCelebrating, standing: ReactionClips.Celebrating),
        .. CreateGesture("Fret", sitting: SeatedClips.SittingFretting, standing: ReactionClips.Fretting),
        .. CreateGesture("Freak", sitting: ReactionClips.Freaking.Seated(), standing: ReactionClips.Freaking),
        WhenTriggered("Fart", ReactionClips.Farting),
        WhenTriggered("PickUp", FigureHandClips.PickingUp),
    ];

    static readonly AnimatorState[] handStates =
    [
        .. CreateGesture("Catch", sitting: BallClips.Catching.Seated(), standing: BallClips.Catching, name: "Catching"),
        // At double speed, the object leaves the hands after .4 seconds.
        .. CreateGesture("Throw", sitting: BallClips.Throwing.Seated(), standing: BallClips.Throwing, name: "ThrowItem", speed: 2),
        .. CreateGesture("Happy", sitting: FeelingClips.Skipping.Seated(), standing: FeelingClips.Skipping, name: "Happy"),
    ];

    static readonly AnimatorState[] sleepStates =
    [
        .. CreateGesture("Sleep", sitting: BedtimeClips.SittingFallingAsleep, standing: BedtimeClips.FallingAsleep),
        .. CreateGesture("WakeUp", sitting: BedtimeClips.SittingWakingUp, standing: BedtimeClips.WakingUp, blendSeconds: .3f),
    ];

    static readonly AnimatorState[] trainGestures =
    [
        WhenTriggered("CelebrateInTrain", TrainRideClips.TrainCelebrating),
        WhenTriggered("LaughCelebrateInTrain", TrainRideClips.TrainLaughing),
        WhenTriggered("FretInTrain", TrainRideClips.TrainFretting),
    ];

    static readonly AnimatorLayer whole = new("Whole body",
    [
        WhenTriggered("Fall", HangingClips.Falling) with { ExitCondition = "IsIdle | IsDragged | !IsInAir", BlendSeconds = .1f },
        WhenTriggered("Land", JumpingClips.Landing) with { BlendSeconds = .05f, HoldSeconds = .1f },
        WhenTriggered("StandUp", JumpingClips.StandingUp) with { BlendSeconds = .1f },
        WhenTriggered("Hop", JumpingClips.Hopping) with { BlendSeconds = .08f },
        // The code that starts the jump also ends it.
        WhenTriggered("Jump", JumpingClips.Jumping) with { ExitCondition = StoppedOrMovingCondition, BlendSeconds = .06f, HoldSeconds = 2 },
        WhenTriggered("Splash", SwimmingClips.SwimmingSplash),
        .. waves,
        .. gestures,
        WhenTriggered("Climb", PlaygroundClips.Climbing) with { ExitCondition = StoppedOrMovingCondition },
        .. handStates,
        // Eating ends only when another animation is requested.
        WhenTriggered("Eat", SeatedClips.SittingEating, condition: SittingCondition) with { ExitCondition = IdleCondition },
        WhenTriggered("Eat", FigureHandClips.Eating) with { ExitCondition = IdleCondition },
        WhenTriggered("Drink", FigureHandClips.Drinking) with { ExitCondition = IdleCondition },
        .. sleepStates,
        WhenTriggered("DiscoPoses", DanceClips.Pointing.Once(), name: "Disco-Poses"),
        WhenTriggered("Glitterstep", DanceClips.Flapping.Once(), name: "Glitterstep"),
        WhenTriggered("Spin", HoveringClips.Spinning),
        WhenTriggered("Brush", OutingClips.Brushing),
        WhenTriggered("Shake", OutingClips.Shaking),
        WhenTriggered("Flying", HoveringClips.Flying) with { BlendSeconds = .3f },
        .. trainGestures,

        While("IsDancing, IsSitting", DanceClips.Twisting.Seated()),
        While("IsDancing", DanceClips.Twisting),
        While("IsPlayingGuitar, IsSitting", SeatedClips.SittingGuitar),
        While("IsPlayingGuitar", FigureHandClips.Guitar),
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

    /// <summary>Creates the two animator states of a gesture: one for seated figures, and one for standing figures.</summary>
    /// <param name="name">Name of both states. Null to use the names of the clips.</param>
    static AnimatorState[] CreateGesture(string trigger, Clip sitting, Clip standing, string? name = null, float speed = 1,
        float blendSeconds = .15f) =>
    [
        WhenTriggered(trigger, sitting, SittingCondition, name) with { Speed = speed, BlendSeconds = blendSeconds },
        WhenTriggered(trigger, standing, name: name) with { Speed = speed, BlendSeconds = blendSeconds },
    ];

    public static readonly AnimatorController Figure = new("Figure",
        whole,
        ArmClips.CreateRightArmLayer("RightArmLiftAmount") with { WeightParameter = "RightArmLiftAmount" },
        ArmClips.CreateLeftArmLayer("LeftArmLiftAmount") with { WeightParameter = "LeftArmLiftAmount" },
        AnimalControllers.Eyelids,
        new("Left ear", WhenTriggered("DoEarFlick_L", AnimalClips.EarFlickLeft)) { IsAdditive = true },
        new("Right ear", WhenTriggered("DoEarFlick_R", AnimalClips.EarFlick)) { IsAdditive = true })
    {
        Bools =
        [
            "IsIdle", "IsInAir", "IsDragged", "IsSitting", "IsHoldingItem", "IsPlayingGuitar", "IsDancing", "IsSwimming", "IsSleeping",
            "NeedToPee", "IsPlayingBell", "IsConducting",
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

    /// <summary>Animator controller of figures with wings or a cape. They hover while idle in the air, and fly while they move.</summary>
    public static readonly AnimatorController Flier = Figure.With("Flier",
        While("IsInAir, IsIdle, !IsSitting", HoveringClips.Hovering) with { BlendSeconds = .3f },
        While("IsInAir, !IsIdle", HoveringClips.Flying) with { BlendSeconds = .3f });

    /// <summary>
    /// Animator controller of figures that lie in a bed. Their feet point in the forward direction of their scene object.
    /// </summary>
    public static readonly AnimatorController InBed = Figure.With("Figure in bed",
        WhenTriggered("Sleep", BedtimeClips.LyingFallingAsleep),
        WhenTriggered("WakeUp", BedtimeClips.LyingWakingUp) with { BlendSeconds = .3f },
        While("IsSleeping", Sleeping));

    /// <summary>
    /// Animator controller of animals that are used like figures. It has the triggers and parameters of <see cref="Figure"/>, but plays
    /// animal clips.
    /// </summary>
    public static readonly AnimatorController Quadruped = Figure.WithClips("Four-legged figure", static state => state.Clip.Name switch
    {
        "Sitting-Idling" or "Sitting-Holding" => AnimalTricks.Sitting,
        var name when name.StartsWith("Sitting-", StringComparison.Ordinal) => QuadrupedClipFor(state)?.OnHaunches(),
        _ => QuadrupedClipFor(state),
    });

    static Clip? QuadrupedClipFor(AnimatorState state) => state.Name switch
    {
        "Idling" => AnimalClips.Idle,
        "Walking" or "Walking-Holding" => AnimalGaits.Walk,
        "Hanging" or "Hanging-Holding" => AnimalFlightClips.Hanging,
        "Falling" => AnimalFlightClips.Falling,
        "Landing" => AnimalFlightClips.Land,
        "Hopping" or "Jumping" or "StandingUp" => AnimalGaits.Hop,
        "Eating" or "PickingUp" => AnimalClips.Meal,
        "Sitting-Eating" or "Sitting-Drinking" => AnimalClips.MealAtTable,
        "Waving" or "Sitting-Waving" or "Laughing" or "Sitting-Laughing" => AnimalClips.Calling,
        "Happy" => AnimalMoodClips.Wagging,
        "Catching" => AnimalTricks.Begging,
        "ThrowItem" => AnimalClips.Calling,
        "Celebrating" or "Sitting-Celebrating" or "Sitting-Celebrating-Train" or "Sitting-LaughCelebrating-Train" or "Disco-Poses"
            or "Glitterstep" or "Twisting" or "Sitting-Twisting" => AnimalClips.Dancing,
        "Fretting" or "Sitting-Fretting" or "Sitting-Fretting-Train" or "Freaking" => AnimalClips.Cowering,
        "Sleeping" => AnimalSleepClips.Sleeping,
        "FallingAsleep" => AnimalSleepClips.FallingAsleep,
        "WakingUp" => AnimalSleepClips.WakingUp,
        "Flying" => AnimalFlightClips.Flying,
        _ => null,
    };
}
