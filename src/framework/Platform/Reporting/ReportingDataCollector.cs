using Mobbi.Analytics;

namespace Mobbi;

/// <summary>Measures how long a sub-scene is played.</summary>
public class ReportingDataCollector : Component
{
    public const string ReportingKeyPrefix = "reporting.";

    /// <summary>Terms.⧉2</summary>
    public string activitySectionId = "";
    public string activityTitleId = "";

    /// <summary>For an activity that is one place: it counts for as long as its scene is open.</summary>
    public bool startsAutomatically;

    string englishSceneId = "";
    string englishActivityId = "";
    double? startTime;

    /// <summary>Called again, it goes on from the first time.</summary>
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
        if (elapsed > 0) Preferences.Add(ReportingKeyPrefix + activitySectionId, elapsed);
    }

    protected override void OnCreated()
    {
        englishSceneId = InEnglish(activitySectionId);
        englishActivityId = InEnglish(activityTitleId);
    }

    protected override void OnStarted()
    {
        if (startsAutomatically) StartTiming();
    }

    protected override void OnDestroyed() => StopTiming();

    static string InEnglish(string term) =>
        Languages.Translate(term, "English") is { Length: > 0 } text ? text.Replace(' ', '_') : "UNDEFINED";
}
