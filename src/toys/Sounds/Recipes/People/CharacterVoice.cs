using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Selects a voice for the character in a sound's name. Characters speak gibberish, and convey the meaning through melody, tempo and
/// breath.
/// </summary>
static class CharacterVoice
{
    static readonly string[] menWords = ["dad", "male", "mvo", "man", "adult", "chef", "doctor", "santa", "driver", "farmer"];
    static readonly string[] womenWords = ["mum", "female", "fvo", "woman", "lady", "grandma", "parent"];
    static readonly string[] toddlerWords = ["baby", "toddler"];

    /// <summary>
    /// Returns the speaking voice of the character in a sound's name, or a child's voice if there is none. A character always has the same
    /// pitch, but the intonation differs in each take.
    /// </summary>
    public static SpeechVoice ForName(SoundRequest request)
    {
        var voice = ForSinger(request);
        return request.Take switch
        {
            0 => voice,
            1 => voice with { PitchRange = 1.2, Pace = 1.06 },
            _ => voice with { PitchRange = .8, Pace = .94 },
        };
    }

    /// <summary>Returns the singing voice of the character in a sound's name. Its intonation is the same in each take.</summary>
    public static SpeechVoice ForSinger(SoundRequest request)
    {
        if (Array.Find(menWords, request.Has) is { } man) return SpeechVoice.Man with { Pitch = PickPitch(man, 118, 142) };
        if (Array.Find(womenWords, request.Has) is { } woman) return SpeechVoice.Woman with { Pitch = PickPitch(woman, 205, 235) };
        if (request.HasAny(toddlerWords)) return SpeechVoice.Toddler;
        if (!request.Has("char")) return SpeechVoice.Child;
        // "Char01" and "Char02" are two children, one of whom has a higher voice.
        bool isEven = request.Name.Numbers.Length > 0 && request.Name.Numbers[0] % 2 == 0;
        return SpeechVoice.Child with { Pitch = isEven ? 268 : 318 };

        // Returns a pseudo-random pitch for a character's voice. It is seeded by the character, so that it is always the same.
        static double PickPitch(string character, double min, double max) =>
            new SeededRandom((uint)NameHash.Compute(character)).Range(min, max);
    }
}
