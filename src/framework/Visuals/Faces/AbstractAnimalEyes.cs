namespace Mobbi;

/// <summary>Base class for an animal's eyes, which blink at random intervals and can be kept closed.</summary>
public abstract class AbstractAnimalEyes : Component
{
    static readonly int eyesOpenId = Animator.Hash("EyesOpen");
    static readonly int blinkId = Animator.Hash("EyeBlink");

    public Animator? animator;

    Coroutine? blinking;

    protected override void OnEnabled() => Restart(ref blinking, RandomIntervals.Repeat(min: 2, max: 4, BlinkEyes));

    public void BlinkEyes() => animator?.SetTrigger(blinkId);

    public void OpenEyes() => animator?.SetBool(eyesOpenId, true);

    /// <summary>Keeps the animal's eyes closed until <see cref="OpenEyes"/> is called.</summary>
    public void CloseEyes() => animator?.SetBool(eyesOpenId, false);

    protected override void OnDisabled() => blinking?.Stop();
}
