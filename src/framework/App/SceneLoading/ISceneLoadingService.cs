namespace Mobbi;

/// <summary>Service that replaces all loaded scenes with another one, and shows a loading screen in the meantime.</summary>
public interface ISceneLoadingService
{
    /// <summary>Whether a scene is being loaded or revealed. Further requests are ignored in the meantime.</summary>
    bool IsLoading { get; }

    /// <summary>Replaces all loaded scenes with another scene, and shows the loading screen while it loads.</summary>
    /// <param name="product">The activity whose content the scene requires, or null.</param>
    void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product);
}
