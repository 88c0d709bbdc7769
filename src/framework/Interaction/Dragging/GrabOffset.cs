namespace Mobbi;

/// <summary>
/// Offset from a pointer to the object that it drags. On the screen, it is the same as when the object was pressed. If the object has moved
/// since then, or the pointer has moved without it, the object catches up smoothly.
/// </summary>
readonly struct GrabOffset
{
    /// <summary>Time constant for catching up with the pointer, in seconds.</summary>
    const float CatchUpSeconds = .04f;

    readonly Vector3 offset;

    // Distance from the object's place at the pointer to the object, at the start of the drag.
    readonly Vector3 lag;

    readonly double startTime;

    /// <summary>Call this when a drag begins.</summary>
    /// <param name="position">Current position of the object, in world space.</param>
    public GrabOffset(PointerEvent pointer, Vector3 position, Camera? camera)
    {
        startTime = Time.Now;
        var pixel = pointer.Position - pointer.Delta;
        if (DragPlane.GetGrabPoint(pixel, position, camera) is not { } pointerPosition) return;
        if (DragPlane.GetGrabPoint(pixel + pointer.GrabOffset, position, camera) is not { } target) return;
        offset = target - pointerPosition;
        lag = position - target;
    }

    /// <summary>Returns the current offset, in world space.</summary>
    public Vector3 GetCurrent(PointerEvent pointer)
    {
        // A released object is dropped exactly at the pointer.
        if (!pointer.IsDown) return offset;
        return offset + lag * MathF.Exp((float)(startTime - Time.Now) / CatchUpSeconds);
    }
}
