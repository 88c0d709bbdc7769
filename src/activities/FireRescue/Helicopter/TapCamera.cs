namespace Mobbi.FireRescue;

/// <summary>
/// Keeps the camera in flight mode, with zoom and look-ahead, while the helicopter takes off or flies to a tapped position.
/// </summary>
sealed class TapCamera(Component helicopter)
{
    static readonly Wait stopTapDelay = Wait.Seconds(2.5f);

    Coroutine? release;

    /// <summary>Whether the camera is held in flight mode, regardless of the helicopter's state.</summary>
    public bool IsActive { get; private set; }

    public void Hold()
    {
        IsActive = true;
        release?.Stop();
    }

    /// <summary>Holds the camera in flight mode for a few more seconds, and then releases it.</summary>
    public void ReleaseSoon()
    {
        IsActive = true;
        helicopter.Restart(ref release, StopTapCameraActiveCoroutine());
    }

    public void Release()
    {
        IsActive = false;
        release?.Stop();
    }

    IEnumerator<Wait> StopTapCameraActiveCoroutine()
    {
        yield return stopTapDelay;
        IsActive = false;
    }
}
