namespace Mobbi.PlayHouse;

/// <summary>A door of the kitchen, on its own hinge: it swings open a little too far, and bounces shut.</summary>
class HingedDoor : Component, IPointerClick
{
    /// <summary>Degrees a second; and the least swing, in degrees, that is heard.⧉2</summary>
    const float Speed = 140;
    const float MinAudibleSpeed = 20;

    static readonly Quaternion ajar = Angle.Euler(0, -20, 0);

    public Vector3 fullyOpenAngle = new(0, -150, 0);
    public SoundSource aSource = null!;
    public SoundClip? openClip;
    public SoundClip? closeClip;

    /// <summary>From the start of an opening to the start of a closing.</summary>
    public bool IsOpen { get; private set; }

    public bool IsShut => Angle.Between(Transform.LocalRotation, Quaternion.Identity) < 5;

    /// <summary>Each of its moves is a run of this.</summary>
    public RunToken MotionToken { get; } = new();

    // A tap on the door is not one on the fridge or the oven that it hangs on.
    public void OnPointerClick(PointerEvent pointer) { }

    public void Open()
    {
        IsOpen = true;
        Run(Swing(Angle.Euler(fullyOpenAngle), Easing.Back.Out, openClip, null));
    }

    /// <param name="onComplete">Called when it has shut, unless another move has come between.</param>
    public Coroutine Close(Action? onComplete = null)
    {
        IsOpen = false;
        return Run(Swing(Quaternion.Identity, Easing.Bounce.Out, closeClip, onComplete));
    }

    public void JumpOpen()
    {
        MotionToken.Cancel();
        IsOpen = true;
        Transform.LocalAngles = fullyOpenAngle;
    }

    /// <summary>Opens a crack and falls shut, to be noticed.</summary>
    public void Nod(Action onComplete) => Run(PromptCoroutine(onComplete));

    IEnumerator<Wait> Swing(Quaternion to, Func<float, float> ease, SoundClip? clip, Action? onComplete)
    {
        var run = MotionToken.Next();
        var angle = Angle.Between(Transform.LocalRotation, to);
        if (angle > MinAudibleSpeed) aSource.PlayOneShot(clip);
        yield return Wait.For(Hinge.Swing(Transform, to, angle / Speed, ease, run));
        if (run.IsNewest) onComplete?.Invoke();
    }

    IEnumerator<Wait> PromptCoroutine(Action onComplete)
    {
        var run = MotionToken.Next();
        aSource.PlayOneShot(closeClip);
        yield return Wait.For(Hinge.Swing(Transform, ajar, .3f, Easing.Quadratic.Out, run));
        yield return Wait.For(Hinge.Swing(Transform, Quaternion.Identity, 1, Easing.Bounce.Out, run));
        if (run.IsNewest) onComplete();
    }
}
