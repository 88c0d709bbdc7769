using Mobbi;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

public sealed class MenuAppearanceTests
{
    readonly TestApp app = new();

    [Fact]
    public void Open_menu_switches_between_day_and_night()
    {
        app.OpenMenu();
        var settings = ServiceContainer.GetService<SettingsService>()!;
        settings.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.Zero);
        settings.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromDays(1));
        foreach (bool isBedtime in new[] { false, true, false })
        {
            settings.StoreSetting(PreferenceKeys.BedtimeMode, isBedtime);
            app.Play.Wait(11);
            var background = Scenes.FindFirst<AbstractMainMenuBackgroundElements>()!;
            var expected = isBedtime ? background.skyColors.topColorNight : background.skyColors.topColorDay;
            Assert.Equal(expected, background.mainCamera.Background);
        }
    }

    [Fact]
    public void Music_setting_applies_to_the_menu()
    {
        Preferences.Set(PreferenceKeys.BackgroundMusic, 0);
        app.OpenMenu();
        Assert.False(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic.IsPlaying);

        ServiceContainer.GetService<SettingsService>()!.StoreSetting(PreferenceKeys.BackgroundMusic, true);
        app.OpenMenu();
        Assert.True(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic is { IsPlaying: true, Volume: 1 });
    }

    [Fact]
    public void Banners_scroll_automatically_and_open_the_activity_in_the_middle()
    {
        app.Open(FrontEnd.MenuScene);
        var banners = Scenes.FindFirst<BannerView>()!;
        var scrollTimes = new List<float>();
        banners.AutoScrollBegin += () => scrollTimes.Add(MathF.Round((float)Time.Now));
        app.Play.Wait(17.2f);
        Assert.Equal([1, 9, 17], scrollTimes);

        var cells = Scenes.FindAll<BannerCell>().OrderBy(static cell => cell.absolutePosition).ToArray();
        // Taps are ignored during the scroll animation.
        Assert.True(cells[0].absolutePosition > .01f);

        app.Play.Tap("Banners").Wait(1);
        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);

        app.Play.Tap("Banners").Wait(.2f);
        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }
}
