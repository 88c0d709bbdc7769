namespace Mobbi.FireRescue;

/// <summary>Brings a stack of pizzas that children hand out. In a fright he throws them all into the air and runs.</summary>
sealed class FR_CameoPizzaDude : FR_TottleCameo
{
    // Seconds from the beginning of the fright until the pizzas fly, and from then until he runs.
    const float TossDelay = .6f;
    const float RunDelay = 1.4f;

    // Seen from the side, a stack that is held up hides the face: he walks with it before his chest, and lifts it when he has come.
    const float Walking = .5f;
    const float OfferingArmLift = 1;

    // And from the front, unless he holds it by its edge.
    const float StackOffset = .45f;

    /// <summary>The hands that a pizza may be dropped into.</summary>
    public List<AttachPoint> pizzaPoints = [];

    public FR_PizzaStack pizzaStack = null!;

    public bool IsFreakingOut { get; private set; }

    /// <summary>Puts him away at his exit, whatever he was doing.</summary>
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
        if (!IsFreakingOut) animator.SetRightArmLiftAmount(Walking);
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
        animator.SetRightArmLiftAmount(Walking);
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
        // He may hang from a finger, and has to land first. Nothing else is more urgent.
        if (IsDragging || IsInAir) yield return task.Idle();
        Freak();
        yield return Wait.Seconds(TossDelay);
        pizzaStack.TossPizzas();
        animator.SetRightArmLiftAmount(0);
        yield return Wait.Seconds(RunDelay);
        ExitSceneImmediate();
    }
}
