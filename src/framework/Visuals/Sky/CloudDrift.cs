namespace Mobbi;

/// <summary>Makes a cloud drift randomly within an area.</summary>
sealed class CloudDrift(RainCloud cloud)
{
    // Horizontal distance above which a movement of the cloud is slowed down, in units.
    const float LongMoveDistance = 1.5f;

    Coroutine? drifting;
    Coroutine? movement;

    /// <summary>Centre of the area, in the local space of the cloud's parent.</summary>
    public Vector3 Centre { get; set; }

    public void Start() => cloud.Restart(ref drifting, Drift());

    IEnumerator<Wait> Drift()
    {
        var interval = Wait.Seconds(cloud.driftSpeed);
        while (true)
        {
            float offsetX = GameRandom.Range(-cloud.driftRangeX, cloud.driftRangeX);
            float offsetY = GameRandom.Range(-cloud.driftRangeY, cloud.driftRangeY);
            // A long movement is slower, and is replaced by the next one before its end.
            bool isLongMove = MathF.Abs(offsetX) > LongMoveDistance;
            float durationFactor = isLongMove ? MathF.Abs(offsetX) : 1;
            MoveTo(FindDestination(offsetX, offsetY), cloud.driftSpeed * durationFactor);
            yield return interval;
        }
    }

    Vector3 FindDestination(float offsetX, float offsetY)
    {
        var position = cloud.Transform.LocalPosition;
        return new(
            ReflectAtEdge(position.X, offsetX, Centre.X, cloud.driftRangeX),
            ReflectAtEdge(position.Y, offsetY, Centre.Y, cloud.driftRangeY),
            Centre.Z);
    }

    void MoveTo(Vector3 destination, float seconds)
    {
        var start = cloud.Transform.LocalPosition;
        cloud.Over(ref movement, seconds, progress => cloud.Transform.LocalPosition = Blend.Lerp(start, destination, progress));
    }

    // Returns a coordinate after a movement. If the movement would exceed the maximum distance from the centre, reverses its direction.
    static float ReflectAtEdge(float coordinate, float offset, float centre, float maxDistance)
    {
        if (coordinate + offset < centre - maxDistance) return coordinate + MathF.Abs(offset);
        if (coordinate + offset > centre + maxDistance) return coordinate - MathF.Abs(offset);
        return coordinate + offset;
    }
}
