namespace Mobbi.RecycleAndGo;

/// <summary>
/// Figure in the workshop of the recycling machine: a kid who comes for a gift, the worker at the machine, or the worker who brings the
/// bricks.
/// </summary>
public sealed class MNTottle : CarryingTottle
{
    const float TakeHeight = .6f;
    const float TakeTime = .3f;
    const float LookTime = .5f;
    const float EntranceDelay = .3f;

    public PropHoldPoint stackHoldPoint = null!;

    /// <summary>Stages of a kid's visit to the workshop.</summary>
    public enum SceneState { Entering, OnScene, Celebrating, Leaving }

    public SceneState CurrentSceneState { get; private set; } = SceneState.Leaving;

    /// <summary>Whether a brick is flying into the figure's hands. The figure cannot do anything else until it has arrived.</summary>
    public bool IsWaitingForBrick { get; private set; }

    static MNSceneController Controller => MNSceneController.Instance;

    public override bool CanEnterState(ITottleState? state) => !IsWaitingForBrick && base.CanEnterState(state);

    public void SetCurrentState(SceneState state) => CurrentSceneState = state;

    public void StartWaitingForBrick()
    {
        IsWaitingForBrick = true;
        IsTouchable = false;
    }

    public void StopWaitingForBrick()
    {
        IsWaitingForBrick = false;
        IsTouchable = true;
    }

    public void ClearHoldingStack() => stackHoldPoint.Attached?.Detach();

    public bool IsHolding(IAttachable item) => HeldProps.Contains(item);

    public PropHoldPoint GetHoldPointFor(MNRecicledGift.GiftType type) =>
        this.GetAllInChildren<MNGiftHoldPoint>().First(hand => hand.type == type);

    /// <summary>Ends the figure's current task and its visit to the workshop.</summary>
    public void ResetSceneState()
    {
        CurrentSceneState = SceneState.Leaving;
        StopWaitingForBrick();
        ResetToIdle();
    }

    /// <summary>Makes a kid run into the workshop and wait for a gift.</summary>
    public void EnterScene(Transform kidIdlePosition)
    {
        CurrentSceneState = SceneState.Entering;
        StartTask(task => Enter(task, kidIdlePosition));
    }

    /// <summary>Makes a kid celebrate, take the gift and leave.</summary>
    public void GetTheGiftAndCelebrate(MNRecicledGift gift, Transform kidRespawnPoint)
    {
        CancelDrag();
        CurrentSceneState = SceneState.Celebrating;
        StartTask(task => CarryGiftHome(task, gift, kidRespawnPoint));
    }

    /// <summary>
    /// Makes the figure throw the brick it is holding to an attach point. Does nothing if its hands are empty or it is already throwing.
    /// </summary>
    public void ThrowTo(AttachPoint target)
    {
        if (!IsTouchable || HeldProps.FirstOrDefault() is not MNBrick brick) return;
        target.ReserveFor(brick);
        StartTask(task => Throw(task, brick, target));
    }

    /// <summary>Resets the figure's state, in case it was deactivated during a task.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetInitialState();
    }

    IEnumerator<Wait> Enter(FigureTask task, Transform target)
    {
        IsTouchable = false;
        try
        {
            // A newly activated figure needs a moment before it can walk.
            yield return Wait.Seconds(EntranceDelay);
            yield return task.Seek(target, doRun: true);
        }
        finally { Arrive(); }
        yield return task.PlayGesture(() => WaveAt(Controller.zuby.Transform));
        yield return Wait.Seconds(LookTime);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);

        void Arrive()
        {
            if (CurrentSceneState != SceneState.Entering || !IsActiveAndEnabled) return;
            CurrentSceneState = SceneState.OnScene;
            IsTouchable = true;
            Controller.KidEnteredScene();
        }
    }

    IEnumerator<Wait> CarryGiftHome(FigureTask task, MNRecicledGift gift, Transform home)
    {
        IsTouchable = false;
        try
        {
            yield return task.PlayGesture(Celebrate);
            yield return task.Run(FetchGift(task, gift));
            yield return task.Run(ShowGift(task));
            yield return task.Seek(home);
        }
        finally
        {
            if (CurrentSceneState == SceneState.Celebrating && IsActiveAndEnabled)
            {
                CurrentSceneState = SceneState.Leaving;
                Controller.KidFinishedCelebration();
            }
        }
    }

    IEnumerator<Wait> FetchGift(FigureTask task, MNRecicledGift gift)
    {
        yield return task.TurnTo(gift.Transform);
        ResetNeck();
        yield return task.Seek(Controller.giftFloorPoint, stoppingDistance: 2, doRun: true);
        ResetNeck();
        var hands = GetHoldPointFor(gift.type);
        yield return task.WaitUntilReady();
        gift.TryHopToAttachPoint(hands, TakeHeight, TakeTime);
        yield return Wait.Until(() => gift.IsAttached);
    }

    // Makes the child look at its gift, and then turn to the player.
    IEnumerator<Wait> ShowGift(FigureTask task)
    {
        yield return Wait.Seconds(LookTime);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        ResetNeck();
        yield return Wait.Seconds(LookTime);
    }

    IEnumerator<Wait> Throw(FigureTask task, MNBrick brick, AttachPoint attachPoint)
    {
        IsTouchable = false;
        bool isThrown = false;
        bool hasLanded = false;
        try
        {
            yield return task.TurnTo(attachPoint.Transform);
            yield return task.PlayGesture(() => TrySetState(new ThrowingState(new IdleState(), LetGo)));
            yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
            yield return Wait.Until(() => hasLanded || !isThrown);
        }
        finally
        {
            if (!isThrown) attachPoint.CancelReservationFor(brick);
            IsTouchable = true;
        }

        void LetGo()
        {
            // The player may have taken the brick out of the figure's hands.
            if (!IsHolding(brick)) return;
            isThrown = true;
            brick.ThrowTo(attachPoint, () => hasLanded = true);
        }
    }
}
