namespace Mobbi.AirplaneAdventures;

/// <summary>Area in which visitors wait, with a separate standing position for each visitor.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] waitingSpots = [];

    /// <summary>
    /// Reserves the first free standing position of the area for a visitor. A position is free if no other visitor is on it or on the way
    /// to it.
    /// </summary>
    public void ReserveSpot(QueueingVisitor visitor) => FloorMark = GetFreeSpots(visitor).FirstOrDefault(waitingSpots[0]);

    /// <summary>Returns the free standing position closest to a visitor, or the first position if all are occupied.</summary>
    public Transform GetClosestFreeSpot(QueueingVisitor visitor) =>
        GetFreeSpots(visitor).MinBy(spot => Vector3.DistanceSquared(spot.Position, visitor.Transform.Position)) ?? waitingSpots[0];

    IEnumerable<Transform> GetFreeSpots(QueueingVisitor visitor) => waitingSpots.Where(spot =>
        !visitor.airport.AirportVisitors.Any(other => other != visitor && Vector3.Distance(other.TargetPosition, spot.Position) < .8f));
}
