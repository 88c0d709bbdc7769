namespace Mobbi.PlayHouse;

/// <summary>Kid in the bathroom, who uses the toilet, washes his hands and takes a bath.</summary>
sealed class BathroomKid : BathroomCharacter
{
    public override void ToIdle()
    {
        animator.SetTrigger("ToIdle");
        StopWalking();
    }
}
