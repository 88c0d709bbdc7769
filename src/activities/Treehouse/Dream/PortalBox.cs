namespace Mobbi.Treehouse;

/// <summary>Component for a box with a door, through which the dreaming child travels to another box.</summary>
public sealed class PortalBox : Component
{
    /// <summary>Boxes to which this box leads. One of them is chosen at random. Empty if this box is only a destination.</summary>
    public List<PortalBox> destinations = [];

    /// <summary>Point inside the box where the child stands.</summary>
    public CheckPoint portalPoint = null!;

    /// <summary>Point in front of the door, from which the child hops into the box.</summary>
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Delay between the departure of a figure and its arrival, in seconds.</summary>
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
