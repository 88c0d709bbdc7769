namespace Mobbi;

/// <summary>Movement of a dragged item that follows a pointer in its drag plane, before the item snaps to anything.</summary>
struct FreeDrag
{
    /// <summary>Minimum distance between the dragged item and the edges of the camera's view, in units.</summary>
    const float ViewMargin = .3f;

    // Offset of the item from the point at which the pointer holds it.
    Vector3 grabOffset;

    /// <summary>Position of the dragged item without snapping, in world space.</summary>
    public Vector3 Position { get; private set; }

    /// <summary>Starts the movement at the current position of an item.</summary>
    /// <param name="keepsOffset">Whether the item keeps its offset from the pointer. If false, its pivot follows the pointer.</param>
    public static FreeDrag Begin(Transform item, PointerEvent pointer, Camera camera, bool keepsOffset)
    {
        var grabPoint = keepsOffset ? DragPlane.GetGrabPoint(pointer, item.Position, camera) : null;
        return new() { Position = item.Position, grabOffset = grabPoint is { } point ? item.Position - point : default };
    }

    /// <summary>Follows a pointer, but stays in view. Has no effect while the pointer does not hit the drag plane.</summary>
    public void Follow(PointerEvent pointer, Plane dragPlane, Camera camera)
    {
        if (dragPlane.GetPointUnder(pointer, camera) is { } point) Position = camera.ClampToView(point + grabOffset, ViewMargin);
    }
}
