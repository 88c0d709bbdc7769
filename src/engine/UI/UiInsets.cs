namespace Toybox;

/// <summary>One width for each side of a rectangle.</summary>
public readonly record struct UiInsets(float Left, float Lower, float Right, float Upper)
{
    public UiInsets(float all) : this(all, all, all, all) { }

    public Vector2 Sum => new(Left + Right, Lower + Upper);
}
