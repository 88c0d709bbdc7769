namespace Quillmark.RemoteServicesToolkit;

/// <summary>Answers with a ready text unless a condition holds, such as that there is a network.</summary>
public sealed class ConditionalRemoteEndpointDecorator(IRemoteContentEndpoint decoratee, string text, Func<bool> condition)
    : IRemoteContentEndpoint
{
    readonly CachedValueEnumerator<RemoteContent> defaultContent = new(new("", text));

    public string Url => decoratee.Url;

    public IEnumerator<RemoteContent?> Get() => condition() ? decoratee.Get() : defaultContent;
}
