namespace Mobbi.FamilyCamping;

/// <summary>
/// Peg for a single character at the campfire. Reserved as soon as the player drags a character over it, or a character starts to hop onto
/// it.
/// </summary>
public class AC_SnapPeg : BaseSnapPeg
{
    /// <summary>Character on the peg, or null.</summary>
    public AC_MobbiHuman? Snapped => AttachedItem is AC_MobbiHuman human && human.Seat == this ? human : null;

    /// <summary>Character who has reserved the peg but is not on it yet, or null.</summary>
    public ISnappable? Reservation => Snapped is null ? AttachedItem : null;

    public bool IsReserved => Reservation is not null;
}
