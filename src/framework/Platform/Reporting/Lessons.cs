namespace Mobbi;

/// <summary>Lessons of all activities. Each activity registers its own.</summary>
public static class Lessons
{
    static readonly Dictionary<string, Lesson[]> all = [];

    static Lessons() => World.Resetting += all.Clear;

    /// <summary>
    /// Adds lessons to an activity. Only needed for scenes that <see cref="PlaySet"/> does not register. Lessons for the same place are
    /// ignored.
    /// </summary>
    /// <param name="activity">Name of the activity's main scene.</param>
    public static void Add(string activity, params IReadOnlyList<Lesson> lessons) =>
        all[activity] = [.. all.GetValueOrDefault(activity, []).Concat(lessons).DistinctBy(static lesson => lesson.Place)];

    /// <summary>Returns the lessons of an activity, and loads its code if necessary.</summary>
    public static IReadOnlyList<Lesson> GetLessons(MobbiIAPProductID activity)
    {
        Scenes.ResolveLazy($"{activity}");
        return all.GetValueOrDefault($"{activity}", []);
    }

    /// <summary>Creates a report for all given activities with lessons.</summary>
    public static ReportingData CreateReport(IEnumerable<MobbiIAPProductID> activities) => new()
    {
        activities = [.. activities.Where(static id => GetLessons(id).Count > 0).Select(static id => new Activity
        {
            title = $"{id}/activity_title",
            sectionData =
            [.. GetLessons(id).Select(static lesson => new ActivitySection { title = lesson.Place, learningGoal = lesson.Goal })],
        })],
    };

    /// <summary>Adds a component that measures the play time of a lesson.</summary>
    public static ReportingDataCollector AddPlayTimer(this SceneObject sceneObject, Lesson lesson) =>
        sceneObject.Add<ReportingDataCollector>(clock =>
        {
            clock.activitySectionId = lesson.Place;
            clock.activityTitleId = lesson.ActivityTitle;
        });
}
