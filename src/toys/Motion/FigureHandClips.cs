using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for figures using their hands, for example to eat, drink, pick something up or play an instrument.</summary>
public static class FigureHandClips
{
    /// <summary>Tempo of the guitar music, in bars per second. A bar has four beats.</summary>
    const float BarFrequency = .625f;

    public static readonly Clip Eating = Clip.Once("Eating", seconds: 2, (pose, t) =>
    {
        const float FirstBiteStart = .34f, SecondBiteStart = 1.16f, BiteSeconds = .2f;
        float handLift = InterpolateKeys(t, (0, 0), (.3f, 1), (.72f, 1), (.95f, .72f), (1.15f, 1), (1.45f, 1), (1.9f, 0));
        float bite = Arc(t, FirstBiteStart, FirstBiteStart + BiteSeconds) + Arc(t, SecondBiteStart, SecondBiteStart + BiteSeconds);
        float chew =
            SineWave(t, 4) * InterpolateKeys(t, (.55f, 0), (.65f, 1), (1.05f, 1), (1.15f, 0), (1.4f, 0), (1.5f, 1), (1.85f, 1), (2, 0));
        bool isMouthOpen = t < FirstBiteStart || bite > 0;

        RaiseHandToMouth(pose, handLift);
        pose.Rotate(Head, x: 5 * handLift + 6 * bite, y: 7 * handLift, z: 3 * chew);
        pose.Squash(Head, .05f * chew + .05f * bite);
        pose.Face = t switch { > 1.9f => null, _ when isMouthOpen => Face.Hungry, _ => Face.Pleased };
    });

    /// <summary>Animation of a figure eating something that it holds with both hands, such as a pizza.</summary>
    public static readonly Clip EatingHolding = Clip.Once("Eating-Holding", seconds: 2, (pose, t) =>
    {
        Eating.Evaluate(pose, t);
        FigureClips.Embrace(pose, -12 * Plateau(t, start: 0, full: .3f, fade: 1.45f, end: 1.9f));
    });

    public static readonly Clip Drinking = Clip.Once("Sitting-Drinking", seconds: 2, (pose, t) =>
    {
        float handLift = Plateau(t, start: 0, full: .35f, fade: 1.55f, end: 2);
        float cupTilt = Plateau(t, start: .3f, full: .6f, fade: 1.4f, end: 1.6f);
        bool isDrinking = cupTilt > .3f;
        bool isLoweringCup = t > 1 && handLift > .2f;

        FigureClips.Sit(pose, t);
        RaiseHandToMouth(pose, handLift);
        pose.Squash(Body, .02f * SineWave(t, 2.5f) * cupTilt);
        pose.Rotate(HandRight, x: -38 * cupTilt);
        pose.Rotate(Head, x: 4 * handLift - 20 * cupTilt, y: 5 * handLift);
        if (isDrinking) pose.Face = Face.Singing;
        else if (isLoweringCup) pose.Face = Face.Pleased;
        else pose.Face = null;
    });

    public static readonly Clip PickingUp = Clip.Once("PickingUp", seconds: 1.1f, (pose, t) =>
    {
        const float LiftStart = .5f, UprightTime = .82f;
        float bend = InterpolateKeys(t, (0, 0), (.38f, 1), (LiftStart, 1), (UprightTime, -.10f), (1.1f, 0));
        float lift = Rise(t, LiftStart, .9f);

        pose.Squash(Root, .08f * Arc(t, .2f, .6f) - .07f * DampedOscillation(t - UprightTime, frequency: 3, damping: 8));
        pose.Move(Hips, y: -.05f * bend, z: -.18f * bend);
        pose.Rotate(Body, x: 62 * bend);
        pose.RotatePair(Legs, x: 8 * bend, z: 7 * bend);
        pose.RotatePair(Arms, x: -42 * bend - 46 * lift, y: -14 * lift);
        pose.RotatePair(Elbows, x: -10 * bend - 46 * lift, y: -20 * lift);
        pose.Rotate(Head, x: -22 * bend);
    });

    public static readonly Clip PlayingGuitar = Clip.Loop("PlayingGuitar", seconds: 1.6f, (pose, t) =>
    {
        Strum(pose, t);
        pose.Move(Hips, x: .05f * SineWave(t, BarFrequency));
        pose.Rotate(FootRight, x: -16 * MathF.Max(0, SineWave(t, 2 * BarFrequency)));
    });

    /// <summary>Moves a figure's right hand to its mouth.</summary>
    /// <param name="amount">Progress of the movement, from 0 (at rest) to 1 (at the mouth).</param>
    public static void RaiseHandToMouth(Pose pose, float amount)
    {
        pose.Rotate(Body, x: -4 * amount);
        pose.Rotate(ArmRight, x: -104 * amount, y: -24 * amount, z: -16 * amount);
        pose.Rotate(ElbowRight, x: -26 * amount, y: -12 * amount);
    }

    static void Strum(Pose pose, float t)
    {
        float beat = SineWave(t, 4 * BarFrequency);
        float sway = SineWave(t, BarFrequency);
        pose.Rotate(Body, y: -10, z: 4 * sway);
        pose.Rotate(ArmRight, x: -34, y: -10, z: -2 + 3 * beat);
        pose.Rotate(ElbowRight, x: -58 + 16 * beat, y: -48);
        pose.Rotate(ArmLeft, x: -46, y: 8, z: -16);
        pose.Rotate(ElbowLeft, x: -62, y: 10 + 6 * sway);
        pose.Rotate(Head, x: 5 * SineWave(t, 2 * BarFrequency), z: -6 * sway, y: 8);
        pose.Face = t < .8f ? Face.Singing : Face.Pleased;
    }
}
