using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FoodFun;

/// <summary>Cake van animations: rearing up for a boost, dipping when braking, and shaking while driving.</summary>
static class VanAnimations
{
    /// <summary>Boost animation clip, in which the front of the van dips and then rears up.</summary>
    static readonly Clip rearing = Clip.Once("Rearing", seconds: 1.6f, static (pose, t) =>
    {
        float rear = InterpolateKeys(t, (0, 0), (.15f, -.3f), (.5f, 1), (1, .8f), (1.3f, -.15f), (1.6f, 0));
        pose.Rotate(Joint.Root, x: -7 * rear);
        pose.Move(Joint.Root, y: .28f * MathF.Abs(rear));
    });

    static readonly Clip braking = Clip.Once("Braking", seconds: 1, static (pose, t) =>
    {
        float dip = InterpolateKeys(t, (0, 0), (.12f, 1), (.3f, .8f), (.5f, -.4f), (.75f, .12f), (1, 0));
        pose.Rotate(Joint.Body, x: 6 * dip);
        pose.Move(Joint.Body, y: -.08f * MathF.Abs(dip));
    });

    static readonly Clip beeping =
        Clip.Once("Beeping", seconds: .6f, static (pose, t) => pose.Squash(Joint.Body, .08f * DampedOscillation(t)));

    static readonly Clip rolling = Clip.Loop("Rolling", seconds: 1, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .07f * SineWave(t, 3));
        pose.Rotate(Joint.Body, x: 1.1f * SineWave(t, 2));
    });

    /// <summary>Animator controller of the cake van.</summary>
    public static readonly AnimatorController Controller = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("Cake van", WhenTriggered("speedBoost", rearing), WhenTriggered("brake", braking) with { BlendSeconds = .04f },
            WhenTriggered("beep", beeping) with { BlendSeconds = .04f }, While("isDriving", rolling) with { SpeedParameter = "speed" });
}
