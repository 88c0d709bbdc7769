using Mobbi.Analytics;

namespace Mobbi.UI;

static class ScreenViews
{
    /// <summary>Logs a screen view to the analytics service.</summary>
    public static void LogScreenView(InAppLocation screen, string className) =>
        AnalyticsService.Current?.LogScreenView($"{screen}", className);
}
