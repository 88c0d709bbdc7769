using Quillmark.ActionManagement;
using Action = Quillmark.ActionManagement.Action;

namespace Toybox.Core.Tests;

/// <summary>Test helper that creates actions, and records their starts and results.</summary>
sealed class ActionLog
{
    public readonly List<string> events = [];

    /// <summary>Creates an action that takes the given number of updates, and then ends with the given result.</summary>
    public Action Create(string name, int updates, ActionState result = ActionState.Success, bool canCancel = true)
    {
        int count = 0;
        return new(() => events.Add($"{name} starts"), Update, canCancel);

        ActionState Update()
        {
            count++;
            return count < updates ? ActionState.InProgress : result;
        }
    }

    /// <summary>Logs whether an action finishes, fails or is cancelled. Returns the same action.</summary>
    public T Record<T>(T action) where T : IAction
    {
        action.Finished.AddListener(() => events.Add("finished"));
        action.Failed.AddListener(() => events.Add("failed"));
        action.Cancelled.AddListener(() => events.Add("cancelled"));
        return action;
    }

    /// <summary>Starts an action, and updates it until it ends, at most 20 times. Returns the number of updates.</summary>
    public static int Run(IAction action)
    {
        action.Start();
        int updates = 0;
        while (action.State == ActionState.InProgress && updates < 20)
        {
            action.Update();
            updates++;
        }
        return updates;
    }
}
