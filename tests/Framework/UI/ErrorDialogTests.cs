using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ErrorDialogTests : DialogTestBase
{
    [Fact]
    public void Same_error_is_shown_only_once_per_second()
    {
        Assert.True(dialogs.ShowError("lost", "7", () => events.Add(DialogCount == 0 ? "gone" : "still there")));

        World.Simulate(.5f);
        Assert.False(dialogs.ShowError("lost", "7", onClosed: null));
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
        Assert.Equal(2, DialogCount);

        Time.Scale = 0;
        Assert.False(dialogs.ShowError("broken", "8", onClosed: null));

        World.Simulate(5);
        Assert.False(dialogs.ShowError("broken", "8", onClosed: null));

        Time.Scale = 1;
        PressBack();
        PressBack();
        Assert.Equal(["still there"], events);

        World.Simulate(1);
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
    }
}
