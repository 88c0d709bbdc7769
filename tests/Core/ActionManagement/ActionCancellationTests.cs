using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

public sealed class ActionCancellationTests
{
    // Duration of an action that is still running at the end of the test, in updates.
    const int Endless = 9;

    readonly ActionLog log = new();
    readonly ActionManagementService service = new();
    readonly Agent agent = new();

    [Fact]
    public void New_action_replaces_all_that_can_be_cancelled()
    {
        service.Enqueue(agent, log.Record(log.Create("current", Endless)));
        service.Enqueue(agent, log.Create("waiting", Endless));
        service.Update();

        service.SetAction(agent, log.Create("new", Endless));
        Assert.Equal(1, service.Count(agent));
        Assert.Equal(["current starts", "cancelled"], log.events);

        service.Update();
        Assert.Equal(["current starts", "cancelled", "new starts"], log.events);
    }

    [Fact]
    public void New_action_waits_for_one_that_cannot_be_cancelled()
    {
        service.Enqueue(agent, log.Create("current", updates: 2, canCancel: false));
        service.Update();
        service.Enqueue(agent, log.Create("waiting", Endless));

        service.SetAction(agent, log.Create("new", Endless));
        Assert.Equal(2, service.Count(agent));
        Assert.Equal(["current starts"], log.events);

        for (int i = 0; i < 3; i++) service.Update();
        Assert.Equal(["current starts", "new starts"], log.events);
    }

    [Fact]
    public void Invalid_agent_loses_all_its_actions()
    {
        service.Enqueue(agent, log.Record(log.Create("current", Endless, canCancel: false)));
        service.Enqueue(agent, log.Create("waiting", Endless));
        service.Update();

        agent.IsValid = false;
        service.Update();

        Assert.Equal(0, service.Count(agent));
        Assert.Equal(["current starts", "cancelled"], log.events);
    }

    [Fact]
    public void Group_that_cannot_be_cancelled_continues()
    {
        var group = StartGroupThatCannotBeCancelled();

        group.Cancel(false);

        Assert.Equal(ActionState.InProgress, group.State);
        Assert.DoesNotContain("cancelled", log.events);
    }

    [Fact]
    public void Forced_cancellation_ends_a_group_and_its_action()
    {
        var group = StartGroupThatCannotBeCancelled();

        // Has no effect without force, because the group cannot be cancelled.
        group.Cancel(false);
        group.Cancel(true);

        Assert.Equal(ActionState.Cancelled, group.State);
        Assert.Equal(["member starts", "cancelled", "cancelled"], log.events);
    }

    ActionGroup StartGroupThatCannotBeCancelled()
    {
        var member = log.Record(log.Create("member", Endless, canCancel: false));
        var group = log.Record(new ActionGroup(canCancel: false, member));
        group.Start();
        return group;
    }
}
