namespace Quillmark.ActionManagement;

/// <summary>Action that is defined by a callback for its start and one for each update.</summary>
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
        // Reported as forced: the action has already ended, so the cancellation cannot be refused.
        else if (State == ActionState.Cancelled) cancelled.Trigger(true);
    }
}
