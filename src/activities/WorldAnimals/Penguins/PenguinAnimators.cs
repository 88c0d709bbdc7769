using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller of the penguins.</summary>
static class PenguinAnimators
{
    const float Forever = float.PositiveInfinity;

    static readonly Clip flapping = Clip.Once("Excited0", seconds: 1.1f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.12f, 1), (.9f, 1), (1.1f, 0));
        pose.RotatePair(ArmRight, z: (60 + 45 * SineWave(t, 5)) * amount);
        pose.Move(Root, y: .16f * MathF.Abs(SineWave(t, 2.5f)) * amount);
        pose.Rotate(Head, x: -14 * amount);
    });

    static readonly Clip dancing = Clip.Once("Excited1", seconds: 1.4f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.15f, 1), (1.2f, 1), (1.4f, 0));
        pose.Rotate(Root, z: 14 * SineWave(t, 2) * amount);
        pose.Rotate(Root, y: 30 * SineWave(t, 1) * amount);
        pose.RotatePair(ArmRight, z: 35 * amount);
    });

    static readonly Clip leaping = Clip.Once("Excited2", seconds: 1, static (pose, t) =>
    {
        float air = Arc(t, .12f, .5f) + .6f * Arc(t, .55f, .85f);
        float crouch = .2f * InterpolateKeys(t, (0, 0), (.08f, 1), (.14f, 0));
        float bounce = .15f * DampedOscillation(t - .5f, frequency: 3, damping: 9);
        pose.Squash(Root, crouch - .08f * air + bounce);
        pose.Move(Root, y: .7f * air);
        pose.RotatePair(ArmRight, z: 90 * air);
    });

    static readonly Clip sliding = Clip.Loop("Sliding", seconds: .6f, static (pose, t) =>
    {
        LayOnBelly(pose, 1);
        pose.RotatePair(ArmRight, z: 50 + 14 * SineWave(t, 5));
        pose.Rotate(Root, y: 3 * SineWave(t, 5));
    });

    static readonly Clip hopping = Clip.Once("Hop", seconds: .95f, static (pose, t) =>
    {
        float air = Arc(t, .4f, .75f);
        float crouch = .2f * InterpolateKeys(t, (.1f, 0), (.36f, 1), (.44f, 0));
        float bounce = .18f * DampedOscillation(t - .75f, frequency: 3, damping: 10);
        pose.Rotate(Body, x: 16 * InterpolateKeys(t, (0, 0), (.3f, 1), (.45f, 0)));
        pose.Squash(Root, crouch - .1f * air + bounce);
        pose.RotatePair(ArmRight, z: 20 + 65 * air);
    });

    static readonly Clip jumpingToSlide = Clip.Once("JumpToSlide", seconds: .5f, static (pose, t) =>
    {
        LayOnBelly(pose, InterpolateKeys(t, (.1f, 0), (.5f, 1)));
        pose.RotatePair(ArmRight, z: 90 * Arc(t, 0, .5f) + 50 * t);
    });

    static readonly Clip tumbling = Clip.Loop("Tumbling", seconds: .4f, static (pose, t) =>
    {
        pose.RotatePair(ArmRight, z: 80 + 30 * SineWave(t, 5));
        pose.RotatePair(LegRight, x: 30 * SineWave(t, 5), z: 14);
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
