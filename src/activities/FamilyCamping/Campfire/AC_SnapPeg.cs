namespace Mobbi.FamilyCamping;

/// <summary>
/// Peg for a single figure at the campfire. It is reserved as soon as the player drags a figure over it or a figure starts to hop onto it.
/// </summary>
public class AC_SnapPeg : BaseSnapPeg
{
    /// <summary>Figure on the peg, or null.</summary>
    public AC_MobbiHuman? Snapped => AttachedItem is AC_MobbiHuman human && human.Seat == this ? human : null;

    /// <summary>Figure that has reserved the peg but is not on it yet, or null.</summary>
    public ISnappable? Reservation => Snapped is null ? AttachedItem : null;

    public bool IsReserved => Reservation is not null;
}
