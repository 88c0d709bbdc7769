namespace Mobbi;

/// <summary>
/// Stopwatch for the play time in a sub-scene. The time is reported to parents together with the lesson, the skill practised there.
/// </summary>
sealed class LessonTimer(SceneObject owner)
{
    ReportingDataCollector? collector;
    bool isRunning;

    /// <summary>Sets the lesson for which play time is reported. The time measured so far counts towards the previous lesson.</summary>
    public void SetLesson(Lesson lesson)
    {
        if (collector?.activitySectionId == lesson.NameKey) return;
        collector?.Object.Destroy();
        collector = owner.AddChild("Play clock").AddPlayTimer(lesson);
        if (isRunning) collector.StartTiming();
    }

    /// <summary>Starts measuring. Called when the player has arrived at the sub-scene.</summary>
    public void Start()
    {
        isRunning = true;
        collector?.StartTiming();
    }

    /// <summary>Stops measuring. Called when the player leaves the sub-scene.</summary>
    public void Stop()
    {
        isRunning = false;
        collector?.StopTiming();
    }
}
