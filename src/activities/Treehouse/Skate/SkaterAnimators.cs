using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.Treehouse;

using static Joint;
using static JointPair;

/// <summary>Animator controllers for figures and animals on skateboards.</summary>
static class SkaterAnimators
{
    public static readonly int IsSkating = Animator.Hash("IsSkating");

    static readonly Clip skating = Clip.Loop("Skating", seconds: 1.2f, static (pose, t) =>
    {
        float sway = SineWave(t, 1 / 1.2f);
        pose.Squash(Root, .1f + .03f * sway);
        pose.RotatePair(Legs, z: 13);
        pose.Rotate(Body, x: 10, z: 4 * sway);
        pose.Rotate(ArmRight, z: 74 + 12 * sway, x: -8);
        pose.Rotate(ArmLeft, z: -74 + 12 * sway, x: -8);
        pose.Rotate(Head, x: -8, z: -5 * sway);
        pose.Face = Face.Excited;
    });

    static readonly Clip riding = Clip.Loop("Riding", seconds: 1.2f, static (pose, t) =>
    {
        float sway = SineWave(t, 1 / 1.2f);
        pose.Squash(Root, .06f + .04f * sway);
        pose.Rotate(Body, z: 5 * sway);
        pose.Rotate(Head, x: -8, z: -6 * sway);
        pose.RotatePair(Ears, z: 26 + 12 * sway);
        pose.Rotate(Tail, y: 16 * sway);
        pose.Face = Face.Excited;
    });

    // Skaters do not walk or dangle when the player drags them. They stay on their skateboards, on the ground and in mid-air.
    public static readonly AnimatorController Child = FigureControllers.Figure.With("Skater",
            While("IsSkating", skating) with { BlendSeconds = .15f }, While("IsDragged", skating));
    public static readonly AnimatorController Animal = FigureControllers.Quadruped.With("Skating animal",
            While("IsSkating", riding) with { BlendSeconds = .15f }, While("IsDragged", riding));
}
