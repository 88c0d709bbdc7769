namespace Mobbi.FireRescue;

/// <summary>Cooldown after a tap that makes the helicopter fly ahead. Further taps are ignored until it ends.</summary>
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
