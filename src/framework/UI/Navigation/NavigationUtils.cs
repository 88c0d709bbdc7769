using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>
/// Helper methods for navigation: load scenes, switch between screens and show the age gate. Scenes and screens are added to the back
/// stack.
/// </summary>
public static class NavigationUtils
{
    /// <summary>Whether an age gate opened by this class is showing.</summary>
    public static bool IsAgeGateOpen => AgeGateRequest.IsPending;

    static ISceneLoadingService? SceneLoading => ServiceContainer.GetService<ISceneLoadingService>();

    /// <summary>
    /// Opens an activity (mini-game): loads its scene with a loading screen. Does nothing while another scene is loading.
    /// </summary>
    /// <param name="returnToScene">Scene that the back button returns to.</param>
    public static void LoadActivity(IAPProductData product, string returnToScene) =>
        LoadScene(product.sceneName, showLoadingAnimation: true, product.isRemoteContent, returnToScene, product);

    /// <summary>
    /// Loads a scene that is not an activity, such as a menu, without the loading animation. Does nothing while another scene is loading.
    /// </summary>
    /// <param name="returnToScene">Scene that the back button returns to.</param>
    public static void LoadScreen(string sceneName, string returnToScene) =>
        LoadScene(sceneName, showLoadingAnimation: false, isRemoteContent: false, returnToScene, product: null);

    /// <summary>Loads a scene. Does nothing while another scene is loading.</summary>
    /// <param name="returnToScene">Scene that the back button returns to, or null for none.</param>
    /// <param name="product">Activity (mini-game) that the scene belongs to, or null.</param>
    public static void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, string? returnToScene,
        IAPProductData? product)
    {
        // No command must be added to the history, because the scene would not be loaded.
        if (SceneLoading is { IsLoading: true }) return;
        if (!string.IsNullOrEmpty(returnToScene)) PushReturnCommand(returnToScene, product);
        if (product is not null) RecordEntry(product);
        SceneLoading?.LoadScene(sceneName, showLoadingAnimation, isRemoteContent, product);
    }

    static void RecordEntry(IAPProductData product)
    {
        IAPHelper.MarkUpdatedContentPlayed(product.iapProductId);
        AnalyticsService.Current?.ActivityEntered(product.iapProductId.ToString());
    }

    // Adds a command to the back stack that loads the previous scene again.
    static void PushReturnCommand(string returnToScene, IAPProductData? product)
    {
        double startTime = Time.UnscaledNow;
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(() =>
        {
            if (product is not null) RecordExit(product, startTime);
            SceneLoading?.LoadScene(returnToScene, showLoadingAnimation: false, isRemoteContent: false, product: null);
        }));
    }

    static void RecordExit(IAPProductData product, double startTime) =>
        AnalyticsService.Current?.ActivityExited(product.iapProductId.ToString(), Time.UnscaledNow - startTime);

    /// <summary>
    /// Makes the back button return from one screen to the previous one. Only adds an entry to the back stack; the caller switches the
    /// screens.
    /// </summary>
    public static void PushScreenToScreenNavigationCommand(SceneObject nextScreen, SceneObject previousScreen) =>
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new ScreenNavigationCommand(() =>
        {
            previousScreen.IsActive = true;
            nextScreen.IsActive = false;
        }));

    /// <summary>
    /// Shows the age gate. Calls <paramref name="onSuccess"/> if an adult passes it, and shows an error dialog otherwise.
    /// </summary>
    /// <param name="onError">Called before the error dialog is shown.</param>
    /// <param name="onAgeGateCancelled">Called when the error dialog is closed.</param>
    public static void ShowAgeGateThen(Action onSuccess, Action? onError = null, Action? onAgeGateCancelled = null) =>
        WithAgeGate().Subscribe(_ => onSuccess(), result =>
        {
            if (result.IsSuccess) return;
            onError?.Invoke();
            ServiceContainer.GetService<IDialogService>()?.ShowError(Languages.Translate("ParentGate/pg_fail"), "", onAgeGateCancelled);
        });

    /// <summary>Shows the age gate. Returns an observable that emits if an adult passes it, and fails otherwise.</summary>
    public static Observable<string> WithAgeGate() => AgeGateRequest.Send();

    public static void CloseAgeGate() => AgeGateRequest.Cancel();
}
