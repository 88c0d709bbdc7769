namespace Mobbi.PlayHouse;

/// <summary>Hinged door in the kitchen that overshoots when it opens and bounces when it closes.</summary>
class HingedDoor : Component, IPointerClick
{
    /// <summary>Rotation speed of the door, in degrees per second.</summary>
    const float Speed = 140;

    /// <summary>Minimum rotation for which the door makes a sound, in degrees.</summary>
    const float MinAudibleAngle = 20;

    static readonly Quaternion ajar = Angle.Euler(0, -20, 0);

    public Vector3 fullyOpenAngle = new(0, -150, 0);
    public SoundSource aSource = null!;
    public SoundClip? openClip;
    public SoundClip? closeClip;

    /// <summary>Whether the door is open or opening.</summary>
    public bool IsOpen { get; private set; }

    public bool IsShut => Angle.Between(Transform.LocalRotation, Quaternion.Identity) < 5;

    /// <summary>Generation counter for the door's movements. Each new movement invalidates the previous one.</summary>
    public GenerationCounter Motions { get; } = new();

    // Does nothing, but receives the tap, which would otherwise reach the fridge or the oven behind the door.
    void IPointerClick.OnPointerClick(PointerEvent pointer) { }

    public void Open()
    {
        IsOpen = true;
        RunCoroutine(SwingTo(Angle.Euler(fullyOpenAngle), Easing.Back.Out, openClip, onComplete: null));
    }

    IEnumerator<Wait> SwingTo(Quaternion targetRotation, Func<float, float> ease, SoundClip? clip, Action? onComplete)
    {
        var motion = Motions.StartNew();
        float angle = Angle.Between(Transform.LocalRotation, targetRotation);
        if (angle > MinAudibleAngle) aSource.PlayOneShot(clip);
        yield return Wait.For(Hinge.Swing(Transform, targetRotation, angle / Speed, ease, motion));
        if (motion.IsCurrent) onComplete?.Invoke();
    }

    /// <summary>Closes the door.</summary>
    /// <param name="onComplete">Called once the door is closed, unless another movement has started in the meantime.</param>
    public Coroutine Close(Action? onComplete = null)
    {
        IsOpen = false;
        return RunCoroutine(SwingTo(Quaternion.Identity, Easing.Bounce.Out, closeClip, onComplete));
    }

    public void OpenInstantly()
    {
        Motions.Cancel();
        IsOpen = true;
        Transform.LocalEulerAngles = fullyOpenAngle;
    }

    /// <summary>Plays the door's prompt animation: it opens slightly and falls shut.</summary>
    public void PlayPrompt(Action onComplete) => RunCoroutine(PromptCoroutine(onComplete));

    IEnumerator<Wait> PromptCoroutine(Action onComplete)
    {
        var motion = Motions.StartNew();
        aSource.PlayOneShot(closeClip);
        yield return Wait.For(Hinge.Swing(Transform, ajar, seconds: .3f, Easing.Quadratic.Out, motion));
        yield return Wait.For(Hinge.Swing(Transform, Quaternion.Identity, seconds: 1, Easing.Bounce.Out, motion));
        if (motion.IsCurrent) onComplete();
    }
}
