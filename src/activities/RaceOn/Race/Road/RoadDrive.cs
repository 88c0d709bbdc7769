namespace Mobbi.RacingCars;

/// <summary>
/// Progress of the player's car along the path of its road segment. The car itself does not move forward. Instead, the road scrolls by the
/// distance that the car covers.
/// </summary>
sealed class RoadDrive
{
    /// <summary>Normal scroll speed of the road towards the camera, in units per second.</summary>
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

    /// <summary>Resets the progress to the beginning of a road segment.</summary>
    public void InitializeRoad(Road_GPRX road)
    {
        wayPath = road.wayPath;
        targetStep = wayPath.GetLength(accuracy: 4) / RoadSpeed;
        previousPosition = pathStart;
        progress = 0;
    }

    /// <summary>Advances the progress by one frame, up to the end of the segment.</summary>
    /// <param name="speedFactor">Multiplier of the normal speed.</param>
    /// <returns>Offset by which the road has to scroll, and the direction of the path.</returns>
    public (Vector3 Step, Vector3 Direction) Advance(float speedFactor)
    {
        progress = MathF.Min(1, progress + Time.Delta * speedFactor / targetStep);
        var (position, direction) = PathSampler.Sample(wayPath, progress);
        var step = position - previousPosition;
        previousPosition = position;
        return (step, direction);
    }
}
