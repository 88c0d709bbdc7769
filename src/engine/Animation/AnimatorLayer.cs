namespace Toybox;

/// <summary>
/// Layer of an <see cref="AnimatorController"/>: a set of states, one of which plays at a time. The first layer moves the whole toy. Each
/// further layer moves its own joints and overrides the layers before it.
/// </summary>
public sealed record AnimatorLayer(string Name, params IReadOnlyList<AnimatorState> States) : IShared
{
    /// <summary>Joints that the layer moves. An empty list means all joints.</summary>
    public IReadOnlyList<Joint> Joints { get; init; } = [];

    /// <summary>Whether the layer adds its motion to the layers before it instead of replacing theirs.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>
    /// Initial weight: 0 turns the layer off, 1 hides the layers before it. Each animator has its own copy, which it can change.
    /// </summary>
    public float Weight { get; init; } = 1;

    /// <summary>
    /// Name of a parameter that fades the layer in. The layer reaches its full weight when the parameter is at 0.2. Null for a constant
    /// weight.
    /// </summary>
    public string? WeightParameter { get; init; }

    /// <summary>
    /// Condition that ends a state early when it becomes true while the state plays. Each state can replace it by its own.
    /// </summary>
    public string Until { get; init; } = "";

    public IReadOnlyList<AnimatorTransition> Transitions { get; init; } = [];
}
