using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>
/// Base class for the states of a figure. A state receives touch events until it ends, but is no longer updated once it has set the next
/// state. Measure time in <see cref="HandleUpdate"/>, not in coroutines, which would continue after the state has ended.
/// </summary>
public abstract class AbstractTottleState : ITottleState
{
    /// <summary>Height of an arm that holds a one-handed item, from 0 (down) to 1 (up).</summary>
    const float HoldingArmHeight = .5f;

    /// <summary>State to enter next. Null to stay in this state.</summary>
    protected ITottleState? returnState;

    bool hasEnded;

    protected MobbiTottle tottle { get; private set; } = null!;

    protected MobbiTouchInput input { get; private set; } = null!;

    protected BaseTottleAnimator animator { get; private set; } = null!;

    /// <summary>
    /// Whether the state is currently moving the figure through the air, for example in a jump or a fall, or along with a drag, even on the
    /// ground.
    /// </summary>
    protected internal virtual bool IsAirborne => false;

    /// <summary>Whether the state ends when the figure is attached to an attach point, such as a seat.</summary>
    internal virtual bool StopsWhenAttached => IsAirborne;

    /// <summary>Whether the figure is being dragged or is about to be.</summary>
    internal bool IsDragState => this is DraggingState || returnState is DraggingState;

    /// <summary>
    /// Whether the figure must be on the ground or seated to enter the state. Such a state does not move the figure, so a figure that
    /// entered it in mid-air (see <see cref="IsAirborne"/>) would remain there.
    /// </summary>
    protected internal virtual bool RequiresGround => false;

    /// <summary>Whether the figure is still in mid-air when the state ends.</summary>
    bool EndsInAir => returnState is null ? IsAirborne : returnState is DraggingState or FallingState;

    public virtual void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator)
    {
        this.tottle = tottle;
        this.input = input;
        this.animator = animator;
        input.OnTouchOrLenientTap += HandleTouch;
        HandleEnter();
    }

    public virtual ITottleState? Update(float deltaTime)
    {
        if (returnState is null) HandleUpdate(deltaTime);
        return returnState;
    }

    public virtual void Exit()
    {
        try { HandleExit(); }
        finally
        {
            input.OnTouchOrLenientTap -= HandleTouch;
            hasEnded = true;
        }
    }

    /// <summary>Switches to another state on the next update, even if the figure is in mid-air.</summary>
    public void ExitWith(ITottleState exitState) => returnState = exitState;

    /// <summary>
    /// Whether a figure can currently enter the state. True by default. Figures can override this rule in
    /// <see cref="MobbiTottle.CanEnterState"/>.
    /// </summary>
    internal virtual bool CanBegin(MobbiTottle tottle) => true;

    /// <summary>
    /// Whether the figure can switch from this state to another one. In mid-air, it cannot enter a state that requires the ground, unless
    /// this state itself has chosen it as the next one.
    /// </summary>
    internal bool CanBeReplacedBy(ITottleState state)
    {
        bool isChosenState = state == returnState;
        bool requiresGround = state is AbstractTottleState { RequiresGround: true };
        return isChosenState || !requiresGround || !EndsInAir;
    }

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType touchType)
    {
        // The input may still notify the state of the touch that has ended it.
        if (hasEnded) return;
        switch (touchType)
        {
            case MobbiTouchInputType.Tap: HandleTap(pointer); break;
            case MobbiTouchInputType.DragBegin: HandleDragBegin(pointer); break;
            case MobbiTouchInputType.DragEnd: HandleDragEnd(pointer); break;
            case MobbiTouchInputType.LongPressBegin: HandleLongPressBegin(pointer); break;
            case MobbiTouchInputType.LongPressEnd: HandleLongPressEnd(pointer, value); break;
            case MobbiTouchInputType.ItemDraggedOn: HandleItemDraggedOn(pointer, value); break;
            case MobbiTouchInputType.ItemDraggedOff: HandleItemDraggedOff(pointer, value); break;
        }
    }

    protected abstract void HandleEnter();

    protected abstract void HandleUpdate(float deltaTime);

    protected abstract void HandleExit();

    protected virtual void HandleTap(PointerEvent? pointer) { }

    protected virtual void HandleDragBegin(PointerEvent? pointer) { }

    protected virtual void HandleDragEnd(PointerEvent? pointer) { }

    protected virtual void HandleLongPressBegin(PointerEvent? pointer) { }

    protected virtual void HandleLongPressEnd(PointerEvent? pointer, float pressTime) { }

    /// <summary>Called when an item has been placed in the figure's hand. By default, the figure raises its arm.</summary>
    /// <param name="eventValue">Hand that holds the item: a <see cref="HoldPosition"/> as a number.</param>
    protected virtual void HandleItemDraggedOn(PointerEvent? pointer, float eventValue) =>
        SetHolding(GetHand(eventValue), isHolding: true);

    /// <summary>Called when an item has been removed from the figure's hand. By default, the figure lowers its arm.</summary>
    /// <param name="eventValue">Hand that held the item: a <see cref="HoldPosition"/> as a number.</param>
    protected virtual void HandleItemDraggedOff(PointerEvent? pointer, float eventValue) =>
        SetHolding(GetHand(eventValue), isHolding: false);

    /// <summary>Returns the duration of an animator state, in seconds. Logs a warning and returns 0 if the state is unknown.</summary>
    protected float GetDuration(int animatorState)
    {
        var info = animator.GetStateInfo(animatorState, 0);
        float length = info.Length / info.Speed;
        if (float.IsFinite(length)) return length;
        Log.Warning($"[{GetType().Name}] {tottle.Name} does not know how long it takes.");
        return 0;
    }

    /// <summary>Returns the hand that the value of an item event stands for.</summary>
    protected static HoldPosition GetHand(float eventValue) => (HoldPosition)(int)eventValue;

    protected static bool IsSingleHand(HoldPosition hand) => hand is HoldPosition.LeftHand or HoldPosition.RightHand;

    /// <summary>Raises or lowers the arm for a one-handed item, or turns the holding animation for a two-handed item on or off.</summary>
    void SetHolding(HoldPosition hand, bool isHolding)
    {
        if (IsSingleHand(hand)) LiftArm(hand, isHolding ? HoldingArmHeight : 0);
        else animator.IsHoldingItem = isHolding;
    }

    /// <summary>
    /// Raises or lowers an arm of the figure, from 0 (down) to 1 (up). Has no effect for <see cref="HoldPosition.BothHands"/>.
    /// </summary>
    protected void LiftArm(HoldPosition hand, float lift)
    {
        if (hand == HoldPosition.LeftHand) animator.SetLeftArmLiftAmount(lift);
        else if (hand == HoldPosition.RightHand) animator.SetRightArmLiftAmount(lift);
    }

    /// <summary>Creates a state in which the figure turns to the camera, and then becomes idle.</summary>
    protected static ITottleState CreateTurnToCameraState(bool isHolding)
    {
        if (Camera.Main is not { } camera) return new IdleState();
        return isHolding ? new TurnToObjectWhileHoldingState(camera.Transform) : new TurnToObjectState(camera.Transform);
    }
}
