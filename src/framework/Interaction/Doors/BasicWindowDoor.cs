namespace Mobbi;

/// <summary>A window that swings about its own object, with its own sounds. Scenes tell it when it is tapped.</summary>
public class BasicWindowDoor : Component
{
    /// <summary>Degrees from shut at which a tap closes it, whatever it was about to do.</summary>
    const float HalfOpen = 45;

    /// <summary>The part that swings: as a rule this very object.</summary>
    public Transform? hingeTransform;

    public SoundSource? aSource;

    public SoundClip? openClip, closeClip;

    /// <summary>Its local angles when it is open.</summary>
    public Vector3 openRotation;

    /// <summary>Seconds that it stays open.</summary>
    public float autoCloseDelay;

    readonly RunToken anim = new();
    Routine? autoCloseDelayRoutine;
    Quaternion fullyOpenRotation, fullyClosedRotation;
    bool windowOpen;

    public void WindowTapped()
    {
        CameraEffects.Instance.OrNone()?.ResetCamera();
        autoCloseDelayRoutine.Stop(this);
        windowOpen = Angle.Between(hingeTransform!.LocalRotation, fullyClosedRotation) < HalfOpen;
        if (windowOpen) Run(OpenRoutine());
        else Close();
    }

    protected override void OnCreated() => (fullyOpenRotation, fullyClosedRotation) = (Angle.Turn(openRotation), Transform.LocalRotation);

    IEnumerator<Wait> OpenRoutine()
    {
        yield return Wait.For(Swing(fullyOpenRotation, openClip, Easing.Back.Out));
        // Only one of them waits, or it would shut twice.
        autoCloseDelayRoutine.Stop(this);
        autoCloseDelayRoutine = Run(AutoCloseRoutine());
    }

    IEnumerator<Wait> AutoCloseRoutine()
    {
        yield return Wait.Seconds(autoCloseDelay);
        if (windowOpen) Close();
    }

    void Close() => Swing(fullyClosedRotation, closeClip, Easing.Bounce.Out);

    Routine Swing(Quaternion to, SoundClip? clip, Func<float, float> ease)
    {
        aSource.OrNone()?.PlayOneShot(clip);
        return Run(Hinge.Swing(hingeTransform!, to, Hinge.SecondsBetween(hingeTransform!.LocalRotation, to), ease, anim.Next()));
    }
}
