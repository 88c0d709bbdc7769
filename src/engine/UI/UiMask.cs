namespace Toybox;

/// <summary>Mask that clips all descendants to the element's rectangle or shape, for drawing and for touches.</summary>
public sealed class UiMask : Component
{
    internal override bool ReceivesUpdates => false;

    /// <summary>Corner radius, in canvas units. Half the size of the rectangle gives a circle.</summary>
    public float Radius { get; set; }

    /// <summary>Width of the soft edges, horizontally and vertically, in canvas units.</summary>
    public Vector2 Softness { get; set; }

    /// <summary>
    /// Mask texture, whose alpha channel defines the visible area. Stretched over the rectangle, and can be modified at runtime. Null for
    /// the whole rectangle.
    /// </summary>
    public Texture? ShapeTexture { get; set; }

    /// <summary>
    /// Whether the mask is inverted, so that descendants are visible only outside it. At most four inverted or textured masks can be
    /// nested.
    /// </summary>
    public bool IsInverted { get; set; }

    /// <summary>Whether the mask is a plain rectangle, possibly with rounded corners.</summary>
    internal bool IsPlain => ShapeTexture is null && !IsInverted;

    /// <summary>Whether the mask lets touches at a point through to its descendants.</summary>
    internal bool IsOpenAt(UiArea area, Vector2 point) =>
        IsInverted != (area.Contains(point) && (ShapeTexture is null || ShapeTexture.IsOpaqueAt((point - area.Min) / area.Size)));
}
