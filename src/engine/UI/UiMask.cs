namespace Toybox;

/// <summary>Restricts the visible and touchable area of all descendants to its own rectangle or shape.</summary>
public sealed class UiMask : Component
{
    internal override bool ReceivesUpdates => false;

    /// <summary>Radius of the rounded corners. Half the size gives a circle.</summary>
    public float Radius { get; set; }

    /// <summary>Width of the gradient at the left and right, and at the top and bottom, where descendants fade out.</summary>
    public Vector2 Softness { get; set; }

    /// <summary>
    /// Texture whose opacity defines the visible area. It is stretched over the rectangle, and can be changed while it is in use. Null for
    /// the whole rectangle.
    /// </summary>
    public Texture? Shape { get; set; }

    /// <summary>
    /// Whether the mask hides its area and shows everything outside it. At most four masks that have a shape or are inverted can be nested.
    /// </summary>
    public bool IsInverted { get; set; }

    /// <summary>Whether the mask is a rectangle, possibly with rounded corners.</summary>
    internal bool IsPlain => Shape is null && !IsInverted;

    /// <summary>Whether a touch at a point of the rectangle reaches the descendants.</summary>
    internal bool IsOpenAt(UiArea area, Vector2 point) =>
        IsInverted != (area.Contains(point) && IsOpaqueAt((point - area.Min) / area.Size));

    bool IsOpaqueAt(Vector2 fraction)
    {
        if (Shape is not { } shape) return true;
        int x = Math.Clamp((int)(fraction.X * shape.Width), 0, shape.Width - 1);
        int y = Math.Clamp((int)((1 - fraction.Y) * shape.Height), 0, shape.Height - 1);
        return shape.Read(x, y).Alpha >= .5f;
    }
}
