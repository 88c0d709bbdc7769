using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller of the penguins.</summary>
static class PenguinMoves
{
    const float Forever = float.PositiveInfinity;

    static readonly Clip flapping = Clip.Once("Excited0", 1.1f, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .12f, 1, .9f, 1, 1.1f, 0);
        pose.TurnBoth(ArmRight, z: (60 + 45 * Swing(t, 5)) * amount);
        pose.Move(Root, y: .16f * MathF.Abs(Swing(t, 2.5f)) * amount);
        pose.Turn(Head, x: -14 * amount);
    });

    static readonly Clip dancing = Clip.Once("Excited1", 1.4f, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .15f, 1, 1.2f, 1, 1.4f, 0);
        pose.Turn(Root, z: 14 * Swing(t, 2) * amount);
        pose.Turn(Root, y: 30 * Swing(t, 1) * amount);
        pose.TurnBoth(ArmRight, z: 35 * amount);
    });

    static readonly Clip leaping = Clip.Once("Excited2", 1, static (pose, t) =>
    {
        float air = Arc(t, .12f, .5f) + .6f * Arc(t, .55f, .85f);
        pose.Squash(Root, .2f * Keys(t, 0, 0, .08f, 1, .14f, 0) - .08f * air + .15f * Settle(t - .5f, 3, 9));
        pose.Move(Root, y: .7f * air);
        pose.TurnBoth(ArmRight, z: 90 * air);
    });

    static readonly Clip sliding = Clip.Loop("Sliding", .6f, static (pose, t) =>
    {
        BellyPose(pose, 1);
        pose.TurnBoth(ArmRight, z: 50 + 14 * Swing(t, 5));
        pose.Turn(Root, y: 3 * Swing(t, 5));
    });

    public static readonly AnimatorController Penguin = new("Penguin",
        new("All",
            On("Land", AnimalClips.Land) with { BlendSeconds = .05f },
            On("Tap", AnimalTricks.Giggling, called: "Tap"),
            On("Hop", Clip.Once("Hop", .95f, static (pose, t) =>
            {
                float air = Arc(t, .4f, .75f);
                pose.Turn(Body, x: 16 * Keys(t, 0, 0, .3f, 1, .45f, 0));
                pose.Squash(Root, .2f * Keys(t, .1f, 0, .36f, 1, .44f, 0) - .1f * air + .18f * Settle(t - .75f, 3, 10));
                pose.TurnBoth(ArmRight, z: 20 + 65 * air);
            })) with { BlendSeconds = .05f },
            On("JumpToSlide", Clip.Once("JumpToSlide", .5f, static (pose, t) =>
            {
                BellyPose(pose, Keys(t, .1f, 0, .5f, 1));
                pose.TurnBoth(ArmRight, z: 90 * Arc(t, 0, .5f) + 50 * t);
            })) with { BlendSeconds = .05f },
            On("Tumble", Clip.Loop("Tumbling", .4f, static (pose, t) =>
            {
                pose.TurnBoth(ArmRight, z: 80 + 30 * Swing(t, 5));
                pose.TurnBoth(LegRight, x: 30 * Swing(t, 5), z: 14);
            })) with { Until = "isInAir" },
            On("Excited0", flapping), On("Excited1", dancing), On("Excited2", leaping),
            OnCall(sliding) with { HoldSeconds = Forever, Until = "isInAir" },
            While("isInAir, isDragged", AnimalClips.Hanging) with { BlendSeconds = .12f },
            While("isInAir", AnimalClips.Falling) with { BlendSeconds = .1f },
            While("turning", AnimalClips.Walk.Frozen(.1f), called: "Turning"),
            While("walkSpeed < .01", AnimalClips.Idle, called: "Idle"),
            Else(AnimalClips.Walk) with { SpeedParameter = "walkSpeed", NormalSpeedAt = Grid.WalkSpeed })
        {
            Transitions = [new("Sliding off", "JumpToSlide", "Sliding") { AfterEnd = true, BlendSeconds = .05f }],
        },
        AnimalMoves.Eyelids)
    {
        Bools = ["EyesOpen = 1", "isDragged", "isInAir", "turning"],
        Floats = ["walkSpeed", "swimSpeed"],
        Triggers = ["Idle", "EyeBlink", "Land", "Tap", "Hop", "JumpToSlide", "Tumble", "Excited0", "Excited1", "Excited2"],
    };

    /// <summary>Lays the penguin on its belly.</summary>
    /// <param name="amount">From 0 (upright) to 1 (on its belly).</param>
    static void BellyPose(Pose pose, float amount)
    {
        pose.Turn(Root, x: 82 * amount);
        pose.Move(Root, y: .42f * amount, z: -.7f * amount);
        pose.Turn(Head, x: -52 * amount);
    }
}
