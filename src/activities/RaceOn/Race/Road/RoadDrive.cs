namespace Mobbi.RacingCars;

/// <summary>
/// Tracks the progress of the player's car along its road segment. The car itself stays in place, while the road scrolls by the distance
/// covered.
/// </summary>
sealed class RoadDrive
{
    /// <summary>Normal speed at which the road scrolls towards the camera, in units per second.</summary>
    const float RoadSpeed = 16;

    static readonly Vector3 pathStart = new(0, 0, 60);

    WayPath wayPath = null!;
    Vector3 previousPosition;

    // Time that the car takes for the segment at normal speed, in seconds.
    float targetStep;

    // Progress along the path, from 0 to 1.
    float progress;

    public bool HasArrived => progress >= 1;

    public Vector3 PathEnd => wayPath.GetPoint(1);

    /// <summary>Starts at the beginning of a new road segment.</summary>
    public void InitializeRoad(Road_GPRX road)
    {
        wayPath = road.wayPath;
        targetStep = wayPath.GetLength(accuracy: 4) / RoadSpeed;
        previousPosition = pathStart;
        progress = 0;
    }

    /// <summary>Advances along the road segment by one frame, at most to its end.</summary>
    /// <param name="speedFactor">Multiplier for the normal speed.</param>
    /// <returns>Displacement by which the road has to scroll, and the direction of the path.</returns>
    public (Vector3 Step, Vector3 Direction) Advance(float speedFactor)
    {
        progress = MathF.Min(1, progress + Time.Delta * speedFactor / targetStep);
        var (position, direction) = PathSampler.Sample(wayPath, progress);
        var step = position - previousPosition;
        previousPosition = position;
        return (step, direction);
    }
}
