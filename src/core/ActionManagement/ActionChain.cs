namespace Quillmark.ActionManagement;

/// <summary>Base class for composite actions that run their child actions one at a time.</summary>
public abstract class ActionChain : ReportingAction
{
    readonly IAction[] actions;
    int index;

    /// <summary>Creates a chain of child actions that run one after another.</summary>
    /// <param name="actions">Child actions in execution order. Must not be empty.</param>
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

    /// <summary>Starts the action chain. Its first child action starts on the next update.</summary>
    public override void Start()
    {
        index = 0;
        State = ActionState.InProgress;
    }

    /// <summary>Cancels the action chain, but does not call <c>Cancel</c> on the current child action.</summary>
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

    /// <summary>Advances to the next child action. Returns false if the current one is the last.</summary>
    protected bool TryAdvance()
    {
        if (index == actions.Length - 1) return false;
        index++;
        return true;
    }
}
