namespace Quillmark.Crosspromo;

/// <summary>Source of the text of a cross-promotion campaign. Returns an empty string if there is none.</summary>
public interface IStringGetter
{
    IEnumerator<string?> Get();

    /// <summary>Interface for reading the cached text of a cross-promotion campaign.</summary>
    public interface IStringReadCache
    {
        IEnumerator<string?> Get();
    }

    /// <summary>Interface for writing the text of a cross-promotion campaign to a cache, together with its entity tag (ETag).</summary>
    public interface IStringWriteCache
    {
        void Save(string etag, string content);
    }

    /// <summary>Interface for reading and writing the cached text of a cross-promotion campaign.</summary>
    public interface IStringCache : IStringReadCache, IStringWriteCache;
}
