using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Prop holder for drinks. A seated figure takes a sip when it receives the drink, when it sits down, and when it is tapped.
/// </summary>
public class DefaultDrinkHolder : ConsumableHolder
{
    bool isHeld;

    protected Drink drink { get; private set; } = null!;

    protected virtual ITottleState DrinkingState => new DrinkingState(new IdleState(), drink, HandleDrinkDrunk);

    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Drink>(out _);

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        if (prop.TryGetComponent<Drink>(out var found)) drink = found;
        else Log.Error("[DefaultDrinkHolder] No Drink component found in passed BaseProp!");
    }

    public override void HandlePropHeld()
    {
        isHeld = true;
        prop.OnTap += HandleDrinkTap;
        prop.OnDragEnd += HandleDrinkReleased;
        tottle.OnAttached += HandleTottleAttached;
    }

    public override void HandlePropReleased()
    {
        isHeld = false;
        prop.OnTap -= HandleDrinkTap;
        prop.OnDragEnd -= HandleDrinkReleased;
        tottle.OnAttached -= HandleTottleAttached;
    }

    public override bool DidPerformTapReaction() => IsConsuming || SetDrinkingState();

    protected virtual void HandleDrinkTap(ITouchable touchable) => SetDrinkingState();

    protected virtual void HandleDrinkReleased(ITouchable touchable, PointerEvent pointer)
    {
        prop.OnDragEnd -= HandleDrinkReleased;
        SetDrinkingState();
    }

    /// <summary>
    /// Makes the figure take a sip, during which the drink cannot be dragged. Returns false if the figure cannot drink now, for example
    /// because it is not seated.
    /// </summary>
    protected virtual bool SetDrinkingState() => tottle.IsSitting && TryStartConsuming(DrinkingState);

    protected virtual void HandleDrinkDrunk(Drink drink)
    {
        drink.NumDrinksTakenn++;
        bool isConsumed = drink.IsConsumed;
        FinishPortion(isConsumed);
        if (isConsumed) HandleDrinkConsumed(drink);
    }

    protected virtual void HandleDrinkConsumed(Drink drink) => drink.Object.Destroy();

    protected virtual void HandleTottleAttached(IAttachable item, AttachPoint point) => tottle.WhenIdle(DrinkIfHeld);

    // Makes the figure drink if it still holds the drink.
    void DrinkIfHeld()
    {
        if (isHeld) SetDrinkingState();
    }
}
