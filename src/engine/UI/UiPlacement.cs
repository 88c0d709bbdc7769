namespace Toybox;

/// <summary>Position and size of a UI element, relative to the area of its parent.</summary>
/// <param name="Position">Position of the pivot relative to the anchors.</param>
/// <param name="SizeBeyondAnchors">Size of the element minus the distance between its anchors.</param>
readonly record struct UiPlacement(UiAnchors Anchors, Vector2 Position, Vector2 SizeBeyondAnchors)
{
    /// <summary>Offset of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin => Position - SizeBeyondAnchors * Anchors.Pivot;

    /// <summary>Offset of the upper right corner from its anchor.</summary>
    public Vector2 OffsetMax => Position + SizeBeyondAnchors * (Vector2.One - Anchors.Pivot);

    public Vector2 GetSize(UiArea parent) => SizeBeyondAnchors + Anchors.GetDistance(parent);

    /// <summary>Returns the pivot position in the parent's space.</summary>
    public Vector2 GetPivotPosition(UiArea parent) => Anchors.GetOrigin(parent) + Position;

    /// <summary>Returns a copy with the pivot at the given position in the parent's space.</summary>
    public UiPlacement WithPivotAt(Vector2 position, UiArea parent) => this with { Position = position - Anchors.GetOrigin(parent) };

    /// <summary>Returns a copy with the corners at the given offsets from their anchors.</summary>
    public UiPlacement WithOffsets(Vector2 min, Vector2 max)
    {
        var size = max - min;
        return this with { Position = min + size * Anchors.Pivot, SizeBeyondAnchors = size };
    }

    /// <summary>Returns a copy that covers the given part of the parent's area, with unchanged anchors.</summary>
    public UiPlacement WithArea(UiArea area, UiArea parent)
    {
        var resized = this with { SizeBeyondAnchors = area.Size - Anchors.GetDistance(parent) };
        return resized.WithPivotAt(area.PointAt(Anchors.Pivot), parent);
    }
}
