namespace Mobbi.PlayHouse;

/// <summary>The child whose bath time it is.</summary>
sealed class BathroomKid : BathroomCharacter
{
    public override void ToIdle()
    {
        animator.SetTrigger("ToIdle");
        StopWalking();
    }
}
