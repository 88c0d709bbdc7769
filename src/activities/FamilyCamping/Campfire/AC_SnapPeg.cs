namespace Mobbi.FamilyCamping;

/// <summary>
/// Peg for a single figure at the campfire. It is reserved as soon as a figure is dragged over it or starts to hop onto it.
/// </summary>
public class AC_SnapPeg : BaseSnapPeg
{
    /// <summary>The figure on the peg, or null.</summary>
    public AC_MobbiHuman? Snapped => AttachedItem is AC_MobbiHuman figure && figure.Seat == this ? figure : null;

    /// <summary>The figure that has reserved the peg but is not on it yet, or null.</summary>
    public ISnappable? Reservation => Snapped is null ? AttachedItem : null;

    public bool IsReserved => Reservation is not null;
}
