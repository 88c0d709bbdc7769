namespace Mobbi;

/// <summary>A window that swings about its own object, with its own sounds. Scenes tell it when it is tapped.</summary>
public class BasicWindowDoor : Component
{
    /// <summary>Degrees from shut at which a tap closes it, whatever it was about to do.</summary>
    const float HalfOpen = 45;

    /// <summary>The part that swings: as a rule this very object.</summary>
    public Transform hingeTransform = null!;

    public SoundSource? aSource;

    public SoundClip? openClip, closeClip;

    /// <summary>Its local angles when it is open.</summary>
    public Vector3 openRotation;

    /// <summary>Seconds that it stays open.</summary>
    public float autoCloseDelay;

    Coroutine? swinging, closing;
    Quaternion fullyOpenRotation, fullyClosedRotation;

    public void WindowTapped()
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        closing?.Stop();
        bool isNearlyShut = Angle.Between(hingeTransform.LocalRotation, fullyClosedRotation) < HalfOpen;
        if (isNearlyShut) Restart(ref swinging, OpenRoutine());
        else Close();
    }

    protected override void OnCreated()
    {
        fullyOpenRotation = Angle.Euler(openRotation);
        fullyClosedRotation = Transform.LocalRotation;
    }

    // Once it is open, it shuts again by itself.
    IEnumerator<Wait> OpenRoutine()
    {
        yield return Wait.For(Swing(fullyOpenRotation, openClip, Easing.Back.Out));
        After(ref closing, autoCloseDelay, Close);
    }

    void Close() => Restart(ref swinging, Swing(fullyClosedRotation, closeClip, Easing.Bounce.Out));

    IEnumerator<Wait> Swing(Quaternion to, SoundClip? clip, Func<float, float> ease)
    {
        aSource.OrNull()?.PlayOneShot(clip);
        return Hinge.Swing(hingeTransform, to, Hinge.SecondsBetween(hingeTransform.LocalRotation, to), ease);
    }
}
