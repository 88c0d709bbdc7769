namespace Quillmark.ActionManagement;

/// <summary>Runs several actions in parallel. The group ends when its priority action ends, and has the same result.</summary>
public class PriotisedActionGroup : ActionGroup
{
    public PriotisedActionGroup(bool canCancel, params IAction[] actions) : this(canCancel, 0, actions) { }

    /// <summary>Creates a group of parallel actions with a priority action.</summary>
    /// <param name="priorityIndex">Index of the priority action, which decides when the group ends and with which result.</param>
    public PriotisedActionGroup(bool canCancel, int priorityIndex, params IAction[] actions) : base(canCancel, actions)
    {
        actions[priorityIndex].Finished.AddListener(Succeed);
        actions[priorityIndex].Failed.AddListener(Fail);
        actions[priorityIndex].Cancelled.AddListener(Cancel);
    }
}
