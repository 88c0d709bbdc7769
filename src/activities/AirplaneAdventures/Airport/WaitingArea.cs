namespace Mobbi.AirplaneAdventures;

/// <summary>Area in which visitors wait, with a separate standing position for each visitor.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] waitingSpots = [];

    /// <summary>
    /// Sets the station's standing position to the first free spot. A spot is free if no other visitor is on it or on the way to it.
    /// </summary>
    public void ReservePlace(AirportVisitor visitor) => FloorMark = GetFreePlaces(visitor).FirstOrDefault(waitingSpots[0]);

    /// <summary>Returns the free spot closest to a visitor, or the first spot if all spots are occupied.</summary>
    public Transform GetClosestFreeSpot(AirportVisitor visitor) =>
        GetFreePlaces(visitor).MinBy(target => Vector3.DistanceSquared(target.Position, visitor.Transform.Position)) ?? waitingSpots[0];

    IEnumerable<Transform> GetFreePlaces(AirportVisitor visitor) => waitingSpots.Where(target =>
        !visitor.airport.AirportVisitors.Any(other => other != visitor && Vector3.Distance(other.TargetPosition, target.Position) < .8f));
}
