using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Practices.CanvasAnimations;

namespace Mobbi.DoctorDoctor;

/// <summary>Animations of the arm, the hands and the soap in the checks. Offsets are in canvas units.</summary>
static class CheckupMoves
{
    /// <summary>
    /// Joint that moves the rubber bulb of the pump. The rest of the arm is animated by <see cref="CanvasAnimations.Whole"/>.
    /// </summary>
    public const Joint Bulb = Joint.Head;

    public static readonly AnimatorController Arm = CreateController("Arm",
        WhenTriggered("Appear",
        Clip.Once("Appear", 1.4f, static (pose, t) => pose.Move(Whole, x: InterpolateKeys(t, 0, 900, .6f, 900, 1.1f, -30, 1.4f, 0)))),
        WhenTriggered("Disappear", Clip.Once("Disappear", .7f, static (pose, t) => pose.Move(Whole, x: 900 * t))),
        WhenTriggered("Tap",
        Clip.Once("Tap", .6f, static (pose, t) => pose.Rotate(Whole, z: -3 * DampedOscillation(t)))) with { BlendSeconds = .03f },
        WhenTriggered("Timeout", Clip.Once("Timeout", 1, static (pose, t) => pose.Squash(Bulb, .22f * SineWave(t, 3) * Arc(t, 0, 1)))),
        WhenTriggered("Celebration",
        Clip.Once("Celebration", 1.6f, static (pose, t) => pose.Rotate(Whole, z: -9 * MathF.Abs(SineWave(t, 1.25f))))),
        Reset,
        Else(Clip.Loop("Breathing", 3, static (pose, t) => pose.Rotate(Whole, z: SineWave(t, 1 / 3f)))));

    public static readonly AnimatorController Tube = CreateController("Tube",
        WhenTriggered("Tap",
        Clip.Once("Tap", .7f, static (pose, t) => pose.Squash(Whole, .1f * DampedOscillation(t)))) with { BlendSeconds = .03f }, Reset,
        Else(Resting));

    public static readonly AnimatorController Soap = CreateController("Soap",
        WhenTriggered("Squeeze",
        Clip.Once("Squeeze", 1.4f, static (pose, t) => pose.Squash(Whole, .09f * SineWave(t, 5) * Arc(t, 0, 1.4f)))), Reset,
        Else(Resting));

    public static readonly AnimatorController Hands = CreateController("Hands",
        WhenTriggered("Disappear", Clip.Once("Disappear", .5f, static (pose, t) => PoseHands(pose, 0, -2000 * t, 0))),
        WhenTriggered("Wave", Clip.Once("Wave", 1.2f,
            static (pose, t) => PoseHands(pose, 20 * Arc(t, 0, 1.2f), 40 * Arc(t, 0, 1.2f), 16 * SineWave(t, 2.5f)))),
        WhenTriggered("Cheer",
        Clip.Once("Cheer", 1.6f, static (pose, t) => PoseHands(pose, 20, 200 * Arc(t, 0, 1.6f), 10 * SineWave(t, 2.5f)))),
        WhenTriggered("SplashLeft", Clip.Once("SplashLeft", .6f, static (pose, t) => Splash(pose, t, leftDirection: 1))),
        WhenTriggered("SplashRight", Clip.Once("SplashRight", .6f, static (pose, t) => Splash(pose, t, leftDirection: -1))),
        Reset,
        While("!Active", Clip.Loop("Away", 1, static (pose, _) => PoseHands(pose, 0, -1000, 0))) with { BlendSeconds = 0 },
        While("Rubbing", Clip.Loop("Rubbing", 1, static (pose, t) =>
        {
            PoseHands(pose, -70, 0, 12);
            pose.Move(Joint.HandLeft, y: 55 * SineWave(t, 3));
            pose.Move(Joint.HandRight, y: -55 * SineWave(t, 3));
        })), Else(Clip.Loop("Idle", 3, static (pose, t) =>
            PoseHands(pose, 0, 8 * SineWave(t, 1 / 3f), 2 * SineWave(t, 1 / 3f, start: .2f)))) with { BlendSeconds = .4f });

    /// <summary>Moves both hands symmetrically.</summary>
    /// <param name="spread">Offset of each hand away from the other one.</param>
    /// <param name="tilt">Rotation of each hand towards the other one, in degrees.</param>
    static void PoseHands(Pose pose, float spread, float height, float tilt)
    {
        foreach (var (hand, side) in (ReadOnlySpan<(Joint, float)>)[(Joint.HandLeft, -1), (Joint.HandRight, 1)])
        {
            pose.Move(hand, x: side * spread, y: height);
            pose.Rotate(hand, z: side * tilt);
        }
    }

    /// <summary>Moves the hands up and down in opposite directions.</summary>
    /// <param name="leftDirection">1 if the left hand goes up first and the right hand down, -1 for the opposite.</param>
    static void Splash(Pose pose, float t, float leftDirection)
    {
        PoseHands(pose, -30 * Arc(t, 0, .6f), 0, 8 * DampedOscillation(t));
        pose.Move(Joint.HandLeft, y: leftDirection * 50 * DampedOscillation(t));
        pose.Move(Joint.HandRight, y: -leftDirection * 50 * DampedOscillation(t));
    }
}
