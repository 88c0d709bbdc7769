namespace Toybox;

/// <summary>
/// Transition from one animator state to another. With a trigger, a condition or <see cref="AfterEnd"/> it starts by itself. Without them
/// it only sets the name and blend time of a change that the states' own conditions cause.
/// </summary>
/// <param name="From">Name of the state that the transition leaves. Null for any state.</param>
public sealed record AnimatorTransition(string Name, string? From, string To) : IShared
{
    public string? Trigger { get; init; }

    public string When { get; init; } = "";

    /// <summary>Whether the transition waits until the clip has played to its end.</summary>
    public bool AfterEnd { get; init; }

    public float BlendSeconds { get; init; } = .15f;
}
