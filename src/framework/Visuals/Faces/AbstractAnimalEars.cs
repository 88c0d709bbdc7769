namespace Mobbi;

/// <summary>Base class for an animal's ears, which flick at random intervals.</summary>
public abstract class AbstractAnimalEars : Component
{
    static readonly int leftFlickId = Animator.Hash("DoEarFlick_L");
    static readonly int rightFlickId = Animator.Hash("DoEarFlick_R");

    Coroutine? flicking;
    Animator? animator;

    protected override void OnCreated() => animator = this.Get<Animator>();

    protected override void OnEnabled() => Restart(ref flicking, RandomIntervals.Repeat(min: 6, max: 10, RandomEarFlick));

    public void RandomEarFlick()
    {
        var (flicksLeft, flicksRight) = PickEars();
        if (flicksLeft) animator?.SetTrigger(leftFlickId);
        if (flicksRight) animator?.SetTrigger(rightFlickId);
    }

    /// <summary>Picks at random which ears to flick next.</summary>
    protected abstract (bool Left, bool Right) PickEars();

    protected override void OnDisabled() => flicking?.Stop();
}
