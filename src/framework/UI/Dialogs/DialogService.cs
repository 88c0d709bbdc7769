using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Shows dialogs in front of the scene. Open dialogs persist across scene changes.</summary>
public class DialogService : Singleton<DialogService>, IDialogService
{
    public const string UserDialogViewPath = "UI/Dialogs/UserDialogView";
    public const string SuccessDialogView = "UI/Dialogs/SuccessDialogView";
    public const string InfoDialogViewPath = "UI/Dialogs/InfoDialogView";
    public const string ErrorDialogViewPath = "UI/Dialogs/ErrorDialogView";
    public const string LoadingDialogViewPath = "UI/Dialogs/LoadingDialogView";
    public const string BlockingOverlayPath = "UI/Dialogs/EmptyBlocker";
    public const string AdvertisementOverlayPath = "UI/Dialogs/AdvertisementOverlayView";
    public const string BugReportView = "UI/Dialogs/BugReportDialogView";
    public const string LinkedTextDialogViewPath = "UI/LinkTextDialogView";

    // Time after an error dialog during which the same error is not shown again, in seconds.
    const double ErrorRepeatDelay = 1;

    (string Text, double Time)? lastError;
    DialogView? loadingOverlay;

    /// <summary>Email address of the support team.</summary>
    public static string SupportAddress { get; set; } = "support@toybox.example";

    protected override void OnInitialize() => DialogPrefabs.Register();

    T Create<T>(string path) where T : class
    {
        var prefab = Assets.Get<IPrefab>(path) ?? throw new InvalidOperationException($"There is no dialog {path}.");
        return prefab.Instantiate(Transform).Require<T>();
    }

    public virtual void ShowUserDialog(string content, DialogButtonOptions buttons, Action<DialogResult>? onClosed) =>
        Create<UserDialogView>(UserDialogViewPath).InitializeView(content, buttons, onClosed);

    public virtual void ShowSuccessDialog(Action<DialogResult>? onClosed) =>
        Create<UserDialogView>(SuccessDialogView).InitializeView("", DialogButtonOptions.Ok, onClosed);

    public virtual void ShowInfo(string content, Action? onClosed) =>
        Create<DialogView>(InfoDialogViewPath).InitializeView(content, onClosed);

    public virtual bool ShowError(string content, string errorCode, Action? onClosed)
    {
        bool isRepeated = lastError is { } last && content == last.Text && Time.Now - last.Time < ErrorRepeatDelay;
        if (isRepeated) return false;
        lastError = (content, Time.Now);
        Create<ErrorDialogView>(ErrorDialogViewPath).InitializeView(content, errorCode, onClosed);
        return true;
    }

    /// <summary>
    /// Asks whether the user likes the app. If so, offers to open its store page; if not, offers to send feedback by email.
    /// </summary>
    /// <param name="onClosed">Ignored.</param>
    public virtual void ShowGoToStoreReviewDialog(Action? onClosed)
    {
        HideLoadingOverlay();
        new StoreReviewPrompt(this).Show();
    }

    public virtual void ShowEmailSupportDialog(Action? onClosed) =>
        throw new NotImplementedException($"Use {nameof(ShowLinkedTextDialogView)} with {nameof(SupportAddress)} instead.");

    public virtual void ShowAdvertisementOverlay(Action? onClosed) =>
        Create<AdvertisementOverlayView>(AdvertisementOverlayPath).SetCompleteAction(onClosed);

    public virtual void ShowLoadingOverlay(string? content)
    {
        if (loadingOverlay.IsAlive()) return;
        loadingOverlay = Create<DialogView>(string.IsNullOrEmpty(content) ? BlockingOverlayPath : LoadingDialogViewPath);
        loadingOverlay.InitializeView(content ?? "", onDismissed: null);
    }

    public virtual void HideLoadingOverlay()
    {
        if (loadingOverlay.AliveOrNull() is { } overlay) overlay.RemoveAndClose();
        loadingOverlay = null;
    }

    public void ShowBugReportView(Action<DialogResult>? onClosed) =>
        Create<BugReportDialogView>(BugReportView).InitializeView(Languages.Translate("UI/bug_report_description"), onClosed);

    /// <summary>Shows a message with a button that opens a web page or a new email.</summary>
    /// <param name="link">URL, or the email address if <paramref name="isEmail"/> is true.</param>
    public void ShowLinkedTextDialogView(string content, Action? onClosed, string link, string emailSubject, bool isEmail) =>
        Create<LinkTextDialogView>(LinkedTextDialogViewPath).InitializeLinkDialog(content, onClosed, link, emailSubject, isEmail);

    public void ShowPushNotificationsExplanationDialog(Action<DialogResult>? onClosed) =>
        Create<UserDialogView>(UserDialogViewPath).InitializeView(Languages.Translate("UI/RemoteNotification_PopUp_UserNotice"),
            DialogButtonOptions.YesNo, onClosed, AdditionalDialogButtonOptions.MaybelaterYes);

    /// <summary>Destroys all dialogs without calling their callbacks. Does not remove them from the back stack.</summary>
    public void DestroyAllDialogs() => Utils.DestroyAllChildren(Transform);
}
