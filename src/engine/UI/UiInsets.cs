namespace Toybox;

/// <summary>Widths of the border on each side of a rectangle.</summary>
public readonly record struct UiInsets(float Left, float Bottom, float Right, float Top)
{
    public UiInsets(float all) : this(all, all, all, all) { }

    /// <summary>Horizontal and vertical sum of the widths.</summary>
    public Vector2 Sum => new(Left + Right, Bottom + Top);
}
