using Mobbi;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

public sealed class MenuAppearanceTests
{
    // Maximum time until the open menu applies a change of the bedtime mode, in seconds.
    const float BackgroundCheckSeconds = 11;

    readonly TestApp app = new();

    static SettingsService Settings => ServiceContainer.GetService<SettingsService>()!;

    [Fact]
    public void Open_menu_switches_between_day_and_night()
    {
        app.OpenMenu();
        Settings.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.Zero);
        Settings.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromDays(1));
        var background = Scenes.FindFirst<AbstractMainMenuBackgroundElements>()!;

        SetBedtimeMode(false);
        Assert.Equal(background.skyColors.topColorDay, background.mainCamera.Background);

        SetBedtimeMode(true);
        Assert.Equal(background.skyColors.topColorNight, background.mainCamera.Background);

        SetBedtimeMode(false);
        Assert.Equal(background.skyColors.topColorDay, background.mainCamera.Background);
    }

    [Fact]
    public void Music_setting_applies_to_the_menu()
    {
        Preferences.Set(PreferenceKeys.BackgroundMusic, 0);
        app.OpenMenu();
        Assert.False(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic.IsPlaying);

        Settings.StoreSetting(PreferenceKeys.BackgroundMusic, true);
        app.OpenMenu();
        Assert.True(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic is { IsPlaying: true, Volume: 1 });
    }

    void SetBedtimeMode(bool isOn)
    {
        Settings.StoreSetting(PreferenceKeys.BedtimeMode, isOn);
        app.Play.Wait(BackgroundCheckSeconds);
    }
}
