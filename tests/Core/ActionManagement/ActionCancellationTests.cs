using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

public sealed class ActionCancellationTests
{
    readonly ActionLog log = new();
    readonly ActionManagementService service = new();
    readonly Agent agent = new();

    [Fact]
    public void SetAction_replaces_all_actions_that_can_be_cancelled()
    {
        service.Enqueue(agent, log.Record(log.Create("a", updates: 9)));
        service.Enqueue(agent, log.Create("b", updates: 9));
        service.Update();
        service.SetAction(agent, log.Create("c", updates: 2, canCancel: false));
        Assert.Equal(1, service.Count(agent));
        Assert.Equal("cancelled", log.events[^1]);

        service.Update();
        service.Enqueue(agent, log.Create("d", updates: 9));
        service.SetAction(agent, log.Create("e", updates: 9));
        Assert.Equal(2, service.Count(agent));

        for (int i = 0; i < 3; i++) service.Update();
        Assert.Equal(["a starts", "cancelled", "c starts", "e starts"], log.events);
    }

    [Fact]
    public void Invalid_agent_loses_all_its_actions()
    {
        service.Enqueue(agent, log.Record(log.Create("a", updates: 9, canCancel: false)));
        service.Enqueue(agent, log.Create("b", updates: 9));
        service.Update();
        agent.IsValid = false;
        service.Update();

        Assert.Equal(0, service.Count(agent));
        Assert.Equal(["a starts", "cancelled"], log.events);
    }

    [Fact]
    public void Action_that_cannot_be_cancelled_can_be_forced_to_end()
    {
        var group = log.Record(new ActionGroup(canCancel: false, log.Record(log.Create("a", updates: 9, canCancel: false))));
        group.Start();
        group.Cancel(false);
        Assert.Equal(ActionState.InProgress, group.State);

        group.Cancel(true);
        Assert.Equal(ActionState.Cancelled, group.State);
        Assert.Equal(["cancelled", "cancelled"], log.events[1..]);
    }
}
