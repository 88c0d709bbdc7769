using Mobbi;
using Quillmark.Device;

namespace Toybox.Framework.Tests;

public sealed class FeedbackDialogTests : DialogTestBase
{
    [Theory]
    [InlineData("Positive", "Negative", "")]
    [InlineData("Negative", "Close", "mailto:support@toybox.example?subject=Mobbi%20Feedback%20from%20Android%20In-App%20Review")]
    public void Feedback_can_be_sent_by_email_if_the_app_is_not_liked(string firstButton, string secondButton, string expectedLink)
    {
        ExternalLinks.Opening += events.Add;
        dialogs.ShowGoToStoreReviewDialog(null);
        World.Step();
        PressButton(firstButton);
        PressButton(secondButton);

        Assert.Equal(expectedLink, string.Concat(events));
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Bug_report_returns_its_result_and_stays_open_while_an_email_is_written()
    {
        ExternalLinks.Opening += events.Add;
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        World.Step();
        PressButton("Write");
        Assert.Equal(1, DialogCount);

        PressButton("Send");
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        TestKeyboard.PressBack();
        Assert.Equal(["mailto:support@toybox.example?subject=Request%20for%20Support%20from%20Quendal%20Game", "Ok", "Cancel"], events);
    }
}
