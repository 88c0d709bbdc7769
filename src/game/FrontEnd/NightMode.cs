using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>When children should be in bed, the land sleeps too.</summary>
sealed class NightMode : Component
{
    public AbstractMainMenuBackgroundElements? Land { get; set; }

    protected override void OnStarted() => Run(Watch());

    // The app may stay open until bedtime, and from the evening to the next morning.
    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            Land!.SetTimeOfDay(ServiceContainer.GetService<SettingsService>()?.IsInBedtimeMode() == true
                ? AbstractMainMenuBackgroundElements.TimeOfDay.Night : AbstractMainMenuBackgroundElements.TimeOfDay.Day);
            yield return Wait.UnscaledSeconds(10);
        }
    }
}
