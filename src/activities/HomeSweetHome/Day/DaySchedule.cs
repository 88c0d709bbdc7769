using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Schedule of the day: the lighting, sounds and events for each time of day.</summary>
sealed class DaySchedule(SceneController_ADAY home)
{
    public DayTimeSettings GetSettings(DayTime time) => time switch
    {
        DayTime.Morning =>
            new(8, LightingPresets.Morning, SFX.hh_ambience_ditl_morning_loop, SFX.hh_dayinthelife_morning_loop,
                new MorningStory(home).MorningRoutine),
        DayTime.Noon => new(5, LightingPresets.Day, SFX.hh_ambience_ditl_day_loop, SFX.hh_dayinthelife_day_loop, AfternoonRoutine),
        DayTime.Evening =>
            new(4, LightingPresets.Golden, SFX.hh_ambience_ditl_evening_loop, SFX.hh_dayinthelife_evening_loop, EveningRoutine),
        _ => new(7, LightingPresets.Night, SFX.hh_ambience_ditl_night_loop, SFX.hh_twinkle_twinkle_fromhouse_loop, NightRoutine),
    };

    IEnumerator<Wait> AfternoonRoutine()
    {
        home.solarPanelChargingVFX.Play();
        Sound.PlayIfIdle(SFX.hh_keyboard_typing_fromhouse_loop, home.wfhParentAfternoonPosition);
        yield break;
    }

    IEnumerator<Wait> EveningRoutine()
    {
        bool isHome = false;
        home.car.FollowEntryPath(() => isHome = true);
        yield return Wait.Until(() => isHome);
        home.HomeWorkingParent.WaveAtCamera();
    }

    IEnumerator<Wait> NightRoutine()
    {
        home.car.ChargeCar();
        home.LightsOn();
        yield return Wait.Seconds(5);
        home.LightsOff();
    }
}
