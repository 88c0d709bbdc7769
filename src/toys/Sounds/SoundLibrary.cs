using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Library of all sounds in the app. A sound is generated in the background when it is first used, and cached until its scene is left.
/// </summary>
public sealed class SoundLibrary : ISoundLibrary
{
    /// <summary>Number of takes of a sound, which are played in turn so that repeated sounds differ.</summary>
    const int TakeCount = 3;

    /// <summary>Maximum number of cached clips, which take up about 60 MB.</summary>
    const int CacheSize = 400;

    /// <summary>
    /// Audio buses, for sounds whose volume or pitch activity code changes together. Each has the words that select its sounds.
    /// </summary>
    static readonly (string Bus, string[] Words)[] buses =
    [
        ("Train_Engine", ["tsg+train+engine"]), ("Car_Engine", ["rcrs+car+engine"]), ("Music_Whack", ["greetingsearthlings"]),
    ];

    static readonly Dictionary<string, float?> lengths =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    readonly Cache<(string, int), SoundClip> clips = new(CacheSize);
    readonly ConcurrentDictionary<string, SoundTraits> traits = [];

    // Lengths of all sounds generated so far, in frames. They outlive the clips: without an audio device, clips only need their length.
    readonly ConcurrentDictionary<(string, int), int> frameCounts = [];

    // Every program that uses toys gets their sounds without further setup.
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
        SoundEvents.Prepare();
        // These sounds use most of the code that generates sounds, so that it is compiled before the first real one.
        Sound.Prepare("mobbi_tap", "brick_click", "pop", "swish", "star", "laugh", "splash", "door_open");
    }

    public SoundTraits TraitsOf(string name) => traits.GetOrAdd(name, static text =>
    {
        var name = new SoundName(text);
        string? bus = buses.FirstOrDefault(bus => bus.Words.Any(words => words.Split('+').All(word => name.Has(word)))).Bus;
        if (IsTune(name)) return new(SoundKind.Music, !TuneCatalogue.IsOneShot(name), Bus: bus);
        return new(RecipeBook.Find(name).Kind, name.Loops, name.Loops ? 1 : TakeCount, bus);
    });

    public SoundClip Find(string name, int take)
    {
        return clips.Get((name, take), key =>
        {
            var (text, take) = key;
            var (kind, loops, takes, _) = TraitsOf(text);
            if (kind != SoundKind.Music)
            {
                var recipe = RecipeBook.Find(new(text));
                return new(text, () => Synthesise(key), loops, kind)
                {
                    KnownLength = frameCounts.TryGetValue(key, out int frames) ? frames : null,
                    TakeCount = takes, ExpectedSeconds = ListedLength(text),
                    Power = Math.Pow(10, recipe.Loudness / 10), Cooldown = recipe.Cooldown,
                    BackgroundVolume = recipe.BackgroundVolume, IsInvitation = recipe.Invites, EndsOnChord = recipe.EndsOnChord,
                };
            }
            var name = new SoundName(text);
            return new(text, () => TuneCatalogue.Open(name), TuneCatalogue.SyncGroupOf(name));
        });
    }

    public int KeyOf(string tune) => TuneCatalogue.KeyOf(new(tune));

    /// <summary>Returns the clips in a folder. "VO/German" contains the numbers from one to twenty in German.</summary>
    public IReadOnlyList<SoundClip> ClipsInFolder(string path) =>
        path.Split('/') is ["VO", var language] && SpokenNumbers.CodeOf(language) is { } code
            ? [.. Enumerable.Range(1, SpokenNumbers.Last).Select(number => SpokenNumbers.Clip(code, number))] : [];

    public bool HasEvent(string name) => SoundEvents.IsKnown(name);

    public void HandleEvent(string name, Transform? from) => SoundEvents.HandleEvent(name, from);

    /// <summary>
    /// Whether any word of a name selects a recipe or tune. Otherwise the name gets the last entry, which matches everything.
    /// </summary>
    public static bool IsKnown(string text)
    {
        var name = new SoundName(text);
        return IsTune(name) ? TuneCatalogue.IsKnown(name) : RecipeBook.Find(name).Words != "*";
    }

    internal static bool IsTune(SoundName name) => name.IsMusic && (SoundBook.TuneFor(name) is not null
        || SoundBook.RecipeFor(name) is null && RecipeBook.Find(name).Generate.Method.DeclaringType != typeof(Sting));

    /// <summary>Generates a sound and stores its length.</summary>
    Audio Synthesise((string Text, int Take) key)
    {
        var audio = RecipeBook.Synthesise(key.Text, key.Take);
        frameCounts[key] = audio.Samples.Length;
        return audio;
    }

    // The list only has the lengths of shared sounds. These are also used for "farm/footsteps_cow", if the farm has no recipe of its own.
    static float? ListedLength(string text) =>
        lengths.TryGetValue(text[(text.IndexOf('/') + 1)..], out var seconds) && SoundBook.RecipeFor(new(text)) is null ? seconds : null;
}
