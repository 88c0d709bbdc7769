using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Serves what a cache has at once, and asks further for all else.</summary>
public sealed class CachedStringGetterDecorator(IStringGetter decoratee, IStringGetter.IStringReadCache cache, ILogger logger)
    : IStringGetter
{
    public IEnumerator<string?> Get()
    {
        var stored = cache.Get();
        if (stored.Current is not { } text) return decoratee.Get();
        logger.LogInfo($"Cache Hit :{text}");
        return stored;
    }
}
