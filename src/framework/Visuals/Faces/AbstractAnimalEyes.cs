namespace Mobbi;

/// <summary>Lets an animal blink, and shuts its eyes for longer when asked.</summary>
public abstract class AbstractAnimalEyes : Component
{
    static readonly int open = Animator.Hash("EyesOpen"), blink = Animator.Hash("EyeBlink");

    readonly RunToken blinks = new();

    public Animator? animator;

    public void OpenEyes() => animator?.SetBool(open, true);

    /// <summary>They stay shut until <see cref="OpenEyes"/>.</summary>
    public void CloseEyes() => animator?.SetBool(open, false);

    public void BlinkEyes() => animator?.SetTrigger(blink);

    protected override void OnEnabled() => Run(NowAndThen.Do(blinks, 2, 4, BlinkEyes));

    protected override void OnDisabled() => blinks.Cancel();
}
