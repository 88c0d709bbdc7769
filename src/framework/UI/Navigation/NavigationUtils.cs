using Mobbi.Analytics;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Steps through the app, and remembers the way back.</summary>
public static partial class NavigationUtils
{
    /// <param name="returnToScene">Where the way back leads; none for a scene that is not left by one.</param>
    /// <param name="product">The activity that is entered, if it is one.</param>
    public static void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, string? returnToScene,
        IAPProductData? product)
    {
        // Whatever is refused should leave no trace, least of all on the way back.
        if (ServiceContainer.GetService<ISceneLoadingService>() is { IsLoading: true }) return;
        string activity = product?.iapProductId.ToString() ?? "";
        if (!string.IsNullOrEmpty(returnToScene))
        {
            double entered = Time.UnscaledNow;
            ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(() =>
            {
                if (activity != "")
                    ServiceContainer.GetService<AnalyticsService>()?.ActivityExited(activity, Time.UnscaledNow - entered);
                ServiceContainer.GetService<ISceneLoadingService>()?.LoadScene(returnToScene, false, false, null);
            }));
        }
        if (product is not null)
        {
            IAPHelper.MarkUpdatedContentPlayed(product.iapProductId);
            ServiceContainer.GetService<AnalyticsService>()?.ActivityEntered(activity);
        }
        ServiceContainer.GetService<ISceneLoadingService>()?.LoadScene(sceneName, showLoadingAnimation, isRemoteContent, product);
    }

    /// <summary>One screen has taken the place of another. Whoever calls switches them himself.</summary>
    public static void PushScreenToScreenNavigationCommand(SceneObject nextScreen, SceneObject previousScreen) =>
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new ScreenNavigationCommand(() =>
        {
            previousScreen.IsActive = true;
            nextScreen.IsActive = false;
        }));
}
