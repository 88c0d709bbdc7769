namespace Mobbi.SummerAdventure;

/// <summary>Base class for the states of a conga dancer that steps to the left or right.</summary>
/// <param name="sideParameter">Hash of the animator parameter for the step to that side.</param>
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

/// <summary>State of a conga dancer that steps to the left.</summary>
sealed class CongaLeftState() : CongaState(isCongaLeftBool)
{
    static readonly int isCongaLeftBool = Animator.Hash("IsCongaLeft");
}

/// <summary>State of a conga dancer that steps to the right.</summary>
sealed class CongaRightState() : CongaState(isCongaRightBool)
{
    static readonly int isCongaRightBool = Animator.Hash("IsCongaRight");
}
