using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.BeeKeeping;

/// <summary>Animator controller of the bees, with two celebration dances.</summary>
static class BeeAnimators
{
    public const string IsInAir = "IsInAir";
    public const string Bounce = "Bounce";
    public const string SmallCelebration = "SmallCelebration";
    public const string BigCelebration = "BigCelebration";

    /// <summary>Time at which the bee takes off in the waggle dance and the loop, in seconds.</summary>
    const float TakeOffTime = .25f;

    public static readonly AnimatorController Bee = AnimalControllers.Animal.WithAliases("IsInAir = isFlying").With("Bee",
        WhenTriggered(BigCelebration, Clip.Once("Waggle dance", seconds: 3.2f, PoseWaggleDance)) with { BlendSeconds = .06f },
        WhenTriggered(SmallCelebration, Clip.Once("Loop the loop", seconds: 1.5f, PoseLoop)) with { BlendSeconds = .06f },
        WhenTriggered(Bounce, Clip.Once("Here I am", seconds: 1.1f, PoseBounce)) with { BlendSeconds = .05f });

    /// <summary>
    /// Poses the bee for a figure-of-eight waggle dance: it waggles along the centre line and loops back, once on each side.
    /// </summary>
    static void PoseWaggleDance(Pose pose, float t)
    {
        const float LoopSeconds = 1.45f;
        const float DanceEnd = 2.9f;
        const float LandingTime = 2.95f;
        float amount = InterpolateKeys(t, (0, 0), (TakeOffTime, 1), (DanceEnd, 1), (3.2f, 0));
        float angle = MathF.Tau * t / LoopSeconds;
        float leftTurn = InterpolateKeys(t, (.2f, 0), (1.4f, 1));
        float rightTurn = InterpolateKeys(t, (1.6f, 0), (DanceEnd, 1));
        Buzz(pose, t, amount);
        pose.Move(Root, x: .5f * MathF.Sin(angle) * amount, y: (.5f + .22f * MathF.Sin(2 * angle)) * amount);
        pose.Rotate(Root, y: 360 * leftTurn - 360 * rightTurn);
        pose.Rotate(Hips, z: 17 * SineWave(t, 5) * amount);
        pose.Squash(Root, .2f * GetCrouch(t) + .2f * DampedOscillation(t - LandingTime));
        pose.Face = t is > .2f and < 3 ? Face.Laughing : null;
    }

    /// <summary>Adds beating wings and quivering antennae to a pose of the bee.</summary>
    static void Buzz(Pose pose, float t, float amount)
    {
        pose.RotatePair(Arms, z: (46 + 34 * SineWave(t, 9)) * amount);
        pose.RotatePair(Ears, x: 10 * SineWave(t, 4.5f) * amount);
    }

    /// <summary>Returns how far the bee crouches before take-off, from 0 to 1.</summary>
    static float GetCrouch(float t) => InterpolateKeys(t, (0, 0), (.12f, 1), (TakeOffTime, 0));

    /// <summary>Poses the bee for a loop in mid-air.</summary>
    static void PoseLoop(Pose pose, float t)
    {
        const float LandingTime = 1.22f;
        float height = InterpolateKeys(t, (0, 0), (.15f, -.1f), (.45f, 1), (.95f, 1), (1.25f, 0));
        float somersault = InterpolateKeys(t, (.3f, 0), (1.05f, 1));
        Buzz(pose, t, MathF.Max(height, 0));
        pose.Move(Root, y: .7f * height);
        pose.Rotate(Hips, x: -360 * somersault);
        pose.Squash(Root, .18f * GetCrouch(t) + .22f * DampedOscillation(t - LandingTime));
        pose.Face = t is > .15f and < 1.4f ? Face.Pleased : null;
    }

    static void PoseBounce(Pose pose, float t)
    {
        float amount = InterpolateKeys(t, (0, 0), (.15f, 1), (.8f, 1), (1.1f, 0));
        float bounce = SineWave(t, 2.7f);
        Buzz(pose, t, amount);
        pose.Squash(Root, .16f * DampedOscillation(t, frequency: 3));
        pose.Move(Root, y: .25f * MathF.Abs(bounce) * amount);
        pose.Rotate(Hips, z: 12 * bounce * amount);
    }
}
