namespace Mobbi.FireRescue;

/// <summary>
/// Pizza baker who visits the fire station with a stack of pizzas for the player to hand out. When the alarm goes off, he throws the pizzas
/// into the air and runs away.
/// </summary>
sealed class FR_CameoPizzaDude : FR_TottleCameo
{
    // Delay between the start of the baker's fright and the throw of the pizzas, in seconds.
    const float TossDelay = .6f;

    // Delay between the baker's throw of the pizzas and his escape, in seconds.
    const float RunDelay = 1.4f;

    // Lift of the arm that holds the stack of pizzas while the baker walks, from 0 to 1. Seen from the side, a higher stack would hide his
    // face.
    const float WalkingArmLift = .5f;

    // Lift of the arm that holds the stack of pizzas after the baker has arrived, from 0 to 1.
    const float OfferingArmLift = 1;

    // Sideways offset of the stack of pizzas while the baker offers it. Without the offset, the stack would hide his face.
    const float StackOffset = .45f;

    /// <summary>Attach points in figures' hands that the player can drag a pizza to.</summary>
    public List<AttachPoint> pizzaPoints = [];

    public FR_PizzaStack pizzaStack = null!;

    public bool IsFreakingOut { get; private set; }

    /// <summary>Resets the pizza baker, and moves him to his exit point.</summary>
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
        pizzaStack.ShiftAside(0);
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
        StartTask(ThrowAndRun);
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
        pizzaStack.ShiftAside(StackOffset);
        base.HandleArrived();
    }

    IEnumerator<Wait> ThrowAndRun(FigureTask task)
    {
        // A baker who is being dragged has to land first.
        if (IsDragging || IsInAir) yield return task.WaitUntilReady();
        Freak();
        yield return Wait.Seconds(TossDelay);
        pizzaStack.TossPizzas();
        animator.SetRightArmLiftAmount(0);
        yield return Wait.Seconds(RunDelay);
        ExitSceneImmediate();
    }
}
