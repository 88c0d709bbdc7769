namespace Quillmark.ActionManagement;

/// <summary>Runs several actions at the same time and ends together with one of them, with the same result.</summary>
public class PriotisedActionGroup : ActionGroup
{
    public PriotisedActionGroup(bool canCancel, params IAction[] actions) : this(canCancel, 0, actions) { }

    /// <summary>Creates a group whose result is that of the action at the given index.</summary>
    /// <param name="priorityIndex">Index of the action whose result the group takes over.</param>
    public PriotisedActionGroup(bool canCancel, int priorityIndex, params IAction[] actions) : base(canCancel, actions)
    {
        actions[priorityIndex].Finished.AddListener(Succeed);
        actions[priorityIndex].Failed.AddListener(Fail);
        actions[priorityIndex].Cancelled.AddListener(Cancel);
    }
}
