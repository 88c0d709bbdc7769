namespace Mobbi.AttachPoints;

/// <summary>A spot with room for one thing.</summary>
public abstract class AttachPoint : Component
{
    /// <summary>How near to it, in pixels, a thing must be dropped.</summary>
    public abstract float SnapDistance { get; set; }

    /// <summary>It holds nothing and is kept for nobody.</summary>
    public abstract bool IsAvailable { get; }

    public abstract bool ReserveFor(IAttachable item);

    public abstract bool CancelReservationFor(IAttachable item);
}
