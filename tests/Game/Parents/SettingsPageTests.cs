/*
 * Checks that the music and bedtime switches change the stored setting and the display together.
 * Each test opens the settings page, clicks the controls there and compares `ParentsArea.Settings`
 * with what the page shows. The bedtime tests rely on a fresh app having bedtime switched on, from
 * 7 PM to 7 AM.
 */
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class SettingsPageTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Music_setting_is_saved_when_it_is_changed()
    {
        parents.Open(ParentsPage.Settings);

        ParentsArea.FindSingle<SettingsSection>().Object.Find("Music")!.GetInChildren<UiToggle>()!.Click();

        // Read straight after the click with no wait, so the setting must be stored at once and
        // not when the page closes.
        Assert.Equal(false, ParentsArea.Settings.GetSetting(PreferenceKeys.BackgroundMusic));
        Assert.False(ParentsArea.FindSingle<MusicToggle>().toggleOnImage.Object.IsActive);
        Assert.True(ParentsArea.FindSingle<MusicToggle>().toggleOffImage.Object.IsActive);
    }

    [Fact]
    public void Bedtime_hours_can_be_chosen_while_bedtime_is_on()
    {
        parents.Open(ParentsPage.Settings);
        var hours = ParentsArea.FindSingle<BedtimeModeButton>();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);

        hours.trigger.Click();

        Assert.True(hours.timePicker.IsActive);
    }

    [Fact]
    public void Bedtime_hours_are_hidden_while_bedtime_is_off()
    {
        parents.Open(ParentsPage.Settings);
        var bedtime = ParentsArea.FindSingle<BedtimeModeToggle>();
        var hours = ParentsArea.FindSingle<BedtimeModeButton>();

        bedtime.toggle.Click();
        // The button can still be clicked while bedtime is off, but must not open the time picker.
        hours.trigger.Click();
        Assert.Equal(false, ParentsArea.Settings.GetSetting(PreferenceKeys.BedtimeMode));
        Assert.Equal("", hours.displayText.Text);
        Assert.False(hours.timePicker.IsActive);

        // Switching bedtime on again must bring back the same hours, so switching it off may hide
        // them but not clear them.
        bedtime.toggle.Click();
        hours.trigger.Click();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);
        Assert.True(hours.timePicker.IsActive);
    }
}
