namespace Mobbi.UI;

/// <summary>Touch on a carousel. It starts as a tap, and becomes a drag when the pointer has moved far enough.</summary>
/// <param name="startFirstPanelX">X coordinate of the first panel at the start of the touch, in canvas units.</param>
/// <param name="panel">Panel that was touched in the centre of the carousel, or null.</param>
sealed class FlickMenuTouch(PointerEvent pointer, float startFirstPanelX, FlickMenuPanel? panel)
{
    readonly int pointerId = pointer.Id;
    readonly Vector2 startPosition = pointer.Position;

    /// <summary>Whether the touch has become a drag. Otherwise, it is still a tap.</summary>
    public bool IsDrag { get; private set; }

    /// <summary>X coordinate to which the pointer has dragged the first panel, in canvas units. Updated by <see cref="Follow"/>.</summary>
    public float FirstPanelX { get; private set; }

    /// <summary>Whether the touch was made with the given pointer. The carousel ignores other pointers until the touch ends.</summary>
    public bool IsBy(PointerEvent other) => other.Id == pointerId;

    /// <summary>Updates the touch. Called when the pointer has moved.</summary>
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
