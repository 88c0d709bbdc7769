using Quillmark.ActionManagement;
using Action = Quillmark.ActionManagement.Action;

namespace Toybox.Core.Tests;

public sealed class ActionSequenceTests
{
    readonly ActionLog log = new();

    [Fact]
    public void Sequence_finishes_with_its_last_action()
    {
        Action[] actions = [log.Create("a", updates: 1), log.Create("b", updates: 2), log.Create("c", updates: 1)];
        ActionLog.Run(log.Record(new ActionSequence(canCancel: true, actions)));

        Assert.Equal(["a starts", "b starts", "c starts", "finished"], log.events);
    }

    [Fact]
    public void Sequence_fails_with_the_first_failure()
    {
        var failure = log.Create("b", updates: 1, ActionState.Failure);
        ActionLog.Run(log.Record(new ActionSequence(canCancel: true, log.Create("a", updates: 1), failure, log.Create("c", updates: 1))));

        Assert.Equal(["a starts", "b starts", "failed"], log.events);
    }
}
