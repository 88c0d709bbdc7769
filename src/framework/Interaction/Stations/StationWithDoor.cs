namespace Mobbi;

/// <summary>Station with a hinged door, such as an oven.</summary>
public class StationWithDoor : Station
{
    const float DegreesPerSecond = 140;

    /// <summary>Minimum angle that the station's door must swing for its sound to be played, in degrees.</summary>
    const float MinAudibleAngle = 20;

    public Transform doorTransform = null!;

    public string openSxfID = "Door_Open";
    public string closeSfxID = "Door_Shut";

    public AudioSourceAsset? audioSourceAsset;

    /// <summary>Local Euler angles of the station's door when fully open, in degrees.</summary>
    public Vector3 fullyOpenAngles = new(0, -110, 0);

    /// <summary>Local Euler angles of the station's door when fully closed, in degrees.</summary>
    public Vector3 fullyClosedAngles;

    Coroutine? swingRoutine;
    Coroutine? closeDelay;

    /// <summary>Whether the station's door is open or opening.</summary>
    public bool IsOpen { get; private set; }

    public virtual void OnDoorTap()
    {
        if (IsOpen) Close();
        else Open();
    }

    public virtual void Open()
    {
        IsOpen = true;
        SwingDoor(fullyOpenAngles, openSxfID, Easing.Back.Out, HandleOnDoorOpen);
    }

    public virtual void Close()
    {
        IsOpen = false;
        SwingDoor(fullyClosedAngles, closeSfxID, Easing.Bounce.Out, HandleOnDoorClose);
    }

    // Starts to rotate the door to the given angles, and stops its current movement.
    void SwingDoor(Vector3 angles, string soundId, Func<float, float> ease, Action onComplete)
    {
        closeDelay?.Stop();
        Restart(ref swingRoutine, Swing(Angle.Euler(angles), soundId, ease, onComplete));
    }

    IEnumerator<Wait> Swing(Quaternion target, string soundId, Func<float, float> ease, Action onComplete)
    {
        float angle = Angle.Between(doorTransform.LocalRotation, target);
        if (angle > MinAudibleAngle) audioSourceAsset.AliveOrNull()?.Play(soundId);
        yield return Wait.For(Hinge.Swing(doorTransform, target, angle / DegreesPerSecond, ease));
        onComplete();
    }

    /// <summary>Called when the station's door is fully open. Has no effect by default.</summary>
    protected virtual void HandleOnDoorOpen() { }

    /// <summary>Called when the station's door is fully closed. Has no effect by default.</summary>
    protected virtual void HandleOnDoorClose() { }

    /// <summary>Closes the station's door after a delay, unless the door is opened or closed in the meantime.</summary>
    /// <param name="delay">Delay in seconds.</param>
    /// <param name="overrideOpenCloseRoutine">Whether to stop the door's current movement immediately.</param>
    public virtual void DelayedClose(float delay, bool overrideOpenCloseRoutine)
    {
        if (overrideOpenCloseRoutine) swingRoutine?.Stop();
        After(ref closeDelay, delay, Close);
    }
}
