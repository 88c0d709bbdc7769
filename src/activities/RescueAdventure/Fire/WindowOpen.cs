namespace Mobbi.RescueAdventure;

/// <summary>A shutter. Behind it somebody waves, and the camera has a closer look.</summary>
public sealed class WindowOpen : Component, IPointerClick
{
    /// <summary>Seconds until it shuts by itself, and that a wave takes.⧉2</summary>
    const float OpenTime = 8;
    const float WaveTime = 2.4f;

    /// <summary>From how far away the camera looks, and for how long.⧉2</summary>
    const float ZoomDistance = 9;
    const float ZoomTime = 3;

    /// <summary>Degrees by which it opens.</summary>
    public float rotationTarget = 110;

    /// <summary>Degrees a second.</summary>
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

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsSwinging) return;
        if (isOpen)
        {
            CameraEffects.Instance.OrNull()?.ResetCamera();
            closing?.Stop();
            Close();
            return;
        }
        isOpen = true;
        aSource.PlayOneShot(windowOpen);
        Swing(rotationTarget);
        closing?.Stop();
        // Whoever still waves does not begin again.
        if (wave is { IsRunning: true }) return;
        Restart(ref wave, Wave());
        CameraEffects.Instance.OrNull()?.ZoomFocus(windowZoomPoint.Position, ZoomDistance, ZoomTime);
        After(ref closing, OpenTime, () =>
        {
            if (isOpen && !IsSwinging) Close();
        });
    }

    void Close()
    {
        isOpen = false;
        aSource.PlayOneShot(windowClose);
        Swing(0);
    }

    void Swing(float to)
    {
        float from = Angle.Difference(0, Transform.LocalAngles.Y);
        Over(ref swing, MathF.Abs(-to - from) / openSpeed, progress => Transform.LocalAngles = new(0, float.Lerp(from, -to, progress), 0));
    }

    IEnumerator<Wait> Wave()
    {
        windowFiremanAnimator.SetTrigger("Wave");
        yield return Wait.Seconds(.4f);
        aSource.PlayOneShot(firemanWaveClip);
        yield return Wait.Seconds(WaveTime - .4f);
    }
}
