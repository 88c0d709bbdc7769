namespace Mobbi.Treehouse;

/// <summary>A box with a door. Whoever is inside when it shuts comes out of another one.</summary>
public sealed class PortalBox : Component
{
    /// <summary>One of them, by chance. A box without any is only for arriving.</summary>
    public List<PortalBox> destinations = [];

    /// <summary>Inside, and before the door.⧉2</summary>
    public CheckPoint portalPoint = null!;
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Seconds that somebody is nowhere.</summary>
    public float transportTime = 1.5f;

    /// <summary>Sends whoever is inside away.</summary>
    /// <returns>Where to.</returns>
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
