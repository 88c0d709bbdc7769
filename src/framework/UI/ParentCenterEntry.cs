using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi.UI;

/// <summary>The way to the parents' area, for grown-ups only.</summary>
static class ParentCenterEntry
{
    public const string Channel = "MainMenuMessagingChannel";

    /// <param name="cover">Covers the screen, and then calls back.</param>
    public static void Enter(string returnToScene, Action<Action> cover) => NavigationUtils.ShowAgeGateThen(() =>
    {
        MessagingManager.Instance.QueueMessage(Channel, new(0, InAppLocation.screen_parent_center_home));
        AnalyticsService.Current?.Send(AnalyticsEventId.age_gate_parent_center_succeeded);
        cover(() => NavigationUtils.LoadScene(ParentCenter.SceneName, false, false, returnToScene, null));
    }, () => AnalyticsService.Current?.Send(AnalyticsEventId.age_gate_parent_center_failed));
}
