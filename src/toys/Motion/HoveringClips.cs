using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for people hovering or flying.</summary>
public static class HoveringClips
{
    /// <summary>Looped animation of a figure hovering in mid-air, flapping its arms or wings.</summary>
    public static readonly Clip Hovering = Loop("Hovering", seconds: 2,
        Show(Face.Happy),
        Move(Root, y: Swing(.07f, cycles: 4, phase: -.3f) + Swing(.05f)),
        Squash(Root, -.04f),
        Rotate(Hips, x: 9, z: Swing(4)),
        RotatePair(Arms, x: -8, z: 66 + Swing(20, cycles: 4)),
        RotatePair(Elbows, z: Swing(16, cycles: 4, phase: -.14f)),
        Rotate(LegRight, x: 22 + Swing(8), z: 5),
        Rotate(LegLeft, x: 8 + Swing(-8), z: -5),
        RotatePair(Feet, x: 22),
        Rotate(Head, x: -8, z: Swing(-4, phase: -.1f))) with { LeavesHeadFree = true };

    /// <summary>Looped animation of a figure flying horizontally with its arms spread.</summary>
    public static readonly Clip Flying = Loop("Flying", seconds: 2,
        Show(Face.Excited),
        Squash(Root, -.05f),
        Rotate(Hips, x: 64 + Swing(3), z: Swing(9)),
        Move(Root, y: Swing(.06f, cycles: 3, phase: -.2f)),
        RotatePair(Arms, x: 6, z: 74 + Swing(16, cycles: 3)),
        RotatePair(Elbows, z: Swing(10, cycles: 3, phase: -.15f)),
        RotateInTurn(Legs, x: 10 + Swing(7, cycles: 4)),
        RotatePair(Feet, x: 30),
        Rotate(Head, x: -46, z: Swing(-7)));

    /// <summary>Animation of a figure spinning twice on the spot, then wobbling dizzily.</summary>
    public static readonly Clip Spinning = Clip.Once("Spinning", seconds: 1.9f, (pose, t) =>
    {
        const float TurnStart = .22f, TurnEnd = 1.4f;
        float windUp = Peak(t, start: 0, top: TurnStart, end: .36f);
        float turnProgress = InterpolateKeys(t, (TurnStart, 0), (.95f, .62f), (TurnEnd, 1));
        float armsOut = Plateau(t, TurnStart, full: .5f, fade: 1, TurnEnd);
        float wobble = DampedOscillation(t - (TurnEnd - .02f), frequency: 2.6f, damping: 6);

        pose.Rotate(Root, y: -34 * windUp + 720 * turnProgress);
        pose.Squash(Root, .15f * windUp - .06f * armsOut + .12f * wobble);
        pose.Move(Root, y: .22f * Arc(t, .3f, .62f) + .16f * Arc(t, .72f, 1.0f));
        pose.Rotate(Body, x: 8 * windUp, z: 9 * wobble);

        pose.Rotate(LegRight, x: 22 * armsOut);
        pose.RotatePair(Arms, z: 72 * armsOut + 22 * MathF.Abs(wobble));

        pose.Rotate(Head, x: -8 * armsOut, y: -16 * windUp + 14 * armsOut, z: -13 * wobble);
        pose.Face = t switch { < .2f => null, < 1.45f => Face.Excited, _ => Face.Silly };
    });
}
