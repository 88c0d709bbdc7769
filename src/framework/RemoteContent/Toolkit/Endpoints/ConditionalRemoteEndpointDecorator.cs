namespace Quillmark.RemoteServicesToolkit;

/// <summary>Decorator that returns a default document unless a condition is met, such as a network connection.</summary>
public sealed class ConditionalRemoteEndpointDecorator(IRemoteContentEndpoint decoratee, string text, Func<bool> condition)
    : IRemoteContentEndpoint
{
    readonly CachedValueEnumerator<RemoteContent> defaultContent = new(new("", text));

    public string Url => decoratee.Url;

    public IEnumerator<RemoteContent?> Get() => condition() ? decoratee.Get() : defaultContent;
}
