namespace Quillmark.Caches;

/// <summary>Key-value cache. Entries may be read as a different type from they are written as.</summary>
public interface ICache<TReadType, in TWriteType, in TKey> : IReadCache<TReadType, TKey>, IWriteCache<TWriteType, TKey>;
