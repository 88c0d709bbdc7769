namespace Quillmark.Crosspromo;

/// <summary>Source of the campaign text. Returns an empty string if there is none.</summary>
public interface IStringGetter
{
    IEnumerator<string?> Get();

    /// <summary>Reads a stored campaign text.</summary>
    public interface IStringReadCache
    {
        IEnumerator<string?> Get();
    }

    /// <summary>Stores a campaign text with its entity tag.</summary>
    public interface IStringWriteCache
    {
        void Save(string etag, string content);
    }

    /// <summary>Cache that reads and stores campaign texts.</summary>
    public interface IStringCache : IStringReadCache, IStringWriteCache;
}
