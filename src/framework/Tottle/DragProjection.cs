namespace Mobbi.Tottle;

/// <summary>Projects screen positions onto a figure's drag plane.</summary>
/// <param name="camera">Camera that shows the figure. If null, nothing can be projected.</param>
sealed class DragProjection(MobbiTottle figure, Camera? camera)
{
    // Minimum distance between the dragged figure and the left and right edges of the screen, in units. The figure stays within reach of
    // the player.
    const float ScreenMargin = .5f;

    GrabOffset offset;

    /// <summary>Makes the figure keep its offset from the pointer during the drag.</summary>
    public void KeepOffset(PointerEvent pointer) => offset = new(pointer, figure.Transform, camera);

    /// <summary>Returns the position to which a pointer drags the figure, or null if the pointer's ray misses the drag plane.</summary>
    public Vector3? GetPositionUnder(PointerEvent pointer)
    {
        if (camera is null || figure.DraggingPlane.GetPointUnder(pointer, camera) is not { } point) return null;
        return camera.ClampToView(point + offset.GetCurrent(pointer), ScreenMargin, figure.groundLevel);
    }

    /// <summary>
    /// Projects a position onto the drag plane, so that its screen position stays the same. If that is impossible, returns the position
    /// unchanged.
    /// </summary>
    public Vector3 Project(Vector3 position)
    {
        if (!camera.IsAlive()) return position;
        var screenPosition = camera.ToScreen(position).AsVector2();
        return GeometryClasses.FindIntersection(figure.DraggingPlane, camera.RayThrough(screenPosition)) ?? position;
    }
}
