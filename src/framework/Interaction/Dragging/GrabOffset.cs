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
    /// <param name="dragRotation">Rotation of the object during the drag. Null if the object keeps its current rotation.</param>
    public GrabOffset(PointerEvent pointer, Transform item, Camera? camera, Quaternion? dragRotation = null)
    {
        startTime = Time.Now;
        var position = item.Position;
        var pixel = pointer.Position - pointer.Delta;
        if (DragPlane.GetGrabPoint(pixel, position, camera) is not { } pointerPosition) return;
        if (DragPlane.GetGrabPoint(pixel + pointer.GrabOffset, position, camera) is not { } target) return;
        offset = target - pointerPosition;
        if (dragRotation is { } rotation) offset = Tilt(offset, item.Up, Vector3.Transform(Vector3.UnitY, rotation));
        lag = position - pointerPosition - offset;
    }

    /// <summary>Returns the current offset, in world space.</summary>
    public Vector3 GetCurrent(PointerEvent pointer)
    {
        // A released object is dropped exactly at the pointer.
        if (!pointer.IsDown) return offset;
        return offset + lag * MathF.Exp((float)(startTime - Time.Now) / CatchUpSeconds);
    }

    // Rotates an offset in the drag plane like an object that tilts, so that the pointer still holds the object at the same point.
    static Vector3 Tilt(Vector3 offset, Vector3 oldUp, Vector3 newUp)
    {
        // Minimum length of an upward direction in the drag plane. Shorter ones belong to objects that lie on their front or back.
        const float MinLength = .5f;
        var (from, to) = (oldUp.AsVector2(), newUp.AsVector2());
        if (from.Length() < MinLength || to.Length() < MinLength) return offset;
        float angle = MathF.Atan2(to.Y, to.X) - MathF.Atan2(from.Y, from.X);
        return Vector3.Transform(offset, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle));
    }
}
