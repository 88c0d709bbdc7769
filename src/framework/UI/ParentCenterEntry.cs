using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi.UI;

/// <summary>Opens the parents' area, which is behind an age gate.</summary>
static class ParentCenterEntry
{
    public const string Channel = "MainMenuMessagingChannel";

    /// <summary>Shows the age gate, and opens the parents' area if an adult passes it.</summary>
    /// <param name="returnToScene">Scene that the back button returns to.</param>
    /// <param name="fadeOutThen">Fades out the screen, and then calls its argument, which loads the parents' area.</param>
    public static void OpenParentCenter(string returnToScene, Action<Action> fadeOutThen) => NavigationUtils.ShowAgeGateThen(() =>
    {
        MessagingManager.Instance.QueueMessage(Channel, new(type: 0, InAppLocation.screen_parent_center_home));
        AnalyticsService.Current?.Send(AnalyticsEventId.age_gate_parent_center_succeeded);
        fadeOutThen(() => NavigationUtils.LoadScreen(ParentCenter.SceneName, returnToScene));
    }, onError: () => AnalyticsService.Current?.Send(AnalyticsEventId.age_gate_parent_center_failed));
}
