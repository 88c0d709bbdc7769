using Quillmark.ActionManagement;
using Action = Quillmark.ActionManagement.Action;

namespace Toybox.Core.Tests;

public sealed class ActionTests
{
    sealed class Agent : IActionAgent
    {
        public bool IsValid { get; set; } = true;
    }

    readonly List<string> events = [];

    /// <summary>Creates an action that stays in progress for the given number of updates, and then returns the given result.</summary>
    Action CreateAction(string name, int updates, ActionState result = ActionState.Success, bool canCancel = true)
    {
        int count = 0;
        return new(() => events.Add($"{name} starts"), Update, canCancel);

        ActionState Update()
        {
            count++;
            return count < updates ? ActionState.InProgress : result;
        }
    }

    T LogEvents<T>(T action) where T : IAction
    {
        action.Finished.AddListener(() => events.Add("finished"));
        action.Failed.AddListener(() => events.Add("failed"));
        action.Cancelled.AddListener(() => events.Add("cancelled"));
        return action;
    }

    /// <summary>Starts an action and updates it until it ends. Returns the number of updates, which is at most 20.</summary>
    int Run(IAction action)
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

    [Fact]
    public void Group_finishes_when_all_its_actions_have_ended()
    {
        var group = new ActionGroup(canCancel: true, CreateAction("a", updates: 1), CreateAction("b", updates: 3, ActionState.Failure));

        Assert.Equal(3, Run(LogEvents(group)));
        Assert.Equal(["a starts", "b starts", "finished"], events);
    }

    [Fact]
    public void Empty_group_finishes_with_its_first_update()
    {
        Assert.Equal(1, Run(LogEvents(new ActionGroup(canCancel: true))));
        Assert.Equal(["finished"], events);
    }

    [Theory]
    [InlineData(ActionState.Success, "finished")]
    [InlineData(ActionState.Failure, "failed")]
    [InlineData(ActionState.Cancelled, "cancelled")]
    public void Prioritised_action_determines_the_result_of_its_group(ActionState result, string expected)
    {
        var prioritised = CreateAction("b", updates: 2, result);
        var group = LogEvents(new PriotisedActionGroup(canCancel: false, 1, CreateAction("a", updates: 2), prioritised));
        Assert.Equal(2, Run(group));
        Assert.Equal(result, group.State);
        Assert.Equal([expected], events[2..]);
    }

    [Fact]
    public void Sequence_finishes_with_its_last_action()
    {
        Action[] actions = [CreateAction("a", updates: 1), CreateAction("b", updates: 2), CreateAction("c", updates: 1)];
        Run(LogEvents(new ActionSequence(canCancel: true, actions)));

        Assert.Equal(["a starts", "b starts", "c starts", "finished"], events);
    }

    [Fact]
    public void Sequence_fails_with_the_first_failure()
    {
        var failure = CreateAction("b", updates: 1, ActionState.Failure);
        Run(LogEvents(new ActionSequence(canCancel: true, CreateAction("a", updates: 1), failure, CreateAction("c", updates: 1))));

        Assert.Equal(["a starts", "b starts", "failed"], events);
    }

    [Fact]
    public void Selector_finishes_with_the_first_success()
    {
        var failure = CreateAction("a", updates: 1, ActionState.Failure);
        Run(LogEvents(new ActionSelector(canCancel: true, failure, CreateAction("b", updates: 1), CreateAction("c", updates: 1))));

        Assert.Equal(["a starts", "b starts", "finished"], events);
    }

    [Fact]
    public void Selector_fails_if_all_its_actions_fail()
    {
        Action[] failures = [CreateAction("a", updates: 1, ActionState.Failure), CreateAction("b", updates: 1, ActionState.Failure)];
        Run(LogEvents(new ActionSelector(canCancel: true, failures)));

        Assert.Equal(["a starts", "b starts", "failed"], events);
    }

    [Fact]
    public void Action_that_cannot_be_cancelled_can_be_forced_to_end()
    {
        var group = LogEvents(new ActionGroup(canCancel: false, LogEvents(CreateAction("a", updates: 9, canCancel: false))));
        group.Start();
        group.Cancel(false);
        Assert.Equal(ActionState.InProgress, group.State);

        group.Cancel(true);
        Assert.Equal(ActionState.Cancelled, group.State);
        Assert.Equal(["cancelled", "cancelled"], events[1..]);
    }

    [Fact]
    public void Agent_runs_its_actions_one_after_the_other()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        Assert.Equal(0, service.Count(agent));

        service.Enqueue(agent, new PriotisedActionGroup(canCancel: true, CreateAction("a", updates: 1)));
        service.Enqueue(agent, CreateAction("b", updates: 1));
        service.Enqueue(agent, new ActionSelector(canCancel: true, CreateAction("c", updates: 1)));
        for (int i = 0; i < 12; i++) service.Update();

        Assert.Equal(["a starts", "b starts", "c starts"], events);
        Assert.Equal(0, service.Count(agent));
    }

    [Fact]
    public void Service_reports_finished_and_failed_actions_but_no_cancelled_ones()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.FinishedAction.AddListener((_, _) => events.Add("finished"));
        service.FailedAction.AddListener((_, _) => events.Add("failed"));

        service.Enqueue(agent, CreateAction("a", updates: 1, ActionState.Cancelled));
        service.Enqueue(agent, CreateAction("b", updates: 1, ActionState.Failure));
        service.Enqueue(agent, CreateAction("c", updates: 1));
        for (int i = 0; i < 12; i++) service.Update();

        Assert.Equal(["a starts", "b starts", "failed", "c starts", "finished"], events);
    }

    [Fact]
    public void SetAction_replaces_all_actions_that_can_be_cancelled()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.Enqueue(agent, LogEvents(CreateAction("a", updates: 9)));
        service.Enqueue(agent, CreateAction("b", updates: 9));
        service.Update();
        service.SetAction(agent, CreateAction("c", updates: 2, canCancel: false));
        Assert.Equal(1, service.Count(agent));
        Assert.Equal("cancelled", events[^1]);

        service.Update();
        service.Enqueue(agent, CreateAction("d", updates: 9));
        service.SetAction(agent, CreateAction("e", updates: 9));
        Assert.Equal(2, service.Count(agent));

        for (int i = 0; i < 3; i++) service.Update();
        Assert.Equal(["a starts", "cancelled", "c starts", "e starts"], events);
    }

    [Fact]
    public void Invalid_agent_loses_all_its_actions()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.Enqueue(agent, LogEvents(CreateAction("a", updates: 9, canCancel: false)));
        service.Enqueue(agent, CreateAction("b", updates: 9));
        service.Update();
        agent.IsValid = false;
        service.Update();

        Assert.Equal(0, service.Count(agent));
        Assert.Equal(["a starts", "cancelled"], events);
    }

    [Fact]
    public void Action_can_be_added_while_another_one_ends()
    {
        var service = new ActionManagementService();
        service.FinishedAction.AddListener((_, _) => service.Enqueue(new Agent(), CreateAction("late", updates: 9)));
        service.Enqueue(new Agent(), CreateAction("a", updates: 1));
        for (int i = 0; i < 3; i++) service.Update();

        Assert.Equal(["a starts", "late starts"], events);
    }
}
