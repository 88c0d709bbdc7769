namespace Quillmark.Deeplinks;

/// <summary>Receives deep links, both those that launch the app and those that arrive while it is running.</summary>
public interface IDeepLinkService
{
    event Action<IDeepLink>? OnDeepLink;

    /// <summary>The latest deep link with query parameters, or null if there has been none.</summary>
    IDeepLink? Latest { get; }
}
