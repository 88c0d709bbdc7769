namespace Mobbi.Cars;

/// <summary>
/// Position of the ground on which the roadside stations stand. It scrolls to the left with the scenery, and reappears on the right.
/// </summary>
/// <param name="stationPosition">Transform that scrolls with the ground, and is initially next to the car.</param>
sealed class StationGround(Transform stationPosition)
{
    /// <summary>Initial x coordinate of the stations, with the car parked there.</summary>
    readonly float stationStartPositionX = stationPosition.Position.X;

    /// <summary>X coordinate of the stations in the latest frame.</summary>
    float currStationX = stationPosition.Position.X;

    /// <summary>Distance between the car and the station ahead, in units. Negative if the car has passed the station.</summary>
    public float Distance => currStationX - stationStartPositionX;

    /// <summary>Whether the ground has reappeared on the right in the latest frame.</summary>
    public bool HasWrapped { get; private set; }

    /// <summary>Follows the scrolling ground. Must be called once per frame.</summary>
    public void Update()
    {
        float previousStationX = currStationX;
        currStationX = stationPosition.Position.X;
        HasWrapped = currStationX > previousStationX;
    }
}
