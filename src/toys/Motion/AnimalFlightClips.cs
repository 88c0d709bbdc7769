using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for airborne animals: carried, falling, landing or flying.</summary>
public static class AnimalFlightClips
{
    /// <summary>Duration of a full swing to both sides in <see cref="Hanging"/>, in seconds.</summary>
    const float SwingSeconds = 1.2f;

    public static readonly Clip Hanging = Clip.Loop("Hanging", SwingSeconds, (pose, t) =>
    {
        const float SwingFrequency = 1 / SwingSeconds;
        float swing = SineWave(t, SwingFrequency);
        float pedal = SineWave(t, 2.5f);

        pose.Squash(Root, -.05f);
        pose.Rotate(Hips, x: 7, z: 7 * swing);

        pose.SwingPair(Forelegs, x: 14 * pedal, z: 6, centre: -26);
        pose.SwingPair(Hindlegs, x: -14 * pedal, z: 6, centre: 24);
        pose.SwingPair(Legs, x: 18 * pedal, centre: -10);
        pose.RotatePair(Arms, z: 40 + 14 * pedal);

        pose.Rotate(Head, x: 8, z: -8 * SineWave(t, SwingFrequency, phase: -.12f));
        pose.RotatePair(Ears, z: 12);
        pose.WidenEyes(.12f);
        pose.Rotate(Tail, x: 18);
    }) with { LeavesHeadFree = true, SwingsWhenCarried = true };

    public static readonly Clip Falling = Clip.Loop("Falling", seconds: .4f, (pose, t) =>
    {
        float flutter = SineWave(t, 5);

        pose.Squash(Root, -.10f);
        pose.RotatePair(Forelegs, x: -38 + 8 * flutter, z: 26);
        pose.RotatePair(Hindlegs, x: 38 + 8 * flutter, z: 26);
        pose.RotatePair(Legs, x: 14 * flutter, z: 16);
        pose.RotatePair(Arms, z: 80 + 25 * flutter);

        pose.Rotate(Head, x: -12);
        pose.RotatePair(Ears, z: -34 + 8 * flutter);
        pose.WidenEyes(.18f);
        pose.Rotate(Tail, x: -40);
    });

    public static readonly Clip Land = Clip.Once("Land", seconds: .7f, (pose, t) =>
    {
        const float ImpactTime = .05f;
        float impact = DampedOscillation(t - ImpactTime, frequency: 2.8f, damping: 7);
        float lateImpact = DampedOscillation(t - .12f, frequency: 2.8f, damping: 6);
        float splay = InterpolateKeys(t, (0, .5f), (.06f, 1), (.4f, 0));

        pose.Squash(Root, .34f * (t < ImpactTime ? t / ImpactTime : impact));
        pose.RotatePair(Forelegs, x: -16 * splay, z: 18 * splay);
        pose.RotatePair(Hindlegs, x: 16 * splay, z: 18 * splay);
        pose.RotatePair(Arms, z: 34 * splay);

        pose.Rotate(Head, x: 18 * DampedOscillation(t - .09f, frequency: 2.8f, damping: 7));
        pose.RotatePair(Ears, z: 30 * lateImpact);
        pose.CloseEyes(Plateau(t, start: 0, full: .05f, fade: .20f, end: .28f));
        pose.Rotate(Tail, x: 26 * lateImpact);
    });

    /// <summary>Looped animation of an animal flying or swimming, with beating wings or fins.</summary>
    public static readonly Clip Flying = Clip.Loop("Flying", seconds: .8f, (pose, t) =>
    {
        float beat = SineWave(t, 5);
        float bob = SineWave(t, 1.25f);

        pose.Move(Root, y: .06f * bob);
        pose.Rotate(Hips, z: 4 * bob);

        pose.RotatePair(Legs, x: 34);
        pose.RotatePair(Arms, z: 46 + 34 * beat);
        pose.RotatePair(JointPair.Wings, z: 40);
        pose.Scale(WingRight, 1.3f, 2.3f, 1.2f);
        pose.Scale(WingLeft, 1.3f, 2.3f, 1.2f);

        pose.RotatePair(Ears, x: 6 * beat);
        pose.WagTail(t, angle: 20, frequency: 2.5f);
    });
}
