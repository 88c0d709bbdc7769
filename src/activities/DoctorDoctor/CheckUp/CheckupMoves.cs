using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Practices.FlatMoves;

namespace Mobbi.DoctorDoctor;

/// <summary>How the arm, the hands and the soap of the checks move, in units of the canvas.</summary>
static class CheckupMoves
{
    /// <summary>The joint of the bulb beside the arm.</summary>
    public const Joint Bulb = Joint.Head;

    public static readonly AnimatorController Arm = Table("Arm",
        On("Appear", Clip.Once("Appear", 1.4f, static (pose, t) => pose.Move(Whole, x: Keys(t, 0, 900, .6f, 900, 1.1f, -30, 1.4f, 0)))),
        On("Disappear", Clip.Once("Disappear", .7f, static (pose, t) => pose.Move(Whole, x: 900 * t))),
        On("Tap", Clip.Once("Tap", .6f, static (pose, t) => pose.Turn(Whole, z: -3 * Settle(t)))) with { BlendSeconds = .03f },
        On("Timeout", Clip.Once("Timeout", 1, static (pose, t) => pose.Squash(Bulb, .22f * Swing(t, 3) * Arc(t, 0, 1)))),
        On("Celebration", Clip.Once("Celebration", 1.6f, static (pose, t) => pose.Turn(Whole, z: -9 * MathF.Abs(Swing(t, 1.25f))))),
        Reset,
        Else(Clip.Loop("Breathing", 3, static (pose, t) => pose.Turn(Whole, z: Swing(t, 1 / 3f)))));

    public static readonly AnimatorController Tube = Table("Tube",
        On("Tap", Clip.Once("Tap", .7f, static (pose, t) => pose.Squash(Whole, .1f * Settle(t)))) with { BlendSeconds = .03f }, Reset,
        Else(Resting));

    public static readonly AnimatorController Soap = Table("Soap",
        On("Squeeze", Clip.Once("Squeeze", 1.4f, static (pose, t) => pose.Squash(Whole, .09f * Swing(t, 5) * Arc(t, 0, 1.4f)))), Reset,
        Else(Resting));

    public static readonly AnimatorController Hands = Table("Hands",
        On("Disappear", Clip.Once("Disappear", .5f, static (pose, t) => Both(pose, 0, -2000 * t, 0))),
        On("Wave", Clip.Once("Wave", 1.2f,
            static (pose, t) => Both(pose, 20 * Arc(t, 0, 1.2f), 40 * Arc(t, 0, 1.2f), 16 * Swing(t, 2.5f)))),
        On("Cheer", Clip.Once("Cheer", 1.6f, static (pose, t) => Both(pose, 20, 200 * Arc(t, 0, 1.6f), 10 * Swing(t, 2.5f)))),
        On("SplashLeft", Clip.Once("SplashLeft", .6f, static (pose, t) => Flap(pose, t, 1))),
        On("SplashRight", Clip.Once("SplashRight", .6f, static (pose, t) => Flap(pose, t, -1))),
        Reset,
        While("!Active", Clip.Loop("Away", 1, static (pose, _) => Both(pose, 0, -1000, 0))) with { BlendSeconds = 0 },
        While("Rubbing", Clip.Loop("Rubbing", 1, static (pose, t) =>
        {
            Both(pose, -70, 0, 12);
            pose.Move(Joint.HandLeft, y: 55 * Swing(t, 3));
            pose.Move(Joint.HandRight, y: -55 * Swing(t, 3));
        })),
        Else(Clip.Loop("Idle", 3,
            static (pose, t) => Both(pose, 0, 8 * Swing(t, 1 / 3f), 2 * Swing(t, 1 / 3f, .2f)))) with { BlendSeconds = .4f });

    static void Both(Pose pose, float apart, float up, float inwards)
    {
        foreach (var (hand, side) in (ReadOnlySpan<(Joint, float)>)[(Joint.HandLeft, -1), (Joint.HandRight, 1)])
        {
            pose.Move(hand, x: side * apart, y: up);
            pose.Turn(hand, z: side * inwards);
        }
    }

    static void Flap(Pose pose, float t, float side)
    {
        Both(pose, -30 * Arc(t, 0, .6f), 0, 8 * Settle(t));
        pose.Move(Joint.HandLeft, y: side * 50 * Settle(t));
        pose.Move(Joint.HandRight, y: -side * 50 * Settle(t));
    }
}
