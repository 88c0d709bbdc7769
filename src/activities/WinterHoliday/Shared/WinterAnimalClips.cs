using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of the reindeer and the polar bear.</summary>
static class WinterAnimalClips
{
    /// <summary>Animation clip of a floating reindeer, with its legs trotting in mid-air.</summary>
    public static readonly Clip Levitating = Clip.Loop("Levitating", seconds: 1.6f, static (pose, t) =>
    {
        float drift = SineWave(t, .625f);
        float trot = SineWave(t, 1.25f);

        pose.Rotate(ForelegRight, x: -34 + 20 * trot);
        pose.Rotate(ForelegLeft, x: -34 - 20 * trot);
        pose.Rotate(HindlegRight, x: 26 - 18 * trot);
        pose.Rotate(HindlegLeft, x: 26 + 18 * trot);
        pose.Rotate(Hips, x: -7 + 3 * drift, z: 4 * drift);
        pose.Move(Hips, y: .12f * drift);
        pose.Rotate(Neck, x: -8 + 4 * drift);
        pose.Rotate(Head, z: -8 * drift);
        pose.RotatePair(Ears, z: 14);
        pose.Rotate(Tail, x: -30, y: 20 * SineWave(t, 2.5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Animation clip of an animal hopping twice, lower the second time.</summary>
    public static readonly Clip Skipping = Clip.Once("Skip", seconds: 1.2f, static (pose, t) =>
    {
        const float FirstTakeOffTime = .12f, FirstLandingTime = .5f;
        const float SecondTakeOffTime = .6f, SecondLandingTime = .95f;
        float crouch = Peak(t, 0, .08f, .14f);
        float firstHop = Arc(t, FirstTakeOffTime, FirstLandingTime);
        float secondHop = Arc(t, SecondTakeOffTime, SecondLandingTime);
        float height = firstHop + .7f * secondHop;
        float firstImpact = DampedOscillation(t - FirstLandingTime, frequency: 3, damping: 11);
        float secondImpact = DampedOscillation(t - SecondLandingTime, frequency: 3, damping: 11);

        pose.Squash(Root, .22f * (crouch + firstImpact + secondImpact) - .08f * height);
        pose.Move(Root, y: .8f * height);
        pose.Rotate(Hips, x: -16 * firstHop + 14 * secondHop);
        pose.RotatePair(Forelegs, x: -42 * height);
        pose.RotatePair(Hindlegs, x: 42 * height);
        pose.Rotate(Head, z: 14 * firstHop - 14 * secondHop);
        pose.Rotate(Jaw, x: 20 * height);
        pose.Rotate(Tail, x: -40 * height);
    });
}
