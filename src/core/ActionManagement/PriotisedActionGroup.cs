namespace Quillmark.ActionManagement;

/// <summary>Does several things at once. One of them counts for all: as soon as it ends, so has the group, and in the same way.</summary>
public class PriotisedActionGroup : ActionGroup
{
    public PriotisedActionGroup(bool canCancel, params IAction[] actions) : this(canCancel, 0, actions) { }

    /// <param name="priorityIndex">Which one counts.</param>
    public PriotisedActionGroup(bool canCancel, int priorityIndex, params IAction[] actions) : base(canCancel, actions)
    {
        actions[priorityIndex].Finished.AddListener(Succeed);
        actions[priorityIndex].Failed.AddListener(Fail);
        actions[priorityIndex].Cancelled.AddListener(Cancel);
    }
}
