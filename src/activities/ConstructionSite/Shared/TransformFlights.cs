namespace Mobbi.ConstructionSite;

/// <summary>Movements of objects that coroutines can wait for.</summary>
static class TransformFlights
{
    /// <summary>
    /// Moves an object to a position on a straight path, or on an arc if a height is given. Can also rotate it on the way.
    /// </summary>
    public static Wait Fly(this Transform transform, Vector3 position, float seconds, float height = 0, Quaternion? rotation = null)
    {
        var startPosition = transform.Position;
        var startRotation = transform.Rotation;
        return Wait.Over(seconds, progress =>
        {
            transform.Position = Curves.Throw(startPosition, position, height, progress);
            if (rotation is { } endRotation) transform.Rotation = Blend.Lerp(startRotation, endRotation, progress);
        });
    }
}
