using Mobbi;
using Mobbi.UI;
using R3;

namespace Toybox.Game.Tests;

public sealed class LearningGoalViewTests
{
    readonly ParentsArea parents = new();

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void Close_button_of_the_learning_goals_is_larger_than_all_icons_and_covers_no_text(string language)
    {
        Languages.CurrentName = language;
        new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplayV2>(static goals =>
        {
            goals.activityId = "FamilyCamping";
            goals.learningIcons = [LearningGoalV2.PlayOutStories, LearningGoalV2.CoordinateHandEye, LearningGoalV2.BuildRelations,
                LearningGoalV2.ProblemSolving];
        });
        parents.Play.Wait(2.2f);
        var view = Scenes.FindFirst<LearningGoalViewV2>()!.Object;
        var closeButton = view.Find("Close")!.Get<UiRect>()!;
        var icons = view.GetAllInChildren<UiImage>()
            .Where(image => image.Object.Name == "Sign" && image.Transform.Parent != closeButton.Transform);
        Assert.All(icons, icon => Assert.True(icon.Rect.Area.Size.Y < closeButton.Area.Size.Y));

        // The close button pulsates until it is tapped, and must not cover any text at its largest size.
        for (int sample = 0; sample < 30; sample++)
        {
            Assert.All(view.GetAllInChildren<UiLabel>(), label => Assert.False(Overlap(closeButton, label.Rect), label.Text));
            parents.Play.Wait(.05f);
        }
    }

    static bool Overlap(UiRect first, UiRect second)
    {
        var (firstMin, firstMax) = WorldBounds(first);
        var (secondMin, secondMax) = WorldBounds(second);
        return firstMin.X < secondMax.X && firstMax.X > secondMin.X && firstMin.Y < secondMax.Y && firstMax.Y > secondMin.Y;
    }

    static (Vector2 Min, Vector2 Max) WorldBounds(UiRect rect)
    {
        Vector2 first = rect.Transform.PointToWorld(new(rect.Area.Min, 0)).AsVector2();
        Vector2 second = rect.Transform.PointToWorld(new(rect.Area.Max, 0)).AsVector2();
        return (Vector2.Min(first, second), Vector2.Max(first, second));
    }
}
