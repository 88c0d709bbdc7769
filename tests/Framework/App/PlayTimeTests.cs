using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the play time per lesson, which is reported when the player leaves a sub-scene.</summary>
public sealed class PlayTimeTests : FarmTestBase
{
    public PlayTimeTests() => Lessons.Register("Farm", loft);

    [Fact]
    public void Play_time_is_rounded_up_to_minutes()
    {
        play.Wait(70);
        SwipeLeft();

        AssertReport((pond, 2), (barn, 0), (loft, 0));
    }

    [Fact]
    public void Play_time_counts_for_the_lesson_that_the_sub_scene_sets()
    {
        play.Wait(10);
        CurrentSession.SetReportedLesson(loft);
        play.Wait(130);
        SwipeLeft();

        AssertReport((pond, 1), (barn, 0), (loft, 3));
    }

    [Fact]
    public void Each_sub_scene_reports_its_own_lesson()
    {
        play.Wait(70);
        SwipeLeft();
        play.Wait(10);
        CurrentSession.SetReportedLesson(loft);
        play.Wait(130);
        // The last sub-scene has no lesson.
        SwipeLeft();
        play.Wait(70);

        AssertReport((pond, 2), (barn, 1), (loft, 3));
    }

    static void AssertReport(params (Lesson Lesson, int Minutes)[] expected)
    {
        var report = Lessons.CreateReport([MobbiIAPProductID.Farm, MobbiIAPProductID.Cars]);
        report.CalculateData();
        Assert.Equal(expected.Select(static entry => (entry.Lesson.NameKey, entry.Lesson.GoalKey, entry.Minutes)),
            report.activities.Single().sectionData.Select(static section => (section.title, section.learningGoal, (int)section.time)));
    }
}
