namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for machines.</summary>
static class MachineRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("mixer mixing conveyor videogame", Loudness: -32, ApplianceSounds.Mixer),
        new("winch+loop", Loudness: -32, WinchSounds.Winch) { SharedSound = "winch" },
        new("car+alarm", Loudness: -29, SirenSounds.CarAlarm),
        new("alarm alarmclock", Loudness: -29, ClockSounds.Alarm),
        new("clock+fastforward", Loudness: -30, ClockSounds.FastForward),
        new("clock tick timer+click timeout card+time", Loudness: -30, ClockSounds.Clock),
        new("gong* bigben", Loudness: -27, BellSounds.Gong),
        new("phone", Loudness: -29, DeviceSounds.Phone),
        new("bell ding ring timer", Loudness: -27, BellSounds.Bell),
        new("register", Loudness: -26, DeviceSounds.CashRegister),
        new("camera+click", Loudness: -28, DeviceSounds.Camera),
        new("keyboard typing", Loudness: -32, DeviceSounds.Typing),
        new("radio static noise boombox", Loudness: -30, SignalSounds.Radio),
        new("tannoy", Loudness: -27, AnnouncementSounds.Announcement) { Cooldown = 30 },
        new("radar satellite sonar", Loudness: -29, SignalSounds.Radar),
        new("xray ray scan", Loudness: -32, SignalSounds.Scan),
        new("wheelbarrow", Loudness: -29, ToolSounds.Wheelbarrow),
        new("reel", Loudness: -30, WinchSounds.Reel),
        new("crane winch", Loudness: -29, WinchSounds.Winch),
        new("spanner wrench ratchet wheel pump ferris crank", Loudness: -29, WinchSounds.Ratchet),
        new("rattle", Loudness: -29, ToolSounds.Rattle),
        new("hammer toolbox construction", Loudness: -28, ToolSounds.Hammer),
        new("saw", Loudness: -29, ToolSounds.Saw),
        new("pen scribbling line", Loudness: -33, PaperSounds.Pen),
        new("plaster* bandages *meds towel brush* treatit+*", Loudness: -29, MedicalSounds.Care),
    ];
}
