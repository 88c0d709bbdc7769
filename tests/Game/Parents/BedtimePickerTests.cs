using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class BedtimePickerTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Bedtime_is_chosen_in_full_hours()
    {
        var picker = OpenTimePicker();
        picker.fromHours.plusButton.Click();
        // This click is ignored, because the number is still moving.
        picker.fromHours.plusButton.Click();
        parents.Play.Wait(.2f);
        picker.fromHours.plusButton.Click();
        picker.toHours.minusButton.Click();
        picker.doneButton.Click();
        Assert.Equal(TimeSpan.FromHours(21), ParentsArea.Settings.GetSetting(PreferenceKeys.BedtimeModeStart));
        Assert.Equal(TimeSpan.FromHours(6), ParentsArea.Settings.GetSetting(PreferenceKeys.BedtimeModeEnd));
        Assert.Equal("9 PM – 6 AM", ParentsArea.FindSingle<BedtimeModeButton>().displayText.Text);
    }

    [Fact]
    public void Time_picker_that_was_closed_during_an_animation_works_when_it_is_opened_again()
    {
        var picker = OpenTimePicker();
        picker.toHours.minusButton.Click();
        picker.doneButton.Click();

        OpenTimePicker();
        for (int i = 0; i < 7; i++)
        {
            picker.toHours.minusButton.Click();
            // While the number is still moving, clicks are ignored.
            parents.Play.Wait(.2f);
        }
        Assert.Equal("11 PM", picker.toHours.displayText.Text);
        Assert.Equal(Vector2.Zero, picker.toHours.displayText.Rect.AnchoredPosition);
    }

    [Fact]
    public void Time_picker_is_dismissed_by_a_touch_beside_it_or_the_back_key()
    {
        var picker = OpenTimePicker();
        var hours = ParentsArea.FindSingle<BedtimeModeButton>();
        picker.toHours.minusButton.Click();
        parents.Play.Find("Hours view").Get<UiButton>()!.Click();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);

        OpenTimePicker();
        parents.Play.PressKey(Key.Back);
        Assert.False(hours.timePicker.IsActive);
        Assert.Equal("Settings", ParentsArea.Title);
    }

    BedtimeModeTimePicker OpenTimePicker()
    {
        parents.Open(ParentsPage.Settings);
        ParentsArea.FindSingle<BedtimeModeButton>().trigger.Click();
        parents.Play.Wait(.2f);
        return ParentsArea.FindSingle<BedtimeModeTimePicker>();
    }
}
