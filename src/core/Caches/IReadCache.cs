using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

public interface IReadCache<T, in TKey>
{
    /// <summary>Finds an entry by key. In some caches, reading an entry protects it from being pruned soon.</summary>
    bool TryGet(TKey key, [MaybeNullWhen(false)] out T data);
}
