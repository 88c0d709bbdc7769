namespace Mobbi.AmusementPark;

/// <summary>State in which a figure sits in a teacup without looking around.</summary>
sealed class IdleInCupState : IdleState
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        tottle.CanLookAround = false;
    }
}
