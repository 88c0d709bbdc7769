using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// All sounds of the app by name. Each is made from its recipe when it is first asked for, away from the frame, and kept while there is
/// room, until its scene is left.
/// </summary>
public sealed class SoundLibrary : ISoundLibrary
{
    /// <summary>A name has this many takes, played in turn, so that ten taps in a row do not sound like a machine.</summary>
    const int TakeCount = 3;

    /// <summary>About 60 MB.</summary>
    const int CacheSize = 400;

    /// <summary>Names that play code turns up or down, or faster and slower, together.</summary>
    static readonly (string Bus, string[] Words)[] buses =
    [
        ("Train_Engine", ["tsg+train+engine"]), ("Car_Engine", ["rcrs+car+engine"]), ("Music_Whack", ["greetingsearthlings"]),
    ];

    static readonly Dictionary<string, float?> lengths =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    readonly Cache<(string, int), SoundClip> clips = new(CacheSize);
    readonly ConcurrentDictionary<string, SoundTraits> traits = [];

    // The lengths in frames of all that were ever made. Clips go with their scene, and where nobody listens, the next ones only tell
    // theirs.
    readonly ConcurrentDictionary<(string, int), int> frameCounts = [];

    // Whoever uses toys has their sounds too, without being told.
#pragma warning disable CA2255
    [ModuleInitializer]
    internal static void Install()
    {
        var shelf = new SoundLibrary();
        Sound.Library = shelf;
        World.Resetting += () => Sound.Library = shelf;
        MemoryCleanup.CleaningUp += shelf.clips.Clear;
    }
#pragma warning restore CA2255

    public void WarmUp()
    {
        SoundEvents.Prepare();
        // Between them they run through most of what makes sounds, so that the first real one is quick.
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

    /// <summary>"VO/German" holds the numbers from "one" to "twenty", spoken in German.</summary>
    public IReadOnlyList<SoundClip> ClipsInFolder(string path) =>
        path.Split('/') is ["VO", var language] && SpokenNumbers.CodeOf(language) is { } code
            ? [.. Enumerable.Range(1, SpokenNumbers.Last).Select(number => SpokenNumbers.Clip(code, number))] : [];

    public bool HasEvent(string name) => SoundEvents.IsKnown(name);

    public void HandleEvent(string name, Transform? from) => SoundEvents.HandleEvent(name, from);

    /// <summary>
    /// False for a name that only the last line of the recipe book or the jukebox serves, because none of its words is known.
    /// </summary>
    public static bool IsKnown(string text)
    {
        var name = new SoundName(text);
        return IsTune(name) ? TuneCatalogue.IsKnown(name) : RecipeBook.Find(name).Words != "*";
    }

    internal static bool IsTune(SoundName name) => name.IsMusic && (SoundBook.TuneFor(name) is not null
        || SoundBook.RecipeFor(name) is null && RecipeBook.Find(name).Generate.Method.DeclaringType != typeof(Sting));

    Audio Synthesise((string Text, int Take) key)
    {
        var audio = RecipeBook.Synthesise(key.Text, key.Take);
        frameCounts[key] = audio.Samples.Length;
        return audio;
    }

    // The list tells of the shared recipes only. They also serve "farm/footsteps_cow", if the farm has none of its own for it.
    static float? ListedLength(string text) =>
        lengths.TryGetValue(text[(text.IndexOf('/') + 1)..], out var seconds) && SoundBook.RecipeFor(new(text)) is null ? seconds : null;
}
