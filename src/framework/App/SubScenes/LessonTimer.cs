namespace Mobbi;

/// <summary>Measures the play time in a sub-scene. It is reported to parents under a lesson, which is the skill practised there.</summary>
sealed class LessonTimer(SceneObject owner)
{
    ReportingDataCollector? collector;
    bool isRunning;

    /// <summary>
    /// Sets the lesson under which play time is reported. The time measured so far still counts towards the previous lesson.
    /// </summary>
    public void SetLesson(Lesson lesson)
    {
        if (collector?.activitySectionId == lesson.NameKey) return;
        collector?.Object.Destroy();
        collector = owner.AddChild("Play clock").AddPlayTimer(lesson);
        if (isRunning) collector.StartTiming();
    }

    /// <summary>Starts measuring the play time. Called when the player has arrived at the sub-scene.</summary>
    public void Start()
    {
        isRunning = true;
        collector?.StartTiming();
    }

    /// <summary>Stops measuring the play time. Called when the player leaves the sub-scene.</summary>
    public void Stop()
    {
        isRunning = false;
        collector?.StopTiming();
    }
}
