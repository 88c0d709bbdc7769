namespace Mobbi.Treehouse;

/// <summary>Component for a portal in a dream tree: a box with a door. A child that enters it comes out of another portal.</summary>
public sealed class PortalBox : Component
{
    /// <summary>
    /// Portals to which this portal can lead. Each journey goes to a random one. Empty if this portal is only a destination.
    /// </summary>
    public List<PortalBox> destinations = [];

    /// <summary>Point inside the portal where the dreaming child stands.</summary>
    public CheckPoint portalPoint = null!;

    /// <summary>Point in front of the door, from which the dreaming child hops into the portal.</summary>
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Time that a figure takes to travel from this portal to the other one, in seconds.</summary>
    public float transportTime = 1.5f;

    /// <summary>Opens the portal's door.</summary>
    /// <param name="onComplete">Called when the door is open. If it is open already, this is immediately.</param>
    public void OpenWindow(Action? onComplete = null)
    {
        if (window.Open(onComplete)) Sound.PlayIfIdle(SFX.default_mobbi_door_open, Transform);
        else onComplete?.Invoke();
    }

    public void CloseWindow()
    {
        if (window.Close()) Sound.PlayIfIdle(SFX.default_mobbi_door_close, Transform);
    }

    /// <summary>Sends a figure to another portal, where it arrives after <see cref="transportTime"/>.</summary>
    /// <returns>Portal where the figure arrives.</returns>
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
