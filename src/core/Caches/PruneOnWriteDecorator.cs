using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Limits the size of another cache by pruning it after each write. A maximum of 0 or less means no limit.</summary>
public class PruneOnWriteDecorator<TReadType, TWriteType, TKey> : ICache<TReadType, TWriteType, TKey>
{
    readonly ICache<TReadType, TWriteType, TKey> decoratee;
    readonly int maximumNumberOfElements;

    public PruneOnWriteDecorator(ICache<TReadType, TWriteType, TKey> decoratee, int maximumNumberOfElements)
    {
        this.decoratee = decoratee;
        this.maximumNumberOfElements = maximumNumberOfElements;
        PruneToMaximum();
    }

    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out TReadType data) => decoratee.TryGet(key, out data);

    public virtual void Add(TKey key, TWriteType data)
    {
        decoratee.Add(key, data);
        PruneToMaximum();
    }

    public virtual void Remove(TKey key) => decoratee.Remove(key);

    public virtual void Prune(int maximumNumberOfElements) => decoratee.Prune(maximumNumberOfElements);

    void PruneToMaximum()
    {
        if (maximumNumberOfElements > 0) decoratee.Prune(maximumNumberOfElements);
    }
}
