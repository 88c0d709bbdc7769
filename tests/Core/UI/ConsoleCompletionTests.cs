using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class ConsoleCompletionTests
{
    readonly TestConsole console = new();

    [Fact]
    public void Tab_key_completes_the_common_part_of_all_commands_and_lists_them()
    {
        ConsoleView.RegisterCommand("remote_cfg_info", _ => { });
        ConsoleView.RegisterCommand("Remote_cfg_add", _ => { });
        console.Input.Focus();
        console.Input.Text = "rem";
        World.Step();
        Assert.Equal("<color=#0000>rem</color>ote_cfg_", console.View.autofillPreview!.Text);

        Press(Key.Tab);
        Assert.Equal("remote_cfg_", console.Input.Text);
        Assert.Equal(11, console.Input.Caret);

        Press(Key.Tab);
        Assert.Equal(["<b>remote_cfg_info</b>", "<b>Remote_cfg_add</b>"], console.ReadOutput()[^2..]);

        console.View.HideConsoleView();
        console.Input.Text = "he";
        Press(Key.Tab);
        Assert.Equal("he", console.Input.Text);

        static void Press(Key key)
        {
            Keyboard.Press(key);
            World.Step();
        }
    }
}
