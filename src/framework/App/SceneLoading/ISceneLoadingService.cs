namespace Mobbi;

/// <summary>Replaces all loaded scenes with another scene, and shows a loading screen in between.</summary>
public interface ISceneLoadingService
{
    /// <summary>Whether a scene is being loaded or revealed. Meanwhile, further requests are ignored.</summary>
    bool IsLoading { get; }

    /// <summary>Replaces all loaded scenes with another scene. The loading screen is shown in between.</summary>
    /// <param name="product">The activity whose content the scene needs.</param>
    void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product);
}
