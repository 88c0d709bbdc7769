using Mobbi.Analytics;

namespace Mobbi;

/// <summary>Measures the play time in a sub-scene, and stores it for the parents' play time report.</summary>
public class ReportingDataCollector : Component
{
    public const string ReportingKeyPrefix = "reporting.";

    /// <summary>Translation key of the name of the sub-scene whose play time is measured.</summary>
    public string activitySectionId = "";

    /// <summary>Translation key of the title of the activity whose play time is measured.</summary>
    public string activityTitleId = "";

    /// <summary>
    /// Whether to measure the play time from the start of the scene until it is closed. Intended for activities without sub-scenes.
    /// </summary>
    public bool startsAutomatically;

    string englishSceneId = "";
    string englishActivityId = "";
    double? startTime;

    protected override void OnCreated()
    {
        englishSceneId = ToEnglish(activitySectionId);
        englishActivityId = ToEnglish(activityTitleId);
    }

    protected override void OnStarted()
    {
        if (startsAutomatically) StartTiming();
    }

    /// <summary>Starts measuring the play time, if not already started. Also logs a screen view for analytics on each call.</summary>
    public void StartTiming()
    {
        startTime ??= Time.Now;
        AnalyticsService.Current?.LogScreenView(nameof(InAppLocation.pack_scene_view), $"scene_{englishActivityId}_{englishSceneId}");
    }

    public void StopTiming()
    {
        if (startTime is not { } start) return;
        startTime = null;
        float elapsed = (float)(Time.Now - start);
        if (elapsed > 0) Preferences.Increase(ReportingKeyPrefix + activitySectionId, elapsed);
    }

    protected override void OnDestroyed() => StopTiming();

    static string ToEnglish(string term) =>
        Languages.Translate(term, Languages.English) is { Length: > 0 } text ? text.Replace(' ', '_') : "UNDEFINED";
}
