using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.SoundsOfSummer;

/// <summary>Animation clips that are only used at the pool.</summary>
static class PoolMoves
{
    public static readonly int Dance = Animator.Hash("Dance");
    public static readonly int IsDancing = Animator.Hash("IsDancing");
    public static readonly int IsOverWater = Animator.Hash("IsOverWater");

    /// <summary>Duration of one beat of the DJ's music, in seconds.</summary>
    const float BeatSeconds = 60 / 104f;

    // Animation of the DJ, who moves both records and nods to the beat.
    static readonly Clip mixing = Clip.Loop("Mixing", 4 * BeatSeconds, static (pose, t) =>
    {
        float nod = Swing(t, 1 / BeatSeconds);
        pose.Turn(ArmRight, x: -62 + 5 * nod, y: 8);
        pose.Turn(ArmLeft, x: -62 - 5 * nod, y: -8);
        pose.Turn(Head, x: 9 + 7 * nod, z: 8 * Swing(t, .25f / BeatSeconds));
        pose.Squash(Joint.Body, .03f + .03f * nod);
        pose.Turn(Joint.Body, z: 4 * Swing(t, .5f / BeatSeconds));
        pose.Face = Face.Happy;
    });

    static readonly Clip scratching = Clip.Once("Dance", 1.1f, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .15f, 1.1f, .25f, 1, .85f, 1, 1.1f, 0);
        pose.Turn(ArmRight, x: -66, y: 26 * Swing(t, 5));
        pose.Turn(ArmLeft, x: -62 - 108 * up, z: -12 * up);
        pose.Turn(Joint.Body, z: -9 * up);
        pose.Turn(Head, x: 10 * Swing(t, 4), z: 12 * up);
        pose.Face = Face.Cheeky;
    });

    // Animation of a guest who is dragged over the pool. The feet are already in the water.
    static readonly Clip paddling = Clip.Loop("Paddling", .5f, static (pose, t) =>
    {
        pose.Turn(LegRight, x: 38 * Swing(t, 2));
        pose.Turn(LegLeft, x: -38 * Swing(t, 2));
        pose.TurnBoth(ArmRight, x: -20 * Swing(t, 2), z: 105);
        pose.Face = Face.Happy;
    });

    public static readonly AnimatorController Dj = FigureMoves.Figure.With("DJ", On("Dance", scratching), While("IsIdle", mixing));

    public static readonly AnimatorController Guest = FigureMoves.Figure.With("Pool guest",
        While("IsOverWater, IsDragged", paddling) with { BlendSeconds = .12f });
}
