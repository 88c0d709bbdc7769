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

    string[] Shown
    {
        get
        {
            World.Step();
            return console.output!.Text.Split('\n');
        }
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
        Assert.Equal([""], Shown);
    }

    [Fact]
    public void It_mirrors_the_last_forty_lines_in_the_colours_of_their_levels()
    {
        for (int i = 0; i < 41; i++) Log.Info($"{i}");
        Assert.Equal(Enumerable.Range(1, 40).Select(i => $"{i}"), Shown);
        Log.Warning("Careful");
        Log.Write(new(Log.Level.Exception, "Oh", "here"));
        Assert.Equal(["<color=#FFC>Careful</color>", "<color=#FBB>Oh</color>", "<color=#FBB>here</color>"], Shown[^3..]);
    }

    [Fact]
    public void Typed_lines_run_commands_with_their_words()
    {
        string[] heard = [];
        ConsoleView.RegisterCommand("sing", words => heard = words);
        Clear();
        Enter("sing  la la ");
        Assert.Equal(["", "la", "la"], heard);
        Enter("echo  a");
        Enter("Help");
        Assert.Equal(
            ["", "<color=#BBB>> sing  la la </color>", "<color=#BBB>> echo  a</color>", "<b> a</b>", "<color=#BBB>> Help</color>",
                "<color=#FBB><b>'Help' is not a recognised command, did you mean help.</b></color>"], Shown);
        Clear();
        ConsoleView.ExecuteCommand("dance", []);
        Assert.Equal("<color=#FBB><b>'dance' is not a recognised command.</b></color>", Shown[^1]);
        Enter("help s");
        Assert.Equal("<b>sing</b>", Shown[^1]);
    }

    [Fact]
    public void The_tab_key_adds_what_all_fitting_commands_share_and_then_lists_them()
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
        Assert.Equal(["<b>remote_cfg_info</b>", "<b>Remote_cfg_add</b>"], Shown[^2..]);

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
    public void Commands_run_without_a_console_and_a_second_one_stays_silent()
    {
        new ConsolePrefab().Instantiate();
        Clear();
        Log.Info("once");
        Assert.Equal(["", "once"], Shown);

        World.Start();
        bool ran = false;
        ConsoleView.RegisterCommand("run", _ => ran = true);
        ConsoleView.ExecuteCommand("run", []);
        ConsoleView.ExecuteCommand("unknown", []);
        Assert.True(ran);
    }
}
