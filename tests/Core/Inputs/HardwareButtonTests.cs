using Quillmark.Inputs;
using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class HardwareButtonTests
{
    sealed class Listener(string name, List<string> events) : IHardwareButtonListener
    {
        public void BackButton() => events.Add(name);
        public override string ToString() => name;
    }

    [Fact]
    public void Back_key_goes_to_the_last_listener()
    {
        World.Start();
        var events = new List<string>();
        Listener page = new("page", events);
        Listener dialog = new("dialog", events);
        Listener hint = new("hint", events);
        var keys = HardwareButtonService.Instance;
        PressBack();
        keys.PushListener(page);
        keys.PushListener(dialog);
        PressBack();
        keys.PopListener(dialog);
        PressBack();
        Assert.Equal(["dialog", "page"], events);

        keys.PushListener(dialog);
        keys.PushListener(hint);
        var error = Assert.Throws<InvalidOperationException>(() => keys.PopListener(page));
        Assert.EndsWith("The top listener ('hint') is not the same parameter object ('page'), Stack view: dialog-page-", error.Message);
        keys.ClearListeners();
        Assert.Throws<InvalidOperationException>(() => keys.PopListener(page));

        static void PressBack()
        {
            Keyboard.Press(Key.Back);
            World.Step();
            World.Step();
        }
    }
}
