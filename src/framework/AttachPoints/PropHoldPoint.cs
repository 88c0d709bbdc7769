using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>A hand: somebody above it decides what it takes, and hears of it.</summary>
public class PropHoldPoint : AttachPoint
{
    /// <summary>Which hand it is; exactly one position.</summary>
    public HoldPosition holdPosition;

    IHoldTarget target = null!;

    public override bool IsAvailable => base.IsAvailable && target.IsAvailableToHoldProp && !target.IsFull(holdPosition);

    public virtual bool CanHoldProp(BaseProp prop) => prop.CanHoldInPosition(holdPosition) && target.CanHoldProp(prop);

    /// <summary>Also what it is kept for waits until the hand is free.</summary>
    public override bool CanAttach(IAttachable item) =>
        base.CanAttach(item) && (IsOccupiedBy(item) || !target.IsFull(holdPosition));

    public override bool Attach(IAttachable item)
    {
        if (!base.Attach(item)) return false;
        target.HandlePropHeld(item, this);
        return true;
    }

    public override bool Detach(IAttachable item)
    {
        if (!base.Detach(item)) return false;
        target.HandlePropReleased(item, this);
        return true;
    }

    public override bool ReserveFor(IAttachable item)
    {
        if (!base.ReserveFor(item)) return false;
        target.HandlePropReservedForHold(item, this);
        return true;
    }

    public override bool CancelReservationFor(IAttachable item)
    {
        if (!base.CancelReservationFor(item)) return false;
        target.HandlePropUnreservedForHold(item, this);
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        target ??= this.GetAbove<IHoldTarget>()
            ?? throw new NullReferenceException($"Required IHoldTarget not found in ({Transform.Root})");
    }
}
