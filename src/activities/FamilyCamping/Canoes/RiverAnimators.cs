using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>Animator controllers for the canoes and animals on the river.</summary>
static class RiverAnimators
{
    const float RockingSeconds = 1.4f;
    const float LeapSeconds = 1.6f;

    const string SpinOut = "spinOut";
    const string JumpForward = "jumpForward";
    const string IsBumping = "isBumping";
    const string IsDragged = "isDragged";
    const string DragDirection = "dragDirection";
    const string RockingSpeed = "rockingSpeed";

    public static readonly AnimatorController Canoe = new("Canoe", new AnimatorLayer("All",
        WhenTriggered(SpinOut, Clip.Once("Spinning out", seconds: 1.3f, AnimateSpinningOut), name: SpinOut) with { BlendSeconds = 0 },
        WhenTriggered(JumpForward, Clip.Once("Hopping", seconds: 1, AnimateHop)),
        While(IsBumping, Clip.Loop("Bumping", seconds: .8f, AnimateBumping)),
        While($"{IsDragged}, {DragDirection} > .7", Clip.Loop("Planing", seconds: 1, AnimatePlaning)),
        Else(Clip.Loop("Rocking", RockingSeconds, AnimateRocking)) with { SpeedParameter = RockingSpeed }))
    {
        Bools = [IsDragged, IsBumping],
        Floats = [$"{RockingSpeed} = .3", DragDirection],
        Triggers = [JumpForward, SpinOut, "startBumping"],
    };

    /// <summary>Animator controller for the ducks and turtles in the river.</summary>
    public static readonly AnimatorController Swimmer = AnimalControllers.Animal.With("On the river",
        WhenTriggered("Swimming", AnimalTricks.Paddling),
        WhenTriggered("FreakOut", AnimalFlightClips.Flying.Looped()),
        WhenTriggered("Collision", AnimalFlightClips.Flying.Looped(), name: "Hit"));

    static readonly Clip leaping = Clip.Once("Leaping", LeapSeconds, AnimateLeap) with
    {
        Events = [(.24f, SplashAnimationEvent.EventName), (1.36f, SplashAnimationEvent.EventName)],
    };

    /// <summary>Animator controller for the river's fish, which hide below the riverbed and leap out of the water in an arc.</summary>
    public static readonly AnimatorController Fish = new("Leaping fish", new AnimatorLayer("All",
        WhenTriggered("Jump", leaping) with { BlendSeconds = 0, HoldSeconds = float.PositiveInfinity },
        Else(ObjectClips.Gone) with { BlendSeconds = 0 }))
    {
        Triggers = ["Jump"],
    };

    static void AnimateSpinningOut(Pose pose, float t)
    {
        float yaw = 360 * InterpolateKeys(t, (0, 0), (1, 1.03f), (1.3f, 1));
        pose.Rotate(Joint.Body, y: yaw, z: 12 * DampedOscillation(t, frequency: 2.5f, damping: 3));
    }

    static void AnimateHop(Pose pose, float t)
    {
        pose.Rotate(Joint.Body, x: InterpolateKeys(t, (0, 0), (.25f, -12), (.65f, 5), (1, 0)));
        pose.Move(Joint.Body, y: .55f * Arc(t, .05f, .65f));
    }

    static void AnimateBumping(Pose pose, float t)
    {
        pose.Rotate(Joint.Body, x: 7 * SineWave(t, 2.5f), z: 7 * SineWave(t, 1.25f));
        pose.Move(Joint.Body, y: .25f + .2f * SineWave(t, 2.5f, phase: .25f));
    }

    static void AnimatePlaning(Pose pose, float t)
    {
        pose.Rotate(Joint.Body, x: -6 + SineWave(t, 3));
        pose.Move(Joint.Body, y: .2f);
    }

    static void AnimateRocking(Pose pose, float t)
    {
        const float Frequency = 1 / RockingSeconds;
        pose.Rotate(Joint.Body, x: 1.2f * SineWave(t, Frequency, phase: .25f), z: 3 * SineWave(t, Frequency));
    }

    static void AnimateLeap(Pose pose, float t)
    {
        float progress = t / LeapSeconds;
        float size = MathF.Max(InterpolateKeys(t, (0, 0), (.1f, 1), (1.5f, 1), (LeapSeconds, 0)), .001f);
        pose.Move(Root, y: 6 * Arc(progress, 0, 1) - 3.2f, z: 5 * (progress - .5f));
        pose.Rotate(Root, x: 150 * (progress - .5f));
        pose.Scale(Root, size, size, size);
        pose.Rotate(Tail, y: 30 * SineWave(t, 5));
    }
}
