namespace Mobbi.TrainSetGo;

/// <summary>
/// Animator controller of the birds beside the line. They move like other animals, but beat their wings for as long as they fly.
/// </summary>
static class BirdMoves
{
    public static AnimatorController Bird { get; } = WithFlappingLoop(FigureMoves.Quadruped)
        .With("Bird", AnimatorState.While("!IsIdle", AnimalClips.Flying, "Flapping"));

    // The flying state lifts the left arm, which would keep that wing still.
    static AnimatorController WithFlappingLoop(AnimatorController moves) => moves with
    {
        Layers = [.. moves.Layers.Select(layer => layer.Name == "Left arm" ? layer with { Joints = [Joint.HandLeft] } : layer)],
    };
}
