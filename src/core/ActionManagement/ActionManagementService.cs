using Quillmark.Events;

namespace Quillmark.ActionManagement;

/// <inheritdoc/>
public class ActionManagementService : IActionManagementService
{
    readonly OrderedDictionary<IActionAgent, List<IAction>> enqueuedActions = [];
    readonly EventSlot<IActionAgent, IAction> finishedAction = new();
    readonly EventSlot<IActionAgent, IAction> failureAction = new();

    public IEventRegister<IActionAgent, IAction> FinishedAction => finishedAction;

    public IEventRegister<IActionAgent, IAction> FailedAction => failureAction;

    public void Enqueue(IActionAgent agent, IAction action)
    {
        if (!enqueuedActions.TryGetValue(agent, out var queue))
        {
            queue = [];
            enqueuedActions[agent] = queue;
        }
        action.Finished.AddListener(() => End(agent, action, finishedAction));
        action.Failed.AddListener(() => End(agent, action, failureAction));
        queue.Add(action);
    }

    public void SetAction(IActionAgent agent, IAction action)
    {
        if (enqueuedActions.TryGetValue(agent, out var queue) && queue.Count > 0) CancelAll(queue);
        Enqueue(agent, action);
    }

    public int Count(IActionAgent agent) => enqueuedActions.TryGetValue(agent, out var queue) ? queue.Count : 0;

    public void Update()
    {
        // Agents that are added during this loop are first updated in the next frame.
        int count = enqueuedActions.Count;
        for (int i = 0; i < count; i++)
        {
            var (agent, queue) = enqueuedActions.GetAt(i);
            if (queue.Count == 0) continue;
            var head = queue[0];
            if (!agent.IsValid)
            {
                queue.Clear();
                head.Cancel(forceCancel: true);
            }
            else if (head.State == ActionState.Idle) head.Start();
            else if (head.State == ActionState.InProgress) head.Update();
            // An action that ends without raising an event is still in the queue.
            else queue.RemoveAt(0);
        }
    }

    // Removes all actions, except a current one that cannot be cancelled.
    static void CancelAll(List<IAction> queue)
    {
        var head = queue[0];
        if (head.CanCancel)
        {
            queue.Clear();
            head.Cancel(forceCancel: false);
        }
        else queue.RemoveRange(1, queue.Count - 1);
    }

    // An action may raise its event again after it was removed from the queue. Only the first event is forwarded.
    void End(IActionAgent agent, IAction action, EventSlot<IActionAgent, IAction> ended)
    {
        if (enqueuedActions[agent].Remove(action)) ended.Trigger(agent, action);
    }
}
