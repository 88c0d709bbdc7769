using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConsoleCommandTests
{
    readonly TestConsole console = new();

    [Fact]
    public void Entered_line_runs_a_command_with_its_arguments()
    {
        string[] receivedArguments = [];
        ConsoleView.RegisterCommand("sing", arguments => receivedArguments = arguments);
        console.Enter("sing  la la ");
        Assert.Equal(["", "la", "la"], receivedArguments);
    }

    [Fact]
    public void Unknown_command_is_reported_with_the_most_similar_one()
    {
        console.Enter("Help");
        Assert.Equal("<color=#FBB><b>'Help' is not a recognised command, did you mean help.</b></color>", console.ReadOutput()[^1]);

        ConsoleView.ExecuteCommand("dance", []);
        Assert.Equal("<color=#FBB><b>'dance' is not a recognised command.</b></color>", console.ReadOutput()[^1]);
    }

    [Fact]
    public void Help_lists_the_commands_that_begin_with_its_argument()
    {
        ConsoleView.RegisterCommand("sing", _ => { });
        console.Enter("help s");
        Assert.Equal("<b>sing</b>", console.ReadOutput()[^1]);
    }
}
