using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

public sealed class ActionAgentTests
{
    readonly ActionLog log = new();
    readonly ActionManagementService service = new();
    readonly Agent agent = new();

    [Fact]
    public void Agent_runs_its_actions_one_after_the_other()
    {
        Assert.Equal(0, service.Count(agent));

        service.Enqueue(agent, new PriotisedActionGroup(canCancel: true, log.Create("a", updates: 1)));
        service.Enqueue(agent, log.Create("b", updates: 1));
        service.Enqueue(agent, new ActionSelector(canCancel: true, log.Create("c", updates: 1)));
        for (int i = 0; i < 12; i++) service.Update();

        Assert.Equal(["a starts", "b starts", "c starts"], log.events);
        Assert.Equal(0, service.Count(agent));
    }

    [Fact]
    public void Service_reports_finished_and_failed_actions_but_no_cancelled_ones()
    {
        service.FinishedAction.AddListener((_, _) => log.events.Add("finished"));
        service.FailedAction.AddListener((_, _) => log.events.Add("failed"));

        service.Enqueue(agent, log.Create("a", updates: 1, ActionState.Cancelled));
        service.Enqueue(agent, log.Create("b", updates: 1, ActionState.Failure));
        service.Enqueue(agent, log.Create("c", updates: 1));
        for (int i = 0; i < 12; i++) service.Update();

        Assert.Equal(["a starts", "b starts", "failed", "c starts", "finished"], log.events);
    }

    [Fact]
    public void Action_can_be_added_while_another_one_ends()
    {
        service.FinishedAction.AddListener((_, _) => service.Enqueue(new Agent(), log.Create("late", updates: 9)));
        service.Enqueue(new Agent(), log.Create("a", updates: 1));
        for (int i = 0; i < 3; i++) service.Update();

        Assert.Equal(["a starts", "late starts"], log.events);
    }
}
