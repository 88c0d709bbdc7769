using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>Something that takes a while: started once, then updated in every frame until it tells how it has ended.</summary>
public interface IAction : IUpdatable
{
    ActionState State { get; }

    bool CanCancel { get; }

    IEventRegister Finished { get; }

    IEventRegister Failed { get; }

    /// <summary>Tells whether it was forced.</summary>
    IEventRegister<bool> Cancelled { get; }

    void Start();

    /// <param name="forceCancel">Also if it cannot be cancelled.</param>
    void Cancel(bool forceCancel);
}
