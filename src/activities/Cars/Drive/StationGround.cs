namespace Mobbi.Cars;

/// <summary>Tracks the scrolling ground of the roadside stations, which moves left and wraps around to the right.</summary>
/// <param name="stationPosition">Transform that scrolls with the ground and starts next to the car.</param>
sealed class StationGround(Transform stationPosition)
{
    /// <summary>X coordinate at which a station is next to the car, which is also its initial position.</summary>
    readonly float stationStartPositionX = stationPosition.Position.X;

    /// <summary>X coordinate of the stations in the latest frame.</summary>
    float currStationX = stationPosition.Position.X;

    /// <summary>Distance from the car to the station ahead, in units. Negative once the car has passed the station.</summary>
    public float Distance => currStationX - stationStartPositionX;

    /// <summary>Whether the ground wrapped around to the right in the latest frame.</summary>
    public bool HasWrapped { get; private set; }

    /// <summary>
    /// Updates <see cref="Distance"/> and <see cref="HasWrapped"/> from the ground's current position. Must be called once per frame.
    /// </summary>
    public void Update()
    {
        float previousStationX = currStationX;
        currStationX = stationPosition.Position.X;
        HasWrapped = currStationX > previousStationX;
    }
}
