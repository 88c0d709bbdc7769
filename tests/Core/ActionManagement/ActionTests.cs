using Quillmark.ActionManagement;
using Action = Quillmark.ActionManagement.Action;

namespace Toybox.Core.Tests;

public sealed class ActionTests
{
    sealed class Agent : IActionAgent
    {
        public bool IsValid { get; set; } = true;
    }

    readonly List<string> told = [];

    /// <summary>Ends at its n-th update.</summary>
    Action Make(string name, int updates, ActionState end = ActionState.Success, bool canCancel = true)
    {
        int count = 0;
        return new(() => told.Add($"{name} starts"), () => ++count < updates ? ActionState.InProgress : end, canCancel);
    }

    T Hear<T>(T action) where T : IAction
    {
        action.Finished.AddListener(() => told.Add("finished"));
        action.Failed.AddListener(() => told.Add("failed"));
        action.Cancelled.AddListener(() => told.Add("cancelled"));
        return action;
    }

    /// <summary>Drives it for as long as it is under way.</summary>
    int Run(IAction action)
    {
        action.Start();
        int updates = 0;
        for (; action.State == ActionState.InProgress && updates < 20; updates++) action.Update();
        return updates;
    }

    [Fact]
    public void A_group_has_finished_with_its_last_part()
    {
        Assert.Equal(3, Run(Hear(new ActionGroup(true, Make("a", 1), Make("b", 3, ActionState.Failure)))));
        Assert.Equal(1, Run(Hear(new ActionGroup(true))));
        Assert.Equal(["a starts", "b starts", "finished", "finished"], told);
    }

    [Theory]
    [InlineData(ActionState.Success, "finished")]
    [InlineData(ActionState.Failure, "failed")]
    [InlineData(ActionState.Cancelled, "cancelled")]
    public void One_part_can_count_for_a_group_which_tells_its_end_once(ActionState end, string expected)
    {
        var group = Hear(new PriotisedActionGroup(false, 1, Make("a", 2), Make("b", 2, end)));
        Assert.Equal(2, Run(group));
        Assert.Equal(end, group.State);
        Assert.Equal([expected], told[2..]);
    }

    [Fact]
    public void A_sequence_ends_with_its_last_part_or_with_the_first_that_fails()
    {
        Run(Hear(new ActionSequence(true, Make("a", 1), Make("b", 2), Make("c", 1))));
        Assert.Equal(["a starts", "b starts", "c starts", "finished"], told);
        told.Clear();
        Run(Hear(new ActionSequence(true, Make("a", 1), Make("b", 1, ActionState.Failure), Make("c", 1))));
        Assert.Equal(["a starts", "b starts", "failed"], told);
    }

    [Fact]
    public void A_selector_tries_until_one_succeeds()
    {
        Run(Hear(new ActionSelector(true, Make("a", 1, ActionState.Failure), Make("b", 1), Make("c", 1))));
        Assert.Equal(["a starts", "b starts", "finished"], told);
        told.Clear();
        Run(Hear(new ActionSelector(true, Make("a", 1, ActionState.Failure), Make("b", 1, ActionState.Failure))));
        Assert.Equal(["a starts", "b starts", "failed"], told);
    }

    [Fact]
    public void What_cannot_be_cancelled_must_be_forced()
    {
        var group = Hear(new ActionGroup(false, Hear(Make("a", 9, canCancel: false))));
        group.Start();
        group.Cancel(false);
        Assert.Equal(ActionState.InProgress, group.State);
        group.Cancel(true);
        Assert.Equal(ActionState.Cancelled, group.State);
        Assert.Equal(["cancelled", "cancelled"], told[1..]);
    }

    [Fact]
    public void An_agent_does_one_thing_after_the_other()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.FinishedAction.AddListener((_, _) => told.Add("finished"));
        service.FailedAction.AddListener((_, _) => told.Add("failed"));
        Assert.Equal(0, service.Count(agent));
        // A group whose part decides for it, something that gives up by itself, and something that fails.
        service.Enqueue(agent, new PriotisedActionGroup(true, Make("a", 1)));
        service.Enqueue(agent, Make("b", 1, ActionState.Cancelled));
        service.Enqueue(agent, Make("c", 1, ActionState.Failure));
        service.Enqueue(agent, new ActionSelector(true, Make("d", 1)));
        for (int i = 0; i < 12; i++) service.Update();
        Assert.Equal(["a starts", "finished", "b starts", "c starts", "failed", "d starts", "finished"], told);
        Assert.Equal(0, service.Count(agent));
    }

    [Fact]
    public void A_new_task_replaces_all_but_what_cannot_be_cancelled()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.Enqueue(agent, Hear(Make("a", 9)));
        service.Enqueue(agent, Make("b", 9));
        service.Update();
        service.SetAction(agent, Make("c", 2, canCancel: false));
        Assert.Equal((1, "cancelled"), (service.Count(agent), told[^1]));
        service.Update();
        service.Enqueue(agent, Make("d", 9));
        service.SetAction(agent, Make("e", 9));
        Assert.Equal(2, service.Count(agent));
        for (int i = 0; i < 3; i++) service.Update();
        Assert.Equal(["a starts", "cancelled", "c starts", "e starts"], told);
    }

    [Fact]
    public void An_agent_that_can_act_no_longer_drops_everything()
    {
        var service = new ActionManagementService();
        var agent = new Agent();
        service.Enqueue(agent, Hear(Make("a", 9, canCancel: false)));
        service.Enqueue(agent, Make("b", 9));
        service.Update();
        agent.IsValid = false;
        service.Update();
        Assert.Equal(0, service.Count(agent));
        Assert.Equal(["a starts", "cancelled"], told);
    }

    [Fact]
    public void An_agent_may_join_while_others_act()
    {
        var service = new ActionManagementService();
        service.FinishedAction.AddListener((_, _) => service.Enqueue(new Agent(), Make("late", 9)));
        service.Enqueue(new Agent(), Make("a", 1));
        for (int i = 0; i < 3; i++) service.Update();
        Assert.Equal(["a starts", "late starts"], told);
    }
}
