using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Tottle;

// What it holds and what it wears.
public partial class MobbiTottle
{
    /// <summary>One of its hands that a prop may go into, by chance; none if there is none.</summary>
    public PropHoldPoint? GetHoldPointFor(BaseProp? prop, bool onlyIfAvailable)
    {
        if (prop.IsAlive())
            return propHoldPoints.Where(hand => prop.Contains(hand) && (!onlyIfAvailable || hand.IsAvailable)).RandomElement();
        Log.Warning("[MobbiTottle::GetHoldPointFor] Attempting to get Hold Point for a NULL prop. Get right.");
        return null;
    }

    /// <summary>One thing for both hands, or one for each.</summary>
    public virtual bool CanHoldProp(BaseProp prop) => propHolders.CanHoldProp(prop);

    public virtual void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        OnPropHeld?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOn((float)point.HoldPosition);
        propHolders.Add(point.HoldPosition, propHolderFactory.GetHolder(prop, this));
        propHolders.HandlePropHeld(point.HoldPosition);
    }

    public virtual void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        OnPropReleased?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOff((float)point.HoldPosition);
        // Nobody has told it of what the scene had put into its hand.
        if (!propHolders.Contains(point.HoldPosition)) return;
        propHolders.HandlePropReleased(point.HoldPosition);
        propHolders.Remove(point.HoldPosition);
    }

    public virtual void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropAttached(IAttachable prop, AttachPoint point) => OnPropAttached?.Invoke(this, prop, point);

    public virtual void HandlePropDetached(IAttachable prop, AttachPoint point) => OnPropDetached?.Invoke(this, prop, point);

    public virtual void HandlePropReserved(IAttachable prop, AttachPoint point) { }

    public virtual void HandlePropUnreserved(IAttachable prop, AttachPoint point) { }
}
