namespace Mobbi.AmusementPark;

/// <summary>Sits in a cup and looks ahead.</summary>
sealed class IdleInCupState : IdleState
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        tottle.CanLookAround = false;
    }
}
