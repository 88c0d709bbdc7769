using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for figures being carried or falling.</summary>
public static class HangingClips
{
    public static readonly Clip Hanging =
        Clip.Loop("Hanging", seconds: 1.6f, (pose, t) => Dangle(pose, t)) with { LeavesHeadFree = true, SwingsWhenCarried = true };

    public static readonly Clip HangingHolding = Clip.Loop("Hanging-Holding", seconds: 1.6f, (pose, t) =>
    {
        Dangle(pose, t);
        FigureClips.Embrace(pose, 0);
    }) with { SwingsWhenCarried = true };

    public static readonly Clip Falling = Clip.Loop("Falling", seconds: .5f, (pose, t) =>
    {
        float flutter = SineWave(t, 4);
        pose.Squash(Root, -.08f);
        pose.SwingPair(Legs, x: 14 * flutter, z: 8, centre: -24);
        pose.RotatePair(Arms, x: -10, z: 122 + 12 * flutter);
        pose.RotatePair(Elbows, z: 14 * SineWave(t, 4, phase: -.15f));
        pose.Rotate(Head, x: 12);
        pose.Face = Face.Surprised;
    });

    /// <summary>Poses a figure that dangles in mid-air.</summary>
    /// <param name="t">Time within the clip, in seconds.</param>
    public static void Dangle(Pose pose, float t)
    {
        const float SwingFrequency = .625f;
        float swing = SineWave(t, SwingFrequency);
        float delayedSwing = SineWave(t, SwingFrequency, phase: -.12f);
        float kick = 12 * SineWave(t, 2 * SwingFrequency);

        pose.Squash(Root, -.04f);
        pose.Rotate(Hips, z: 7 * swing);

        pose.Rotate(LegRight, x: -12 + kick, z: 14 * delayedSwing + 4);
        pose.Rotate(LegLeft, x: -12 - kick, z: 14 * delayedSwing - 4);
        pose.RotatePair(Arms, z: 52);
        pose.Rotate(ArmRight, z: 8 * delayedSwing);
        pose.Rotate(ArmLeft, z: 8 * delayedSwing);

        pose.Rotate(Head, z: -6 * delayedSwing, x: 6);
        pose.Face = Face.Surprised;
    }
}
