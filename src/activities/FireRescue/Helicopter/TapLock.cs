namespace Mobbi.FireRescue;

/// <summary>Lock that makes the helicopter ignore further taps for a moment after a tap that sends it ahead.</summary>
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
