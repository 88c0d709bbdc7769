namespace Mobbi.AmusementPark;

/// <summary>
/// Cook behind the counter of the food stand, who only holds orders. The player cannot put anything into the cook's hands.
/// </summary>
sealed class FoodServer : MobbiTottle
{
    public override bool IsAvailableToHoldProp => true;

    public override bool Fart() => Freak();

    public override bool CanHoldProp(BaseProp prop) => false;

    public bool PickUp() => TrySetState(new PickingUpState(new IdleState()));
}
