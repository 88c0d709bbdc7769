namespace Mobbi;

/// <summary>What children practise in each place of each activity. The play sets say so themselves, when they are registered.</summary>
public static class Lessons
{
    static readonly Dictionary<string, Lesson[]> all = [];

    static Lessons() => World.Resetting += all.Clear;

    /// <summary>For places that <see cref="PlaySet"/> does not register. One that is known already stays as it is.</summary>
    /// <param name="activity">The name of its scene.</param>
    public static void Add(string activity, params IReadOnlyList<Lesson> lessons) =>
        all[activity] = [.. all.GetValueOrDefault(activity, []).Concat(lessons).DistinctBy(static lesson => lesson.Place)];

    /// <summary>Loads the play set's code, if that has not been done.</summary>
    public static IReadOnlyList<Lesson> Of(MobbiIAPProductID activity)
    {
        Scenes.ResolveLazy($"{activity}");
        return all.GetValueOrDefault($"{activity}", []);
    }

    /// <summary>A report on those of the activities that have lessons.</summary>
    public static ReportingData Report(IEnumerable<MobbiIAPProductID> activities) => new()
    {
        activities = [.. activities.Where(static id => Of(id).Count > 0).Select(static id => new Activity
        {
            title = $"{id}/activity_title",
            sectionData = [.. Of(id).Select(static lesson => new ActivitySection { title = lesson.Place, learningGoal = lesson.Goal })],
        })],
    };

    /// <summary>Counts play time for a lesson, from when it is started until it is stopped or its scene ends.</summary>
    public static ReportingDataCollector AddPlayClock(this SceneObject sceneObject, Lesson lesson) =>
        sceneObject.Add<ReportingDataCollector>(clock =>
    {
        clock.activitySectionId = lesson.Place;
        clock.activityTitleId = lesson.ActivityTitle;
    });
}
