namespace Mobbi.SchoolDays;

/// <summary>Song on the school bus. The driver starts, and each kid on board adds a voice.</summary>
static class BusSong
{
    const string DriverVoice = SFX.sd_wheelsonbus_driver_loop;

    static readonly string[] childVoices =
        [SFX.sd_wheelsonbus_one_kid_loop, SFX.sd_wheelsonbus_two_kid_loop, SFX.sd_wheelsonbus_three_kid_loop];

    /// <summary>Plays the song with the driver's voice and one more voice per kid.</summary>
    /// <param name="childCount">Number of kids on the bus.</param>
    public static void Play(Bus bus, int childCount)
    {
        Sound.PlayIfIdle(DriverVoice, bus.Transform);
        foreach (string voice in childVoices.Take(childCount)) Sound.PlayIfIdle(voice, bus.Transform);
    }

    /// <summary>Stops all voices of the song.</summary>
    public static void Stop(Bus bus)
    {
        foreach (string voice in childVoices.Append(DriverVoice)) Sound.Stop(voice, bus.Transform);
    }
}
