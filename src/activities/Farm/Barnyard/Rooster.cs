namespace Mobbi.Farm;

/// <summary>Barnyard rooster, who is the first to wake and crows to start the day.</summary>
public sealed class Rooster : FarmCharacter
{
    /// <summary>Makes the rooster crow, after waking him if necessary.</summary>
    public void CockADoodleDoo()
    {
        animator.SetBool("IsAsleep", false);
        animator.SetTrigger("DoTap");
    }
}
