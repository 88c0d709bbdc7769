namespace Quillmark.Deeplinks;

/// <summary>Receives the deep links with which the system starts the app or which it passes to the running app.</summary>
public interface IDeepLinkService
{
    event Action<IDeepLink>? OnDeepLink;

    /// <summary>The latest deep link with parameters, or null.</summary>
    IDeepLink? Latest { get; }
}
