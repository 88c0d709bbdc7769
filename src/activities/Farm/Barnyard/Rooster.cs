namespace Mobbi.Farm;

/// <summary>Rooster that wakes up first and starts the day.</summary>
public sealed class Rooster : FarmCharacter
{
    /// <summary>Makes the rooster wake up, if necessary, and crow.</summary>
    public void CockADoodleDoo()
    {
        animator.SetBool("IsAsleep", false);
        animator.SetTrigger("DoTap");
    }
}
