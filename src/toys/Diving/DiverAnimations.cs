using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Diving;

/// <summary>
/// Animator controller for divers. The clips are upright, and <see cref="DiverSwimming"/> tilts the diver in the direction of movement.
/// </summary>
static class DiverAnimations
{
    /// <summary>Height of a diver's pivot above the soles of its feet, in pegs.</summary>
    const float CentreHeight = 1.9f;

    const float FloatSeconds = 3.2f;
    const float KickSeconds = .8f;
    const float AimSeconds = 1.6f;
    const float TumbleSeconds = 1.1f;

    static readonly Clip floating = Clip.Loop("Idle", FloatSeconds, static (pose, t) =>
    {
        KickLegs(pose, 16 * SineWave(t, 2 / FloatSeconds));
        pose.Rotate(Hips, x: 8 + 3 * SineWave(t, 1 / FloatSeconds));
        pose.RotatePair(Arms, x: -38, y: 18 * SineWave(t, 2 / FloatSeconds), z: 30);
    }) with { LeavesHeadFree = true };

    static readonly Clip kicking = Clip.Loop("Swim", KickSeconds, static (pose, t) =>
    {
        KickLegs(pose, 30 * SineWave(t, 2 / KickSeconds));
        pose.RotatePair(Arms, x: -70 + 45 * SineWave(t, 1 / KickSeconds), z: 34 + 22 * SineWave(t, 1 / KickSeconds, phase: .25f));
        pose.Rotate(Head, x: -30);
        pose.Face = Face.Happy;
    });

    static readonly Clip aiming = Clip.Loop("TakingPhoto", AimSeconds, static (pose, t) =>
    {
        KickLegs(pose, 12 * SineWave(t, 2 / AimSeconds));
        pose.RotatePair(Arms, x: -105);
        pose.Face = Face.Winking;
    });

    static readonly Clip lookingAround = CreateLookingAround();

    static readonly Clip tumbling = Clip.Once("KnockBack", TumbleSeconds, static (pose, t) =>
    {
        float spread = Arc(t, 0, TumbleSeconds);
        pose.Rotate(Hips, x: -360 * Rise(t, 0, TumbleSeconds));
        pose.RotatePair(Arms, z: 80 * spread);
        pose.RotatePair(Legs, z: 25 * spread);
        pose.Face = Face.Surprised;
    });

    static readonly Clip afloat = Clip.Loop("Afloat", seconds: 1, static (pose, _) => pose.Move(Root, y: -CentreHeight));

    public static readonly AnimatorController Controller = AnimalControllers.Person
        .With("Diver",
            WhenTriggered("PhotoPose1", CreatePoseClip("PhotoPose1", lean: 26, tilt: 0)),
            WhenTriggered("PhotoPose2", CreatePoseClip("PhotoPose2", lean: -10, tilt: 24)),
            WhenTriggered("KnockBack", tumbling),
            WhenTriggered("LookAround", lookingAround) with { ExitCondition = "swimSpeed > .1 | TakingPhoto" },
            While("TakingPhoto", aiming),
            While("swimSpeed > .1", kicking) with { SpeedParameter = "swimSpeed", BlendSeconds = .3f },
            Else(floating) with { BlendSeconds = .3f })
        .With(new AnimatorLayer("Afloat", Else(afloat) with { BlendSeconds = 0 }) { IsAdditive = true });

    static Clip CreateLookingAround()
    {
        const float FirstSide = .4f, OtherSide = .95f, End = 1.5f;
        return Clip.Once("LookAround", End, static (pose, t) =>
        {
            floating.Apply(pose, t);
            pose.Rotate(Head, y: InterpolateKeys(t, (0, 0), (FirstSide, 30), (OtherSide, -30), (End, 0)));
        });
    }

    /// <summary>Swings the legs in opposite directions, for a flutter kick.</summary>
    static void KickLegs(Pose pose, float degrees)
    {
        pose.Rotate(LegRight, x: 12 + degrees, z: 4);
        pose.Rotate(LegLeft, x: 12 - degrees, z: -4);
    }

    /// <summary>Creates a clip of the diver posing for a photo.</summary>
    /// <param name="lean">Forward lean of the body, in degrees.</param>
    /// <param name="tilt">Sideways tilt of the body, in degrees.</param>
    static Clip CreatePoseClip(string name, float lean, float tilt) => Clip.Once(name, seconds: 1, (pose, t) =>
    {
        float amount = Plateau(t, 0, .12f, .7f, 1);
        aiming.Apply(pose, t);
        pose.Rotate(Hips, x: lean * amount, z: tilt * amount);
        pose.Rotate(LegLeft, x: 45 * amount);
    });
}
