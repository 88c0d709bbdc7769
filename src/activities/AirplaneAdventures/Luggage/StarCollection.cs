using Toybox.Toys.Prizes;

namespace Mobbi.AirplaneAdventures;

/// <summary>A star that dances when it is tapped.</summary>
public sealed class StarCollection : ArrivingStar
{
    public Animator animator = null!;

    public void OnTap()
    {
        if (!InTransition) animator.SetTrigger("Tap");
    }
}
