namespace Mobbi.SpaceShuttle;

/// <summary>
/// Smooths the drag of a heavy object, so that it lags behind the pointer. The object's position is a moving average of its target
/// positions.
/// </summary>
sealed class HeavyDrag
{
    /// <summary>Window size of the moving average, in frames.</summary>
    const int historyLength = 50;

    readonly Queue<Vector3> positionHistory = [];

    /// <summary>Offset from the grab point to the centre of the object.</summary>
    Vector3 grabOffset;

    public void Begin(Vector3 objectPosition, Vector3 grabPoint)
    {
        positionHistory.Clear();
        grabOffset = objectPosition - grabPoint;
    }

    /// <summary>Returns the object's smoothed position for the given pointer position. Must be called once per frame.</summary>
    public Vector3 Follow(Vector3 pointerPosition)
    {
        positionHistory.Enqueue(pointerPosition + grabOffset);
        if (positionHistory.Count > historyLength) positionHistory.Dequeue();
        var sum = Vector3.Zero;
        foreach (var position in positionHistory) sum += position;
        return sum / positionHistory.Count;
    }
}
