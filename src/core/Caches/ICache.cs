namespace Quillmark.Caches;

/// <summary>Key-value cache. Entries can be read as a different type than they are written.</summary>
public interface ICache<TReadType, in TWriteType, in TKey> : IReadCache<TReadType, TKey>, IWriteCache<TWriteType, TKey>;
