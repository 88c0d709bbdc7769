using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of Christmas musicians.</summary>
public static class CarolClips
{
    /// <summary>Length of a bar of the carol, in seconds.</summary>
    const float Bar = 2.22f;

    /// <summary>Ringing a bell in the right hand, while swaying to the beat.</summary>
    public static readonly Clip PlayingBell = Clip.Loop("PlayingBell", Bar, (pose, t) =>
    {
        float shake = Swing(t, 4 / Bar);
        float sway = Swing(t, 1 / Bar);
        pose.Turn(ArmRight, x: -62 + 9 * shake, z: 14);
        pose.Turn(ElbowRight, x: -58 + 24 * shake);
        pose.Turn(ArmLeft, x: -10, z: -10);
        pose.Turn(Hips, z: 4 * sway);
        pose.Turn(Head, z: 8 * sway);
        pose.Squash(Root, .03f * MathF.Abs(shake));
        pose.Face = Face.Happy;
    });

    /// <summary>Conducting with both arms.</summary>
    public static readonly Clip Conducting = Clip.Loop("Conducting", Bar, (pose, t) =>
    {
        float beat = Swing(t, 2 / Bar);
        float spread = Swing(t, 1 / Bar);
        pose.Turn(ArmRight, x: -88 + 34 * beat, y: 26 * spread, z: 12);
        pose.Turn(ArmLeft, x: -88 + 34 * beat, y: -26 * spread, z: -12);
        pose.Turn(ElbowRight, x: -34 - 16 * beat);
        pose.Turn(ElbowLeft, x: -34 - 16 * beat);
        pose.Turn(Body, z: 5 * spread, x: -3 * beat);
        pose.Turn(Head, x: -6 + 6 * beat, z: 6 * spread);
        pose.Squash(Root, .05f * MathF.Max(0, beat));
        pose.Face = Face.Happy;
    });
}
