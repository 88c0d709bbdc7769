namespace Mobbi;

/// <summary>Registry of the lessons in all activities (mini-games), for the play time report.</summary>
public static class Lessons
{
    static readonly Dictionary<string, Lesson[]> lessonsByActivity = [];

    static Lessons() => World.Resetting += lessonsByActivity.Clear;

    /// <summary>
    /// Registers the lessons of an activity. Scenes registered by <see cref="PlaySet"/> do not need this call. If a sub-scene already has a
    /// lesson, further ones are ignored.
    /// </summary>
    /// <param name="activity">Name of the activity's main scene.</param>
    public static void Register(string activity, params IReadOnlyList<Lesson> lessons)
    {
        var allLessons = lessonsByActivity.GetValueOrDefault(activity, []).Concat(lessons);
        lessonsByActivity[activity] = [.. allLessons.DistinctBy(static lesson => lesson.NameKey)];
    }

    /// <summary>Returns the lessons of an activity. Loads the activity's code first if necessary.</summary>
    public static IReadOnlyList<Lesson> GetLessons(MobbiIAPProductID activity)
    {
        Scenes.ResolveLazy($"{activity}");
        return lessonsByActivity.GetValueOrDefault($"{activity}", []);
    }

    /// <summary>Creates a play time report for the given activities. Those without lessons are left out.</summary>
    public static ReportingData CreateReport(IEnumerable<MobbiIAPProductID> activities)
    {
        var report = new ReportingData();
        foreach (var id in activities)
        {
            var lessons = GetLessons(id);
            if (lessons.Count > 0) report.activities.Add(CreateActivity(id, lessons));
        }
        return report;
    }

    /// <summary>Adds a timer to an object that measures the play time of a lesson.</summary>
    public static ReportingDataCollector AddPlayTimer(this SceneObject sceneObject, Lesson lesson) =>
        sceneObject.Add<ReportingDataCollector>(timer =>
        {
            timer.activitySectionId = lesson.NameKey;
            timer.activityTitleId = lesson.ActivityTitle;
        });

    static Activity CreateActivity(MobbiIAPProductID id, IReadOnlyList<Lesson> lessons) => new()
    {
        title = $"{id}/activity_title",
        sectionData = [.. lessons.Select(static lesson => new ActivitySection { title = lesson.NameKey, learningGoal = lesson.GoalKey })],
    };
}
