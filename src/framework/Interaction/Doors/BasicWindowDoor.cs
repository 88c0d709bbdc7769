namespace Mobbi;

/// <summary>Hinged window with opening and closing sounds. <see cref="WindowTapped"/> opens or closes it.</summary>
public class BasicWindowDoor : Component
{
    /// <summary>Opening angle from which a tap closes the window instead of opening it, in degrees.</summary>
    const float HalfOpen = 45;

    /// <summary>Transform that rotates around the window's hinge, usually that of this object.</summary>
    public Transform hingeTransform = null!;

    public SoundSource? aSource;

    public SoundClip? openClip;
    public SoundClip? closeClip;

    /// <summary>Local Euler angles of the open window, in degrees.</summary>
    public Vector3 openRotation;

    /// <summary>Delay before the fully open window closes automatically, in seconds.</summary>
    public float autoCloseDelay;

    Coroutine? swingRoutine;
    Coroutine? closeDelay;
    Quaternion fullyOpenRotation;
    Quaternion fullyClosedRotation;

    protected override void OnCreated()
    {
        fullyOpenRotation = Angle.Euler(openRotation);
        fullyClosedRotation = Transform.LocalRotation;
    }

    public void WindowTapped()
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        closeDelay?.Stop();
        bool isNearlyClosed = Angle.Between(hingeTransform.LocalRotation, fullyClosedRotation) < HalfOpen;
        if (isNearlyClosed) Open();
        else Close();
    }

    void Open()
    {
        PlaySound(openClip);
        Restart(ref swingRoutine, OpenRoutine());
    }

    void Close()
    {
        PlaySound(closeClip);
        Restart(ref swingRoutine, Swing(fullyClosedRotation, Easing.Bounce.Out));
    }

    // Coroutine that opens the window, and closes it again after a delay.
    IEnumerator<Wait> OpenRoutine()
    {
        yield return Wait.For(Swing(fullyOpenRotation, Easing.Back.Out));
        After(ref closeDelay, autoCloseDelay, Close);
    }

    IEnumerator<Wait> Swing(Quaternion target, Func<float, float> ease)
    {
        float seconds = Hinge.GetSwingSeconds(hingeTransform.LocalRotation, target);
        return Hinge.Swing(hingeTransform, target, seconds, ease);
    }

    void PlaySound(SoundClip? clip) => aSource.AliveOrNull()?.PlayOneShot(clip);
}
