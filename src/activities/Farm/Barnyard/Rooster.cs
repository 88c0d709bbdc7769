namespace Mobbi.Farm;

/// <summary>Rooster in the barnyard, who wakes up first and crows to start the day.</summary>
public sealed class Rooster : FarmCharacter
{
    /// <summary>Makes the rooster crow. A sleeping rooster wakes up first.</summary>
    public void CockADoodleDoo()
    {
        animator.SetBool("IsAsleep", false);
        animator.SetTrigger("DoTap");
    }
}
