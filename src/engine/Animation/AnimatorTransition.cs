namespace Toybox;

/// <summary>
/// A way from one state to another. With a trigger, a condition or <see cref="AfterEnd"/> it is taken by itself; without, it only names
/// and times what the table of states decides.
/// </summary>
/// <param name="From">None for any state.</param>
public sealed record AnimatorTransition(string Name, string? From, string To) : IShared
{
    public string? Trigger { get; init; }

    public string When { get; init; } = "";

    /// <summary>Waits until the movement has been played through.</summary>
    public bool AfterEnd { get; init; }

    public float BlendSeconds { get; init; } = .15f;
}
