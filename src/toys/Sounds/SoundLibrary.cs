using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Library of all sounds in the app. Generates sounds in the background on first use, and caches them until the player leaves the scene.
/// </summary>
public sealed class SoundLibrary : ISoundLibrary
{
    /// <summary>Maximum number of cached sound clips. A full cache uses about 60 MB.</summary>
    const int CacheSize = 400;

    readonly Cache<(string Name, int Take), SoundClip> clips = new(CacheSize);
    readonly ConcurrentDictionary<string, SoundTraits> traits = [];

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
        // Warm-up: generating these sounds compiles most of the code for sound synthesis before the first real sound.
        Sound.Preload("mobbi_tap", "brick_click", "pop", "swish", "star", "laugh", "splash", "door_open");
    }

    public SoundTraits GetTraits(string name) => traits.GetOrAdd(name, static name => FindSound(name).Traits);

    public SoundClip Find(string name, int take) =>
        clips.GetOrCreate((name, take), static key => FindSound(key.Name).CreateClip(key.Take));

    public int GetMusicKey(string tune) => TuneCatalogue.GetMusicKey(new(tune));

    /// <summary>
    /// Returns all sound clips in a folder. Only spoken numbers are in folders: "VO/German" contains the German numbers from one to twenty.
    /// </summary>
    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) =>
        path.Split('/') is ["VO", var language] ? SpokenNumbers.GetClips(language) : [];

    public bool HasEvent(string name) => SoundEvents.IsKnown(name);

    public void HandleEvent(string name, Transform? from) => SoundEvents.HandleEvent(name, from);

    /// <summary>Whether a sound's name selects a recipe or a tune. If not, a default sound plays instead.</summary>
    public static bool IsKnown(string name) => FindSound(name).IsKnown;

    static INamedSound FindSound(string text)
    {
        var name = new SoundName(text);
        return TuneCatalogue.IsTune(name) ? new NamedTune(name) : new SynthesisedSound(name);
    }
}
