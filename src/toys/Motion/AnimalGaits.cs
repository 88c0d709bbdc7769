using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for the gaits of four-legged animals, such as walking, galloping and hopping.</summary>
public static class AnimalGaits
{
    /// <summary>Animation of a galloping animal. Its forelegs and hind legs alternate, with a moment in the air between.</summary>
    public static readonly Clip Gallop = Clip.Loop("Gallop", seconds: .5f, (pose, t) =>
    {
        float reach = SineWave(t, 2);
        float delayed = SineWave(t, 2, phase: -.12f);
        float rise = MathF.Abs(SineWave(t, 2, phase: .25f));

        pose.Rotate(ForelegRight, x: -46 * reach);
        pose.Rotate(ForelegLeft, x: -46 * delayed);
        pose.Rotate(HindlegRight, x: 44 * delayed);
        pose.Rotate(HindlegLeft, x: 44 * reach);
        pose.Rotate(LegRight, x: -48 * reach);
        pose.Rotate(LegLeft, x: 48 * reach);
        pose.Move(Root, y: .16f * MathF.Abs(reach));
        pose.Rotate(Hips, x: -7 * SineWave(t, 2, phase: .1f));
        pose.Squash(Body, .05f * (.5f - rise));
        pose.Rotate(Neck, x: 8 + 7 * SineWave(t, 2, phase: -.05f));
        pose.Rotate(Head, x: -6 + 5 * SineWave(t, 2, phase: -.18f));
        pose.RotatePair(EarRight, x: 12, z: 12 * SineWave(t, 4, phase: -.2f));
        pose.RotatePair(ArmRight, z: 26 + 16 * rise);
        pose.WagTail(t, angle: 10, 2);
        pose.Rotate(Tail, x: -24);
    });

    public static readonly Clip Walk = Clip.Loop("Walk", seconds: .8f, (pose, t) =>
    {
        float stride = SineWave(t, 1.25f);
        float pass = SineWave(t, 1.25f, phase: .25f);
        float bob = MathF.Abs(pass);

        pose.Rotate(ForelegRight, x: -27 * stride);
        pose.Rotate(HindlegLeft, x: -27 * stride);
        pose.Rotate(ForelegLeft, x: 27 * stride);
        pose.Rotate(HindlegRight, x: 27 * stride);
        pose.Rotate(LegRight, x: -32 * stride);
        pose.Rotate(LegLeft, x: 32 * stride);
        pose.Move(Hips, x: -.02f * pass, y: .8f * (MathF.Cos(float.DegreesToRadians(27 * stride)) - 1));
        pose.Rotate(Body, x: 2 * SineWave(t, 2.5f), z: 3.5f * pass);
        pose.Squash(Body, .03f * (.5f - bob));
        pose.Rotate(Neck, x: 4 * SineWave(t, 2.5f, phase: -.1f));
        pose.Rotate(Head, x: 3 * SineWave(t, 2.5f, phase: -.2f), z: -4 * SineWave(t, 1.25f, phase: .2f));
        pose.RotatePair(EarRight, z: 5 * SineWave(t, 2.5f, phase: -.3f));
        pose.RotatePair(ArmRight, z: 6 * bob);
        pose.WagTail(t, angle: 13, 1.25f);
    }) with
    {
        Gait = new(AnimalClips.Idle) { FastClip = Gallop, FastSpeed = 1.8f, ReferenceLegHeight = .88f },
        Events = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)],
    };

    /// <summary>
    /// Animation of an animal hopping on the spot, for rabbits, frogs and happy animals. The animal is in the air from .12 to .42 seconds.
    /// </summary>
    public static readonly Clip Hop = Clip.Once("Hop", seconds: .6f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .08f, .14f);
        float jump = Arc(t, .12f, .42f);
        float pitch = InterpolateKeys(t, (.05f, 0), (.17f, -14), (.38f, 12), (.5f, 0));

        pose.Squash(Root, .20f * crouch - .08f * jump + .20f * DampedOscillation(t - .42f, frequency: 3, damping: 11));
        pose.Move(Root, y: .55f * jump);
        pose.Rotate(Hips, x: pitch);
        pose.RotatePair(ForelegRight, x: -34 * jump);
        pose.RotatePair(HindlegRight, x: 38 * jump);
        pose.RotatePair(LegRight, x: 22 * jump);
        pose.RotatePair(EarRight, x: -24 * jump + 18 * DampedOscillation(t - .42f, frequency: 3, damping: 7));
        pose.Rotate(Head, x: -pitch * .6f);
        pose.RotatePair(ArmRight, z: 45 * jump);
    });
}
