using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class DialogLifetimeTests : DialogTestBase
{
    [Fact]
    public void Dialog_from_a_previous_scene_closes_without_leaving_the_current_scene()
    {
        dialogs.ShowInfo("Hello", () => events.Add("info"));
        dialogs.ShowLoadingOverlay("");
        navigation.PushNavigationCommand(new SceneNavigationCommand(() => events.Add("left the scene")));
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, DialogCount);

        PressButton("Close");
        Assert.Equal("info", string.Join(' ', events));
        Assert.Equal(0, DialogCount);

        navigation.PopNavigationCommand();
        Assert.Equal(["info", "left the scene"], events);
    }
}
