namespace Quillmark.RemoteServicesToolkit;

/// <summary>Decorator that returns a default text if a condition is not met, for example if there is no network connection.</summary>
public sealed class ConditionalRemoteEndpointDecorator(IRemoteContentEndpoint decoratee, string text, Func<bool> condition)
    : IRemoteContentEndpoint
{
    readonly CachedValueEnumerator<RemoteContent> defaultContent = new(new("", text));

    public string Url => decoratee.Url;

    public IEnumerator<RemoteContent?> Get() => condition() ? decoratee.Get() : defaultContent;
}
