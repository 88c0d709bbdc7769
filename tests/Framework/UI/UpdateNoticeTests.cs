using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class UpdateNoticeTests
{
    public UpdateNoticeTests()
    {
        World.Start();
        Scenes.Register("Next", static () => new EmptyScene());
    }

    [Fact]
    public void Update_notice_can_be_confirmed_only_after_a_short_delay()
    {
        Preferences.Delete(AddressableUpdateNotificationSplash.HasUpdated);
        var root = new SceneObject(name: "Screen").Add<UiRoot>();
        var ok = root.Rect.AddChild("OK").Add<UiButton>();
        root.Object.Add<AddressableUpdateNotificationSplash>(notice =>
        {
            notice.okButton = ok;
            notice.splashGroup = root.Object.Add<UiGroup>();
            notice.nextSceneName = "Next";
        });
        World.Simulate(.2f);
        ok.Click();
        World.Simulate(.5f);
        Assert.Equal(0, Preferences.GetInt(AddressableUpdateNotificationSplash.HasUpdated));

        ok.Click();
        Assert.Equal(1, Preferences.GetInt(AddressableUpdateNotificationSplash.HasUpdated));
        Assert.False(ok.IsInteractable);

        World.Simulate(1.2f);
        Assert.Equal("Next", Scenes.Active.Name);
    }
}
