using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <summary>Lets each agent do one thing after the other.</summary>
public interface IActionManagementService : IUpdatable
{
    /// <summary>To be done after all that the agent has to do already.</summary>
    void Enqueue(IActionAgent agent, IAction action);

    /// <summary>To be done in place of all that; only what is under way and cannot be cancelled comes to its end first.</summary>
    void SetAction(IActionAgent agent, IAction action);

    /// <summary>How much the agent has to do, with what is under way.</summary>
    int Count(IActionAgent agent);

    IEventRegister<IActionAgent, IAction> FinishedAction { get; }

    IEventRegister<IActionAgent, IAction> FailedAction { get; }
}
