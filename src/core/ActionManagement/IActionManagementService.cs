using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>Manages an action queue for each agent and runs the queued actions one after another.</summary>
public interface IActionManagementService : IUpdatable
{
    /// <summary>Adds an action to the end of the agent's queue.</summary>
    void Enqueue(IActionAgent agent, IAction action);

    /// <summary>
    /// Replaces the agent's action queue with a single action. The running action is cancelled, or finishes first if it cannot be
    /// cancelled.
    /// </summary>
    void SetAction(IActionAgent agent, IAction action);

    /// <summary>Returns the number of actions in the agent's queue, including the running one.</summary>
    int Count(IActionAgent agent);

    IEventRegister<IActionAgent, IAction> FinishedAction { get; }

    IEventRegister<IActionAgent, IAction> FailedAction { get; }
}
