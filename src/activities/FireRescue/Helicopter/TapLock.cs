namespace Mobbi.FireRescue;

/// <summary>Short cooldown after the player taps to send the helicopter ahead. Further taps are ignored until it ends.</summary>
sealed class TapLock(Component owner)
{
    const float Seconds = .4f;

    bool isTapInteraction;

    public bool IsLocked => isTapInteraction;

    public void Lock()
    {
        isTapInteraction = true;
        owner.CallAfter(Seconds, () => isTapInteraction = false);
    }
}
