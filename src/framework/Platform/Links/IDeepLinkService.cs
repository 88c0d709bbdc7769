namespace Quillmark.Deeplinks;

/// <summary>Gets the links with which the system opens the app, or reaches it while it runs.</summary>
public interface IDeepLinkService
{
    event Action<IDeepLink>? OnDeepLink;

    /// <summary>The last link that had parameters.</summary>
    IDeepLink? Latest { get; }
}
