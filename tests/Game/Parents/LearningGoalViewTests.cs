/*
 * Measures the close button of a learning goals dialog with four icons, in a left-to-right and a
 * right-to-left language. `ShowFourGoals` sets the language, opens the dialog and returns its root
 * object with the rect of the button. One test compares heights within the layout; the other
 * follows the pulse over time and compares bounds in world space, using `Overlap` and
 * `GetWorldBounds`.
 */
using Mobbi;
using Mobbi.UI;
using R3;

namespace Toybox.Game.Tests;

/// <summary>Tests for the size of the pulsating close button of the learning goals dialog.</summary>
public sealed class LearningGoalViewTests
{
    readonly ParentsArea parents = new();

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void Close_button_is_larger_than_all_icons(string language)
    {
        var (view, closeButton) = ShowFourGoals(language);

        // The close button has a "Sign" image of its own, which is left out by its parent;
        // otherwise the button would be compared with its own sign.
        var icons = view.GetAllInChildren<UiImage>()
            .Where(image => image.Object.Name == "Sign" && image.Transform.Parent != closeButton.Transform);

        Assert.All(icons, icon => Assert.True(icon.Rect.Area.Size.Y < closeButton.Area.Size.Y));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void Close_button_covers_no_text_even_at_its_largest_size(string language)
    {
        const float PulseSeconds = 1.5f;
        const float SampleInterval = .05f;
        var (view, closeButton) = ShowFourGoals(language);

        // Takes about 30 samples, 1.5 / .05, because the size changes with time and a single
        // measurement could miss the largest one.
        for (float elapsed = 0; elapsed < PulseSeconds; elapsed += SampleInterval)
        {
            Assert.All(view.GetAllInChildren<UiLabel>(), label => Assert.False(Overlap(closeButton, label.Rect), label.Text));
            parents.Play.Wait(SampleInterval);
        }
    }

    (SceneObject View, UiRect CloseButton) ShowFourGoals(string language)
    {
        // Set before the dialog is created, so that it is built with the texts and layout of this
        // language.
        Languages.CurrentName = language;
        new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplayV2>(static goals =>
        {
            goals.activityId = "FamilyCamping";
            goals.learningIcons = [LearningGoalV2.PlayOutStories, LearningGoalV2.CoordinateHandEye, LearningGoalV2.BuildRelations,
                LearningGoalV2.ProblemSolving];
        });
        parents.Play.Wait(2.2f);
        var view = Scenes.FindFirst<LearningGoalViewV2>()!.Object;
        return (view, view.Find("Close")!.Require<UiRect>());
    }

    /// <summary>
    /// Rects overlap only if they do so on both axes. The comparisons are strict, so rects that
    /// merely touch don't count: for X ranges 0 to 10 and 10 to 20, 10 &gt; 10 is false.
    /// </summary>
    static bool Overlap(UiRect first, UiRect second)
    {
        var (firstMin, firstMax) = GetWorldBounds(first);
        var (secondMin, secondMax) = GetWorldBounds(second);
        return firstMin.X < secondMax.X && firstMax.X > secondMin.X && firstMin.Y < secondMax.Y && firstMax.Y > secondMin.Y;
    }

    /// <summary>
    /// Converts two opposite corners to world space, where scale and position are included. A
    /// transform can swap their order, so the minimum and maximum are taken per axis: (5, 0) and
    /// (2, 3) become (2, 0) and (5, 3).
    /// </summary>
    static (Vector2 Min, Vector2 Max) GetWorldBounds(UiRect rect)
    {
        Vector2 first = rect.Transform.PointToWorld(new(rect.Area.Min, 0)).AsVector2();
        Vector2 second = rect.Transform.PointToWorld(new(rect.Area.Max, 0)).AsVector2();
        return (Vector2.Min(first, second), Vector2.Max(first, second));
    }
}
