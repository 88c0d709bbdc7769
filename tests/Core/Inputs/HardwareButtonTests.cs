using Quillmark.Inputs;
using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class HardwareButtonTests
{
    sealed class Listener(string name, List<string> heard) : IHardwareButtonListener
    {
        public void BackButton() => heard.Add(name);
        public override string ToString() => name;
    }

    [Fact]
    public void The_back_key_is_for_whoever_came_last()
    {
        World.Start();
        var heard = new List<string>();
        Listener page = new("page", heard);
        Listener dialog = new("dialog", heard);
        Listener hint = new("hint", heard);
        var keys = HardwareButtonService.Instance;
        Back();
        keys.PushListener(page);
        keys.PushListener(dialog);
        Back();
        keys.PopListener(dialog);
        Back();
        Assert.Equal(["dialog", "page"], heard);

        keys.PushListener(dialog);
        keys.PushListener(hint);
        var error = Assert.Throws<InvalidOperationException>(() => keys.PopListener(page));
        Assert.EndsWith("The top listener ('hint') is not the same parameter object ('page'), Stack view: dialog-page-", error.Message);
        keys.ClearListeners();
        Assert.Throws<InvalidOperationException>(() => keys.PopListener(page));

        static void Back()
        {
            Keyboard.Press(Key.Back);
            World.Step();
            World.Step();
        }
    }
}
