using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConsoleCompletionTests
{
    readonly TestConsole console = new();

    public ConsoleCompletionTests()
    {
        ConsoleView.RegisterCommand("remote_cfg_info", _ => { });
        ConsoleView.RegisterCommand("Remote_cfg_add", _ => { });
        console.Input.Focus();
    }

    [Fact]
    public void Common_part_of_all_matching_commands_is_previewed()
    {
        console.Input.Text = "rem";
        World.Step();

        Assert.Equal("<color=#0000>rem</color>ote_cfg_", console.View.autofillPreview!.Text);
    }

    [Fact]
    public void Tab_key_completes_the_common_part_and_then_lists_the_commands()
    {
        console.Input.Text = "rem";
        World.Step();

        PressTab();
        Assert.Equal("remote_cfg_", console.Input.Text);
        Assert.Equal("remote_cfg_".Length, console.Input.Caret);

        PressTab();
        Assert.Equal(["<b>remote_cfg_info</b>", "<b>Remote_cfg_add</b>"], console.ReadOutput()[^2..]);
    }

    [Fact]
    public void Tab_key_has_no_effect_while_the_console_is_hidden()
    {
        console.View.HideConsoleView();
        console.Input.Text = "he";

        PressTab();

        Assert.Equal("he", console.Input.Text);
    }

    static void PressTab()
    {
        Keyboard.Press(Key.Tab);
        World.Step();
    }
}
