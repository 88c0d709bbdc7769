namespace Mobbi.Tottle.States;

/// <summary>Base class for states in which a figure plays an animation once. Dragging the figure interrupts it.</summary>
public abstract class OneShotState : AbstractPlayThroughState
{
    protected OneShotState(ITottleState? nextState) => this.nextState = nextState;

    protected override void HandleExit() { }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(tottle.NewDraggingState());

    /// <summary>Plays the animation of the state. The figure does not look around during the animation.</summary>
    /// <param name="animatorState">Hash of the animator state that determines the duration.</param>
    /// <param name="startAnimation">Triggers the animation.</param>
    protected void PlayAnimation(int animatorState, Action startAnimation)
    {
        duration = GetDuration(animatorState);
        startAnimation();
        tottle.CanLookAround = false;
    }
}
