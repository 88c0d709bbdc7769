namespace Mobbi.Tottle.States;

/// <summary>The base of what plays one movement, from which a finger may take the figure away.</summary>
public abstract class OneShotState : AbstractPlayThroughState
{
    protected OneShotState(ITottleState? nextState) => this.nextState = nextState;

    protected override void HandleExit() { }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());

    /// <param name="movement">The state of the animator that it lasts as long as.</param>
    /// <param name="start">Asks the animator for it.</param>
    protected void Play(int movement, Action start)
    {
        duration = DurationOf(movement);
        start();
        tottle.head.CanLookAround = false;
    }
}
