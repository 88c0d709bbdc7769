using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>Base class for actions that raise an event when they finish, fail or are cancelled.</summary>
public abstract class ReportingAction(bool canCancel) : IAction
{
    /// <summary>Raised when the action is cancelled. The argument is true if the cancellation was forced.</summary>
    protected readonly EventSlot<bool> cancelled = new();
    protected readonly EventSlot finished = new();
    protected readonly EventSlot failed = new();

    public virtual ActionState State { get; protected set; }

    public virtual bool CanCancel => canCancel;

    public virtual IEventRegister Finished => finished;

    public virtual IEventRegister Failed => failed;

    public virtual IEventRegister<bool> Cancelled => cancelled;

    public abstract void Start();

    public virtual void Cancel(bool forceCancel)
    {
        if (CanCancel || forceCancel) cancelled.Trigger(forceCancel);
    }

    public abstract void Update();

    protected void Succeed()
    {
        State = ActionState.Success;
        finished.Trigger();
    }

    protected void Fail()
    {
        State = ActionState.Failure;
        failed.Trigger();
    }
}
