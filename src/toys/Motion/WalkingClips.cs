using static Toybox.Curves;
using static Toybox.Joint;

namespace Toybox.Toys.Motion;

/// <summary>Walk cycles of two-legged characters.</summary>
public static class WalkingClips
{
    static readonly ClipEvent[] steps = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)];

    public static readonly Clip Running = Clip.Loop("Running", seconds: .5f, (pose, t) =>
    {
        float stride = SineWave(t, 2);
        float lift = MathF.Abs(SineWave(t, 2, phase: .25f));

        pose.Rotate(LegRight, x: -52 * stride);
        pose.Rotate(LegLeft, x: 52 * stride);
        pose.Rotate(FootRight, x: -22 * SineWave(t, 2, phase: -.1f));
        pose.Rotate(FootLeft, x: 22 * SineWave(t, 2, phase: -.1f));
        pose.Move(Hips, y: .16f * MathF.Abs(stride) - .08f);
        pose.Rotate(Body, x: 15 + 3 * lift, y: -12 * stride);
        pose.Squash(Body, .07f * (lift - .5f));
        pose.Rotate(ArmRight, x: 58 * stride);
        pose.Rotate(ArmLeft, x: -58 * stride);
        pose.RotatePair(ElbowRight, x: -80);
        pose.Rotate(Head, x: -8 - 4 * lift, y: 8 * stride);
        pose.Face = Face.Excited;
    }) with { Gait = new(FigureClips.Idling) };

    public static readonly Clip Walking = Clip.Loop("Walking", seconds: .8f, Walk) with
    {
        Gait = new(FigureClips.Idling) { FastClip = Running, ReferenceLegHeight = .7f }, Events = steps,
    };

    public static readonly Clip WalkingHolding = Clip.Loop("Walking-Holding", seconds: .8f, (pose, t) =>
    {
        Walk(pose, t);
        FigureClips.Embrace(pose, 2 * SineWave(t, 2.5f));
    }) with { Gait = new(FigureClips.Holding) { ReferenceLegHeight = .7f }, Events = steps };

    static void Walk(Pose pose, float t)
    {
        const float StrideDegrees = 37;
        float stride = SineWave(t, 1.25f);
        float sideShift = SineWave(t, 1.25f, phase: .25f);
        float bob = MathF.Abs(sideShift);

        pose.Rotate(LegRight, x: -StrideDegrees * stride);
        pose.Rotate(LegLeft, x: StrideDegrees * stride);
        pose.Rotate(FootRight, x: 34 * stride - 14 * MathF.Max(0, sideShift));
        pose.Rotate(FootLeft, x: -34 * stride - 14 * MathF.Max(0, -sideShift));
        // The figure's legs have no knees. Instead, the hips tip sideways to let the free foot pass, and sink while the legs are apart.
        float hipHeight = MathF.Cos(float.DegreesToRadians(StrideDegrees * stride));
        pose.Rotate(Hips, z: 5 * sideShift);
        pose.Move(Hips, x: -.05f * sideShift, y: hipHeight - .98f);
        pose.Rotate(Body, x: 3, y: -8 * stride);
        pose.Squash(Body, .04f * (.5f - bob));
        pose.Rotate(ArmRight, x: 34 * stride, z: 3 * bob);
        pose.Rotate(ArmLeft, x: -34 * stride, z: -3 * bob);
        pose.RotatePair(ElbowRight, x: -16);
        pose.Rotate(Head, y: 5 * stride, z: -5 * SineWave(t, 1.25f, phase: .19f), x: 2 * SineWave(t, 2.5f, phase: .1f));
    }
}
