namespace Mobbi.AmusementPark;

/// <summary>
/// Whoever stands behind the counter. Its hands are for the orders, whatever it is doing, and not for what a child brings.
/// </summary>
sealed class FoodServer : MobbiTottle
{
    public override bool IsAvailableToHoldProp => true;

    public override bool Fart() => Freak();

    public override bool CanHoldProp(BaseProp prop) => false;

    public bool PickUp() => TrySetState(new PickingUpState(new IdleState()));
}
