using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises loudspeaker announcements at a railway station.</summary>
static class AnnouncementSounds
{
    static readonly string[] announcementSounds = ["mwa", "nwe", "mwo", "ba", "di", "la"];

    /// <summary>
    /// Generates a loudspeaker announcement: a chime and babbled speech. The brick yard has a male announcer and a rising chime, and all
    /// other places have a female announcer and a falling chime.
    /// </summary>
    public static Audio Announcement(SoundRequest request)
    {
        bool isBrickYard = request.Has("brick");
        var announcer = isBrickYard ? SpeechVoice.Man with { Pitch = 150 } : SpeechVoice.Woman;
        var speech = announcer.Say(CreateAnnouncedLine(request.Random)).BandPass(1100, resonance: .9);
        int[] keys = isBrickYard ? [72, 76, 79] : [79, 76, 72];
        var chime = Audio.Sequence(3, interval: .24, i => Material.Metal.Hit(Pitch.FromMidiKey(keys[i]), hardness: .25, decayFactor: .6));
        return (Loudness.Normalize(chime, -20) + Loudness.Normalize(speech, -21).Delayed(.95)).Reverb(amount: .25, seconds: .5);
    }

    // Creates a line of random syllables with a falling melody. One syllable in the line is stressed: it is long and its pitch rises.
    static Syllable[] CreateAnnouncedLine(SeededRandom random)
    {
        const int SyllableCount = 7, StressedSyllable = 2, LastSyllable = SyllableCount - 1;
        var line = new Syllable[SyllableCount];
        for (int i = 0; i < SyllableCount; i++)
        {
            double seconds = i is StressedSyllable or LastSyllable ? .28 : .15;
            double startPitch = 3 - .6 * i;
            double endPitch = i == StressedSyllable ? 5 : 2 - .8 * i;
            line[i] = new(random.Pick<string>(announcementSounds), seconds, startPitch, endPitch);
        }
        return line;
    }
}
