using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>
/// Attach point in a hand. The <see cref="IHoldTarget"/> among its parents determines which props the point accepts, and is notified of
/// changes.
/// </summary>
public class PropHoldPoint : AttachPoint
{
    /// <summary>Hand to which the hold point belongs. Must be a single value, not a combination.</summary>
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

    /// <summary>
    /// Whether an item can be attached to the hold point. Even if the point is reserved for the item, the hand must be empty.
    /// </summary>
    public override bool CanAttach(IAttachable item) =>
        base.CanAttach(item) && (IsOccupiedBy(item) || !target.IsFull(holdPosition));

    private protected override void ReportAttached(IAttachable item) => target.HandlePropHeld(item, this);

    private protected override void ReportDetached(IAttachable item) => target.HandlePropReleased(item, this);

    private protected override void ReportReserved(IAttachable item) => target.HandlePropReservedForHold(item, this);

    private protected override void ReportUnreserved(IAttachable item) => target.HandlePropUnreservedForHold(item, this);
}
