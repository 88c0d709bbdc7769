using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConsoleTests
{
    readonly ConsoleView console;

    public ConsoleTests()
    {
        World.Start();
        new ConsolePrefab().Instantiate();
        console = ConsoleView.Instance!;
        console.ShowConsoleView();
    }

    /// <summary>Advances by one frame, and returns the lines that the console shows.</summary>
    string[] ReadOutput()
    {
        World.Step();
        return console.output!.Text.Split('\n');
    }

    void Enter(string text)
    {
        console.input!.Focus();
        console.input.Text = text;
        Keyboard.Press(Key.Enter);
        World.Step();
    }

    void Clear()
    {
        Enter("clear");
        Assert.Equal([""], ReadOutput());
    }

    [Fact]
    public void Console_shows_the_last_forty_lines_of_the_log()
    {
        for (int i = 0; i < 41; i++) Log.Info($"{i}");
        Assert.Equal(Enumerable.Range(1, 40).Select(i => $"{i}"), ReadOutput());

        Log.Warning("Careful");
        Log.Write(new(Log.Level.Exception, "Oh", Trace: "here"));
        Assert.Equal(["<color=#FFC>Careful</color>", "<color=#FBB>Oh</color>", "<color=#FBB>here</color>"], ReadOutput()[^3..]);
    }

    [Fact]
    public void Entered_line_runs_a_command_with_its_arguments()
    {
        string[] receivedArguments = [];
        ConsoleView.RegisterCommand("sing", arguments => receivedArguments = arguments);
        Enter("sing  la la ");
        Assert.Equal(["", "la", "la"], receivedArguments);
    }

    [Fact]
    public void Console_repeats_entered_lines_above_their_output()
    {
        Clear();
        Enter("echo  a");
        Assert.Equal(["", "<color=#BBB>> echo  a</color>", "<b> a</b>"], ReadOutput());
    }

    [Fact]
    public void Unknown_command_is_reported_with_the_most_similar_one()
    {
        Enter("Help");
        Assert.Equal("<color=#FBB><b>'Help' is not a recognised command, did you mean help.</b></color>", ReadOutput()[^1]);

        ConsoleView.ExecuteCommand("dance", []);
        Assert.Equal("<color=#FBB><b>'dance' is not a recognised command.</b></color>", ReadOutput()[^1]);
    }

    [Fact]
    public void Help_lists_the_commands_that_begin_with_its_argument()
    {
        ConsoleView.RegisterCommand("sing", _ => { });
        Enter("help s");
        Assert.Equal("<b>sing</b>", ReadOutput()[^1]);
    }

    [Fact]
    public void Tab_key_completes_the_common_part_of_all_commands_and_lists_them()
    {
        ConsoleView.RegisterCommand("remote_cfg_info", _ => { });
        ConsoleView.RegisterCommand("Remote_cfg_add", _ => { });
        console.input!.Focus();
        console.input.Text = "rem";
        World.Step();
        Assert.Equal("<color=#0000>rem</color>ote_cfg_", console.autofillPreview!.Text);

        Press(Key.Tab);
        Assert.Equal("remote_cfg_", console.input.Text);
        Assert.Equal(11, console.input.Caret);

        Press(Key.Tab);
        Assert.Equal(["<b>remote_cfg_info</b>", "<b>Remote_cfg_add</b>"], ReadOutput()[^2..]);

        console.HideConsoleView();
        console.input.Text = "he";
        Press(Key.Tab);
        Assert.Equal("he", console.input.Text);

        static void Press(Key key)
        {
            Keyboard.Press(key);
            World.Step();
        }
    }

    [Fact]
    public void Commands_work_without_a_console_and_a_second_console_has_no_effect()
    {
        new ConsolePrefab().Instantiate();
        Clear();
        Log.Info("once");
        Assert.Equal(["", "once"], ReadOutput());

        World.Start();
        bool hasRun = false;
        ConsoleView.RegisterCommand("run", _ => hasRun = true);
        ConsoleView.ExecuteCommand("run", []);
        ConsoleView.ExecuteCommand("unknown", []);
        Assert.True(hasRun);
    }
}
