namespace Quillmark.ActionManagement;

/// <summary>An action of its own, made from what it does at its start and in each frame.</summary>
/// <param name="update">Tells how far it is.</param>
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
        // It has happened already, so nobody can refuse.
        else if (State == ActionState.Cancelled) cancelled.Trigger(true);
    }
}
