namespace Quillmark.Deeplinks;

/// <summary>Service that receives deep links, either when the system starts the app or while the app is running.</summary>
public interface IDeepLinkService
{
    event Action<IDeepLink>? OnDeepLink;

    /// <summary>The latest deep link that had query parameters, or null.</summary>
    IDeepLink? Latest { get; }
}
