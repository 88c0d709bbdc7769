using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the dogs in the emergency services play set.</summary>
static class DogClips
{
    /// <summary>Animation clip of a dog that lifts its left hind leg to pee, looks around innocently, and shakes its leg.</summary>
    public static readonly Clip Peeing = Clip.Once("Peeing", seconds: 2.4f, static (pose, t) =>
    {
        const float ShakeStart = 1.6f;
        const float ShakeEnd = 2.1f;
        const float PawDownTime = 2.2f;
        float lift = InterpolateKeys(t, (0, 0), (.25f, -.1f), (.5f, 1.08f), (.62f, 1), (1.7f, 1), (2.3f, 0));
        float shake = SineWave(t, 6) * Plateau(t, ShakeStart, 1.7f, 2, ShakeEnd);
        pose.Rotate(Hips, z: -9 * lift);
        pose.Rotate(HindlegLeft, x: 12 * lift + 10 * shake, z: -74 * lift);
        pose.Rotate(HindlegRight, z: 9 * lift);
        pose.Rotate(Head, x: -14 * lift, y: 18 * SineWave(t - .6f, .7f) * lift);
        pose.Rotate(Tail, x: 34 * lift);
        pose.Squash(Root, .05f * ImpactPulse(t - PawDownTime));
    });

    public static readonly Clip SwishingTail = Clip.Once("SwishingTail", seconds: 1.2f, static (pose, t) =>
        pose.Rotate(Tail, y: 34 * SineWave(t, 3) * Plateau(t, 0, .2f, .9f, 1.2f)));
}
