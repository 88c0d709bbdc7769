using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of people in zero gravity.</summary>
public static class WeightlessClips
{
    /// <summary>Animation of a person floating in zero gravity, with slowly drifting arms and legs.</summary>
    public static readonly Clip Floating = Clip.Loop("Floating", seconds: 6, (pose, t) => Drift(pose, t)) with { LeavesHeadFree = true };

    public static readonly Clip FloatingHolding = Clip.Loop("Floating-Holding", seconds: 6, (pose, t) =>
    {
        Drift(pose, t);
        FigureClips.Embrace(pose, SineWave(t, 1 / 6f));
    });

    static void Drift(Pose pose, float t)
    {
        float slow = SineWave(t, 1 / 6f);
        float late = SineWave(t, 1 / 6f, phase: -.12f);
        float quick = SineWave(t, 1 / 3f, phase: .1f);

        pose.Move(Root, y: .12f * slow);
        pose.Rotate(Root, x: 5 * late, z: 7 * slow);
        pose.Rotate(ArmRight, x: -16 - 12 * quick, z: 46 + 14 * slow);
        pose.Rotate(ArmLeft, x: -16 + 12 * quick, z: -46 + 14 * late);
        pose.RotatePair(ElbowRight, x: -18, z: 8 * quick);
        pose.Rotate(LegRight, x: -14 + 16 * late, z: 9);
        pose.Rotate(LegLeft, x: -8 - 16 * late, z: -9);
        pose.RotatePair(FootRight, x: 14);
        pose.Rotate(Head, z: -6 * late);
    }
}
