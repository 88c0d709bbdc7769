namespace Mobbi.ConstructionSite;

/// <summary>Extension methods for animated movements that coroutines can wait for.</summary>
static class TransformMovements
{
    /// <summary>
    /// Moves an object to a position, optionally in an arc and with a rotation. Returns a wait for the end of the movement.
    /// </summary>
    /// <param name="height">Height of the arc, in units. 0 for a straight path.</param>
    public static Wait Fly(this Transform transform, Vector3 position, float seconds, float height = 0, Quaternion? rotation = null)
    {
        var startPosition = transform.Position;
        var startRotation = transform.Rotation;
        return Wait.Over(seconds, progress =>
        {
            transform.Position = Curves.GetThrowPosition(startPosition, position, height, progress);
            if (rotation is { } endRotation) transform.Rotation = Blend.Lerp(startRotation, endRotation, progress);
        });
    }
}
