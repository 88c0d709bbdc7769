namespace Quillmark.Crosspromo;

/// <summary>Source of the text of a cross-promotion campaign. Returns an empty string if there is none.</summary>
public interface IStringGetter
{
    IEnumerator<string?> Get();

    /// <summary>Cache from which the text of a cross-promotion campaign is read.</summary>
    public interface IStringReadCache
    {
        IEnumerator<string?> Get();
    }

    /// <summary>Cache in which the text of a cross-promotion campaign is stored, together with its entity tag.</summary>
    public interface IStringWriteCache
    {
        void Save(string etag, string content);
    }

    /// <summary>Cache that reads and stores the text of a cross-promotion campaign.</summary>
    public interface IStringCache : IStringReadCache, IStringWriteCache;
}
