using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for animal gaits, such as walking, galloping and hopping.</summary>
public static class AnimalGaits
{
    /// <summary>Looped animation of a galloping animal. The forelegs and hind legs alternate, with a mid-air phase in between.</summary>
    public static readonly Clip Gallop = Clip.Loop("Gallop", seconds: .5f, (pose, t) =>
    {
        const float Frequency = 2;
        float reach = SineWave(t, Frequency);
        float delayedReach = SineWave(t, Frequency, phase: -.12f);
        float rise = MathF.Abs(SineWave(t, Frequency, phase: .25f));

        pose.Move(Root, y: .16f * MathF.Abs(reach));
        pose.Rotate(Hips, x: -7 * SineWave(t, Frequency, phase: .1f));
        pose.Squash(Body, .05f * (.5f - rise));

        pose.Rotate(ForelegRight, x: -46 * reach);
        pose.Rotate(ForelegLeft, x: -46 * delayedReach);
        pose.Rotate(HindlegRight, x: 44 * delayedReach);
        pose.Rotate(HindlegLeft, x: 44 * reach);
        pose.SwingPair(Legs, x: -48 * reach);
        pose.RotatePair(Arms, z: 26 + 16 * rise);

        pose.Rotate(Neck, x: 8 + 7 * SineWave(t, Frequency, phase: -.05f));
        pose.Rotate(Head, x: -6 + 5 * SineWave(t, Frequency, phase: -.18f));
        pose.RotatePair(Ears, x: 12, z: 12 * SineWave(t, 2 * Frequency, phase: -.2f));
        pose.WagTail(t, angle: 10, frequency: Frequency);
        pose.Rotate(Tail, x: -24);
    });

    public static readonly Clip Walk = Clip.Loop("Walk", WalkCycle.Seconds, (pose, t) =>
    {
        float stride = WalkCycle.SwingPerCycle(t);
        float sideShift = WalkCycle.SwingPerCycle(t, phase: .25f);
        float legAngle = 27 * stride;
        float bob = MathF.Abs(sideShift);

        pose.Move(Hips, x: -.02f * sideShift, y: .8f * (MathF.Cos(float.DegreesToRadians(legAngle)) - 1));
        pose.Rotate(Body, x: 2 * WalkCycle.SwingPerStep(t), z: 3.5f * sideShift);
        pose.Squash(Body, .03f * (.5f - bob));

        // Each foreleg moves together with the hind leg on the other side.
        pose.SwingPair(Forelegs, x: -legAngle);
        pose.SwingPair(Hindlegs, x: legAngle);
        pose.SwingPair(Legs, x: -32 * stride);
        pose.RotatePair(Arms, z: 6 * bob);

        pose.Rotate(Neck, x: 4 * WalkCycle.SwingPerStep(t, phase: -.1f));
        pose.Rotate(Head, x: 3 * WalkCycle.SwingPerStep(t, phase: -.2f), z: -4 * WalkCycle.SwingPerCycle(t, phase: .2f));
        pose.RotatePair(Ears, z: 5 * WalkCycle.SwingPerStep(t, phase: -.3f));
        pose.WagTail(t, angle: 13, frequency: WalkCycle.Frequency);
    }) with
    {
        Gait = new(AnimalClips.Idle) { FastClip = Gallop, FastSpeed = 1.8f, ReferenceLegHeight = .88f },
        Events = WalkCycle.Footsteps,
    };

    /// <summary>
    /// Animation of an animal hopping on the spot, such as a rabbit, a frog or any happy animal. Airborne from .12 to .42 seconds.
    /// </summary>
    public static readonly Clip Hop = Clip.Once("Hop", seconds: .6f, (pose, t) =>
    {
        const float TakeOffTime = .12f, LandingTime = .42f;
        float crouch = Peak(t, start: 0, top: .08f, end: .14f);
        float jump = Arc(t, TakeOffTime, LandingTime);
        float pitch = InterpolateKeys(t, (.05f, 0), (.17f, -14), (.38f, 12), (.5f, 0));

        pose.Squash(Root, .20f * crouch - .08f * jump + .20f * DampedOscillation(t - LandingTime, frequency: 3, damping: 11));
        pose.Move(Root, y: .55f * jump);
        pose.Rotate(Hips, x: pitch);

        pose.RotatePair(Forelegs, x: -34 * jump);
        pose.RotatePair(Hindlegs, x: 38 * jump);
        pose.RotatePair(Legs, x: 22 * jump);
        pose.RotatePair(Arms, z: 45 * jump);

        pose.RotatePair(Ears, x: -24 * jump + 18 * DampedOscillation(t - LandingTime, frequency: 3, damping: 7));
        pose.Rotate(Head, x: -pitch * .6f);
    });
}
