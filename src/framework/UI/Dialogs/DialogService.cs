using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Shows dialogs over everything, the newest on top. They stay when scenes change.</summary>
public class DialogService : Singleton<DialogService>, IDialogService
{
    public const string UserDialogViewPath = "UI/Dialogs/UserDialogView", SuccessDialogView = "UI/Dialogs/SuccessDialogView",
        InfoDialogViewPath = "UI/Dialogs/InfoDialogView", ErrorDialogViewPath = "UI/Dialogs/ErrorDialogView",
        LoadingDialogViewPath = "UI/Dialogs/LoadingDialogView", BlockingOverlayPath = "UI/Dialogs/EmptyBlocker",
        AdvertisementOverlayPath = "UI/Dialogs/AdvertisementOverlayView", BugReportView = "UI/Dialogs/BugReportDialogView",
        LinkedTextDialogViewPath = "UI/LinkTextDialogView";

    // Seconds within which the same complaint is not made twice.
    const double Patience = 1;

    string? lastErrorText;
    double lastErrorTime = double.NegativeInfinity;
    DialogView? loadingOverlay;

    /// <summary>Who reads what parents think of the app.</summary>
    public static string SupportAddress { get; set; } = "support@toybox.example";

    public virtual void ShowUserDialog(string content, DialogButtonOptions buttons, Action<DialogResult>? onClosed) =>
        Make<UserDialogView>(UserDialogViewPath).InitializeView(content, buttons, onClosed);

    public virtual void ShowSuccessDialog(Action<DialogResult>? onClosed) =>
        Make<UserDialogView>(SuccessDialogView).InitializeView("", DialogButtonOptions.Ok, onClosed);

    public virtual void ShowInfo(string content, Action? onClosed) =>
        Make<DialogView>(InfoDialogViewPath).InitializeView(content, onClosed);

    public virtual bool ShowError(string content, string errorCode, Action? onClosed)
    {
        if (content == lastErrorText && Time.Now - lastErrorTime < Patience) return false;
        lastErrorText = content;
        lastErrorTime = Time.Now;
        Make<ErrorDialogView>(ErrorDialogViewPath).InitializeView(content, errorCode, onClosed);
        return true;
    }

    /// <param name="onClosed">Not called.</param>
    public virtual void ShowGoToStoreReviewDialog(Action? onClosed)
    {
        HideLoadingOverlay();
        ShowUserDialog(Languages.Translate("UI/app-rating_message"), DialogButtonOptions.NoYes, likesIt =>
        {
            if (likesIt != DialogResult.Yes)
                ShowLinkedTextDialogView(Languages.Translate("UI/app-rating_message_no"), null, SupportAddress,
                    "Mobbi Feedback from Android In-App Review", true);
            else
                ShowUserDialog(Languages.Translate("UI/app-rating_message_yes"), DialogButtonOptions.NoYes, wantsToTell =>
                {
                    if (wantsToTell == DialogResult.Yes) OpenStorePage();
                });
        });
    }

    public virtual void ShowEmailSupportDialog(Action? onClosed) => throw new NotImplementedException();

    public virtual void ShowAdvertisementOverlay(Action? onClosed) =>
        Make<AdvertisementOverlayView>(AdvertisementOverlayPath).SetCompleteAction(onClosed);

    public virtual void ShowLoadingOverlay(string content)
    {
        if (loadingOverlay.IsAlive()) return;
        loadingOverlay = Make<DialogView>(content is null or "" ? BlockingOverlayPath : LoadingDialogViewPath);
        loadingOverlay.InitializeView(content ?? "", null);
    }

    public virtual void HideLoadingOverlay()
    {
        if (loadingOverlay.OrNull() is { } overlay) overlay.Hide();
        loadingOverlay = null;
    }

    public void ShowBugReportView(Action<DialogResult>? onClosed) =>
        Make<BugReportDialogView>(BugReportView).InitializeView(Languages.Translate("UI/bug_report_description"), onClosed);

    /// <param name="link">An address of a page, or of somebody who gets letters.</param>
    public void ShowLinkedTextDialogView(string content, Action? onClosed, string link, string emailSubject, bool isEmail) =>
        Make<LinkTextDialogView>(LinkedTextDialogViewPath).InitializeLinkDialog(content, onClosed, link, emailSubject, isEmail);

    public void ShowPushNotificationsExplanationDialog(Action<DialogResult>? onClosed) =>
        Make<UserDialogView>(UserDialogViewPath).InitializeView(Languages.Translate("UI/RemoteNotification_PopUp_UserNotice"),
            DialogButtonOptions.YesNo, onClosed, AdditionalDialogButtonOptions.MaybelaterYes);

    /// <summary>Without calling back. The way back through the app still leads past them.</summary>
    public void DestroyAllDialogs() => Utils.DestroyAllChildren(Transform);

    protected override void OnInitialize() => DialogPrefabs.Register();

    T Make<T>(string path) where T : class =>
        (Assets.Get<IPrefab>(path) ?? throw new InvalidOperationException($"There is no dialog {path}.")).Instantiate(Transform).Require<T>();

    static void OpenStorePage()
    {
        const string Where = "DialogService::ShowGoToStoreReviewDialog";
        if (ServiceContainer.GetService<IConfigurationService>() is not { } configuration)
            Log.Warning($"{Where} - IConfigurationService is NULL!");
        else if (!configuration.TryGetValue("AppsFlyer.ProdAppKey", out string? page) || page is null or "")
            Log.Warning($"{Where} - Invalid or missing appStorePath!");
        else ServiceContainer.GetService<IAppStoreHandler>()?.OnOpenAppInStore(page, true);
    }
}
