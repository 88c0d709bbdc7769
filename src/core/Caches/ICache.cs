namespace Quillmark.Caches;

/// <summary>Things by key. What is read may be of another type than what is written.</summary>
public interface ICache<TReadType, in TWriteType, in TKey> : IReadCache<TReadType, TKey>, IWriteCache<TWriteType, TKey>;
