using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ErrorDialogTests : DialogTestBase
{
    [Fact]
    public void Same_error_is_not_shown_twice_at_once()
    {
        Assert.True(dialogs.ShowError("lost", "7", onClosed: null));
        World.Simulate(.5f);

        Assert.False(dialogs.ShowError("lost", "7", onClosed: null));
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));

        Assert.Equal(2, DialogCount);
    }

    [Fact]
    public void Error_can_be_shown_again_after_a_second_of_game_time()
    {
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
        Time.Scale = 0;
        World.Simulate(5);
        Assert.False(dialogs.ShowError("broken", "8", onClosed: null));

        Time.Scale = 1;
        TestKeyboard.PressBack();
        World.Simulate(1);
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
    }

    [Fact]
    public void Closed_error_is_reported_before_its_dialog_disappears()
    {
        dialogs.ShowError("lost", "7", () => events.Add(DialogCount == 0 ? "gone" : "still there"));

        TestKeyboard.PressBack();

        Assert.Equal(["still there"], events);
    }
}
