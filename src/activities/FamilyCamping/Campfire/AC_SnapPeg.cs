namespace Mobbi.FamilyCamping;

/// <summary>A spot by the fire for one figure. It is kept for whoever hovers over it or hops onto it, until that one is on it.</summary>
public class AC_SnapPeg : BaseSnapPeg
{
    /// <summary>Who is on it.</summary>
    public AC_MobbiHuman? Snapped => AttachedItem is AC_MobbiHuman figure && figure.Seat == this ? figure : null;

    /// <summary>Whom it is kept for.</summary>
    public ISnappable? Reservation => Snapped is null ? AttachedItem : null;

    public bool IsReserved => Reservation is not null;
}
