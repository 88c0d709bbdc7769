namespace Mobbi;

/// <summary>Play time report for parents, with an entry for each activity.</summary>
public class ReportingData : ISharedOnCopy
{
    public List<Activity> activities = [];

    /// <summary>Updates the report with the stored play times of all activities.</summary>
    public void CalculateData()
    {
        for (int i = 0; i < activities.Count; i++)
        {
            var activity = activities[i];
            activity.totalTime = 0;
            activity.normalizedTime = float.MinValue;
            foreach (ref var section in activity.sectionData.AsSpan())
            {
                float seconds = Preferences.GetFloat(ReportingDataCollector.ReportingKeyPrefix + section.title);
                section.time = MathF.Ceiling(seconds / 60);
                activity.totalTime += section.time;
                activity.normalizedTime = MathF.Max(activity.normalizedTime, section.time);
            }
            activities[i] = activity;
        }
    }
}
