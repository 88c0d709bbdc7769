namespace Toybox;

/// <summary>
/// Movements of which one plays at a time. The first layer moves the whole toy, each further one its own joints over those before.
/// </summary>
public sealed record AnimatorLayer(string Name, params IReadOnlyList<AnimatorState> States) : IShared
{
    /// <summary>The joints that it moves; none named means all.</summary>
    public IReadOnlyList<Joint> Joints { get; init; } = [];

    /// <summary>Adds its movement to what is there, in place of covering it.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>0 is off, 1 covers all below. Every animator has its own, and begins with this.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>A parameter whose first fifth fades the layer in.</summary>
    public string? WeightParameter { get; init; }

    /// <summary>What ends movements early, if it comes about while they play.</summary>
    public string Until { get; init; } = "";

    public IReadOnlyList<AnimatorTransition> Transitions { get; init; } = [];
}
