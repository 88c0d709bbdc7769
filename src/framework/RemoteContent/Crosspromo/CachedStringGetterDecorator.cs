using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Decorator that returns the text of a cross-promotion campaign from a cache if immediately available, or else from the decorated getter.
/// </summary>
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
