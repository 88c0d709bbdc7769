using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Read-only cache of the assets packaged with the app.</summary>
/// <param name="root">Folder of the assets. An empty string means the root folder.</param>
/// <param name="keyToPath">Converts a key to an asset path within the folder. By default, the key as text.</param>
public class ResourcesEngineObjectReadCache<T, TKey>(string root = "", Func<TKey, string>? keyToPath = null) : IReadCache<T, TKey>
    where T : class
{
    readonly Func<TKey, string> keyToPath = keyToPath ?? KeyTransformations.AsString;

    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out T data)
    {
        string path = $"{root}/{keyToPath(key)}".TrimStart('/');
        data = Assets.Has<T>(path) ? Assets.Get<T>(path).AliveOrNull() : null;
        return data is not null;
    }
}
