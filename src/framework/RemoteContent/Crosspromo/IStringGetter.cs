namespace Quillmark.Crosspromo;

/// <summary>Where the text of a campaign comes from. It is empty if there is none.</summary>
public interface IStringGetter
{
    IEnumerator<string?> Get();

    public interface IStringReadCache
    {
        IEnumerator<string?> Get();
    }

    public interface IStringWriteCache
    {
        void Save(string etag, string content);
    }

    public interface IStringCache : IStringReadCache, IStringWriteCache;
}
