using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.Treehouse;

using static Joint;

/// <summary>Animator controllers for the figures at the campfire, including animations for listening to music.</summary>
static class CampAnimators
{
    public static readonly int IsSwaying = Animator.Hash("IsSwaying");

    static readonly Clip swaying = Clip.Loop("Swaying", seconds: 2.8f, static (pose, t) =>
    {
        float side = SineWave(t, 1 / 2.8f);
        float delayedSide = SineWave(t, 1 / 2.8f, phase: -.12f);
        pose.Rotate(Hips, z: 7 * side);
        pose.Rotate(Body, z: 9 * side, y: 8 * side);
        pose.Rotate(Head, z: 12 * delayedSide);
        pose.Squash(Root, .05f * MathF.Abs(side));
        pose.Rotate(ArmRight, z: 34 + 22 * delayedSide, x: -24);
        pose.Rotate(ArmLeft, z: -34 + 22 * delayedSide, x: -24);
        pose.Face = Face.Pleased;
    });

    public static readonly AnimatorController Listener =
        FigureControllers.Figure.With("Listener", While("IsSwaying", swaying) with { BlendSeconds = .3f });
}
