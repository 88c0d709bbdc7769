namespace Quillmark.ActionManagement;

/// <summary>Callback-driven action that runs over several frames.</summary>
/// <param name="start">Called once, when the action starts. May be null.</param>
/// <param name="update">Called on every update. Returns the new state of the action.</param>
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
