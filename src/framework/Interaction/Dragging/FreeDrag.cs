namespace Mobbi;

/// <summary>Free drag of an item: the item follows the pointer in the drag plane, without snapping.</summary>
struct FreeDrag
{
    /// <summary>Minimum distance between the dragged item and the edges of the camera's view, in world units.</summary>
    const float ViewMargin = .3f;

    GrabOffset grabOffset;

    /// <summary>Position of the dragged item without snapping, in world space.</summary>
    public Vector3 Position { get; private set; }

    /// <summary>Starts a free drag from the item's current position.</summary>
    /// <param name="keepsOffset">Whether the item keeps its offset from the pointer. If false, its pivot follows the pointer.</param>
    /// <param name="dragRotation">Rotation of the item during the drag.</param>
    public static FreeDrag Begin(Transform item, PointerEvent pointer, Camera camera, bool keepsOffset, Quaternion dragRotation) => new()
    {
        Position = item.Position,
        grabOffset = keepsOffset ? new(pointer, item, camera, dragRotation) : default,
    };

    /// <summary>
    /// Moves the item with the pointer, but keeps it on the screen. Has no effect if the pointer's ray misses the drag plane.
    /// </summary>
    public void Follow(PointerEvent pointer, Plane dragPlane, Camera camera)
    {
        if (dragPlane.GetPointUnder(pointer, camera) is { } point)
            Position = camera.ClampToView(point + grabOffset.GetCurrent(pointer), ViewMargin);
    }
}
