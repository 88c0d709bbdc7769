using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.Treehouse;

using static Joint;

/// <summary>How one listens to a guitar.</summary>
static class CampMoves
{
    public static readonly int IsSwaying = Animator.Hash("IsSwaying");

    static readonly Clip swaying = Clip.Loop("Swaying", 2.8f, static (pose, t) =>
    {
        float side = Swing(t, 1 / 2.8f);
        float late = Swing(t, 1 / 2.8f, -.12f);
        pose.Turn(Hips, z: 7 * side);
        pose.Turn(Body, z: 9 * side, y: 8 * side);
        pose.Turn(Head, z: 12 * late);
        pose.Squash(Root, .05f * MathF.Abs(side));
        pose.Turn(ArmRight, z: 34 + 22 * late, x: -24);
        pose.Turn(ArmLeft, z: -34 + 22 * late, x: -24);
        pose.Face = Face.Pleased;
    });

    public static readonly AnimatorController Listener =
        FigureMoves.Figure.With("Listener", While("IsSwaying", swaying) with { BlendSeconds = .3f });
}
