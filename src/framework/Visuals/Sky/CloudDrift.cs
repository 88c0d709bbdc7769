namespace Mobbi;

/// <summary>Makes a cloud drift between random positions within an area.</summary>
sealed class CloudDrift(RainCloud cloud)
{
    /// <summary>Horizontal distance above which a movement of the cloud is slowed down, in units.</summary>
    const float LongMoveDistance = 1.5f;

    Coroutine? drifting;
    Coroutine? movement;

    /// <summary>Centre of the area in which the cloud drifts, in the local space of the cloud's parent.</summary>
    public Vector3 Centre { get; set; }

    public void Start() => cloud.Restart(ref drifting, Drift());

    IEnumerator<Wait> Drift()
    {
        var movementInterval = Wait.Seconds(cloud.driftSpeed);
        while (true)
        {
            float changeX = GameRandom.Range(-cloud.driftRangeX, cloud.driftRangeX);
            float changeY = GameRandom.Range(-cloud.driftRangeY, cloud.driftRangeY);
            // A long movement is slower, and is replaced by the next one before its end.
            bool isLongMove = MathF.Abs(changeX) > LongMoveDistance;
            float slowdown = isLongMove ? MathF.Abs(changeX) : 1;
            MoveTo(FindDestination(changeX, changeY), cloud.driftSpeed * slowdown);
            yield return movementInterval;
        }
    }

    Vector3 FindDestination(float changeX, float changeY)
    {
        var position = cloud.Transform.LocalPosition;
        return new(
            ReflectAtEdge(position.X, changeX, Centre.X, cloud.driftRangeX),
            ReflectAtEdge(position.Y, changeY, Centre.Y, cloud.driftRangeY),
            Centre.Z);
    }

    void MoveTo(Vector3 destination, float seconds)
    {
        var start = cloud.Transform.LocalPosition;
        cloud.Over(ref movement, seconds, progress => cloud.Transform.LocalPosition = Blend.Lerp(start, destination, progress));
    }

    // Returns a coordinate after a movement. If the movement would exceed the maximum distance from the centre, reverses its direction.
    static float ReflectAtEdge(float value, float change, float centre, float range)
    {
        if (value + change < centre - range) return value + MathF.Abs(change);
        if (value + change > centre + range) return value - MathF.Abs(change);
        return value + change;
    }
}
