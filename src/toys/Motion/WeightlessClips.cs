using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for people in zero gravity.</summary>
public static class WeightlessClips
{
    /// <summary>Phase offset for body parts that lag behind the others, as a fraction of a cycle.</summary>
    const float Late = -.12f;

    static readonly PoseTrack[] drifting =
    [
        Move(Root, y: Swing(.12f)),
        Rotate(Root, x: Swing(5, phase: Late), z: Swing(7)),
        Rotate(ArmRight, x: -16 + Swing(-12, cycles: 2, phase: .1f), z: 46 + Swing(14)),
        Rotate(ArmLeft, x: -16 + Swing(12, cycles: 2, phase: .1f), z: -46 + Swing(14, phase: Late)),
        RotatePair(Elbows, x: -18, z: Swing(8, cycles: 2, phase: .1f)),
        Rotate(LegRight, x: -14 + Swing(16, phase: Late), z: 9),
        Rotate(LegLeft, x: -8 + Swing(-16, phase: Late), z: -9),
        RotatePair(Feet, x: 14),
        Rotate(Head, z: Swing(-6, phase: Late)),
    ];

    /// <summary>Looped animation of a person floating in zero gravity, with arms and legs drifting slowly.</summary>
    public static readonly Clip Floating = Loop("Floating", seconds: 6, drifting) with { LeavesHeadFree = true };

    public static readonly Clip FloatingHolding = Loop("Floating-Holding", seconds: 6,
        [.. drifting, (pose, time, clipSeconds) => FigureClips.Embrace(pose, Curves.SineWave(time, 1 / clipSeconds))]);
}
