namespace Quillmark.ActionManagement;

/// <summary>Does several things at once, and has finished when none is under way any longer, however they have ended.</summary>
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
        // One of them may have decided for all already.
        if (State <= ActionState.InProgress && !Array.Exists(actions, static action => action.State == ActionState.InProgress)) Succeed();
    }

    public override void Cancel(bool forceCancel)
    {
        if (State == ActionState.Cancelled || !CanCancel && !forceCancel) return;
        State = ActionState.Cancelled;
        foreach (var action in actions) action.Cancel(forceCancel);
        cancelled.Trigger(forceCancel);
    }
}
