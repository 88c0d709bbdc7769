namespace Mobbi.Treehouse;

/// <summary>Component for a travel box with a door in a dream tree. A child that enters it comes out of another box.</summary>
public sealed class PortalBox : Component
{
    /// <summary>Boxes to which this box can lead. Each journey goes to a random one. Empty if this box is only a destination.</summary>
    public List<PortalBox> destinations = [];

    /// <summary>Point inside the box where the dreaming child stands.</summary>
    public CheckPoint portalPoint = null!;

    /// <summary>Point in front of the door, from which the dreaming child hops into the box.</summary>
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Delay between a figure's departure from this box and its arrival in the other one, in seconds.</summary>
    public float transportTime = 1.5f;

    /// <summary>Sends a figure to another box, where it arrives after <see cref="transportTime"/>.</summary>
    /// <returns>Box where the figure arrives.</returns>
    public PortalBox Transport(IAttachable traveller)
    {
        var destination = GameRandom.Pick(destinations);
        vfx.Play();
        After(transportTime, () =>
        {
            if (!portalPoint.IsOccupiedBy(traveller)) return;
            portalPoint.Detach(traveller);
            destination.Receive(traveller);
        });
        return destination;
    }

    public void Receive(IAttachable traveller)
    {
        vfx.Play();
        portalPoint.Attach(traveller);
    }
}
