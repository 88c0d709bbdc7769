using Mobbi.Analytics;
using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Steps from one place of the app to another, and past the gate for grown-ups. The way back is remembered.</summary>
public static class NavigationUtils
{
    static NavigationUtils() => World.Ended += () => IsAgeGateOpen = false;

    /// <summary>A gate that was opened from here is on the screen.</summary>
    public static bool IsAgeGateOpen { get; private set; }

    /// <param name="returnToScene">Where the way back leads; none for a scene that is not left by one.</param>
    /// <param name="product">The activity that is entered, if it is one.</param>
    public static void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, string? returnToScene,
        IAPProductData? product)
    {
        // It would not be loaded now, and must not be on the way back either.
        if (ServiceContainer.GetService<ISceneLoadingService>() is { IsLoading: true }) return;
        string activity = product?.iapProductId.ToString() ?? "";
        if (!string.IsNullOrEmpty(returnToScene))
        {
            double entered = Time.UnscaledNow;
            ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new SceneNavigationCommand(() =>
            {
                if (activity != "")
                    AnalyticsService.Current?.ActivityExited(activity, Time.UnscaledNow - entered);
                ServiceContainer.GetService<ISceneLoadingService>()?.LoadScene(returnToScene, false, false, null);
            }));
        }
        if (product is not null)
        {
            IAPHelper.MarkUpdatedContentPlayed(product.iapProductId);
            AnalyticsService.Current?.ActivityEntered(activity);
        }
        ServiceContainer.GetService<ISceneLoadingService>()?.LoadScene(sceneName, showLoadingAnimation, isRemoteContent, product);
    }

    /// <summary>One screen has taken the place of another. The caller switches them.</summary>
    public static void PushScreenToScreenNavigationCommand(SceneObject nextScreen, SceneObject previousScreen) =>
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new ScreenNavigationCommand(() =>
        {
            previousScreen.IsActive = true;
            nextScreen.IsActive = false;
        }));

    /// <summary>The gate's answer, once. Anything but a grown-up who has passed ends the stream with a failure.</summary>
    public static Observable<string> WithAgeGate()
    {
        var answer = new Subject<string>();
        if (ServiceContainer.GetService<IAgeGateService>() is not { } gate)
        {
            Log.Error("[NavigationUtils] AgeGate is null - has it been added to services?");
            answer.OnCompleted(Refused());
            return answer;
        }
        bool isClosed = false;
        bool isShown = gate.ShowAgeGate(result =>
        {
            IsAgeGateOpen = false;
            isClosed = true;
            if (!result.Equals("success", StringComparison.OrdinalIgnoreCase)) answer.OnCompleted(Refused());
            else
            {
                answer.OnNext(result);
                answer.OnCompleted();
            }
        });
        // A second gate is not shown, and changes nothing about the first.
        if (isShown) IsAgeGateOpen = !isClosed;
        return answer;

        static Result Refused() => Result.Failure(new InvalidOperationException("Invalid AgeGate"));
    }

    /// <param name="onError">Called before the dialog that says that this is for grown-ups.</param>
    /// <param name="onAgeGateCancelled">Called when that dialog is closed.</param>
    public static void ShowAgeGateThen(Action onSuccess, Action? onError = null, Action? onAgeGateCancelled = null) =>
        WithAgeGate().Subscribe(_ => onSuccess(), end =>
        {
            if (end.IsSuccess) return;
            onError?.Invoke();
            ServiceContainer.GetService<IDialogService>()?.ShowError(Languages.Translate("ParentGate/pg_fail"), "", onAgeGateCancelled);
        });

    public static void CloseAgeGate()
    {
        if (!IsAgeGateOpen) return;
        IsAgeGateOpen = false;
        ServiceContainer.GetService<IAgeGateService>()?.BackButton();
    }
}
