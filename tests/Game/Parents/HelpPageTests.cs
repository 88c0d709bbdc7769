using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class HelpPageTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Answer_expands_when_its_question_is_tapped()
    {
        parents.Open(ParentsPage.Help);
        var question = Scenes.FindAll<FAQ>()[1];

        question.questionText.Object.Get<UiButton>()!.Click();
        Assert.True(question.answerText.Object.IsActive);
        Assert.False(question.answerButton.IsInteractable);

        question.arrow.Object.Get<UiButton>()!.Click();
        Assert.False(question.answerText.Object.IsActive);
        Assert.Equal(0, MathF.Round(question.arrow.Transform.LocalEulerAngles.Z) % 360);
    }

    [Theory]
    [InlineData(true, Platform.All, Platform.Amazon)]
    [InlineData(true, Platform.GooglePlay)]
    [InlineData(false, Platform.iOS)]
    [InlineData(false, Platform.None, Platform.GooglePlay)]
    public void Questions_depend_on_the_platform(bool isShown, params Platform[] platforms) =>
        Assert.Equal(isShown ? ("q", "a") : ("", ""),
            HelpSection.GetQuestionAndAnswerForPlatform(
                new() { Platforms = platforms, AndroidQuestion = "q", AndroidAnswer = "a", IOSQuestion = "x" }));
}
