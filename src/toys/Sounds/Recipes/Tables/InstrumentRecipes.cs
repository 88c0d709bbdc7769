namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for musical instruments that the player can play.</summary>
static class InstrumentRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("musicalnotes", Loudness: -24, InstrumentSounds.Key),
        new("heartbeat+healthy", Loudness: -24, MedicalSounds.Heartbeat),
        new("uke strum guitar", Loudness: -26, InstrumentSounds.Strum),
        new("kickdrum drum drums", Loudness: -26, InstrumentSounds.Drum),
        new("jingles", Loudness: -28, ChimeSounds.Jingle),
        new("tubebells chime*", Loudness: -27, ChimeSounds.Chimes),
        new("trumpet+-elephant fanfare horn+brass", Loudness: -27, InstrumentSounds.Trumpet) { MatchesMusicKey = true },
        new("lullaby", Loudness: -28, ChimeSounds.Lullaby),
    ];
}
