namespace Mobbi.Farm;

/// <summary>The one who begins the day.</summary>
public sealed class Rooster : FarmCharacter
{
    /// <summary>His answer to a tap is the crow.</summary>
    public void CockADoodleDoo()
    {
        animator.SetBool("IsAsleep", false);
        animator.SetTrigger("DoTap");
    }
}
