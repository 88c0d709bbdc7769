using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

public interface IReadCache<T, in TKey>
{
    /// <summary>Finding something may count as a use of it, which keeps it longer.</summary>
    bool TryGet(TKey key, [MaybeNullWhen(false)] out T data);
}
