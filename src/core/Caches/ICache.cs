namespace Quillmark.Caches;

/// <summary>Key-value cache whose entries may be read as another type than they were written as.</summary>
public interface ICache<TReadType, in TWriteType, in TKey> : IReadCache<TReadType, TKey>, IWriteCache<TWriteType, TKey>;
