using Mobbi.Analytics;

namespace Mobbi.UI;

static class ScreenViews
{
    /// <summary>Somebody looks at a screen.</summary>
    public static void Report(InAppLocation screen, string className) =>
        AnalyticsService.Current?.LogScreenView($"{screen}", className);
}
