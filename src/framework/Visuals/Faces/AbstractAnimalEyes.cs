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

    protected override void OnEnabled() => Run(BlinkNowAndThen());

    protected override void OnDisabled() => blinks.Cancel();

    IEnumerator<Wait> BlinkNowAndThen()
    {
        var run = blinks.Next();
        while (true)
        {
            yield return Wait.Seconds(Chance.Between(2, 4f));
            if (!run.IsNewest) yield break;
            BlinkEyes();
        }
    }
}
