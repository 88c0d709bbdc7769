namespace Mobbi.Treehouse;

/// <summary>Portal in a dream tree: a box with a door. A kid who enters it comes out of another portal.</summary>
public sealed class PortalBox : Component
{
    /// <summary>
    /// Possible exits for this portal, one of which is picked at random for each trip. Empty if this portal is only an exit.
    /// </summary>
    public List<PortalBox> destinations = [];

    /// <summary>Spot inside the portal where the dreaming kid stands.</summary>
    public CheckPoint portalPoint = null!;

    /// <summary>Spot in front of the door from where the dreaming kid hops into the portal.</summary>
    public CheckPoint jumpPoint = null!;

    public Flap window = null!;
    public ParticleSystem vfx = null!;

    /// <summary>Travel time from this portal to the exit, in seconds.</summary>
    public float transportTime = 1.5f;

    /// <summary>Opens the portal's door.</summary>
    /// <param name="onComplete">Called when the door is open, or immediately if it already is.</param>
    public void OpenWindow(Action? onComplete = null)
    {
        if (window.Open(onComplete)) Sound.PlayIfIdle(SFX.default_mobbi_door_open, Transform);
        else onComplete?.Invoke();
    }

    public void CloseWindow()
    {
        if (window.Close()) Sound.PlayIfIdle(SFX.default_mobbi_door_close, Transform);
    }

    /// <summary>
    /// Teleports a figure to a random one of the <see cref="destinations"/>, where it arrives after <see cref="transportTime"/>.
    /// </summary>
    /// <returns>Portal where the figure will arrive.</returns>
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
