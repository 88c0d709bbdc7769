namespace Mobbi.PlayHouse;

/// <summary>The kid in the bathroom, who uses the toilet, washes and takes a bath.</summary>
sealed class BathroomKid : BathroomCharacter
{
    public override void ToIdle()
    {
        animator.SetTrigger("ToIdle");
        StopWalking();
    }
}
