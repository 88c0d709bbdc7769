namespace Toybox;

/// <summary>Size and position of a UI element, relative to the area of its parent.</summary>
/// <param name="Position">Position of the pivot relative to its anchor point.</param>
/// <param name="SizeBeyondAnchors">Difference between the size of the element and the distance between its anchors.</param>
readonly record struct UiPlacement(UiAnchors Anchors, Vector2 Position, Vector2 SizeBeyondAnchors)
{
    /// <summary>Offset of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin => Position - SizeBeyondAnchors * Anchors.Pivot;

    /// <summary>Offset of the upper right corner from its anchor.</summary>
    public Vector2 OffsetMax => Position + SizeBeyondAnchors * (Vector2.One - Anchors.Pivot);

    public Vector2 GetSize(UiArea parent) => SizeBeyondAnchors + Anchors.GetDistance(parent);

    /// <summary>Returns the position of the pivot in the parent's space.</summary>
    public Vector2 GetPivotPosition(UiArea parent) => Anchors.GetOrigin(parent) + Position;

    /// <summary>Returns the placement with the pivot at a position in the parent's space.</summary>
    public UiPlacement WithPivotAt(Vector2 position, UiArea parent) => this with { Position = position - Anchors.GetOrigin(parent) };

    /// <summary>Returns the placement with the corners at the given offsets from their anchors.</summary>
    public UiPlacement WithOffsets(Vector2 min, Vector2 max)
    {
        var size = max - min;
        return this with { Position = min + size * Anchors.Pivot, SizeBeyondAnchors = size };
    }

    /// <summary>Returns the placement that covers a part of the parent's area, with the same anchors.</summary>
    public UiPlacement WithArea(UiArea area, UiArea parent)
    {
        var resized = this with { SizeBeyondAnchors = area.Size - Anchors.GetDistance(parent) };
        return resized.WithPivotAt(area.PointAt(Anchors.Pivot), parent);
    }
}
