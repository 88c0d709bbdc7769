namespace Mobbi;

/// <summary>The place on a thing, hung on it, that comes to lie on a peg.</summary>
public class BaseSnapHole : Component
{
    /// <summary>The one that it sits on, which says so. One that is gone holds nobody.</summary>
    public BaseSnapPeg? AttachedPeg
    {
        get => field.OrNone();
        internal set;
    }
}
