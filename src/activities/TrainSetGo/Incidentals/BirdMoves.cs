namespace Mobbi.TrainSetGo;

/// <summary>How the birds beside the line move: as other animals do, but they beat their wings for as long as they are up.</summary>
static class BirdMoves
{
    public static AnimatorController Bird { get; } = WithFlappingLoop(FigureMoves.Quadruped)
        .With("Bird", AnimatorState.While("!IsIdle", AnimalClips.Flying, "Flapping"));

    // Whoever flies lifts the left arm, which would hold that wing still.
    static AnimatorController WithFlappingLoop(AnimatorController moves) => moves with
    {
        Layers = [.. moves.Layers.Select(layer => layer.Name == "Left arm" ? layer with { Joints = [Joint.HandLeft] } : layer)],
    };
}
