using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Finds what was packaged with the app.</summary>
/// <param name="root">The folder; none is the uppermost one.</param>
/// <param name="keyToPath">The path below that folder.</param>
public class ResourcesEngineObjectReadCache<T, TKey>(string root = "", Func<TKey, string>? keyToPath = null) : IReadCache<T, TKey>
    where T : class
{
    readonly Func<TKey, string> keyToPath = keyToPath ?? KeyTransformations.AsString;

    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out T data)
    {
        string path = $"{root}/{keyToPath(key)}".TrimStart('/');
        data = Assets.Has<T>(path) ? Assets.Get<T>(path).OrNull() : null;
        return data is not null;
    }
}
