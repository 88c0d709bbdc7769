using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Practices.CanvasAnimations;

namespace Mobbi.DoctorDoctor;

/// <summary>Animator controllers for the arm, hands and soap in the medical checks. Offsets are in canvas units.</summary>
static class CheckupAnimators
{
    /// <summary>
    /// Joint of the pump's rubber bulb in the blood pressure check. The rest of the arm uses <see cref="CanvasAnimations.Whole"/>.
    /// </summary>
    public const Joint Bulb = Joint.Head;

    /// <summary>Horizontal offset that moves the arm of the blood pressure check off-screen, in canvas units.</summary>
    const float HiddenArmOffset = 900;

    public static readonly AnimatorController Arm = CreateController("Arm",
        WhenTriggered("Appear", Clip.Once("Appear", seconds: 1.4f, SlideArmIn)),
        WhenTriggered("Disappear", Clip.Once("Disappear", seconds: .7f, SlideArmOut)),
        WhenTriggered("Tap", Clip.Once("Tap", seconds: .6f, JerkArm)) with { BlendSeconds = .03f },
        WhenTriggered("Timeout", Clip.Once("Timeout", seconds: 1, SqueezeBulb)),
        WhenTriggered("Celebration", Clip.Once("Celebration", seconds: 1.6f, WaveArm)),
        Reset,
        Else(Clip.Loop("Breathing", seconds: 3, SwayArm)));

    public static readonly AnimatorController Tube = CreateController("Tube",
        WhenTriggered("Tap", Clip.Once("Tap", seconds: .7f, ShakeTube)) with { BlendSeconds = .03f },
        Reset,
        Else(Resting));

    public static readonly AnimatorController Soap = CreateController("Soap",
        WhenTriggered("Squeeze", Clip.Once("Squeeze", seconds: 1.4f, SqueezeSoap)),
        Reset,
        Else(Resting));

    public static readonly AnimatorController Hands = CreateController("Hands",
        WhenTriggered("Disappear", Clip.Once("Disappear", seconds: .5f, DropHands)),
        WhenTriggered("Wave", Clip.Once("Wave", seconds: 1.2f, WaveHands)),
        WhenTriggered("Cheer", Clip.Once("Cheer", seconds: 1.6f, CheerWithHands)),
        WhenTriggered("SplashLeft", Clip.Once("SplashLeft", seconds: .6f, static (pose, t) => Splash(pose, t, leftDirection: 1))),
        WhenTriggered("SplashRight", Clip.Once("SplashRight", seconds: .6f, static (pose, t) => Splash(pose, t, leftDirection: -1))),
        Reset,
        While("!Active", Clip.Loop("Away", seconds: 1, HideHands)) with { BlendSeconds = 0 },
        While("Rubbing", Clip.Loop("Rubbing", seconds: 1, RubHands)),
        Else(Clip.Loop("Idle", seconds: 3, SwayHands)) with { BlendSeconds = .4f });

    static void SlideArmIn(Pose pose, float t) =>
        pose.Move(Whole, x: InterpolateKeys(t, (0, HiddenArmOffset), (.6f, HiddenArmOffset), (1.1f, -30), (1.4f, 0)));

    static void SlideArmOut(Pose pose, float t) => pose.Move(Whole, x: HiddenArmOffset * t);

    static void JerkArm(Pose pose, float t) => pose.Rotate(Whole, z: -3 * DampedOscillation(t));

    static void SqueezeBulb(Pose pose, float t) => pose.Squash(Bulb, .22f * SineWave(t, 3) * Arc(t, 0, 1));

    static void WaveArm(Pose pose, float t) => pose.Rotate(Whole, z: -9 * MathF.Abs(SineWave(t, 1.25f)));

    static void SwayArm(Pose pose, float t) => pose.Rotate(Whole, z: SineWave(t, 1 / 3f));

    static void ShakeTube(Pose pose, float t) => pose.Squash(Whole, .1f * DampedOscillation(t));

    static void SqueezeSoap(Pose pose, float t) => pose.Squash(Whole, .09f * SineWave(t, 5) * Arc(t, 0, 1.4f));

    static void DropHands(Pose pose, float t) => PoseHands(pose, spread: 0, height: -2000 * t, tilt: 0);

    static void WaveHands(Pose pose, float t)
    {
        float lift = Arc(t, 0, 1.2f);
        PoseHands(pose, spread: 20 * lift, height: 40 * lift, tilt: 16 * SineWave(t, 2.5f));
    }

    static void CheerWithHands(Pose pose, float t) =>
        PoseHands(pose, spread: 20, height: 200 * Arc(t, 0, 1.6f), tilt: 10 * SineWave(t, 2.5f));

    static void HideHands(Pose pose, float t) => PoseHands(pose, spread: 0, height: -1000, tilt: 0);

    static void RubHands(Pose pose, float t)
    {
        PoseHands(pose, spread: -70, height: 0, tilt: 12);
        pose.Move(Joint.HandLeft, y: 55 * SineWave(t, 3));
        pose.Move(Joint.HandRight, y: -55 * SineWave(t, 3));
    }

    static void SwayHands(Pose pose, float t) =>
        PoseHands(pose, spread: 0, height: 8 * SineWave(t, 1 / 3f), tilt: 2 * SineWave(t, 1 / 3f, phase: .2f));

    /// <summary>Moves the hands up and down in opposite directions while they are washed.</summary>
    /// <param name="leftDirection">1 if the left hand moves up first, -1 if the right hand does.</param>
    static void Splash(Pose pose, float t, float leftDirection)
    {
        PoseHands(pose, spread: -30 * Arc(t, 0, .6f), height: 0, tilt: 8 * DampedOscillation(t));
        pose.Move(Joint.HandLeft, y: leftDirection * 50 * DampedOscillation(t));
        pose.Move(Joint.HandRight, y: -leftDirection * 50 * DampedOscillation(t));
    }

    /// <summary>Poses both hands symmetrically.</summary>
    /// <param name="spread">Outward offset of each hand, away from the other one.</param>
    /// <param name="tilt">Inward rotation of each hand, towards the other one, in degrees.</param>
    static void PoseHands(Pose pose, float spread, float height, float tilt)
    {
        PoseHand(Joint.HandLeft, side: -1);
        PoseHand(Joint.HandRight, side: 1);

        void PoseHand(Joint hand, float side)
        {
            pose.Move(hand, x: side * spread, y: height);
            pose.Rotate(hand, z: side * tilt);
        }
    }
}
