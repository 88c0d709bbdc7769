namespace Mobbi.FireRescue;

/// <summary>Keeps the camera on the flight of the helicopter during a tap flight, and for a moment after it or after a take-off.</summary>
sealed class TapCamera(Component helicopter)
{
    static readonly Wait stopTapDelay = Wait.Seconds(2.5f);

    Coroutine? release;

    /// <summary>Whether the camera follows the flight although the player does not steer.</summary>
    public bool IsActive { get; private set; }

    public void Hold()
    {
        IsActive = true;
        release?.Stop();
    }

    /// <summary>Keeps the camera on the flight for a moment, and then releases it.</summary>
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
