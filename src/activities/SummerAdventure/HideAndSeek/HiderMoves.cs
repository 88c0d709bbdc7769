using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.SummerAdventure;

/// <summary>How animals crouch behind a bush, and how they pop out. They are the same for two and for four legs.</summary>
static class HiderMoves
{
    public static readonly int Hide = Animator.Hash("Hide");
    public static readonly int Reveal = Animator.Hash("Reveal");

    /// <summary>How many peep at different times.</summary>
    const int PhaseCount = 4;

    const float PeepCount = 5.2f;

    static readonly Clip revealing = Clip.Once("Reveal", 1.1f, static (pose, t) =>
    {
        float crouch = Keys(t, 0, 1, .1f, 1.2f, .2f, 0);
        float air = Arc(t, .16f, .62f);
        float up = Keys(t, .1f, 0, .28f, 1.1f, .4f, 1, .85f, 1, 1.1f, 0);
        pose.Squash(Root, .3f * crouch - .12f * air + .24f * Settle(t - .62f, 3, 9));
        pose.Move(Root, y: .9f * air);
        pose.Turn(Hips, x: -14 * air);
        pose.TurnBoth(ArmRight, x: -12 * up, z: 108 * up + 12 * Swing(t, 3) * up);
        pose.TurnBoth(ForelegRight, x: -44 * air);
        pose.TurnBoth(HindlegRight, x: 26 * air);
        pose.TurnBoth(LegRight, z: 14 * air);
        pose.Turn(Head, x: -10 * up, z: 8 * Swing(t, 2) * up);
        pose.Turn(Jaw, x: 20 * up);
        pose.TurnBoth(EarRight, z: 16 * Settle(t - .62f, 3, 7));
        pose.Face = t < 1 ? Face.Excited : null;
    });

    static readonly AnimatorController[] biped = [.. Enumerable.Range(0, PhaseCount).Select(static turn => With(FigureMoves.Figure, turn))];
    static readonly AnimatorController[] quadruped =
        [.. Enumerable.Range(0, PhaseCount).Select(static turn => With(FigureMoves.Quadruped, turn))];

    /// <param name="turn">Its number among those who hide together.</param>
    public static AnimatorController ControllerFor(SceneObject animal, int turn) =>
        (animal.Require<RiggedModelRenderer>().RiggedModel.Has(ElbowRight) ? biped : quadruped)[turn % PhaseCount];

    static AnimatorController With(AnimatorController moves, int turn) => moves.With($"{moves.Name} who hides ({turn + 1})",
        On("Reveal", revealing) with { BlendSeconds = .05f },
        On("Hide", Peeping(turn * PeepCount / PhaseCount)) with { Until = "IsIdle | IsDragged", BlendSeconds = .2f });

    // Low down, with ears that tremble; then a look over the edge to both sides.
    static Clip Peeping(float start) => Clip.Loop("Hide", PeepCount, (pose, time) =>
    {
        float t = (time + start) % PeepCount;
        float up = Keys(t, 3.1f, 0, 3.4f, 1.1f, 3.55f, 1, 4.5f, 1, 4.65f, -.15f, 4.85f, 0);
        float look = Keys(t, 3.5f, 0, 3.7f, 1, 4, 1, 4.15f, -1, 4.45f, -1, 4.6f, 0);
        pose.Squash(Root, .26f * (1 - up));
        pose.Turn(Head, x: 4 * (1 - up), y: 24 * look, z: 5 * Swing(t, 1 / PeepCount) * (1 - up));
        pose.TurnBoth(EarRight, z: 9 * Swing(t, 4) * Keys(t, .8f, 0, .9f, 1, 1.3f, 1, 1.5f, 0) + 8 * up);
        pose.Turn(Tail, y: 16 * Swing(t, 2) * Keys(t, 1.8f, 0, 2, 1, 2.6f, 1, 2.8f, 0));
        pose.TurnBoth(ArmRight, x: -30, z: 10);
    });
}
