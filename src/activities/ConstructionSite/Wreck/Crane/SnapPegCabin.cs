namespace Mobbi.ConstructionSite;

/// <summary>
/// Snap peg on the crane operator's seat. The lid of the cabin opens when a character is dragged above the seat, and closes when the
/// character sits down.
/// </summary>
public sealed class SnapPegCabin : BaseSnapPeg
{
    public WreckingCrane wreckingCrane = null!;

    public SnapPegCabin()
    {
        IsSitPegForHuman = true;
        IsMountPegForHuman = true;
    }

    public override void AnimalDragAttached(ISnappable item)
    {
        wreckingCrane.lid.OpenCabin(0);
        base.AnimalDragAttached(item);
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        wreckingCrane.lid.CloseCabin(0);
        wreckingCrane.Operator = item as KeepOnWrecker;
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        (item as KeepOnWrecker)?.SetAngularSpinSpeed(0);
        wreckingCrane.Operator = null;
    }
}
