namespace Mobbi;

/// <summary>The place on a thing, hung on it, that comes to lie on a peg.</summary>
public class BaseSnapHole : Component
{
    /// <summary>The one that it sits on, which says so.</summary>
    public BaseSnapPeg? AttachedPeg { get; internal set; }
}
