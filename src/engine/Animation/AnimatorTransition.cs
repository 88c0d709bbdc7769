namespace Toybox;

/// <summary>
/// Transition between two animator states. It starts on its own if it has a trigger, a condition or <see cref="WaitsForClipEnd"/>.
/// Otherwise, it only sets the name and blend time of a state change that the states' own conditions cause.
/// </summary>
/// <param name="From">Name of the previous state, or null for any state.</param>
public sealed record AnimatorTransition(string Name, string? From, string To) : ISharedOnCopy
{
    public string? Trigger { get; init; }

    public string Condition { get; init; } = "";

    /// <summary>Whether the transition waits for the end of the previous state's clip.</summary>
    public bool WaitsForClipEnd { get; init; }

    public float BlendSeconds { get; init; } = AnimatorState.DefaultBlendSeconds;
}
