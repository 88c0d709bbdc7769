namespace Quillmark.Caches;

public interface IWriteCache<in T, in TKey>
{
    /// <summary>Takes the place of what was there under that key.</summary>
    void Add(TKey key, T data);

    void Remove(TKey key);

    /// <summary>Leaves at most so many elements; the oldest go first.</summary>
    void Prune(int maximumNumberOfElements);
}
