namespace Mobbi.Tottle;

/// <summary>Projection from the screen to the plane in which a figure is dragged.</summary>
/// <param name="camera">Camera that shows the figure, or null if there is none. Nothing can be projected then.</param>
sealed class DragProjection(MobbiTottle figure, Camera? camera)
{
    // Minimum distance between the dragged figure and the left and right edges of the screen, in units. The figure stays within reach of
    // the player.
    const float ScreenMargin = .5f;

    // Offset from the pointer to the dragged figure.
    Vector3 dragOffset;

    /// <summary>Keeps the current offset from the pointer to the figure during the drag.</summary>
    public void KeepOffset(PointerEvent pointer)
    {
        var position = figure.Transform.Position;
        if (DragPlane.GetGrabPoint(pointer, position, camera) is { } grabPoint) dragOffset = position - grabPoint;
    }

    /// <summary>Returns the position to which a pointer drags the figure, or null if the pointer does not hit the plane.</summary>
    public Vector3? GetPositionUnder(PointerEvent pointer)
    {
        if (camera is null || figure.DraggingPlane.GetPointUnder(pointer, camera) is not { } point) return null;
        return camera.ClampToView(point + dragOffset, ScreenMargin, figure.groundLevel);
    }

    /// <summary>
    /// Returns the point in the plane that appears at the same position on the screen, or the position itself if there is none.
    /// </summary>
    public Vector3 Project(Vector3 position)
    {
        if (!camera.IsAlive()) return position;
        var screenPosition = camera.ToScreen(position).AsVector2();
        return GeometryClasses.FindIntersection(figure.DraggingPlane, camera.RayThrough(screenPosition)) ?? position;
    }
}
