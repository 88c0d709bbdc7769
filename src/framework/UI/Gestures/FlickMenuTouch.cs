namespace Mobbi.UI;

/// <summary>Touch on a carousel. Starts as a tap, and becomes a drag once the pointer has moved far enough.</summary>
/// <param name="startFirstPanelX">X coordinate of the first panel at the start of the touch, in canvas units.</param>
/// <param name="panel">Centre panel if the touch started on it, otherwise null.</param>
sealed class FlickMenuTouch(PointerEvent pointer, float startFirstPanelX, FlickMenuPanel? panel)
{
    readonly int pointerId = pointer.Id;
    readonly Vector2 startPosition = pointer.Position;

    /// <summary>Whether the touch has become a drag. Until then, it counts as a tap.</summary>
    public bool IsDrag { get; private set; }

    /// <summary>X coordinate of the first panel that results from the drag, in canvas units. Updated by <see cref="Follow"/>.</summary>
    public float FirstPanelX { get; private set; }

    /// <summary>Whether the touch belongs to the given pointer. The carousel ignores all other pointers until the touch ends.</summary>
    public bool IsBy(PointerEvent other) => other.Id == pointerId;

    /// <summary>Updates the touch after the pointer has moved.</summary>
    /// <param name="canvasScale">Number of canvas units per pixel.</param>
    /// <param name="minDragDistance">Distance at which the touch becomes a drag, in canvas units.</param>
    public void Follow(PointerEvent pointer, float canvasScale, float minDragDistance)
    {
        var offset = (pointer.Position - startPosition) * canvasScale;
        if (!IsDrag && offset.Length() >= minDragDistance)
        {
            IsDrag = true;
            panel?.BoxFingerUp(pointer.Position);
        }
        FirstPanelX = startFirstPanelX + offset.X;
    }

    /// <summary>Ends the touch, and notifies the touched panel.</summary>
    public void End(PointerEvent pointer) => panel?.BoxFingerUp(pointer.Position);
}
