/*
 * Checks the help page in two ways: by tapping a question on the open page, and by asking
 * `HelpSection` directly which text a question has for the running platform. The tapping test goes
 * through `ParentsArea.Open`, while the platform tests pass items from `CreateQuestion` to a
 * static method and need no page. xUnit creates the class anew for each case, so the app starts
 * afresh for these too.
 */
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
        // Rounding and the modulo make a full turn equal to no turn: 359.9999 rounds to 360, and
        // 360 % 360 is 0.
        Assert.Equal(0, MathF.Round(question.arrow.Transform.LocalEulerAngles.Z) % 360);
    }

    [Theory]
    [InlineData(Platform.All, Platform.Amazon)]
    [InlineData(Platform.GooglePlay)]
    public void Question_for_this_platform_is_shown(params Platform[] platforms) =>
        Assert.Equal(("q", "a"), HelpSection.GetQuestionAndAnswerForPlatform(CreateQuestion(platforms)));

    /// <summary>
    /// `None` in first place hides the question even though `GooglePlay`, which shows it when
    /// alone, follows.
    /// </summary>
    [Theory]
    [InlineData(Platform.iOS)]
    [InlineData(Platform.None, Platform.GooglePlay)]
    public void Question_for_other_platforms_is_hidden(params Platform[] platforms) =>
        Assert.Equal(("", ""), HelpSection.GetQuestionAndAnswerForPlatform(CreateQuestion(platforms)));

    /// <summary>
    /// The iOS question differs from both expected results, so taking the wrong platform's text
    /// fails the test.
    /// </summary>
    static FAQItem CreateQuestion(Platform[] platforms) =>
        new() { Platforms = platforms, AndroidQuestion = "q", AndroidAnswer = "a", IOSQuestion = "x" };
}
