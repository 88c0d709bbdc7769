using Toybox.Synth;
using System.Collections.Concurrent;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Where the app gets its sounds. Each is made once, on first use and away from the frame; ask early, when a scene is
/// built, and it is there when a finger comes.
/// </summary>
public sealed class SoundShelf
{
    /// <summary>A name has this many takes, played in turn, so that ten taps in a row do not sound like a machine.</summary>
    const int Takes = 3;

    readonly ConcurrentDictionary<(string, int), Task<Audio>> sounds = [];
    readonly ConcurrentDictionary<string, int> turns = [];

    public void Prepare(IEnumerable<string> names)
    {
        foreach (string name in names) Get(name, 0);
    }

    /// <summary>The next take of a sound. A loop has only one.</summary>
    public Task<Audio> Next(string name)
    {
        int turn = new SoundName(name).Loops ? 0 : turns.AddOrUpdate(name, 0, (_, last) => (last + 1) % Takes);
        return Get(name, turn);
    }

    /// <summary>Forgets what a scene used when it closes.</summary>
    public void Clear() => sounds.Clear();

    Task<Audio> Get(string name, int take) => sounds.GetOrAdd((name, take), key => Task.Run(() => RecipeBook.Make(key.Item1, key.Item2)));
}
