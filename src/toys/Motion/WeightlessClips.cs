using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of people in zero gravity.</summary>
public static class WeightlessClips
{
    /// <summary>Floating with slowly drifting arms and legs.</summary>
    public static readonly Clip Floating = Clip.Loop("Floating", 6, (pose, t) => Drift(pose, t)) with { LeavesHeadFree = true };

    public static readonly Clip FloatingHolding = Clip.Loop("Floating-Holding", 6, (pose, t) =>
    {
        Drift(pose, t);
        FigureClips.Embrace(pose, Swing(t, 1 / 6f));
    });

    static void Drift(Pose pose, float t)
    {
        float slow = Swing(t, 1 / 6f);
        float late = Swing(t, 1 / 6f, -.12f);
        float quick = Swing(t, 1 / 3f, .1f);
        pose.Move(Root, y: .12f * slow);
        pose.Turn(Root, x: 5 * late, z: 7 * slow);
        pose.Turn(ArmRight, x: -16 - 12 * quick, z: 46 + 14 * slow);
        pose.Turn(ArmLeft, x: -16 + 12 * quick, z: -46 + 14 * late);
        pose.TurnBoth(ElbowRight, x: -18, z: 8 * quick);
        pose.Turn(LegRight, x: -14 + 16 * late, z: 9);
        pose.Turn(LegLeft, x: -8 - 16 * late, z: -9);
        pose.TurnBoth(FootRight, x: 14);
        pose.Turn(Head, z: -6 * late);
    }
}
