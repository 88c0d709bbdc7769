namespace Toybox;

/// <summary>
/// Sound groups, buses or playlists by name. Items are created on first use, and reset when the player leaves the play set; see
/// <see cref="SceneLifetime"/>.
/// </summary>
/// <param name="create">Creates an item with default settings for the given name.</param>
/// <param name="discard">Cleans up an expired item when it is replaced, or null.</param>
sealed class SoundSettings<T>(Func<string, T> create, Action<T>? discard = null) where T : class
{
    readonly Dictionary<string, (T Value, SceneLifetime Lifetime)> settings = [];

    /// <summary>All items, including expired ones.</summary>
    public Dictionary<string, (T Value, SceneLifetime Lifetime)>.ValueCollection All => settings.Values;

    /// <summary>Returns the item with the given name, or null if it does not exist.</summary>
    public T? Find(string name) => settings.GetValueOrDefault(name).Value;

    /// <summary>
    /// Returns the item with the given name, creating it if necessary. Keeps it at least until the currently loaded scenes are unloaded.
    /// </summary>
    public T Get(string name)
    {
        var (current, lifetime) = settings.GetValueOrDefault(name);
        if (current is null || lifetime.HasEnded)
        {
            if (current is not null) discard?.Invoke(current);
            current = create(name);
        }
        settings[name] = (current, SceneLifetime.Current);
        return current;
    }
}
