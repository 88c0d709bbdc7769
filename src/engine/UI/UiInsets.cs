namespace Toybox;

/// <summary>One width for each side of a rectangle.</summary>
public readonly record struct UiInsets(float Left, float Bottom, float Right, float Top)
{
    public UiInsets(float all) : this(all, all, all, all) { }

    public Vector2 Sum => new(Left + Right, Bottom + Top);
}
