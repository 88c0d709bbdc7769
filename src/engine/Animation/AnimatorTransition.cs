namespace Toybox;

/// <summary>
/// Transition from one animator state to another. It starts by itself if it has a trigger, a condition or <see cref="WaitsForClipEnd"/>.
/// Otherwise, it only defines the name and blend time of state changes that are caused by the states' own conditions.
/// </summary>
/// <param name="From">Name of the previous state. Null for any state.</param>
public sealed record AnimatorTransition(string Name, string? From, string To) : ISharedOnCopy
{
    public string? Trigger { get; init; }

    public string Condition { get; init; } = "";

    /// <summary>Whether the transition starts only after the clip of the previous state has ended.</summary>
    public bool WaitsForClipEnd { get; init; }

    public float BlendSeconds { get; init; } = AnimatorState.DefaultBlendSeconds;
}
