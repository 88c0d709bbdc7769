namespace Mobbi;

/// <summary>
/// Measures the play time in a sub-scene, which is reported to parents together with the lesson that the child practises.
/// </summary>
sealed class LessonTimer(SceneObject owner)
{
    ReportingDataCollector? collector;
    bool isRunning;

    /// <summary>Changes the lesson for which play time is reported. The time so far counts for the previous lesson.</summary>
    public void SetLesson(Lesson lesson)
    {
        if (collector?.activitySectionId == lesson.NameKey) return;
        collector?.Object.Destroy();
        collector = owner.AddChild("Play clock").AddPlayTimer(lesson);
        if (isRunning) collector.StartTiming();
    }

    /// <summary>Starts to measure when the player has arrived.</summary>
    public void Start()
    {
        isRunning = true;
        collector?.StartTiming();
    }

    /// <summary>Stops measuring when the player leaves.</summary>
    public void Stop()
    {
        isRunning = false;
        collector?.StopTiming();
    }
}
