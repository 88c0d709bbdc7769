using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>
/// Hold point: an attach point in a hand. The <see cref="IHoldTarget"/> to which the hand belongs decides which props are accepted, and is
/// notified of changes.
/// </summary>
public class PropHoldPoint : AttachPoint
{
    /// <summary>The hand that holds a prop at this point, or both hands. Must be a single value, not a combination of flags.</summary>
    public HoldPosition holdPosition;

    IHoldTarget target = null!;

    public override bool IsAvailable => base.IsAvailable && target.IsAvailableToHoldProp && !target.IsFull(holdPosition);

    protected override void OnCreated()
    {
        base.OnCreated();
        target ??= this.GetInParents<IHoldTarget>()
            ?? throw new NullReferenceException($"Required IHoldTarget not found in ({Transform.Root})");
    }

    public virtual bool CanHoldProp(BaseProp prop) => prop.CanHoldInPosition(holdPosition) && target.CanHoldProp(prop);

    /// <summary>Whether the hold point accepts an item. The hand must be empty, even if the point is reserved for the item.</summary>
    public override bool CanAttach(IAttachable item) =>
        base.CanAttach(item) && (IsOccupiedBy(item) || !target.IsFull(holdPosition));

    private protected override void ReportAttached(IAttachable item) => target.HandlePropHeld(item, this);

    private protected override void ReportDetached(IAttachable item) => target.HandlePropReleased(item, this);

    private protected override void ReportReserved(IAttachable item) => target.HandlePropReservedForHold(item, this);

    private protected override void ReportUnreserved(IAttachable item) => target.HandlePropUnreservedForHold(item, this);
}
