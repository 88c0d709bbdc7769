namespace Toybox;

/// <summary>Insets on the four sides of a rectangle.</summary>
public readonly record struct UiInsets(float Left, float Bottom, float Right, float Top)
{
    public UiInsets(float all) : this(all, all, all, all) { }

    /// <summary>Total horizontal and vertical inset.</summary>
    public Vector2 Sum => new(Left + Right, Bottom + Top);
}
