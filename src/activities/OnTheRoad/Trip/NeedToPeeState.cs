namespace Mobbi.OnTheRoad;

/// <summary>State of a figure who urgently needs the toilet and hops on the spot.</summary>
/// <param name="doOnComplete">Called when the state ends, even if it is interrupted.</param>
public sealed class NeedToPeeState(ITottleState? nextState, Action? doOnComplete = null) : OneShotState(nextState)
{
    static readonly int needToPeeAnimState = Animator.Hash("Hopping about");
    static readonly int needToPeeTrigger = Animator.Hash("NeedsLoo");

    protected override void HandleEnter()
    {
        PlayAnimation(needToPeeAnimState, () => animator.SetTrigger(needToPeeTrigger));
        tottle.PushExpression(HumanExpression.ScaredNervous, duration, overwritePreviousExpressions: false);
    }

    protected override void HandleExit()
    {
        tottle.head.CanLookAround = true;
        doOnComplete?.Invoke();
    }
}
