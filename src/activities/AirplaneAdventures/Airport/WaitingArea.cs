namespace Mobbi.AirplaneAdventures;

/// <summary>Waiting area with a separate spot for each visitor to stand on.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] waitingSpots = [];

    /// <summary>
    /// Reserves the first free waiting spot for a visitor. A spot is free if no other visitor is standing on it or walking to it.
    /// </summary>
    public void ReserveSpot(QueueingVisitor visitor) => FloorMark = GetFreeSpots(visitor).FirstOrDefault(waitingSpots[0]);

    /// <summary>Returns the free waiting spot closest to a visitor, or the first spot if all are occupied.</summary>
    public Transform GetClosestFreeSpot(QueueingVisitor visitor) =>
        GetFreeSpots(visitor).MinBy(spot => Vector3.DistanceSquared(spot.Position, visitor.Transform.Position)) ?? waitingSpots[0];

    IEnumerable<Transform> GetFreeSpots(QueueingVisitor visitor) => waitingSpots.Where(spot =>
        !visitor.airport.AirportVisitors.Any(other => other != visitor && Vector3.Distance(other.TargetPosition, spot.Position) < .8f));
}
