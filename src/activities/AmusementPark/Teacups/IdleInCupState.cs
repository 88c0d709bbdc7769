namespace Mobbi.AmusementPark;

/// <summary>Idle state of a figure in a teacup, in which it does not look around.</summary>
sealed class IdleInCupState : IdleState
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        tottle.CanLookAround = false;
    }
}
