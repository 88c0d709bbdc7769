namespace Mobbi.AirplaneAdventures;

/// <summary>Where newcomers wait, and all who queue. It has a spot for each, since nobody arrives where another stands.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] spots = [];

    /// <summary>Makes the first spot that nobody stands on or walks to its floor mark.</summary>
    public void MakeRoomFor(AirportVisitor guest) => FloorMark = SpotsFor(guest).FirstOrDefault(spots[0]);

    /// <summary>The nearest spot to a visitor that nobody else stands on or walks to.</summary>
    public Transform SpotNear(AirportVisitor guest) =>
        SpotsFor(guest).MinBy(spot => Vector3.DistanceSquared(spot.Position, guest.Transform.Position)) ?? spots[0];

    IEnumerable<Transform> SpotsFor(AirportVisitor guest) => spots.Where(spot =>
        !guest.airport.AirportVisitors.Any(other => other != guest && Vector3.Distance(other.Whereabouts, spot.Position) < .8f));
}
