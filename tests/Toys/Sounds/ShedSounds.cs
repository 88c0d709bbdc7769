using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

/// <summary>Sounds of a test activity: a <see cref="SoundBook"/> with its own recipes, a tune and a sound event.</summary>
static class ShedSounds
{
    const string Jig = """
        tempo 120
        part melody marimba 0.9
        section A
        chords | C | G |
        melody | c e g e | d g d . |
        play A
        """;

    /// <summary>Number of times that the event "shed_hush" was raised.</summary>
    public static int silenced;

    public static readonly SoundBook book = new("shed")
    {
        ClaimedWords = "woodshed",
        Recipes =
        [
            new("door", Loudness: -27, static _ => Oscillator.WarmSine(seconds: 1.5, 440, overtones: .5)),
            SoundRecipe.Alias("natter", "laugh"),
        ],
        Tunes = { ["jig"] = Jig },
        Events = { ["shed_hush"] = _ => silenced++ },
    };
}
