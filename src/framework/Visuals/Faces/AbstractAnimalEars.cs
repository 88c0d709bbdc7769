namespace Mobbi;

/// <summary>Lets an animal flick its ears now and then.</summary>
public abstract class AbstractAnimalEars : Component
{
    static readonly int left = Animator.Hash("DoEarFlick_L");
    static readonly int right = Animator.Hash("DoEarFlick_R");

    Coroutine? flicking;
    Animator? animator;

    public void RandomEarFlick()
    {
        var (doesLeft, doesRight) = Pick();
        if (doesLeft) animator?.SetTrigger(left);
        if (doesRight) animator?.SetTrigger(right);
    }

    protected abstract (bool Left, bool Right) Pick();

    protected override void OnCreated() => animator = this.Get<Animator>();

    protected override void OnEnabled() => Restart(ref flicking, RandomIntervals.Repeat(6, 10, RandomEarFlick));

    protected override void OnDisabled() => flicking?.Stop();
}
