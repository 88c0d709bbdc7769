namespace Quillmark.ActionManagement;

/// <summary>Runs child actions in parallel. Succeeds when all of them have ended, even if some have failed.</summary>
public class ActionGroup(bool canCancel, params IAction[] actions) : ReportingAction(canCancel)
{
    public override void Start()
    {
        foreach (var action in actions) action.Start();
        State = ActionState.InProgress;
    }

    public override void Update()
    {
        foreach (var action in actions) action.Update();
        // A subclass may have ended the group while its actions were updated.
        if (State > ActionState.InProgress) return;
        bool isAnyInProgress = Array.Exists(actions, static action => action.State == ActionState.InProgress);
        if (!isAnyInProgress) Succeed();
    }

    public override void Cancel(bool forceCancel)
    {
        if (State == ActionState.Cancelled || !CanCancel && !forceCancel) return;
        State = ActionState.Cancelled;
        foreach (var action in actions) action.Cancel(forceCancel);
        cancelled.Trigger(forceCancel);
    }
}
