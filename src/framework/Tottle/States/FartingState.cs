namespace Mobbi.Tottle.States;

/// <summary>State in which a figure farts and blushes.</summary>
public class FartingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.CanGesture && !tottle.IsSitting;

    protected override void HandleEnter()
    {
        PlayAnimation(AnimationId.FartState, animator.Fart);
        if (duration > 0) tottle.PushExpression(HumanExpression.EmbarrassedRed, duration, overwritePreviousExpressions: false);
    }
}
