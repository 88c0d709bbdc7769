using Quillmark.ActionManagement;

namespace Toybox.Core.Tests;

public sealed class ActionGroupTests
{
    readonly ActionLog log = new();

    [Fact]
    public void Group_finishes_when_all_its_actions_have_ended()
    {
        var group = new ActionGroup(canCancel: true, log.Create("a", updates: 1), log.Create("b", updates: 3, ActionState.Failure));

        Assert.Equal(3, ActionLog.Run(log.Record(group)));
        Assert.Equal(["a starts", "b starts", "finished"], log.events);
    }

    [Fact]
    public void Empty_group_finishes_with_its_first_update()
    {
        Assert.Equal(1, ActionLog.Run(log.Record(new ActionGroup(canCancel: true))));
        Assert.Equal(["finished"], log.events);
    }

    [Theory]
    [InlineData(ActionState.Success, "finished")]
    [InlineData(ActionState.Failure, "failed")]
    [InlineData(ActionState.Cancelled, "cancelled")]
    public void Prioritised_action_determines_the_result_of_its_group(ActionState result, string expected)
    {
        var prioritised = log.Create("b", updates: 2, result);
        var group = log.Record(new PriotisedActionGroup(canCancel: false, 1, log.Create("a", updates: 2), prioritised));
        Assert.Equal(2, ActionLog.Run(group));
        Assert.Equal(result, group.State);
        Assert.Equal([expected], log.events[2..]);
    }
}
