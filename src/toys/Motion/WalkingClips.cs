using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Toybox.Toys.Motion;

/// <summary>Walk cycles for two-legged characters.</summary>
public static class WalkingClips
{
    public static readonly Clip Running = Clip.Loop("Running", seconds: .5f, (pose, t) =>
    {
        const float Frequency = 2;
        float stride = SineWave(t, Frequency);
        float rise = MathF.Abs(SineWave(t, Frequency, phase: .25f));

        pose.Move(Hips, y: .16f * MathF.Abs(stride) - .08f);
        pose.Rotate(Body, x: 15 + 3 * rise, y: -12 * stride);
        pose.Squash(Body, .07f * (rise - .5f));

        pose.SwingPair(Legs, x: -52 * stride);
        pose.SwingPair(Feet, x: -22 * SineWave(t, Frequency, phase: -.1f));
        pose.SwingPair(Arms, x: 58 * stride);
        pose.RotatePair(Elbows, x: -80);

        pose.Rotate(Head, x: -8 - 4 * rise, y: 8 * stride);
        pose.Face = Face.Excited;
    }) with { Gait = new(FigureClips.Idling) };

    public static readonly Clip Walking = Clip.Loop("Walking", WalkCycle.Seconds, Walk) with
    {
        Gait = new(FigureClips.Idling) { FastClip = Running, ReferenceLegHeight = .7f }, Events = WalkCycle.Footsteps,
    };

    public static readonly Clip WalkingHolding = Clip.Loop("Walking-Holding", WalkCycle.Seconds, (pose, t) =>
    {
        Walk(pose, t);
        FigureClips.Embrace(pose, 2 * WalkCycle.SwingPerStep(t));
    }) with { Gait = new(FigureClips.Holding) { ReferenceLegHeight = .7f }, Events = WalkCycle.Footsteps };

    static void Walk(Pose pose, float t)
    {
        float stride = WalkCycle.SwingPerCycle(t);
        float sideShift = WalkCycle.SwingPerCycle(t, phase: .25f);
        float legAngle = 37 * stride;
        float hipHeight = MathF.Cos(float.DegreesToRadians(legAngle));
        float bob = MathF.Abs(sideShift);

        // The figure's legs have no knees. Instead, the hips tip sideways to let the free foot pass, and sink while the legs are apart.
        pose.Rotate(Hips, z: 5 * sideShift);
        pose.Move(Hips, x: -.05f * sideShift, y: hipHeight - .98f);
        pose.Rotate(Body, x: 3, y: -8 * stride);
        pose.Squash(Body, .04f * (.5f - bob));

        pose.SwingPair(Legs, x: -legAngle);
        pose.Rotate(FootRight, x: 34 * stride - 14 * MathF.Max(0, sideShift));
        pose.Rotate(FootLeft, x: -34 * stride - 14 * MathF.Max(0, -sideShift));
        pose.SwingPair(Arms, x: 34 * stride, z: 3 * bob);
        pose.RotatePair(Elbows, x: -16);

        pose.Rotate(Head, y: 5 * stride, z: -5 * WalkCycle.SwingPerCycle(t, phase: .19f), x: 2 * WalkCycle.SwingPerStep(t, phase: .1f));
    }
}
