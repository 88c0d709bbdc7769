/*
 * Checks that a notice ignores its OK button for a short time, then stores the confirmation and
 * moves on to the next scene. The constructor registers that scene, clears the stored flag and
 * connects the notice to its button and group. Both tests then advance simulated time and click.
 */
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class UpdateNoticeTests
{
    // Duration for which the notice ignores input, in seconds.
    const float LockSeconds = .7f;

    readonly UiButton okButton;

    public UpdateNoticeTests()
    {
        World.Start();
        Scenes.Register("Next", static () => new EmptyScene());
        // IsConfirmed reads this stored value, so it has to be gone before a test begins.
        Preferences.Delete(AddressableUpdateNotificationSplash.HasUpdated);
        var root = new SceneObject(name: "Screen").Add<UiRoot>();
        okButton = root.Rect.AddChild("OK").Add<UiButton>();
        root.Object.Add<AddressableUpdateNotificationSplash>(notice =>
        {
            notice.okButton = okButton;
            notice.splashGroup = root.Object.Add<UiGroup>();
            notice.nextSceneName = "Next";
        });
    }

    static bool IsConfirmed => Preferences.GetInt(AddressableUpdateNotificationSplash.HasUpdated) == 1;

    [Fact]
    public void Update_notice_can_be_confirmed_only_after_a_short_delay()
    {
        World.Simulate(.2f);
        okButton.Click();
        // Together with the .2 seconds before the first click this reaches exactly the end of the
        // lock.
        World.Simulate(LockSeconds - .2f);
        Assert.False(IsConfirmed);

        okButton.Click();
        Assert.True(IsConfirmed);
        Assert.False(okButton.IsInteractable);
    }

    [Fact]
    public void Confirmed_update_notice_leads_to_the_next_scene()
    {
        World.Simulate(LockSeconds);

        okButton.Click();
        World.Simulate(1.2f);

        Assert.Equal("Next", Scenes.Active.Name);
    }
}
