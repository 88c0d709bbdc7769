using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>Animator controller for the family's van, which bounces along and rears up when it accelerates.</summary>
static class FamilyVanAnimator
{
    const float SpurtSeconds = 1.5f;
    const float LeavingSeconds = 1.3f;

    /// <summary>Animator controller with clips for parking, driving, accelerating and leaving.</summary>
    public static readonly AnimatorController Controller = new("Family van", new AnimatorLayer("All",
        WhenTriggered("accelerate", Clip.Once("Spurting", SpurtSeconds, AnimateSpurt)),
        WhenTriggered("offscreen", Clip.Once("Leaving", LeavingSeconds, AnimateLeaving)),
        WhenTriggered("idle", Clip.Once("Settling", seconds: .1f, static (_, _) => { })),
        While("isDriving", Clip.Loop("Driving", seconds: 2, AnimateDriving)),
        Else(Clip.Loop("Parked", seconds: 1, static (_, _) => { }))))
    {
        Bools = ["isDriving"],
        Triggers = ["accelerate", "offscreen", "idle"],
    };

    static void AnimateSpurt(Pose pose, float t) =>
        ApplyPitch(pose, InterpolateKeys(t, (0, 0), (.15f, -.25f), (.5f, 1), (1, .8f), (1.3f, -.12f), (SpurtSeconds, 0)));

    static void AnimateLeaving(Pose pose, float t) =>
        ApplyPitch(pose, InterpolateKeys(t, (0, 0), (.3f, .6f), (LeavingSeconds, .3f)));

    static void AnimateDriving(Pose pose, float t)
    {
        pose.Move(Joint.Body, y: .07f * SineWave(t, 3) + .05f * SineWave(t, 1));
        pose.Rotate(Joint.Body, x: .8f * SineWave(t, 1.5f));
    }

    // Rotates the van for an animation in which it rears up on its back wheels.
    static void ApplyPitch(Pose pose, float amount)
    {
        pose.Rotate(Joint.Root, x: -11 * amount);
        pose.Move(Joint.Root, y: .55f * MathF.Abs(amount), z: 1.6f * amount);
    }
}
