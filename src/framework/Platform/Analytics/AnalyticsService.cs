using Quillmark.Analytics;
using Quillmark.Core;

namespace Mobbi.Analytics;

/// <summary>Base class for analytics services, which log how the app is used.</summary>
public abstract class AnalyticsService
{
    const string ActivityNameParameter = "activity_name";

    /// <summary>The registered analytics service, or null if none has been registered yet.</summary>
    public static AnalyticsService? Current => ServiceContainer.GetService<AnalyticsService>();

    public void Send(AnalyticsEventId id) => Send(new AnalyticsEvent(id.ToString()));

    public void Send(AnalyticsEventId id, string parameterName, string value)
    {
        var analyticsEvent = new AnalyticsEvent(id.ToString());
        analyticsEvent.Add(parameterName, value);
        Send(analyticsEvent);
    }

    /// <summary>Logs that the player has entered an activity (mini-game).</summary>
    /// <param name="activityName">Name of its <see cref="MobbiIAPProductID"/>.</param>
    public void ActivityEntered(string activityName) => Send(AnalyticsEventId.pack_entered, ActivityNameParameter, activityName);

    /// <summary>Logs that the player has left an activity (mini-game).</summary>
    /// <param name="activityName">Name of its <see cref="MobbiIAPProductID"/>.</param>
    /// <param name="timeSpent">Time spent in the activity, in seconds.</param>
    public void ActivityExited(string activityName, double timeSpent)
    {
        var analyticsEvent = new AnalyticsEvent(nameof(AnalyticsEventId.pack_exited));
        analyticsEvent.Add(ActivityNameParameter, activityName);
        analyticsEvent.Add("timespent", BucketActivityProgressTime(timeSpent));
        Send(analyticsEvent);
    }

    /// <summary>Logs that a screen of the app has been opened.</summary>
    /// <param name="screenName">Name of an <see cref="InAppLocation"/>.</param>
    public abstract void LogScreenView(string screenName, string className);

    public abstract void Send(AnalyticsEvent analyticsEvent);

    static string BucketActivityProgressTime(double totalSeconds) => totalSeconds switch
    {
        <= 5 => "<5_seconds",
        <= 30 => "5-30_seconds",
        <= 60 => "30-60_seconds",
        <= 120 => "1-2_minutes",
        <= 300 => "2-5_minutes",
        <= 600 => "5-10_minutes",
        _ => ">10_minutes",
    };
}
