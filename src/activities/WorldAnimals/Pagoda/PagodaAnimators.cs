using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller of the monkey with the gong.</summary>
static class PagodaAnimators
{
    /// <summary>Name of the animation event raised when the mallet hits the gong.</summary>
    public const string Stroke = "Stroke";

    /// <summary>Time at which the mallet hits the gong, in seconds from the start of the clip.</summary>
    const float StrokeTime = .5f;

    /// <summary>End of the mallet's backswing, in seconds from the start of the clip.</summary>
    const float BackswingTime = .32f;

    static readonly Clip striking = Clip.Once("Striking the gong", seconds: 1.3f, static (pose, t) =>
    {
        float backswing = Peak(t, 0, BackswingTime, StrokeTime);
        float stroke = InterpolateKeys(t, (BackswingTime, 0), (StrokeTime, 1), (.8f, .8f), (1.3f, 0));
        pose.Rotate(Body, y: 34 * backswing - 30 * stroke, x: 8 * stroke);
        pose.Rotate(Head, y: -24 * backswing + 20 * stroke);
        pose.Rotate(ArmRight, x: -95 * MathF.Max(backswing, stroke), y: 50 * backswing - 40 * stroke);
        pose.Rotate(ElbowRight, x: -30 * backswing);
        pose.Squash(Root, .1f * backswing - .06f * stroke);
    }) with { Events = [(StrokeTime, Stroke)] };

    public static readonly AnimatorController Monkey =
        WildAnimators.Animal.With("Monkey with a mallet", WhenTriggered("HitGong", striking));
}
