namespace Mobbi;

/// <summary>The place on a thing, hung on it, that comes to lie on a peg.</summary>
public class BaseSnapHole : Component
{
    /// <summary>The peg that it sits on, as that one has told it; none if that is gone.</summary>
    public BaseSnapPeg? AttachedPeg
    {
        get => field.OrNull();
        internal set;
    }
}
