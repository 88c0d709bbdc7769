namespace Quillmark.ActionManagement;

/// <summary>Has several things to do, one at a time.</summary>
public abstract class ActionChain : ReportingAction
{
    readonly IAction[] actions;
    int index;

    /// <param name="actions">At least one.</param>
    protected ActionChain(bool canCancel, IAction[] actions) : base(canCancel)
    {
        this.actions = actions;
        foreach (var action in actions)
        {
            action.Finished.AddListener(HandleFinished);
            action.Failed.AddListener(HandleFailed);
            action.Cancelled.AddListener(Cancel);
        }
    }

    protected IAction Current => actions[index];

    /// <summary>The first one is started with the next update.</summary>
    public override void Start() => (index, State) = (0, ActionState.InProgress);

    /// <summary>The one that is under way is not told.</summary>
    public override void Cancel(bool forceCancel)
    {
        if (CanCancel || forceCancel) State = ActionState.Cancelled;
        base.Cancel(forceCancel);
    }

    public override void Update()
    {
        if (Current.State == ActionState.Idle) Current.Start();
        else Current.Update();
    }

    protected abstract void HandleFinished();

    protected abstract void HandleFailed();

    /// <summary>Goes on to the next one; false if this was the last.</summary>
    protected bool Advance()
    {
        if (index == actions.Length - 1) return false;
        index++;
        return true;
    }
}
