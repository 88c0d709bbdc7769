using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Tottle;

// Props of the figure: the hold points in its hands, and the prop holders that determine how it uses each prop.
public partial class MobbiTottle
{
    /// <summary>
    /// Selects the prop holder for each prop, which determines what the figure does with it. Filled by
    /// <see cref="AddPropHolderComponents"/>.
    /// </summary>
    protected readonly PropHolderFactory propHolderFactory = new();

    /// <summary>Prop holders for the props in the figure's hands, which determine what the figure does with them.</summary>
    protected readonly PropHolderCollection propHolders = new();

    PropHoldPoint[] propHoldPoints = [];

    public event Action<MobbiTottle, IAttachable, AttachPoint>? OnPropHeld, OnPropReleased, OnPropAttached, OnPropDetached;

    public virtual bool IsHoldingProp => propHolders.Count > 0;

    public virtual bool IsHoldingTwoHandedProp => propHolders.Contains(HoldPosition.BothHands);

    public virtual bool IsHoldingLeftHandProp => propHolders.Contains(HoldPosition.LeftHand);

    public virtual bool IsHoldingRightHandProp => propHolders.Contains(HoldPosition.RightHand);

    public virtual int NumPropsHeld => propHolders.Count;

    public virtual List<IAttachable> HeldProps => [.. propHoldPoints.Select(point => point.Attached).OfType<IAttachable>()];

    public virtual bool IsAvailableToHoldProp => IsIdle;

    /// <summary>Returns a random hold point of the figure that is suitable for a prop, or null if there is none.</summary>
    /// <param name="onlyIfAvailable">Whether to ignore hold points that are occupied or reserved.</param>
    public PropHoldPoint? GetHoldPointFor(BaseProp? prop, bool onlyIfAvailable)
    {
        if (!prop.IsAlive())
        {
            Log.Warning("[MobbiTottle::GetHoldPointFor] Attempting to get Hold Point for a NULL prop. Get right.");
            return null;
        }
        return propHoldPoints.Where(point => prop.Contains(point) && (!onlyIfAvailable || point.IsAvailable)).RandomElement();
    }

    /// <summary>Whether the figure can hold a prop in addition to its current ones.</summary>
    public virtual bool CanHoldProp(BaseProp prop) => propHolders.CanHoldProp(prop);

    /// <summary>Whether the figure already holds a prop in a certain position, such as the left hand.</summary>
    public bool IsFull(HoldPosition position) => propHolders.Contains(position);

    public virtual void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        OnPropHeld?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOn((float)point.holdPosition);
        propHolders.Add(point.holdPosition, propHolderFactory.GetHolder(prop, this));
        propHolders.HandlePropHeld(point.holdPosition);
    }

    public virtual void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        OnPropReleased?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOff((float)point.holdPosition);
        // Props that were in the hand from the beginning have no holder, because no event was raised for them.
        if (!propHolders.Contains(point.holdPosition)) return;
        propHolders.HandlePropReleased(point.holdPosition);
        propHolders.Remove(point.holdPosition);
    }

    public virtual void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropAttached(IAttachable prop, AttachPoint point) => OnPropAttached?.Invoke(this, prop, point);

    public virtual void HandlePropDetached(IAttachable prop, AttachPoint point) => OnPropDetached?.Invoke(this, prop, point);

    public virtual void HandlePropReserved(IAttachable prop, AttachPoint point) { }

    public virtual void HandlePropUnreserved(IAttachable prop, AttachPoint point) { }

    /// <summary>
    /// Registers the prop holders that determine what the figure can do with props, such as eating or drinking. If several accept a prop,
    /// the one registered first is used.
    /// </summary>
    protected virtual void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new DefaultFoodHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultDrinkHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultGuitarHolder());
    }
}
