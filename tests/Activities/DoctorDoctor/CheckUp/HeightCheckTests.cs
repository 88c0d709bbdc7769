namespace Mobbi.DoctorDoctor.Tests;

public sealed class HeightCheckTests
{
    [Fact]
    public void The_chart_can_be_tapped_where_the_measuring_stick_covers_it()
    {
        var play = PracticeSession.OpenClipboard();
        var game = Scenes.FindAll<CheckupHeightController>().Single();
        CheckupSceneController.Room.SetSelectedOption(game.option);
        var stick = game.measuringStickPivot;
        var star = game.measuringGroup.Position with { Y = (game.correctHeightRange.X + game.correctHeightRange.Y) / 2 };

        play.WaitUntil(() => stick.Object.IsActive && stick.Position.Y < star.Y).Tap(star).Wait(.5f);

        Assert.True(game.option.IsComplete);
    }
}
