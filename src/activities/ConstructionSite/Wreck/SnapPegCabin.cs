namespace Mobbi.ConstructionSite;

/// <summary>The seat in the crane. The lid opens for whoever is held over it, and shuts above him.</summary>
public sealed class SnapPegCabin : BaseSnapPeg
{
    public WreckingCrane wreckingCrane = null!;

    public SnapPegCabin() => IsSitPegForHuman = IsMountPegForHuman = true;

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
