namespace Mobbi;

public interface ISceneLoadingService
{
    /// <summary>Replaces all scenes by another one, by way of the loading scene.</summary>
    /// <param name="product">The activity whose content the scene needs.</param>
    void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product);
}
