using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Switches the menu to its night background during the bedtime hours set by the parents.</summary>
sealed class NightMode : Component
{
    public AbstractMainMenuBackgroundElements? Land { get; set; }

    protected override void OnStarted() => RunCoroutine(MonitorBedtime());

    // Checks the time repeatedly and switches between day and night, because bedtime may begin or end while the menu is open.
    IEnumerator<Wait> MonitorBedtime()
    {
        const float checkInterval = 10;
        while (true)
        {
            bool isBedtime = ServiceContainer.GetService<SettingsService>()?.IsInBedtimeMode() == true;
            Land!.SetTimeOfDay(isBedtime
                ? AbstractMainMenuBackgroundElements.TimeOfDay.Night : AbstractMainMenuBackgroundElements.TimeOfDay.Day);
            yield return Wait.UnscaledSeconds(checkInterval);
        }
    }
}
