using Mobbi.Settings;

namespace Toybox.Framework.Tests;

public sealed class SettingsTests
{
    const string BedtimeMode = "mobbi.settings.bedtime.mode";
    const string BedtimeStart = "mobbi.settings.bedtime.mode.start";
    const string BedtimeEnd = "mobbi.settings.bedtime.mode.end";
    const string Music = "mobbi.settings.background.music";

    readonly MobbiSettingsService settings;

    public SettingsTests()
    {
        World.Start();
        settings = MobbiSettingsService.Instance;
    }

    [Fact]
    public void Default_settings_include_music_and_a_bedtime()
    {
        (string Key, object Value)[] expectedSettings =
        [
            (Music, true),
            (BedtimeMode, true),
            (BedtimeStart, TimeSpan.FromHours(19)),
            (BedtimeEnd, TimeSpan.FromHours(7)),
            ("mobbi.settings.screen.limit.set", false),
            ("mobbi.settings.screen.limit.time", 15),
            ("mobbi.settings.crosspromo.mainmenu", true),
            ("mobbi.settings.announcements.landing", true),
        ];
        Assert.All(expectedSettings, setting => Assert.Equal(setting.Value, settings.GetSetting(setting.Key)));
    }

    [Fact]
    public void Settings_are_stored_in_the_format_that_other_versions_read()
    {
        settings.StoreSetting(Music, false);
        settings.StoreSetting(BedtimeStart, new TimeSpan(18, 30, 0));
        Assert.Equal(0, Preferences.GetInt(Music, defaultValue: -1));
        Assert.Equal("18:30:00", Preferences.GetString(BedtimeStart));
        Assert.Equal(false, settings.GetSetting(Music));
        Assert.Equal(new TimeSpan(18, 30, 0), settings.GetSetting(BedtimeStart));
    }

    [Fact]
    public void Invalid_stored_values_are_replaced_by_defaults()
    {
        Preferences.Set(Music, 2);
        Preferences.Set(BedtimeStart, "soon");
        Preferences.Set(BedtimeEnd, "");
        // Only the stored value 1 counts as true.
        Assert.Equal(false, settings.GetSetting(Music));
        Assert.Equal(TimeSpan.FromHours(19), settings.GetSetting(BedtimeStart));
        Assert.Equal(TimeSpan.FromHours(7), settings.GetSetting(BedtimeEnd));
        Assert.Equal("soon", Preferences.GetString(BedtimeStart));
    }

    [Fact]
    public void Unknown_keys_are_rejected()
    {
        var log = new LogRecorder();
        settings.StoreSetting("Music", true);
        Assert.Equal(-1, settings.GetSetting("Music"));
        Assert.False(Preferences.Has("Music"));
        Assert.Equal(
            [
                "[MobbiSettingsService] Attempting to store unknow setting (Music)",
                "[MobbiSettingsService] Attempting to retrieve unknow setting (Music)",
            ], log.Lines);
    }

    [Fact]
    public void Values_of_a_wrong_type_are_rejected()
    {
        Assert.Throws<ArgumentException>(() => settings.StoreSetting(Music, 1));
        Assert.Throws<ArgumentException>(() => settings.StoreSetting(BedtimeStart, null!));
        Assert.False(Preferences.Has(Music));
        Assert.False(Preferences.Has(BedtimeStart));
    }

    [Theory]
    [InlineData("19:00")]
    [InlineData("21:00")]
    [InlineData("03:00")]
    [InlineData("07:00")]
    public void Bedtime_can_last_overnight(string time)
    {
        SetBedtime("19:00", "07:00");
        Assert.True(settings.IsInBedtimeMode(Today(time)));
    }

    [Theory]
    [InlineData("18:59")]
    [InlineData("07:01")]
    public void Day_before_an_overnight_bedtime_is_no_bedtime(string time)
    {
        SetBedtime("19:00", "07:00");
        Assert.False(settings.IsInBedtimeMode(Today(time)));
    }

    [Theory]
    [InlineData("12:00")]
    [InlineData("17:00")]
    public void Bedtime_can_be_during_the_day(string time)
    {
        SetBedtime("08:00", "17:00");
        Assert.True(settings.IsInBedtimeMode(Today(time)));
    }

    [Theory]
    [InlineData("07:59")]
    [InlineData("17:01")]
    public void Night_around_a_bedtime_during_the_day_is_no_bedtime(string time)
    {
        SetBedtime("08:00", "17:00");
        Assert.False(settings.IsInBedtimeMode(Today(time)));
    }

    [Fact]
    public void Bedtime_can_be_disabled()
    {
        SetBedtime("19:00", "07:00");
        settings.StoreSetting(BedtimeMode, false);
        Assert.False(settings.IsInBedtimeMode(Today("21:00")));

        SetBedtime("08:00", "17:00");
        Assert.False(settings.IsInBedtimeMode(Today("12:00")));
    }

    void SetBedtime(string start, string end)
    {
        settings.StoreSetting(BedtimeStart, TimeSpan.Parse(start));
        settings.StoreSetting(BedtimeEnd, TimeSpan.Parse(end));
    }

    static DateTime Today(string time) => new DateTime(2024, 3, 9) + TimeSpan.Parse(time);
}
