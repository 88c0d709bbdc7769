using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of musicians playing a Christmas carol.</summary>
public static class CarolClips
{
    /// <summary>Duration of a bar of the Christmas carol, in seconds.</summary>
    const float BarSeconds = 2.22f;

    /// <summary>Animation of a musician ringing a bell with the right hand while swaying to the beat.</summary>
    public static readonly Clip PlayingBell = Clip.Loop("PlayingBell", BarSeconds, (pose, t) =>
    {
        float shake = SineWave(t, 4 / BarSeconds);
        float sway = SineWave(t, 1 / BarSeconds);

        pose.Rotate(ArmRight, x: -62 + 9 * shake, z: 14);
        pose.Rotate(ElbowRight, x: -58 + 24 * shake);
        pose.Rotate(ArmLeft, x: -10, z: -10);
        pose.Rotate(Hips, z: 4 * sway);
        pose.Rotate(Head, z: 8 * sway);
        pose.Squash(Root, .03f * MathF.Abs(shake));
        pose.Face = Face.Happy;
    });

    /// <summary>Animation of a conductor beating time with both arms.</summary>
    public static readonly Clip Conducting = Clip.Loop("Conducting", BarSeconds, (pose, t) =>
    {
        float beat = SineWave(t, 2 / BarSeconds);
        float spread = SineWave(t, 1 / BarSeconds);

        pose.Rotate(ArmRight, x: -88 + 34 * beat, y: 26 * spread, z: 12);
        pose.Rotate(ArmLeft, x: -88 + 34 * beat, y: -26 * spread, z: -12);
        pose.Rotate(ElbowRight, x: -34 - 16 * beat);
        pose.Rotate(ElbowLeft, x: -34 - 16 * beat);
        pose.Rotate(Body, z: 5 * spread, x: -3 * beat);
        pose.Rotate(Head, x: -6 + 6 * beat, z: 6 * spread);
        pose.Squash(Root, .05f * MathF.Max(0, beat));
        pose.Face = Face.Happy;
    });
}
