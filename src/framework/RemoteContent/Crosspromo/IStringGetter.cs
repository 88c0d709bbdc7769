namespace Quillmark.Crosspromo;

/// <summary>Source of a cross-promotion campaign as text, which is empty if there is no campaign.</summary>
public interface IStringGetter
{
    IEnumerator<string?> Get();

    /// <summary>Read access to the cached text of a cross-promotion campaign.</summary>
    public interface IStringReadCache
    {
        IEnumerator<string?> Get();
    }

    /// <summary>Write access to the cache for the text of a cross-promotion campaign and its entity tag (ETag).</summary>
    public interface IStringWriteCache
    {
        void Save(string etag, string content);
    }

    /// <summary>Cache for the text of a cross-promotion campaign.</summary>
    public interface IStringCache : IStringReadCache, IStringWriteCache;
}
