namespace Mobbi.TrainSetGo;

/// <summary>How the birds beside the line move: as other animals do, but they beat their wings for as long as they are up.</summary>
static class BirdMoves
{
    // Folded wings are too short to be seen from a passing train, so they unfold.
    static readonly Clip flying = Clip.Loop("Flying", AnimalClips.Flying.Length, (pose, t) =>
    {
        AnimalClips.Flying.Apply(pose, t);
        pose.Both(Joint.ArmRight, z: 40);
        pose.Size(Joint.ArmRight, 1.3f, 2.3f, 1.2f);
        pose.Size(Joint.ArmLeft, 1.3f, 2.3f, 1.2f);
    });

    public static AnimatorController Bird { get; } = WithFreeWings(FigureMoves.FourLegged)
        .Redrawn("Bird", state => state.Name == "Flying" ? flying : null)
        .With("Bird", AnimatorState.While("!IsIdle", flying, "Flapping"));

    // Whoever flies lifts the left arm, which would hold that wing still.
    static AnimatorController WithFreeWings(AnimatorController moves) => moves with
    {
        Layers = [.. moves.Layers.Select(layer => layer.Name == "Left arm" ? layer with { Joints = [Joint.HandLeft] } : layer)],
    };
}
