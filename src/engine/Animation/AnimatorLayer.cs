namespace Toybox;

/// <summary>
/// Layer of an <see cref="AnimatorController"/>: a set of states, one of which plays at a time. The first layer moves the whole model. Each
/// further layer moves only some joints, and overrides the layers before it.
/// </summary>
public sealed record AnimatorLayer(string Name, params IReadOnlyList<AnimatorState> States) : ISharedOnCopy
{
    /// <summary>Joints that the layer moves. An empty list means all joints.</summary>
    public IReadOnlyList<Joint> Joints { get; init; } = [];

    /// <summary>Whether the layer adds its motion to the layers before it, instead of overriding them.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>
    /// Initial weight, from 0 (no effect) to 1 (overrides the layers before it completely). Each animator can change its own copy.
    /// </summary>
    public float Weight { get; init; } = 1;

    /// <summary>
    /// Name of the parameter that controls the weight of the layer, which reaches its maximum at a value of 0.2. Null for a constant
    /// weight.
    /// </summary>
    public string? WeightParameter { get; init; }

    /// <summary>
    /// Condition that ends a state before its clip has finished. Applies to states without an exit condition of their own.
    /// </summary>
    public string DefaultExitCondition { get; init; } = "";

    public IReadOnlyList<AnimatorTransition> Transitions { get; init; } = [];
}
