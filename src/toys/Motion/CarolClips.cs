using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for musicians performing a Christmas carol.</summary>
public static class CarolClips
{
    /// <summary>Duration of a bar of the Christmas carol, in seconds.</summary>
    const float BarSeconds = 2.22f;

    /// <summary>Looped animation of a musician swaying to the beat and ringing a bell with the right hand.</summary>
    public static readonly Clip PlayingBell = Loop("PlayingBell", BarSeconds,
        Show(Face.Happy),
        Rotate(ArmRight, x: -62 + Swing(9, cycles: 4), z: 14),
        Rotate(ElbowRight, x: -58 + Swing(24, cycles: 4)),
        Rotate(ArmLeft, x: -10, z: -10),
        Rotate(Hips, z: Swing(4)),
        Rotate(Head, z: Swing(8)),
        Squash(Root, Bounce(.03f, count: 8)));

    /// <summary>Looped animation of a conductor beating time with both arms.</summary>
    public static readonly Clip Conducting = Loop("Conducting", BarSeconds,
        Show(Face.Happy),
        RotatePair(Arms, x: -88 + Swing(34, cycles: 2), y: Swing(26), z: 12),
        RotatePair(Elbows, x: -34 + Swing(-16, cycles: 2)),
        Rotate(Body, x: Swing(-3, cycles: 2), z: Swing(5)),
        Rotate(Head, x: -6 + Swing(6, cycles: 2), z: Swing(6)),
        Squash(Root, Beat(.05f, cycles: 2)));
}
