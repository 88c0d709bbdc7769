using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi.UI;

/// <summary>Controller of the parents' area, with settings, help, play time reports and information about the app.</summary>
public class ParentCenter : Component
{
    public const string SceneName = "SCN_ParentCenter";

    public UiButton exitButton = null!;

    protected override void OnCreated()
    {
        var messages = MessagingManager.Instance;
        messages.CreateChannel(ParentCenterEntry.Channel);
        if (!messages.HasQueueItems(ParentCenterEntry.Channel)) return;
        var message = messages.DequeueMessage(ParentCenterEntry.Channel);
        messages.ClearChannel(ParentCenterEntry.Channel);
        if (message?.m_Data is InAppLocation location)
            Log.Warning($"[ParentCenter::Awake] Attempting to load unsupported location ({location})");
    }

    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_home, nameof(ParentCenter));
        exitButton.Clicked += Back;
    }

    public void Back() => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();

    protected override void OnDisabled() => exitButton.Clicked -= Back;
}
