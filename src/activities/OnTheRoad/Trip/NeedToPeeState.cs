namespace Mobbi.OnTheRoad;

/// <summary>Hops from one leg to the other.</summary>
/// <param name="doOnComplete">However it ends.</param>
public sealed class NeedToPeeState(ITottleState? nextState, Action? doOnComplete = null) : OneShotState(nextState)
{
    static readonly int needToPeeAnimState = Animator.Hash("Hopping about");
    static readonly int needToPeeTrigger = Animator.Hash("NeedsLoo");

    protected override void HandleEnter()
    {
        Play(needToPeeAnimState, () => animator.SetTrigger(needToPeeTrigger));
        tottle.PushExpression(HumanExpression.ScaredNervous, duration, false);
    }

    protected override void HandleExit()
    {
        tottle.head.CanLookAround = true;
        doOnComplete?.Invoke();
    }
}
