using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Prop holder for food. The figure takes a bite each time the player taps it or its food, until the food is eaten up.</summary>
public class DefaultFoodHolder : ConsumableHolder
{
    protected Food food { get; private set; } = null!;

    protected virtual ITottleState EatingState => new EatingState(new IdleState(), food, HandleFoodEaten);

    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Food>(out _);

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        if (prop.TryGetComponent<Food>(out var found)) food = found;
        else Log.Error("[DefaultFoodHolder] No Food found in passed BaseProp!");
    }

    public override void HandlePropHeld() => prop.OnTap += HandleFoodTap;

    public override void HandlePropReleased() => prop.OnTap -= HandleFoodTap;

    public override bool DidPerformTapReaction() => IsConsuming || SetEatingState();

    protected virtual void HandleFoodTap(ITouchable touchable) => SetEatingState();

    /// <summary>
    /// Makes the figure take a bite, during which the food cannot be dragged. Returns false if the figure cannot eat now.
    /// </summary>
    protected virtual bool SetEatingState() => TryStartConsuming(EatingState);

    protected virtual void HandleFoodEaten(Food food)
    {
        food.NumBitesTaken++;
        bool isConsumed = food.IsConsumed;
        FinishPortion(isConsumed);
        if (isConsumed) HandleFoodConsumed(food);
    }

    protected virtual void HandleFoodConsumed(Food food) => food.Object.Destroy();
}
