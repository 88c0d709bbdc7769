namespace Mobbi;

/// <summary>Replaces the current scenes by another one, with a loading screen in between.</summary>
public interface ISceneLoadingService
{
    /// <summary>Whether a scene is being loaded or revealed. Until then, further requests are ignored.</summary>
    bool IsLoading { get; }

    /// <summary>Replaces all scenes by another one. The loading scene is shown meanwhile.</summary>
    /// <param name="product">The activity whose content the scene needs.</param>
    void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product);
}
