namespace Mobbi.AmusementPark;

/// <summary>State of a figure that sits in a teacup without looking around.</summary>
sealed class IdleInCupState : IdleState
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        tottle.CanLookAround = false;
    }
}
