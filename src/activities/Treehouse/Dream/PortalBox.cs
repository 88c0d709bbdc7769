namespace Mobbi.Treehouse;

/// <summary>Box with a door, through which the dreamer travels to another box.</summary>
public sealed class PortalBox : Component
{
    /// <summary>Boxes to which this one leads. One is picked at random. A box without destinations is only for arriving.</summary>
    public List<PortalBox> destinations = [];

    /// <summary>Point inside the box.</summary>
    public CheckPoint portalPoint = null!;

    /// <summary>Point in front of the door.</summary>
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Seconds between the departure of a figure and its arrival.</summary>
    public float transportTime = 1.5f;

    /// <summary>Sends a figure to another box, where it arrives after <see cref="transportTime"/>.</summary>
    /// <returns>The destination.</returns>
    public PortalBox Transport(IAttachable traveller)
    {
        var destination = Chance.Pick(destinations);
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
