namespace Quillmark.ActionManagement;

/// <summary>Action that runs over several frames and whose behaviour is defined by callbacks.</summary>
/// <param name="start">Called once, when the action starts.</param>
/// <param name="update">Called in every update. Returns the new state of the action.</param>
public class Action(System.Action? start, Func<ActionState> update, bool canCancel) : ReportingAction(canCancel)
{
    public override void Start()
    {
        State = ActionState.InProgress;
        start?.Invoke();
    }

    public override void Update()
    {
        State = update();
        if (State == ActionState.Success) finished.Trigger();
        else if (State == ActionState.Failure) failed.Trigger();
        // The event argument is true, as for a forced cancellation: the action has already ended and cannot refuse.
        else if (State == ActionState.Cancelled) cancelled.Trigger(true);
    }
}
