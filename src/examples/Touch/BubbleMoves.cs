/*
 * Holds a controller with one looping clip. Both waves repeat every 2 seconds, the clip's length,
 * so the loop closes without a jump.
 */
using static Toybox.AnimatorState;

namespace Toybox.Examples;

/// <summary>How bubbles wobble.</summary>
static class BubbleMoves
{
    public static readonly AnimatorController Bubble = new("Bubble",
        new AnimatorLayer("All", Else(Clip.Loop("Bubble_Wobble", 2, static (pose, t) =>
        {
            pose.Squash(Joint.Body, .09f * MathF.Sin(t * MathF.PI));
            pose.Turn(Joint.Body, z: 8 * MathF.Cos(t * MathF.PI));
        })) with { PaceBy = "wobbleSpeed" }))
    {
        Floats = ["wobbleSpeed = 1"],
        Triggers = ["Pop"],
    };
}
