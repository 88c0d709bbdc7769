namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the window shutter of the fire station. When the player opens it, a fireman behind it waves and the camera zooms in.
/// </summary>
public sealed class WindowOpen : Component, IPointerClick
{
    /// <summary>Delay before the fire station's open shutter closes on its own, in seconds.</summary>
    const float OpenTime = 8;

    /// <summary>Time that the fireman behind the shutter waves, in seconds.</summary>
    const float WaveTime = 2.4f;

    /// <summary>Delay between the start of the fireman's wave and the sound of his greeting, in seconds.</summary>
    const float HelloDelay = .4f;

    /// <summary>Distance of the zoomed-in camera from the window with the fireman, in units.</summary>
    const float ZoomDistance = 9;

    /// <summary>Time that the camera stays zoomed in on the fireman in the window, in seconds.</summary>
    const float ZoomTime = 3;

    /// <summary>Rotation of the open window shutter, in degrees.</summary>
    public float rotationTarget = 110;

    /// <summary>Rotation speed of the window shutter, in degrees per second.</summary>
    public float openSpeed = 200;

    public Animator windowFiremanAnimator = null!;

    public SoundSource aSource = null!;

    public SoundClip firemanWaveClip = null!;
    public SoundClip windowOpen = null!;
    public SoundClip windowClose = null!;

    public Transform windowZoomPoint = null!;

    Coroutine? swing;
    Coroutine? closing;
    Coroutine? wave;
    bool isOpen;

    bool IsSwinging => swing is { IsRunning: true };

    bool IsFiremanWaving => wave is { IsRunning: true };

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsSwinging) return;
        if (isOpen) CloseByTap();
        else Open();
    }

    void CloseByTap()
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        closing?.Stop();
        Close();
    }

    void Open()
    {
        isOpen = true;
        aSource.PlayOneShot(windowOpen);
        Swing(rotationTarget);
        // If the fireman is still waving because of the previous tap, the shutter stays open until the next tap.
        if (IsFiremanWaving) return;
        ShowWavingFireman();
        After(ref closing, OpenTime, CloseUnlessSwinging);
    }

    /// <summary>Makes the fireman in the window wave, and zooms the camera in on him.</summary>
    void ShowWavingFireman()
    {
        Restart(ref wave, Wave());
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(windowZoomPoint.Position, ZoomDistance, ZoomTime);
    }

    void CloseUnlessSwinging()
    {
        if (isOpen && !IsSwinging) Close();
    }

    void Close()
    {
        isOpen = false;
        aSource.PlayOneShot(windowClose);
        Swing(0);
    }

    void Swing(float angle)
    {
        float startAngle = Angle.Difference(0, Transform.LocalEulerAngles.Y);
        Over(ref swing, MathF.Abs(angle - startAngle) / openSpeed,
            progress => Transform.LocalEulerAngles = new(0, float.Lerp(startAngle, angle, progress), 0));
    }

    IEnumerator<Wait> Wave()
    {
        windowFiremanAnimator.SetTrigger("Wave");
        yield return Wait.Seconds(HelloDelay);
        aSource.PlayOneShot(firemanWaveClip);
        yield return Wait.Seconds(WaveTime - HelloDelay);
    }
}
