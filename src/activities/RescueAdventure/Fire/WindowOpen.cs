namespace Mobbi.RescueAdventure;

/// <summary>Window shutter of the fire station. Opening it reveals a waving fireman, and the camera zooms in on him.</summary>
public sealed class WindowOpen : Component, IPointerClick
{
    /// <summary>Delay before the open shutter closes on its own, in seconds.</summary>
    const float OpenTime = 8;

    /// <summary>How long the fireman behind the shutter waves, in seconds.</summary>
    const float WaveTime = 2.4f;

    /// <summary>Delay between the start of the fireman's wave and his spoken greeting, in seconds.</summary>
    const float HelloDelay = .4f;

    /// <summary>Distance between the zoomed-in camera and the window, in units.</summary>
    const float ZoomDistance = 9;

    /// <summary>How long the camera stays zoomed in on the window, in seconds.</summary>
    const float ZoomTime = 3;

    /// <summary>Rotation of the open shutter, in degrees.</summary>
    public float rotationTarget = 110;

    /// <summary>Rotation speed of the shutter, in degrees per second.</summary>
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

    /// <summary>Makes the fireman behind the shutter wave, and zooms the camera in on him.</summary>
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
