namespace Mobbi;

public interface ISceneLoadingService
{
    /// <summary>A scene is on its way, or just being unveiled: until then no other is loaded.</summary>
    bool IsLoading { get; }

    /// <summary>Replaces all scenes by another one, by way of the loading scene.</summary>
    /// <param name="product">The activity whose content the scene needs.</param>
    void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product);
}
