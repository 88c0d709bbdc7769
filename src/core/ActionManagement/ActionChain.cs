namespace Quillmark.ActionManagement;

/// <summary>Base class for actions that run a list of child actions one at a time.</summary>
public abstract class ActionChain : ReportingAction
{
    readonly IAction[] actions;
    int index;

    /// <summary>Creates a chain that runs child actions one after the other.</summary>
    /// <param name="actions">Child actions in the order in which they run. At least one is required.</param>
    protected ActionChain(bool canCancel, IAction[] actions) : base(canCancel)
    {
        this.actions = actions;
        foreach (var action in actions)
        {
            action.Finished.AddListener(HandleActionFinished);
            action.Failed.AddListener(HandleActionFailed);
            action.Cancelled.AddListener(Cancel);
        }
    }

    protected IAction Current => actions[index];

    /// <summary>Marks the chain of actions as in progress. The next update starts the first child action.</summary>
    public override void Start()
    {
        index = 0;
        State = ActionState.InProgress;
    }

    /// <summary>Cancels the chain of actions. The current child action is not notified.</summary>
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

    protected abstract void HandleActionFinished();

    protected abstract void HandleActionFailed();

    /// <summary>Makes the next child action of the chain the current one. Returns false if there is none.</summary>
    protected bool TryAdvance()
    {
        if (index == actions.Length - 1) return false;
        index++;
        return true;
    }
}
