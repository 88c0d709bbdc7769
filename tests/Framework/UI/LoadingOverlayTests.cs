using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class LoadingOverlayTests : DialogTestBase
{
    [Fact]
    public void Loading_overlay_is_shown_only_once()
    {
        dialogs.ShowLoadingOverlay("Wait");
        dialogs.ShowLoadingOverlay("Wait");
        Assert.Equal(1, DialogCount);

        dialogs.HideLoadingOverlay();
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Loading_overlay_keeps_the_back_key_from_the_dialogs_below()
    {
        dialogs.ShowInfo("Hello", () => events.Add("closed"));
        dialogs.ShowLoadingOverlay("Wait");
        Assert.Equal(2, DialogCount);
        TestKeyboard.PressBack();
        Assert.Empty(events);

        dialogs.HideLoadingOverlay();
        // The second call does not close the dialog below.
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, DialogCount);
        TestKeyboard.PressBack();
        Assert.Equal(["closed"], events);
    }

    [Fact]
    public void Advertisement_overlay_closes_after_a_second_even_if_the_film_fails()
    {
        dialogs.ShowAdvertisementOverlay(() => throw new InvalidOperationException("No film"));
        World.Simulate(.9f);
        Assert.Equal(1, DialogCount);

        World.Simulate(1);
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void All_dialogs_can_be_closed_at_once()
    {
        dialogs.ShowInfo("one", onClosed: null);
        dialogs.ShowInfo("two", onClosed: null);
        dialogs.DestroyAllDialogs();
        Assert.Equal(0, DialogCount);
    }
}
