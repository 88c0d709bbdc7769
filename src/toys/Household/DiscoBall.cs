namespace Toybox.Toys.Household;

/// <summary>Disco ball that is lowered from the ceiling for a disco dance. The player can tap it to end the dance.</summary>
public class DiscoBall : MirrorBall, IPointerClick
{
    // Delay before a tap on the disco ball can end the dance, in seconds. Ignores accidental taps by a player who is already tapping there.
    const float SettleSeconds = 3;

    DelayedCall? settling;
    bool hasSettled;

    /// <summary>
    /// Raised when the disco ball is tapped. The argument is true if the tap should end the dance, and false in the first seconds after the
    /// ball is lowered.
    /// </summary>
    public event Action<bool>? OnTap;

    public override void Reveal()
    {
        base.Reveal();
        hasSettled = false;
        settling?.Cancel();
        settling = CallAfter(SettleSeconds, () => hasSettled = true);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnTap?.Invoke(IsRevealed && hasSettled);
}
