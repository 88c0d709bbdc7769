using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animator controller of the penguins.</summary>
static class PenguinAnimators
{
    const float Forever = float.PositiveInfinity;

    /// <summary>Duration of the penguin's jump onto the slide, in seconds.</summary>
    const float JumpToSlideSeconds = .5f;

    static readonly Clip flapping = Clip.Once("Excited0", seconds: 1.1f, static (pose, t) =>
    {
        float amount = Plateau(t, 0, .12f, .9f, 1.1f);
        pose.RotatePair(Arms, z: (60 + 45 * SineWave(t, 5)) * amount);
        pose.Move(Root, y: .16f * MathF.Abs(SineWave(t, 2.5f)) * amount);
        pose.Rotate(Head, x: -14 * amount);
    });

    static readonly Clip dancing = Clip.Once("Excited1", seconds: 1.4f, static (pose, t) =>
    {
        float amount = Plateau(t, 0, .15f, 1.2f, 1.4f);
        pose.Rotate(Root, z: 14 * SineWave(t, 2) * amount);
        pose.Rotate(Root, y: 30 * SineWave(t, 1) * amount);
        pose.RotatePair(Arms, z: 35 * amount);
    });

    static readonly Clip leaping = Clip.Once("Excited2", seconds: 1, static (pose, t) =>
    {
        const float TakeOff = .12f, Landing = .5f, SecondTakeOff = .55f, SecondLanding = .85f;
        float height = Arc(t, TakeOff, Landing) + .6f * Arc(t, SecondTakeOff, SecondLanding);
        float crouch = .2f * Peak(t, 0, .08f, .14f);
        float bounce = .15f * DampedOscillation(t - Landing, frequency: 3, damping: 9);
        pose.Squash(Root, crouch - .08f * height + bounce);
        pose.Move(Root, y: .7f * height);
        pose.RotatePair(Arms, z: 90 * height);
    });

    static readonly Clip sliding = Clip.Loop("Sliding", seconds: .6f, static (pose, t) =>
    {
        LayOnBelly(pose, 1);
        pose.RotatePair(Arms, z: 50 + 14 * SineWave(t, 5));
        pose.Rotate(Root, y: 3 * SineWave(t, 5));
    });

    static readonly Clip hopping = Clip.Once("Hop", seconds: .95f, static (pose, t) =>
    {
        const float TakeOff = .4f, Landing = .75f;
        float height = Arc(t, TakeOff, Landing);
        float crouch = .2f * Peak(t, .1f, .36f, .44f);
        float bounce = .18f * DampedOscillation(t - Landing, frequency: 3, damping: 10);
        pose.Rotate(Body, x: 16 * Peak(t, 0, .3f, .45f));
        pose.Squash(Root, crouch - .1f * height + bounce);
        pose.RotatePair(Arms, z: 20 + 65 * height);
    });

    static readonly Clip jumpingToSlide = Clip.Once("JumpToSlide", JumpToSlideSeconds, static (pose, t) =>
    {
        LayOnBelly(pose, Rise(t, .1f, JumpToSlideSeconds));
        pose.RotatePair(Arms, z: 90 * Arc(t, 0, JumpToSlideSeconds) + 50 * t);
    });

    static readonly Clip tumbling = Clip.Loop("Tumbling", seconds: .4f, static (pose, t) =>
    {
        pose.RotatePair(Arms, z: 80 + 30 * SineWave(t, 5));
        pose.RotatePair(Legs, x: 30 * SineWave(t, 5), z: 14);
    });

    public static readonly AnimatorController Penguin = new("Penguin",
        new("All",
            WhenTriggered("Land", AnimalFlightClips.Land) with { BlendSeconds = .05f },
            WhenTriggered("Tap", AnimalMoodClips.Giggling, name: "Tap"),
            WhenTriggered("Hop", hopping) with { BlendSeconds = .05f },
            WhenTriggered("JumpToSlide", jumpingToSlide) with { BlendSeconds = .05f },
            WhenTriggered("Tumble", tumbling) with { ExitCondition = "isInAir" },
            WhenTriggered("Excited0", flapping),
            WhenTriggered("Excited1", dancing),
            WhenTriggered("Excited2", leaping),
            OnRequest(sliding) with { HoldSeconds = Forever, ExitCondition = "isInAir" },
            While("isInAir, isDragged", AnimalFlightClips.Hanging) with { BlendSeconds = .12f },
            While("isInAir", AnimalFlightClips.Falling) with { BlendSeconds = .1f },
            While("turning", AnimalGaits.Walk.Frozen(.1f), name: "Turning"),
            While("walkSpeed < .01", AnimalClips.Idle, name: "Idle"),
            Else(AnimalGaits.Walk) with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed })
        {
            Transitions = [new("Sliding off", "JumpToSlide", "Sliding") { WaitsForClipEnd = true, BlendSeconds = .05f }],
        },
        AnimalControllers.Eyelids)
    {
        Bools = ["EyesOpen = 1", "isDragged", "isInAir", "turning"],
        Floats = ["walkSpeed", "swimSpeed"],
        Triggers = ["Idle", "EyeBlink", "Land", "Tap", "Hop", "JumpToSlide", "Tumble", "Excited0", "Excited1", "Excited2"],
    };

    /// <summary>Lays the penguin on its belly.</summary>
    /// <param name="amount">From 0 (upright) to 1 (on its belly).</param>
    static void LayOnBelly(Pose pose, float amount)
    {
        pose.Rotate(Root, x: 82 * amount);
        pose.Move(Root, y: .42f * amount, z: -.7f * amount);
        pose.Rotate(Head, x: -52 * amount);
    }
}
