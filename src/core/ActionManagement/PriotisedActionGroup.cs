namespace Quillmark.ActionManagement;

/// <summary>Runs child actions in parallel. Ends as soon as its priority action ends, with the same result.</summary>
public class PriotisedActionGroup : ActionGroup
{
    public PriotisedActionGroup(bool canCancel, params IAction[] actions) : this(canCancel, 0, actions) { }

    /// <summary>Creates a group of parallel actions with a priority action.</summary>
    /// <param name="priorityIndex">Index of the priority action, which determines when the group ends and its result.</param>
    public PriotisedActionGroup(bool canCancel, int priorityIndex, params IAction[] actions) : base(canCancel, actions)
    {
        actions[priorityIndex].Finished.AddListener(Succeed);
        actions[priorityIndex].Failed.AddListener(Fail);
        actions[priorityIndex].Cancelled.AddListener(Cancel);
    }
}
