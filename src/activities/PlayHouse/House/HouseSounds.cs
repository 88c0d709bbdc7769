using Toybox.Toys.Sounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound effects, music and voice clips for the play house.</summary>
static class HouseSounds
{
    public static readonly SoundBook Book = new("house")
    {
        Recipes =
        [
            new("bang", Loudness: -25, HouseRecipes.Bang),
            new("deflate", Loudness: -28, HouseRecipes.Deflate),
            new("oven+hum", Loudness: -36, HouseRecipes.Hum),
            new("blip", Loudness: -31, HouseRecipes.Blip),
            new("urgent+knock", Loudness: -25, HouseRecipes.UrgentKnocks),
            new("knock+door", Loudness: -26, HouseRecipes.Knocks),
        ],
        Tunes =
        {
            ["home"] = HouseScores.Home,
            ["goodnight"] = HouseScores.GoodNight,
            ["cradle"] = HouseScores.Cradle,
            ["drowsy"] = HouseScores.Drowsy,
            ["strumming"] = HouseScores.Strumming,
            ["scrub"] = HouseScores.Scrub,
            ["boogie"] = HouseScores.Boogie,
        },
    };

    public static SoundClip GetClip(string id) => Book.GetClip(id);

    /// <summary>Returns all variants of a sound, usually to play a random one.</summary>
    public static SoundClip[] GetClipVariants(string id)
    {
        string name = Book.Install()[id];
        int variantCount = Sound.Library.GetTraits(name).VariantCount;
        return [.. Enumerable.Range(0, variantCount).Select(variant => Sound.Library.Find(name, variant))];
    }

    /// <summary>Returns all variants of a voice line, spoken in a character's voice.</summary>
    /// <param name="line">Name of the voice line.</param>
    public static SoundClip[] GetVoiceClips(Appearance appearance, string line) =>
        GetClipVariants(Voice.ForAppearance(appearance).GetSoundName(line));

    /// <summary>
    /// Synthesises clips one by one in the background, so that their durations can be read without a delay. Call this once the camera has
    /// come to rest in the room, because garbage collection during the synthesis would make a swipe stutter.
    /// </summary>
    public static void Preload(params SoundClip[] clips)
    {
        BackgroundWork.Run(SynthesiseAll);

        // Reading the length of a clip synthesises it, unless the length is already known.
        double SynthesiseAll() => clips.Sum(static clip => clip.Seconds);
    }

    /// <summary>Returns the duration of a clip in seconds, or 0 if the clip is null.</summary>
    public static float Duration(this SoundClip? clip) => (float)(clip?.Seconds ?? 0);
}
