using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Mirror ball that comes down for a disco dance. A tap ends the dance.</summary>
public class DiscoBall : MirrorBall, IPointerClick
{
    // Delay before a tap can end the dance, in seconds. The ball often comes down where the player is tapping.
    const float SettleSeconds = 3;

    DelayedCall? settling;
    bool hasSettled;

    /// <summary>Raised when the ball is tapped. The argument is whether the tap ends the dance.</summary>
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
