namespace Mobbi.FireRescue;

/// <summary>Hungry customer at the hot-dog stand, who dislikes burnt hot dogs.</summary>
public class HotDogCustomer : HelicopterSceneTottle
{
    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    public override bool CanEnterState(ITottleState? state) =>
        state is LaughingState ? IsIdle && !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    public override void HandleHitByWater()
    {
        if (IsSitting) hitCounter = LaughNext;
        base.HandleHitByWater();
    }

    // Before the mission is complete, customers only panic and do not run around.
    protected override void PanicAtWater()
    {
        if (Freak()) hitCounter = Game.ActiveMission is { IsComplete: true } ? RunNext : LaughNext;
    }

    // A customer who sits stays on the seat, which also counts as a reaction.
    protected override void RunFromWater()
    {
        bool staysOnSeat = IsIdle && IsAttached;
        if (Wander(duration: 5, doRun: true) || staysOnSeat) hitCounter = LaughNext;
    }

    protected override void GreetAtFirstSight() => Fret();

    protected override void OnStarted()
    {
        base.OnStarted();
        OnPropHeld += HandlePropHeld;
        OnPropReleased += HandlePropReleased;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnPropHeld -= HandlePropHeld;
        OnPropReleased -= HandlePropReleased;
    }

    void HandlePropHeld(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        Game.ResetTimeout();
        if (prop is HotDogProp { IsBurnt: true }) PushExpression(HumanExpression.Sad, duration: 1.5f, overwritePreviousExpressions: true);
    }

    void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        Game.ResetTimeout();
        if (prop is not HotDogProp { IsBurnt: true } hotDog || hotDog.Get<Food>() is not { IsConsumed: true }) return;
        PushExpression(HumanExpression.Sick, duration: 1.5f, overwritePreviousExpressions: true);
        After(1, () => Fret());
    }
}
