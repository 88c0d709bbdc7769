using Mobbi.Analytics;
using Quillmark.Analytics;

namespace Toybox.Game.Tests;

/// <summary>Test double for the app's analytics service that records all events instead of sending them.</summary>
sealed class FakeAnalytics : AnalyticsService
{
    readonly List<AnalyticsEvent> events = [];

    public IEnumerable<string> Packs => events.Where(item => item.Name.StartsWith("pack", StringComparison.Ordinal))
        .Select(item => $"{item.Name} {item.Values["activity_name"]}");

    public IEnumerable<string> Gates =>
        events.Where(item => item.Name.StartsWith("age", StringComparison.Ordinal)).Select(item => item.Name);

    public override void LogScreenView(string screenName, string className) { }

    public override void Send(AnalyticsEvent item) => events.Add(item);
}
