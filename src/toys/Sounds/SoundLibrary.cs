using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Library of all sounds in the app. Sounds are generated in the background when they are first used, and cached until the player leaves
/// the scene.
/// </summary>
public sealed class SoundLibrary : ISoundLibrary
{
    /// <summary>Number of takes of each sound, which are played in turn so that repeated sounds differ.</summary>
    const int VariantCount = 3;

    /// <summary>Maximum number of cached clips. A full cache uses about 60 MB.</summary>
    const int CacheSize = 400;

    /// <summary>
    /// Audio buses for sounds whose volume or pitch is changed together by activity code. Each bus has a list of the words that select its
    /// sounds.
    /// </summary>
    static readonly (string Bus, string[] Words)[] buses =
    [
        ("Train_Engine", ["tsg+train+engine"]), ("Car_Engine", ["rcrs+car+engine"]), ("Music_Whack", ["greetingsearthlings"]),
    ];

    static readonly Dictionary<string, float?> lengths =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    readonly Cache<(string, int), SoundClip> clips = new(CacheSize);
    readonly ConcurrentDictionary<string, SoundTraits> traits = [];

    // Lengths of all generated sounds, in frames. They are kept after the clips are removed from the cache, because clips only need their
    // length if there is no audio device.
    readonly ConcurrentDictionary<(string, int), int> frameCounts = [];

// The module initialiser registers the library, so that all programs that use toys have sounds without further setup.
#pragma warning disable CA2255
    [ModuleInitializer]
    internal static void Install()
    {
        var library = new SoundLibrary();
        Sound.Library = library;
        World.Resetting += () => Sound.Library = library;
        MemoryCleanup.CleaningUp += library.clips.Clear;
    }
#pragma warning restore CA2255

    public void WarmUp()
    {
        SoundEvents.InitialiseInBackground();
        // Generating these sounds runs most of the code that generates sounds, which is thus compiled before the first real sound.
        Sound.Preload("mobbi_tap", "brick_click", "pop", "swish", "star", "laugh", "splash", "door_open");
    }

    public SoundTraits GetTraits(string name) => traits.GetOrAdd(name, static text =>
    {
        var name = new SoundName(text);
        string? bus = buses.FirstOrDefault(bus => bus.Words.Any(words => words.Split('+').All(word => name.Has(word)))).Bus;
        if (IsTune(name)) return new(SoundKind.Music, !TuneCatalogue.IsOneShot(name), Bus: bus);
        return new(RecipeBook.Find(name).Kind, name.IsLoop, name.IsLoop ? 1 : VariantCount, bus);
    });

    public SoundClip Find(string name, int take)
    {
        return clips.GetOrCreate((name, take), key =>
        {
            var (text, take) = key;
            var (kind, loops, takes, _) = GetTraits(text);
            if (kind != SoundKind.Music)
            {
                var recipe = RecipeBook.Find(new(text));
                return new(text, () => Synthesise(key), loops, kind)
                {
                    KnownSampleCount = frameCounts.TryGetValue(key, out int frames) ? frames : null,
                    VariantCount = takes, ExpectedSeconds = FindListedSeconds(text),
                    Power = Math.Pow(10, recipe.Loudness / 10), Cooldown = recipe.Cooldown,
                    BackgroundVolume = recipe.BackgroundVolume, IsInvitation = recipe.IsInvitation,
                    MatchesMusicKey = recipe.MatchesMusicKey,
                };
            }
            var name = new SoundName(text);
            return new(text, () => TuneCatalogue.Open(name), TuneCatalogue.GetSyncGroup(name));
        });
    }

    public int GetMusicKey(string tune) => TuneCatalogue.GetMusicKey(new(tune));

    /// <summary>
    /// Returns the clips in a folder. The only folders are those of spoken numbers: "VO/German" contains the numbers from one to twenty in
    /// German.
    /// </summary>
    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) =>
        path.Split('/') is ["VO", var language] && SpokenNumbers.CodeOf(language) is { } code
            ? [.. Enumerable.Range(1, SpokenNumbers.Last).Select(number => SpokenNumbers.Clip(code, number))] : [];

    public bool HasEvent(string name) => SoundEvents.IsKnown(name);

    public void HandleEvent(string name, Transform? from) => SoundEvents.HandleEvent(name, from);

    /// <summary>Whether any word of a sound's name selects a recipe or a tune. If not, the default sound is played.</summary>
    public static bool IsKnown(string text)
    {
        var name = new SoundName(text);
        return IsTune(name) ? TuneCatalogue.IsKnown(name) : RecipeBook.Find(name).Words != "*";
    }

    internal static bool IsTune(SoundName name) => name.IsMusic && (SoundBook.FindTune(name) is not null
        || SoundBook.FindRecipe(name) is null && RecipeBook.Find(name).Generate.Method.DeclaringType != typeof(Sting));

    /// <summary>Generates a sound and stores its length.</summary>
    Audio Synthesise((string Text, int Take) key)
    {
        var audio = RecipeBook.Synthesise(key.Text, key.Take);
        frameCounts[key] = audio.Samples.Length;
        return audio;
    }

    // The list only contains the lengths of shared sounds. They also apply to "farm/footsteps_cow" if the farm has no recipe of its own for
    // it.
    static float? FindListedSeconds(string text) =>
        lengths.TryGetValue(text[(text.IndexOf('/') + 1)..], out var seconds) && SoundBook.FindRecipe(new(text)) is null ? seconds : null;
}
