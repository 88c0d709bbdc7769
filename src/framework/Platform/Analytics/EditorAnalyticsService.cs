using Quillmark.Analytics;

namespace Mobbi.Analytics;

/// <summary>Analytics service that only writes events to the log, without sending them.</summary>
public class EditorAnalyticsService : AnalyticsService
{
    public override void LogScreenView(string screenName, string className) =>
        Log.Info($"[AnalyticsService::LogScreenView] Screen ({screenName}) Class ({className})");

    public override void Send(AnalyticsEvent item)
    {
        string values = string.Concat(item.Values.Select(static entry => $" [{entry.Key}]=[{entry.Value}] "));
        Log.Info($"[AnalyticsService::Send] Custom Event Name ({item.Name}) Params ({values})");
    }
}
