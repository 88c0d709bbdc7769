using Quillmark.ActionManagement;
using Action = Quillmark.ActionManagement.Action;

namespace Toybox.Core.Tests;

public sealed class ActionSelectorTests
{
    readonly ActionLog log = new();

    [Fact]
    public void Selector_finishes_with_the_first_success()
    {
        var failure = log.Create("a", updates: 1, ActionState.Failure);
        ActionLog.Run(log.Record(new ActionSelector(canCancel: true, failure, log.Create("b", updates: 1), log.Create("c", updates: 1))));

        Assert.Equal(["a starts", "b starts", "finished"], log.events);
    }

    [Fact]
    public void Selector_fails_if_all_its_actions_fail()
    {
        Action[] failures = [log.Create("a", updates: 1, ActionState.Failure), log.Create("b", updates: 1, ActionState.Failure)];
        ActionLog.Run(log.Record(new ActionSelector(canCancel: true, failures)));

        Assert.Equal(["a starts", "b starts", "failed"], log.events);
    }
}
