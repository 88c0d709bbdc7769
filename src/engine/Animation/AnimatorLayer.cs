namespace Toybox;

/// <summary>
/// Animation layer of an <see cref="AnimatorController"/>, which plays one of its states at a time. The first layer animates the whole
/// model. Each further layer animates only some joints, and overrides the layers before it.
/// </summary>
public sealed record AnimatorLayer(string Name, params IReadOnlyList<AnimatorState> States) : ISharedOnCopy
{
    /// <summary>Joints that the layer animates. If the list is empty, it animates all joints.</summary>
    public IReadOnlyList<Joint> Joints { get; init; } = [];

    /// <summary>Whether the layer is additive: its motion is added to the layers before it, instead of overriding them.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>
    /// Initial layer weight, from 0 (no effect) to 1 (fully overrides the layers before it). Each animator can change the weight for
    /// itself.
    /// </summary>
    public float Weight { get; init; } = 1;

    /// <summary>
    /// Name of the parameter that fades the layer in. The layer has its full weight once the parameter reaches 0.2. Null for a constant
    /// weight.
    /// </summary>
    public string? WeightParameter { get; init; }

    /// <summary>
    /// Default exit condition, which ends a state before its clip has finished. Applies to states without one of their own.
    /// </summary>
    public string DefaultExitCondition { get; init; } = "";

    public IReadOnlyList<AnimatorTransition> Transitions { get; init; } = [];
}
