namespace Mobbi.Farm;

/// <summary>The rooster, which wakes up first and starts the day.</summary>
public sealed class Rooster : FarmCharacter
{
    /// <summary>Wakes up if necessary and crows. The rooster's animation for a tap is the crow.</summary>
    public void CockADoodleDoo()
    {
        animator.SetBool("IsAsleep", false);
        animator.SetTrigger("DoTap");
    }
}
