using Quillmark.Inputs;
using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class HardwareButtonTests
{
    readonly List<string> events = [];
    readonly Listener page;
    readonly Listener dialog;
    readonly HardwareButtonService buttons;

    sealed class Listener(string name, List<string> events) : IHardwareButtonListener
    {
        public void BackButton() => events.Add(name);

        public override string ToString() => name;
    }

    public HardwareButtonTests()
    {
        World.Start();
        page = new("page", events);
        dialog = new("dialog", events);
        buttons = HardwareButtonService.Instance;
    }

    static void PressBack()
    {
        Keyboard.Press(Key.Back);
        World.Step();
        World.Step();
    }

    [Fact]
    public void Back_key_goes_to_the_last_listener()
    {
        PressBack();
        Assert.Empty(events);

        buttons.PushListener(page);
        buttons.PushListener(dialog);
        PressBack();
        Assert.Equal(["dialog"], events);

        buttons.PopListener(dialog);
        PressBack();
        Assert.Equal(["dialog", "page"], events);
    }

    [Fact]
    public void Removing_another_listener_than_the_last_throws()
    {
        buttons.PushListener(page);
        buttons.PushListener(dialog);
        buttons.PushListener(new Listener("hint", events));

        var error = Assert.Throws<InvalidOperationException>(() => buttons.PopListener(page));
        Assert.EndsWith("The top listener ('hint') is not the same parameter object ('page'), Stack view: dialog-page-", error.Message);

        buttons.ClearListeners();
        Assert.Throws<InvalidOperationException>(() => buttons.PopListener(page));
    }
}
