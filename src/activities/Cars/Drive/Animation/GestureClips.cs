using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Mobbi.Cars;

/// <summary>Animation clips of drivers and attendants feeling hungry, shaking their head or throwing something.</summary>
static class GestureClips
{
    /// <summary>Animation clip of a throw without a long wind-up. The object leaves the hands after 0.3 seconds.</summary>
    public static readonly Clip Tossing = Clip.Once("Tossing", seconds: 1.1f, static (pose, t) =>
    {
        const float SkippedWindUp = .5f;
        BallClips.Throwing.Evaluate(pose, t + SkippedWindUp);
    });

    public static readonly Clip Disapproving = Clip.Once("Disapprove", seconds: 2, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.2f, 1), (1.7f, 1), (2, 0));
        ShakeHead(pose, t, amount);
        WagFinger(pose, t, amount);
        pose.Squash(Root, -.05f * amount);
    });

    public static readonly Clip Hungry = Clip.Once("Hungry", seconds: 2.2f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1), (1.9f, 1), (2.2f, 0));
        FigureClips.Sit(pose, t);
        RubBelly(pose, t, amount);
        pose.Rotate(Head, x: 8 * amount, z: 8 * amount * SineWave(t, 1));
        pose.Face = Face.Hungry;
    });

    static void ShakeHead(Pose pose, float t, float amount) =>
        pose.Rotate(Head, x: 6 * amount, y: 24 * amount * SineWave(t, 1.8f));

    static void WagFinger(Pose pose, float t, float amount)
    {
        pose.Rotate(ArmLeft, x: -70 * amount, z: -14 * amount);
        pose.Rotate(ElbowLeft, x: -40 * amount, z: 16 * amount * SineWave(t, 3.6f));
    }

    static void RubBelly(Pose pose, float t, float amount)
    {
        float rub = SineWave(t, 2);
        pose.RotatePair(Arms, x: -34 * amount, y: -24 * amount);
        pose.RotatePair(Elbows, x: -46 * amount, y: (-34 + 9 * rub) * amount);
        pose.Squash(Joint.Body, .05f * amount * rub);
    }
}
