using Mobbi.Analytics;
using Quillmark.Core;

namespace Mobbi.UI;

static class ScreenViews
{
    /// <summary>Somebody looks at a screen.</summary>
    public static void Report(InAppLocation screen, string className) =>
        ServiceContainer.GetService<AnalyticsService>()?.LogScreenView($"{screen}", className);
}
