using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for waving figures.</summary>
public static class WavingClips
{
    public static readonly Clip Waving = CreateWave("Waving", ArmRight, ElbowRight, HandRight);
    public static readonly Clip WavingLeft = CreateWave("Waving-Left", ArmLeft, ElbowLeft, HandLeft);

    /// <summary>Waving animation for a figure with its hands full: it hugs the object and rocks from side to side.</summary>
    public static readonly Clip WavingHolding = Clip.Once("Waving-Holding", seconds: 1.6f, (pose, t) =>
    {
        float amount = Plateau(t, start: 0, full: .2f, fade: 1.3f, end: 1.6f);
        float rock = SineWave(t, 2) * amount;

        pose.Move(Root, y: .35f * MathF.Abs(rock));
        pose.Rotate(Body, z: 10 * rock);
        pose.RaiseInTurn(Legs, rock, z: 10);
        pose.Rotate(Head, z: -5 * rock, x: -4 * amount);
        FigureClips.Embrace(pose, -10 * MathF.Abs(rock));
        pose.Face = t < 1.45f ? Face.Happy : null;
    });

    // Creates an animation of a waving figure. The hand stays far enough from the head to be visible beside large heads and helmets.
    static Clip CreateWave(string name, Joint arm, Joint elbow, Joint hand)
    {
        float side = arm == ArmRight ? 1 : -1;
        return Clip.Once(name, seconds: 1.6f, (pose, t) =>
        {
            const float ArmRaisedTime = .34f;
            float armLift = Gesture(t, windUp: (.12f, -.12f), overshoot: (ArmRaisedTime, 1.08f), full: .46f, fade: 1.25f, end: 1.6f);
            float wag = SineWave(t, 2.6f) * Plateau(t, start: .25f, full: .45f, fade: 1.2f, end: 1.45f);

            pose.Rotate(arm, x: -14 * armLift, z: side * (88 * armLift + 12 * wag));
            pose.Rotate(elbow, z: side * (18 * armLift + 36 * wag));
            pose.Rotate(hand, z: side * 16 * wag);
            pose.Rotate(arm.Mirrored(), z: side * -8 * armLift);
            pose.Rotate(Body, z: side * 9 * armLift);
            pose.Rotate(Head, z: side * (7 * armLift - 2 * wag), x: -4 * armLift);
            pose.Squash(Body, .05f * DampedOscillation(t - ArmRaisedTime));
            pose.Face = t < 1.45f ? Face.Happy : null;
        });
    }
}
