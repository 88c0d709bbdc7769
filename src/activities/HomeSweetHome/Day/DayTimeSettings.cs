namespace Mobbi.HomeSweetHome;

/// <summary>Lighting, sounds and events for a time of day.</summary>
/// <param name="HoursSincePrevious">Hours since the previous time of day.</param>
/// <param name="Story">Creates the coroutine that plays the events.</param>
readonly record struct DayTimeSettings(int HoursSincePrevious, LightingPreset Lighting, string Ambience, string Music,
    Func<IEnumerator<Wait>> Story)
{
    /// <summary>Names of all looping sounds to stop when the time of day changes.</summary>
    static readonly string[] loops =
    [
        SFX.hh_ambience_ditl_morning_loop, SFX.hh_ambience_ditl_day_loop, SFX.hh_ambience_ditl_evening_loop,
        SFX.hh_ambience_ditl_night_loop, SFX.hh_dayinthelife_morning_loop, SFX.hh_dayinthelife_day_loop, SFX.hh_dayinthelife_evening_loop,
        SFX.hh_twinkle_twinkle_fromhouse_loop, SFX.hh_keyboard_typing_fromhouse_loop, SFX.hh_night_snoring_sequence,
        SFX.hh_evening_dinner_loop, SFX.hh_car_electric_charging_loop,
    ];

    /// <summary>Plays the ambience and, if background music is allowed, the music for this time of day.</summary>
    public void PlaySounds()
    {
        Sound.PlayIfIdle(Ambience);
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(Music);
    }

    /// <summary>Fades out the looping sounds of all times of day.</summary>
    public static void StopSounds()
    {
        foreach (string loop in loops) Sound.FadeOut(loop, seconds: .3f);
    }
}
