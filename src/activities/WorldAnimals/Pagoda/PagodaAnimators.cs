using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller of the monkey with the gong.</summary>
static class PagodaAnimators
{
    /// <summary>Time at which the mallet hits the gong, in seconds from the start of the animation.</summary>
    const float Stroke = .5f;

    static readonly Clip striking = Clip.Once("Striking the gong", seconds: 1.3f, static (pose, t) =>
    {
        float back = InterpolateKeys(t, (0, 0), (.32f, 1), (Stroke, 0));
        float hit = InterpolateKeys(t, (.32f, 0), (Stroke, 1), (.8f, .8f), (1.3f, 0));
        pose.Rotate(Body, y: 34 * back - 30 * hit, x: 8 * hit);
        pose.Rotate(Head, y: -24 * back + 20 * hit);
        pose.Rotate(ArmRight, x: -95 * MathF.Max(back, hit), y: 50 * back - 40 * hit);
        pose.Rotate(ElbowRight, x: -30 * back);
        pose.Squash(Root, .1f * back - .06f * hit);
    }) with { Events = [(Stroke, "Stroke")] };

    public static readonly AnimatorController Monkey =
        WildAnimators.Animal.With("Monkey with a mallet", WhenTriggered("HitGong", striking));
}
