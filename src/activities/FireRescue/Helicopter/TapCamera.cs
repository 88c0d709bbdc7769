namespace Mobbi.FireRescue;

/// <summary>
/// Makes the camera zoom and look ahead as in normal flight while the helicopter takes off or flies to a tapped position.
/// </summary>
sealed class TapCamera(Component helicopter)
{
    static readonly Wait stopTapDelay = Wait.Seconds(2.5f);

    Coroutine? release;

    /// <summary>Whether the camera zooms and looks ahead as in normal flight, whatever the state of the helicopter.</summary>
    public bool IsActive { get; private set; }

    public void Hold()
    {
        IsActive = true;
        release?.Stop();
    }

    /// <summary>Keeps the zoom and look-ahead of the camera for a few more seconds, and then releases them.</summary>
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
