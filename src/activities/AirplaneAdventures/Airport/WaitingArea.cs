namespace Mobbi.AirplaneAdventures;

/// <summary>Where newcomers wait. It has a spot for each, since nobody arrives where another stands.</summary>
public sealed class WaitingArea : Station
{
    public Transform[] spots = [];

    /// <summary>Makes the first spot that nobody stands on or walks to its floor mark.</summary>
    public void MakeRoomFor(AirportVisitor guest, IReadOnlyList<AirportVisitor> everybody) => FloorMark =
        Array.Find(spots, spot => !everybody.Any(other => other != guest && Vector3.Distance(other.Whereabouts, spot.Position) < .8f))
            ?? spots[0];
}
