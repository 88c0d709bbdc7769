using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>
/// Action that runs over several frames: started once, then updated every frame until its <c>State</c> shows that it has ended.
/// </summary>
public interface IAction : IUpdatable
{
    ActionState State { get; }

    bool CanCancel { get; }

    IEventRegister Finished { get; }

    IEventRegister Failed { get; }

    /// <summary>Raised when the action is cancelled. The argument is true if the cancellation was forced.</summary>
    IEventRegister<bool> Cancelled { get; }

    void Start();

    /// <summary>Cancels the action.</summary>
    /// <param name="forceCancel">Cancels the action even if <see cref="CanCancel"/> is false.</param>
    void Cancel(bool forceCancel);
}
