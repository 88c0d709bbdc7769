using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>How one note sounds.</summary>
/// <param name="Shift">Half-tones from the written to the heard note, so that every part is written around the middle C.</param>
/// <param name="Held">A held note lasts as long as it is written; a struck one rings as it likes.</param>
/// <param name="Make">From a pitch and a length in seconds.</param>
public sealed record Instrument(string Name, int Shift, bool Held, Func<double, double, Audio> Make)
{
    /// <summary>The letters of a drum line, all of them small: soft drum, finger snap, shaker, brush, block, jingle bells, tom.</summary>
    public const string Drums = "kshbwjt";

    static readonly Instrument[] all =
    [
        new("marimba", 0, false, (pitch, _) => Material.Marimba.Hit(pitch, .42, 1.1)),
        new("xylophone", 12, false, (pitch, _) => Material.Wood.Hit(pitch, .4, 1.4) + Material.Marimba.Hit(pitch, .3, .5) * .4),
        new("glockenspiel", 12, false, (pitch, _) => Material.Metal.Hit(pitch, .22, .8)),
        new("musicbox", 12, false, (pitch, _) => Material.Metal.Hit(pitch, .3, .9) * .8 + Plucked.Harp.Pluck(pitch, .6) * .25),
        new("vibes", 0, false, (pitch, _) =>
            (Ring(pitch, 2.2) + Ring(pitch * 4, .6) * .16) * ((Curve).85).Wobble(4.5, .16)),
        new("piano", 0, false, (pitch, _) =>
            Ring(pitch, 1.7) + Ring(pitch * 2, 1) * .35 + Ring(pitch * 3, .5) * .18 + Ring(pitch * 7, .12) * .07),
        // The octave of a steel drum swells in just after the stroke.
        new("steeldrum", 0, false, (pitch, _) =>
            Ring(pitch, .9) + Wave.Sine(.8, pitch * 2.003) * Strike(.7, .02) * .5 + Ring(pitch * 3.01, .3) * .15),
        new("ukulele", 0, false, (pitch, _) => Plucked.Ukulele.Pluck(pitch, .9)),
        new("guitar", 0, false, (pitch, _) => Plucked.Guitar.Pluck(pitch, 1.6)),
        new("banjo", 0, false, (pitch, _) => Plucked.Banjo.Pluck(pitch, .6)),
        new("harp", 0, false, (pitch, _) => Plucked.Harp.Pluck(pitch, 1.8)),
        // A small speaker gives no lows; the second and third harmonics tell the ear which note it would have been.
        new("bass", -12, true, (pitch, seconds) =>
            (Wave.Round(seconds, pitch, 1.6) * Strike(1.6, .006) + Plucked.Bass.Pluck(pitch, seconds) * .5) * Swell(.004, .06)),
        new("flute", 12, true, (pitch, seconds) =>
            (Wave.Round(seconds, Breathe(pitch, seconds), .3) + Noise.Soft(seconds, new(5)).Band(pitch * 2) * .07) * Swell(.05, .09)),
        new("theremin", 0, true, (pitch, seconds) =>
            Wave.Sine(seconds, Breathe(pitch, seconds) * Glide((0, .95), (.07, 1))) * Swell(.06, .12)),
        new("clarinet", 0, true, (pitch, seconds) =>
            Wave.Hollow(seconds, Breathe(pitch, seconds)).Low(Math.Min(2600, pitch * 4.5)) * Swell(.035, .07)),
        new("accordion", 0, true, (pitch, seconds) => Reeds(pitch, seconds, .002).Low(Math.Min(2800, pitch * 5)) * Swell(.03, .06)),
        new("strings", 0, true, (pitch, seconds) => Reeds(pitch, seconds, .003).Low(Math.Min(1900, pitch * 3.2)) * Swell(.18, .3)),
        new("pad", 0, true, (pitch, seconds) =>
            (Wave.Round(seconds, pitch * 1.002, .9) + Wave.Round(seconds, pitch * .998, .5)) * Swell(.3, .45)),
        // A soft horn: the lips need a moment, and the edge comes and goes with the breath.
        new("horn", 0, true, (pitch, seconds) =>
            (Wave.Buzz(seconds, pitch * Glide((0, .97), (.05, 1))) + Wave.Buzz(seconds, pitch * 1.002) * .5)
            .Low(Glide((0, 500), (.07, Math.Min(2300, pitch * 5)), (seconds + .1, Math.Min(1500, pitch * 3.2))), .8) * Swell(.03, .08)),
        // Somebody who walks and whistles: hardly a tone, a little air.
        new("whistle", 12, true, (pitch, seconds) =>
            (Wave.Sine(seconds, Breathe(pitch, seconds) * Glide((0, .96), (.05, 1))) + Noise.Soft(seconds, new(9)).Band(pitch, 9) * .22)
            * Swell(.04, .07)),
        new("bassoon", 0, true, (pitch, seconds) =>
            (Wave.Hollow(seconds, pitch) * .5 + Wave.Buzz(seconds, pitch)).Band(Math.Min(900, pitch * 3), .6).Low(1900)
            * Swell(.02, .05)),
        // A tongue of steel under a thumb.
        new("kalimba", 0, false, (pitch, _) => Ring(pitch, 1.1) + Ring(pitch * 5.4, .12) * .14 + Material.Wood.Hit(210, .3, .3) * .12),
        new("bells", 0, false, (pitch, _) => Material.Bell.Hit(pitch, .3, 1)),
        new("man", -12, true, (pitch, seconds) => Sing(Speaker.Man, pitch, seconds)),
        new("woman", 0, true, (pitch, seconds) => Sing(Speaker.Woman, pitch, seconds)),
        new("child", 0, true, (pitch, seconds) => Sing(Speaker.Child, pitch, seconds)),
        new("drums", 0, false, (_, _) => throw new InvalidOperationException("Drums are found by their letter.")),
    ];

    public static Instrument Find(string name) => all.FirstOrDefault(instrument => instrument.Name == name)
        ?? throw new FormatException($"No instrument is called '{name}'. There are: {string.Join(", ", all.Select(one => one.Name))}.");

    /// <summary>
    /// A finished note with a little room around it. All notes of all instruments are equally loud, so that the numbers
    /// in a score mean the same everywhere and no single note jumps out.
    /// </summary>
    public Audio Play(int key, double seconds)
    {
        var note = (Name == "drums" ? Drum(Drums[key]) : Make(Pitch.OfKey(key + Shift), seconds).Room(.2, .5)).Trim();
        return Loudness.Scale(note, Loudness.Gain(-16 - Loudness.Of(note, lowest: 120)));
    }

    static Audio Drum(char letter)
    {
        var dice = new Dice(letter);
        return letter switch
        {
            'k' => Wave.Sine(.22, Glide((0, 170), (.04, 88), (.22, 72))) * Strike(.26, .003) + Material.Skin.Hit(190, .3, .4) * .3,
            's' => (Noise.Soft(.12, dice).Band(1500, 1.6) * Strike(.13, .001) * 1.3 + Material.Wood.Hit(900, .3, .12) * .3).Room(.2),
            'h' => Noise.White(.06, dice).Band(4200, 1.4) * Swell(.018, .035),
            'b' => Noise.Soft(.16, dice).Band(2400, .8) * Swell(.03, .11),
            'w' => Material.Wood.Hit(780, .4, .5).Room(.18),
            'j' => Notes.Shake(dice),
            _ => Material.Skin.Hit(260, .4, .9),
        };
    }

    static Audio Ring(double pitch, double seconds) => Wave.Sine(seconds, pitch) * Strike(seconds, .003);

    /// <summary>"La", on one note. Longer ones open up and come alive.</summary>
    static Audio Sing(Speaker who, double pitch, double seconds) =>
        (who with { Pitch = pitch, Vibrato = seconds > .4 ? .22 : .1, Breath = .09 })
            .Say(new Syllable(seconds > .35 ? "laa" : "la", Math.Max(.14, seconds + .04), -.4, 0)) * Swell(.01, .05);

    /// <summary>Two reeds a hair apart, which makes the tone wide and alive.</summary>
    static Audio Reeds(double pitch, double seconds, double apart) =>
        Wave.Buzz(seconds, pitch * (1 + apart)) + Wave.Buzz(seconds, pitch * (1 - apart));

    /// <summary>A player's vibrato comes in only after the note has settled.</summary>
    static Curve Breathe(double pitch, double seconds) => seconds < .35 ? pitch : new Curve(length =>
    {
        var values = new float[length];
        for (int i = 0; i < length; i++)
        {
            double t = (double)i / Audio.Rate;
            values[i] = (float)(pitch * (1 + .006 * Math.Clamp((t - .25) * 4, 0, 1) * Math.Sin(Math.Tau * 5.1 * t)));
        }
        return values;
    });
}
