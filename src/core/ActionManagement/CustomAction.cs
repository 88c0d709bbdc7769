using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>
/// Base class for custom actions that run over several frames. Override <see cref="CustomStart"/> and <see cref="CustomUpdate"/>.
/// </summary>
public abstract class CustomAction : IAction
{
    readonly Action action;

    protected CustomAction(bool canCancel) => action = new(CustomStart, CustomUpdate, canCancel);

    public virtual ActionState State => action.State;

    public virtual bool CanCancel => action.CanCancel;

    public virtual IEventRegister Finished => action.Finished;

    public virtual IEventRegister Failed => action.Failed;

    public virtual IEventRegister<bool> Cancelled => action.Cancelled;

    public virtual void Start() => action.Start();

    public virtual void Cancel(bool forceCancel) => action.Cancel(forceCancel);

    public virtual void Update() => action.Update();

    protected abstract void CustomStart();

    /// <summary>Updates the action once per frame and returns its new state.</summary>
    protected abstract ActionState CustomUpdate();
}
