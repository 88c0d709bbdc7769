/*
 * Holds two ready controllers. Star answers each trigger with a clip and bobs when none applies;
 * Bubble has a single loop.
 */
using Toybox.Toys.Motion;
using static Toybox.AnimatorState;

namespace Toybox.Examples;

/// <summary>How the star that was found shows itself, and how bubbles wobble.</summary>
static class PrizeMoves
{
    public static readonly AnimatorController Star = new("Prize",
        new AnimatorLayer("All",
            On("RevealCollectable", ThingClips.Appear),
            On("TapObject", ThingClips.Spin) with { Blend = .05f },
            On("HideObject", ThingClips.Vanish, called: "HideObject"),
            On("StaticIdle", ThingClips.Resting),
            On("InactiveIdle", ThingClips.Resting),
            Else(ThingClips.Bobbing)))
    {
        // The same five names as in the On entries above, so rename them in both places.
        Triggers = ["RevealCollectable", "TapObject", "HideObject", "StaticIdle", "InactiveIdle"],
    };

    public static readonly AnimatorController Bubble = new("Bubble",
        new AnimatorLayer("All", Else(Clip.Loop("Bubble_Wobble", 2, static (pose, t) =>
        {
            // Sine and cosine are a quarter turn apart: the tilt is zero when the squash is
            // strongest.
            pose.Squash(Joint.Body, .09f * MathF.Sin(t * MathF.PI));
            pose.Turn(Joint.Body, z: 8 * MathF.Cos(t * MathF.PI));
        })) with { PaceBy = "wobbleSpeed" }))
    {
        // Starts at normal pace; PaceBy ties the loop's speed to this value.
        Floats = ["wobbleSpeed = 1"],
        Triggers = ["Pop"],
    };
}
