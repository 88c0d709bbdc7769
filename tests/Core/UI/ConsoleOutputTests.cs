using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConsoleOutputTests
{
    readonly TestConsole console = new();

    [Fact]
    public void Console_shows_the_last_forty_lines_of_the_log()
    {
        for (int i = 0; i < 41; i++) Log.Info($"{i}");

        Assert.Equal(Enumerable.Range(1, 40).Select(i => $"{i}"), console.ReadOutput());
    }

    [Fact]
    public void Warnings_and_errors_have_their_own_colours()
    {
        Log.Warning("Careful");
        Log.Write(new(Log.Level.Exception, "Oh", Trace: "here"));

        Assert.Equal(["<color=#FFC>Careful</color>", "<color=#FBB>Oh</color>", "<color=#FBB>here</color>"], console.ReadOutput()[^3..]);
    }

    [Fact]
    public void Console_repeats_entered_lines_above_their_output()
    {
        console.Clear();
        console.Enter("echo  a");
        Assert.Equal(["", "<color=#BBB>> echo  a</color>", "<b> a</b>"], console.ReadOutput());
    }

    [Fact]
    public void Second_console_has_no_effect()
    {
        new ConsolePrefab().Instantiate();
        console.Clear();

        Log.Info("once");

        Assert.Equal(["", "once"], console.ReadOutput());
    }

    [Fact]
    public void Commands_work_without_a_console()
    {
        World.Start();
        bool hasRun = false;
        ConsoleView.RegisterCommand("run", _ => hasRun = true);

        ConsoleView.ExecuteCommand("run", []);
        ConsoleView.ExecuteCommand("unknown", []);

        Assert.True(hasRun);
    }
}
