namespace Mobbi.AirplaneAdventures;

/// <summary>Area in which visitors wait, with a separate standing position for each visitor.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] waitingSpots = [];

    /// <summary>
    /// Reserves the first free standing position of the area for a visitor. A position is free if no other visitor is on it or on the way
    /// to it.
    /// </summary>
    public void ReservePlace(QueueingVisitor visitor) => FloorMark = GetFreePlaces(visitor).FirstOrDefault(waitingSpots[0]);

    /// <summary>Returns the free standing position closest to a visitor, or the first position if all are occupied.</summary>
    public Transform GetClosestFreeSpot(QueueingVisitor visitor) =>
        GetFreePlaces(visitor).MinBy(target => Vector3.DistanceSquared(target.Position, visitor.Transform.Position)) ?? waitingSpots[0];

    IEnumerable<Transform> GetFreePlaces(QueueingVisitor visitor) => waitingSpots.Where(target =>
        !visitor.airport.AirportVisitors.Any(other => other != visitor && Vector3.Distance(other.TargetPosition, target.Position) < .8f));
}
