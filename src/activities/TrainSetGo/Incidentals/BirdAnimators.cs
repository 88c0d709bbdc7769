namespace Mobbi.TrainSetGo;

/// <summary>
/// Animator controller for birds beside the railway line. Unlike other animals, they keep flapping their wings while they fly.
/// </summary>
static class BirdAnimators
{
    public static AnimatorController Bird { get; } = WithFlappingLoop(FigureControllers.Quadruped)
        .With("Bird", AnimatorState.While("!IsIdle", AnimalFlightClips.Flying, name: "Flapping"));

    // The flying state raises the left arm, which would override the flapping of that wing.
    static AnimatorController WithFlappingLoop(AnimatorController controller) => controller with
    {
        Layers = [.. controller.Layers.Select(layer => layer.Name == "Left arm" ? layer with { Joints = [Joint.HandLeft] } : layer)],
    };
}
