namespace Mobbi;

/// <summary>
/// Offset from a pointer to the object that it drags. If the drag has begun late, because it first had to be deliberate, the object catches
/// up with the pointer smoothly.
/// </summary>
struct GrabOffset
{
    /// <summary>Time constant for catching up with the pointer, in seconds.</summary>
    const float CatchUpSeconds = .04f;

    Vector3 offset;

    // Remaining distance by which the object is behind the pointer.
    Vector3 lag;

    /// <summary>Returns the offset at the beginning of a drag, or zero if the pointer's ray misses the drag plane.</summary>
    /// <param name="position">Position of the object, in world space.</param>
    /// <param name="hasBegunLate">Whether the pointer had already moved for several frames when the drag began.</param>
    public static GrabOffset Begin(PointerEvent pointer, Vector3 position, Camera? camera, bool hasBegunLate)
    {
        if (DragPlane.GetGrabPoint(pointer, position, camera) is not { } point) return default;
        var pressPoint = hasBegunLate ? DragPlane.GetGrabPoint(pointer.PressPosition, position, camera) ?? point : point;
        return new() { offset = position - pressPoint, lag = pressPoint - point };
    }

    /// <summary>Returns the current offset. Call once per frame.</summary>
    public Vector3 Update(PointerEvent pointer)
    {
        // A released object is dropped exactly at the pointer.
        lag = pointer.IsDown ? lag * MathF.Exp(-Time.Delta / CatchUpSeconds) : default;
        return offset + lag;
    }
}
