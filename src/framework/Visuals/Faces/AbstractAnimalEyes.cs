namespace Mobbi;

/// <summary>Lets an animal blink, and shuts its eyes for longer when asked.</summary>
public abstract class AbstractAnimalEyes : Component
{
    static readonly int open = Animator.Hash("EyesOpen");
    static readonly int blink = Animator.Hash("EyeBlink");

    public Animator? animator;

    Coroutine? blinking;

    public void OpenEyes() => animator?.SetBool(open, true);

    /// <summary>They stay shut until <see cref="OpenEyes"/>.</summary>
    public void CloseEyes() => animator?.SetBool(open, false);

    public void BlinkEyes() => animator?.SetTrigger(blink);

    protected override void OnEnabled() => Restart(ref blinking, RandomIntervals.Repeat(2, 4, BlinkEyes));

    protected override void OnDisabled() => blinking?.Stop();
}
