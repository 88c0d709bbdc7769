namespace Mobbi.SummerAdventure;

/// <summary>State in which the conga dancer steps to one side.</summary>
/// <param name="sideParameter">Hash of the animator parameter that selects the step to the left or to the right.</param>
abstract class CongaState(int sideParameter) : AbstractTottleState
{
    static readonly int isDancing = Animator.Hash("IsDancing");

    protected override void HandleEnter()
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = false;
        tottle.CanLookAround = false;
        animator.SetBool(isDancing, true);
        animator.SetBool(sideParameter, true);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        animator.SetBool(isDancing, false);
        animator.SetBool(sideParameter, false);
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
}

/// <summary>State in which the conga dancer steps to the left.</summary>
sealed class CongaLeftState() : CongaState(isCongaLeftBool)
{
    static readonly int isCongaLeftBool = Animator.Hash("IsCongaLeft");
}

/// <summary>State in which the conga dancer steps to the right.</summary>
sealed class CongaRightState() : CongaState(isCongaRightBool)
{
    static readonly int isCongaRightBool = Animator.Hash("IsCongaRight");
}
