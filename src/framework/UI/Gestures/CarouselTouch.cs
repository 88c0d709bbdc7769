namespace Mobbi.UI;

/// <summary>Touch on a carousel: a tap at first, and a drag as soon as the pointer has moved far enough.</summary>
/// <param name="startFirstPanelX">X coordinate of the first panel at the start of the touch, in canvas units.</param>
/// <param name="panel">Panel that was touched in the centre of the carousel, or null.</param>
sealed class CarouselTouch(PointerEvent pointer, float startFirstPanelX, FlickMenuPanel? panel)
{
    readonly int pointerId = pointer.Id;
    readonly Vector2 startPosition = pointer.Position;

    /// <summary>Whether the pointer has moved far enough for a drag. If not, the touch is a tap.</summary>
    public bool IsDrag { get; private set; }

    /// <summary>Whether the touch belongs to a pointer. Other pointers are ignored until it ends.</summary>
    public bool IsBy(PointerEvent other) => other.Id == pointerId;

    /// <summary>Follows the pointer, and returns the x coordinate to which it drags the first panel, in canvas units.</summary>
    /// <param name="canvasScale">Number of canvas units per pixel.</param>
    /// <param name="minDragDistance">Distance at which the touch becomes a drag, in canvas units.</param>
    public float Follow(PointerEvent pointer, float canvasScale, float minDragDistance)
    {
        var offset = (pointer.Position - startPosition) * canvasScale;
        if (!IsDrag && offset.Length() >= minDragDistance)
        {
            IsDrag = true;
            panel?.BoxFingerUp(pointer.Position);
        }
        return startFirstPanelX + offset.X;
    }

    /// <summary>Releases the panel that was touched.</summary>
    public void End(PointerEvent pointer) => panel?.BoxFingerUp(pointer.Position);
}
