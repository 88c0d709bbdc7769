namespace Mobbi.FireRescue;

/// <summary>
/// A pizza baker who visits the station with a stack of pizzas for the player to hand out. In an alarm, he throws them into the air and
/// runs away.
/// </summary>
sealed class FR_CameoPizzaDude : FR_TottleCameo
{
    // Delay from the start of the fright until he throws the pizzas, and from then until he runs away, in seconds.
    const float TossDelay = .6f;
    const float RunDelay = 1.4f;

    // He raises his arm fully only after he has arrived. While he is seen from the side, the stack would hide his face.
    const float WalkingArmLift = .5f;
    const float OfferingArmLift = 1;

    // Sideways offset of the stack that he offers, so that it does not hide his face from the front.
    const float StackOffset = .45f;

    /// <summary>Hands into which a pizza can be dropped.</summary>
    public List<AttachPoint> pizzaPoints = [];

    public FR_PizzaStack pizzaStack = null!;

    public bool IsFreakingOut { get; private set; }

    /// <summary>Resets the baker and moves him to his exit point.</summary>
    public void Init()
    {
        StopTask();
        ClearWhenIdleActions();
        IsFreakingOut = false;
        ResetCameo();
        Transform.Position = ExitPoint.Position;
    }

    public override bool CanEnterState(ITottleState? state) => state is FreakingState || base.CanEnterState(state);

    public override void ExitScene(Transform exitPoint, bool doRun, bool immediate)
    {
        if (!IsFreakingOut) animator.SetRightArmLiftAmount(WalkingArmLift);
        pizzaStack.HoldAside(0);
        IsFreakingOut = false;
        base.ExitScene(exitPoint, doRun, immediate);
    }

    public override void FreakOut()
    {
        if (IsFreakingOut || !Object.IsActiveInHierarchy) return;
        if (!IsReadyToInteract)
        {
            ExitSceneImmediate();
            return;
        }
        IsFreakingOut = true;
        StopTimeout();
        IsTouchable = false;
        Do(ThrowAndRun);
    }

    public void ExitSceneImmediate() => ExitScene(ExitPoint, doRun: true, immediate: true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetRightArmLiftAmount(WalkingArmLift);
        pizzaStack.ResetPizzas();
    }

    protected override void HandleArrived()
    {
        animator.SetRightArmLiftAmount(OfferingArmLift);
        pizzaStack.HoldAside(StackOffset);
        base.HandleArrived();
    }

    IEnumerator<Wait> ThrowAndRun(FigureTask task)
    {
        // If he is being dragged, he has to land first.
        if (IsDragging || IsInAir) yield return task.Idle();
        Freak();
        yield return Wait.Seconds(TossDelay);
        pizzaStack.TossPizzas();
        animator.SetRightArmLiftAmount(0);
        yield return Wait.Seconds(RunDelay);
        ExitSceneImmediate();
    }
}
