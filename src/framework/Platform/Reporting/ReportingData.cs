namespace Mobbi;

/// <summary>What parents are told about how their child spends its time.</summary>
public class ReportingData : IShared
{
    public List<Activity> activities = [];

    /// <summary>Reads how long each section has been played.</summary>
    public void CalculateData()
    {
        for (int i = 0; i < activities.Count; i++)
        {
            var activity = activities[i];
            activity.totalTime = 0;
            activity.normalizedTime = float.MinValue;
            foreach (ref var section in activity.sectionData.AsSpan())
            {
                section.time = MathF.Ceiling(Preferences.GetFloat(ReportingDataCollector.ReportingKeyPrefix + section.title) / 60);
                activity.totalTime += section.time;
                activity.normalizedTime = MathF.Max(activity.normalizedTime, section.time);
            }
            activities[i] = activity;
        }
    }
}
