namespace Mobbi;

/// <summary>Makes a cloud drift between random positions within an area.</summary>
sealed class CloudDrift(RainCloud cloud)
{
    /// <summary>Horizontal distance above which a movement of the cloud is slower, in units.</summary>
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
            StartMovement(changeX, changeY);
            yield return movementInterval;
        }
    }

    // Long movements are slower, so the next movement starts before they have ended.
    void StartMovement(float changeX, float changeY)
    {
        var start = cloud.Transform.LocalPosition;
        float endX = ReflectAtEdge(start.X, changeX, Centre.X, cloud.driftRangeX);
        float endY = ReflectAtEdge(start.Y, changeY, Centre.Y, cloud.driftRangeY);
        var end = new Vector3(endX, endY, Centre.Z);
        float distance = MathF.Abs(changeX);
        float slowdown = distance > LongMoveDistance ? distance : 1;
        cloud.Over(ref movement, cloud.driftSpeed * slowdown,
            progress => cloud.Transform.LocalPosition = Blend.Lerp(start, end, progress));
    }

    // Returns a coordinate after a movement. If the movement would exceed the maximum distance from the centre, reverses its direction.
    static float ReflectAtEdge(float value, float change, float centre, float range)
    {
        if (value + change < centre - range) return value + MathF.Abs(change);
        if (value + change > centre + range) return value - MathF.Abs(change);
        return value + change;
    }
}
