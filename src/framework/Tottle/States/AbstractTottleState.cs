using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>
/// The base of all that figures do. It hears of touches for as long as it lasts; once it has chosen what comes next, it does nothing more.
/// Its figure steps it once a frame, so states count their time themselves: a routine would run on when a finger has ended the state.
/// </summary>
public abstract class AbstractTottleState : ITottleState
{
    /// <summary>What comes next, as soon as that is known.</summary>
    protected ITottleState? returnState;

    bool hasEnded;

    protected MobbiTottle tottle { get; private set; } = null!;

    protected MobbiTouchInput input { get; private set; } = null!;

    protected BaseTottleAnimator animator { get; private set; } = null!;

    /// <summary>It takes its figure through the air or along with a finger, and has not arrived yet.</summary>
    protected internal virtual bool IsUnderWay => false;

    /// <summary>A finger has its figure, or is about to have it.</summary>
    internal bool IsDragState => this is DraggingState || returnState is DraggingState;

    /// <summary>
    /// It is done where one stands or sits, such as a gesture, and moves its figure nowhere. Nobody who is under way begins it: he would
    /// hang in the air for good.
    /// </summary>
    protected internal virtual bool RequiresGround => false;

    public virtual void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator)
    {
        this.tottle = tottle;
        this.input = input;
        this.animator = animator;
        input.OnPlainTouch += HandleTouch;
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
            input.OnPlainTouch -= HandleTouch;
            hasEnded = true;
        }
    }

    /// <summary>Ends it with the next update, also under way.</summary>
    public void ExitWith(ITottleState exitState) => returnState = exitState;

    /// <summary>Whether others may put something in its place. What it has chosen itself always comes.</summary>
    internal bool CanBeReplacedBy(ITottleState state) => state == returnState || state is not AbstractTottleState { RequiresGround: true }
        || (returnState is null ? !IsUnderWay : returnState is not (DraggingState or FallingState));

    public void HandleTouch(PointerEvent? touchData, float value, MobbiTouchInputType touchType)
    {
        // It may be told of the very touch that has ended it.
        if (hasEnded) return;
        switch (touchType)
        {
            case MobbiTouchInputType.Tap: HandleTap(touchData); break;
            case MobbiTouchInputType.DragBegin: HandleDragBegin(touchData); break;
            case MobbiTouchInputType.DragEnd: HandleDragEnd(touchData); break;
            case MobbiTouchInputType.LongPressBegin: HandleLongPressBegin(touchData); break;
            case MobbiTouchInputType.LongPressEnd: HandleLongPressEnd(touchData, value); break;
            case MobbiTouchInputType.ItemDraggedOn: HandleItemDraggedOn(touchData, value); break;
            case MobbiTouchInputType.ItemDraggedOff: HandleItemDraggedOff(touchData, value); break;
        }
    }

    protected abstract void HandleEnter();

    protected abstract void HandleUpdate(float deltaTime);

    protected abstract void HandleExit();

    protected virtual void HandleTap(PointerEvent? touchData) { }

    protected virtual void HandleDragBegin(PointerEvent? touchData) { }

    protected virtual void HandleDragEnd(PointerEvent? touchData) { }

    protected virtual void HandleLongPressBegin(PointerEvent? touchData) { }

    protected virtual void HandleLongPressEnd(PointerEvent? touchData, float pressTime) { }

    /// <summary>The arm that holds it now comes up.</summary>
    /// <param name="eventValue">The hand that has taken something: a <see cref="HoldPosition"/>.</param>
    protected virtual void HandleItemDraggedOn(PointerEvent? touchData, float eventValue) => Hold(eventValue);

    /// <summary>The arm that has held it comes down.</summary>
    /// <param name="eventValue">The hand that has lost something: a <see cref="HoldPosition"/>.</param>
    protected virtual void HandleItemDraggedOff(PointerEvent? touchData, float eventValue) => LetGo(eventValue);

    /// <summary>How long a state of the animator lasts. An unknown one takes no time, so that nobody waits for its end.</summary>
    protected float DurationOf(int animatorState)
    {
        var info = animator.GetStateInfo(animatorState, 0);
        float length = info.Length / info.Speed;
        if (float.IsFinite(length)) return length;
        Log.Warning($"[{GetType().Name}] {tottle.Name} does not know how long it takes.");
        return 0;
    }

    /// <summary>Lifts the arm whose hand has taken something, or both arms around what is held with both.</summary>
    protected void Hold(float hand, float lift = .5f)
    {
        if (!LiftArm(hand, lift)) animator.IsHoldingItem = true;
    }

    /// <summary>Lowers what <see cref="Hold"/> has lifted.</summary>
    protected void LetGo(float hand)
    {
        if (!LiftArm(hand, 0)) animator.IsHoldingItem = false;
    }

    /// <returns>False if it takes both hands; those stay as they are.</returns>
    protected bool LiftArm(float hand, float lift)
    {
        switch ((HoldPosition)(int)hand)
        {
            case HoldPosition.LeftHand: animator.SetLeftArmLiftAmount(lift); return true;
            case HoldPosition.RightHand: animator.SetRightArmLiftAmount(lift); return true;
            default: return false;
        }
    }

    /// <summary>Lets the figure face its viewer before it idles.</summary>
    protected static ITottleState TurnToCamera(bool whileHolding) =>
        Camera.Main is not { Transform: var viewer } ? new IdleState()
        : whileHolding ? new TurnToObjectWhileHoldingState(viewer) : new TurnToObjectState(viewer);
}
