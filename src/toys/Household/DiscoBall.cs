using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>A mirror ball that drops for a dance, and that a tap sends up again.</summary>
public class DiscoBall : MirrorBall, IPointerClick
{
    // Seconds that it hangs before it takes a tap for serious: it comes down among quick little fingers.
    const float SettleSeconds = 3;

    DelayedCall? settling;
    bool hasSettled;

    /// <summary>A finger has tapped it: to end the dance, if that is true.</summary>
    public event Action<bool>? OnTap;

    public override void Reveal()
    {
        base.Reveal();
        hasSettled = false;
        settling?.Cancel();
        settling = CallAfter(SettleSeconds, () => hasSettled = true);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnTap?.Invoke(IsActive && hasSettled);
}
