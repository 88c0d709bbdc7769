namespace Quillmark.Caches;

/// <summary>Key-value cache. The type in which entries are read can differ from the type in which they are written.</summary>
public interface ICache<TReadType, in TWriteType, in TKey> : IReadCache<TReadType, TKey>, IWriteCache<TWriteType, TKey>;
