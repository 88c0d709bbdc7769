using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of talking characters.</summary>
static class SpeechSounds
{
    static readonly string[] babbleSounds = ["ba", "do", "mi", "nu", "we", "la", "gu", "bI", "dA", "mo"];
    static readonly string[] storySounds = ["ba", "no", "di", "mA", "la", "we", "mu", "d@", "nI", "lo"];

    // Numbers of syllables in the phrases of a bedtime story.
    static readonly int[] phraseLengths = [6, 7, 6, 6, 5, 6, 4];

    public static Audio Babble(SoundRequest request)
    {
        var line = new Syllable[4 + (int)(request.Random.Next() * 3)];
        for (int i = 0; i < line.Length; i++)
        {
            double pitch = request.Random.Range(-2, 4);
            string sounds = request.Random.Pick<string>(babbleSounds);
            double seconds = request.Random.Range(.15, .23);
            line[i] = new(sounds, seconds, StartPitch: pitch, EndPitch: pitch + request.Random.Range(-2, 2));
        }
        line[^1] = line[^1] with { Seconds = .32, EndPitch = request.Random.Pick(-4.0, 5.0) };
        return CharacterVoice.ForName(request).Say(line);
    }

    /// <summary>Generates a bedtime story in babbled syllables, with the intonation of someone reading aloud.</summary>
    public static Audio Story(SoundRequest request)
    {
        int phraseCount = request.IsLoop ? phraseLengths.Length : 3;
        var syllables = new List<Syllable>();
        foreach (int syllableCount in phraseLengths[..phraseCount])
        {
            syllables.AddRange(CreatePhrase(syllableCount, request.Random));
            syllables.Add(Syllable.Pause(.45));
        }
        var voice = request.Has("parent") ? SpeechVoice.Woman : SpeechVoice.Man;
        var story = voice.Say([.. syllables]);
        return request.IsLoop ? story.MakeLoop(fadeSeconds: .05) : story;
    }

    /// <summary>Creates the syllables of a phrase with falling intonation.</summary>
    static IEnumerable<Syllable> CreatePhrase(int syllableCount, SeededRandom random)
    {
        for (int i = 0; i < syllableCount; i++)
        {
            double fallingPitch = 3 - 5.0 * i / syllableCount;
            double pitch = fallingPitch + random.Range(-1, 1);
            string sounds = random.Pick<string>(storySounds);
            yield return new(sounds, Seconds: random.Range(.17, .24), StartPitch: pitch, EndPitch: pitch - .5);
        }
    }

    /// <summary>
    /// Generates a character's vocal reaction, such as a laugh or a "wow". The last number in the sound's name selects it.
    /// </summary>
    public static Audio React(SoundRequest request) => (request.Name.LastNumber % 5) switch
    {
        0 => LaughterSounds.Laugh(request),
        1 => ExclamationSounds.Wow(request),
        2 => Babble(request),
        3 => GreetingSounds.Hello(request),
        _ => ExclamationSounds.Woo(request),
    };
}
