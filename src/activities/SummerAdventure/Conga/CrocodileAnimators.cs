using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.SummerAdventure;

/// <summary>Animations of the crocodile in the river.</summary>
static class CrocodileAnimators
{
    /// <summary>Animation clip of the crocodile leaping out of the water and biting twice.</summary>
    static readonly Clip bitingUp = Clip.Once("BiteUp", seconds: .9f, static (pose, t) =>
    {
        float leap = InterpolateKeys(t, (0, -.1f), (.08f, 0), (.24f, 1.08f), (.34f, 1), (.55f, 1), (.9f, 0));
        float gape = InterpolateKeys(t, (.05f, 0), (.2f, 1), (.3f, 1), (.36f, 0), (.46f, .7f), (.54f, 0));

        pose.Move(Root, y: 1.5f * leap);
        pose.Rotate(Hips, x: -46 * leap);
        pose.Rotate(Head, x: -16 * leap - 12 * gape);
        pose.Rotate(Jaw, x: 46 * gape);
    });

    /// <summary>Animation clip of the crocodile raising its head. The clip time sets how far, from 0 to 1.</summary>
    static readonly Clip peeking = Clip.Loop("Peeking", seconds: 1, static (pose, t) =>
    {
        pose.Move(Root, y: .75f * t);
        pose.Rotate(Hips, x: -26 * t);
        pose.Rotate(Head, x: 16 * t);
    });

    /// <summary>
    /// Animator controller of the crocodile. The PeekAmount parameter raises its head out of the water, from 0 to 1. The BiteUp trigger
    /// makes it leap up and bite.
    /// </summary>
    public static readonly AnimatorController Crocodile = AnimalControllers.Animal.With("Crocodile",
        WhenTriggered("BiteUp", bitingUp) with { BlendSeconds = .03f },
        While("PeekAmount > .01", peeking) with { TimeParameter = "PeekAmount" });
}
