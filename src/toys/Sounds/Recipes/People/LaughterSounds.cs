using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of laughing and cheering characters.</summary>
static class LaughterSounds
{
    /// <summary>Generates laughter: about five short syllables per second, which fall in pitch and slow down.</summary>
    public static Audio Laugh(SoundRequest request)
    {
        string sounds = request.HasAny("giggle*", "kid*") ? "hi" : request.Random.Pick("he", "ha", "hI");
        int count = request.Has("long") ? 9 : 5;
        var syllables = new List<Syllable>();
        for (int i = 0; i < count; i++)
        {
            double fallingPitch = 6 - 8.0 * i / count;
            double accent = i % 3 == 0 ? 1.5 : 0;
            double pitch = fallingPitch + accent;
            syllables.Add(new(sounds, Seconds: .115 + .006 * i, StartPitch: pitch + 2, EndPitch: pitch - 1, Loudness: 1 - .05 * i));
            syllables.Add(new("h.", Seconds: .08, StartPitch: pitch, EndPitch: pitch, Loudness: .35));
        }
        return CharacterVoice.ForName(request).Say([.. syllables]);
    }

    public static Audio HoHoHo(SoundRequest request)
    {
        var santa = SpeechVoice.Man with { Pitch = 112 };
        return santa.Say(
            new("hoo", Seconds: .26, StartPitch: 3, EndPitch: 1),
            new("hoo", Seconds: .26, StartPitch: 2, EndPitch: 0),
            new("hooo", Seconds: .45, StartPitch: 1, EndPitch: -3));
    }

    /// <summary>Generates the cheer of a single character or a crowd.</summary>
    public static Audio Cheer(SoundRequest request)
    {
        if (request.HasAny("kids", "crowd", "group", "crew")) return CrowdSounds.Crowd(request);
        double seconds = request.Has("long") ? 1.1 : .65;
        return CharacterVoice.ForName(request).Call(request.Random.Pick("yei", "yAAi", "wuhu"), seconds, pitches: [2, 9, 10, 5]);
    }

    public static Audio Triumph(SoundRequest request)
    {
        double secondPitch = request.Take == 1 ? 7 : 4;
        double lastSeconds = request.Has("long") ? .8 : .5;
        var (lastStart, lastEnd) = request.Take == 0 ? (7, 7.5) : (12, 12.0);
        return CharacterVoice.ForSinger(request).Say(
            new("ta", Seconds: .14, StartPitch: 0, EndPitch: 0),
            new("da", Seconds: .14, StartPitch: secondPitch, EndPitch: secondPitch),
            new("daaa", Seconds: lastSeconds, StartPitch: lastStart, EndPitch: lastEnd));
    }
}
