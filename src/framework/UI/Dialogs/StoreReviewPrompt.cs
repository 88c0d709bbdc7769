using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>
/// Dialogs that ask whether the user likes the app. If so, they offer to open its store page; if not, to send feedback by email.
/// </summary>
sealed class StoreReviewPrompt(DialogService dialogs)
{
    const string FeedbackSubject = "Mobbi Feedback from Android In-App Review";

    public void Show() => dialogs.ShowUserDialog(Languages.Translate("UI/app-rating_message"), DialogButtonOptions.NoYes, result =>
    {
        if (result == DialogResult.Yes) AskForStoreReview();
        else AskForFeedback();
    });

    void AskForStoreReview() =>
        dialogs.ShowUserDialog(Languages.Translate("UI/app-rating_message_yes"), DialogButtonOptions.NoYes, result =>
        {
            if (result == DialogResult.Yes) OpenStorePage();
        });

    void AskForFeedback() => dialogs.ShowLinkedTextDialogView(Languages.Translate("UI/app-rating_message_no"), onClosed: null,
        DialogService.SupportAddress, FeedbackSubject, isEmail: true);

    static void OpenStorePage()
    {
        const string LogPrefix = "DialogService::ShowGoToStoreReviewDialog";
        if (ServiceContainer.GetService<IConfigurationService>() is not { } configuration)
        {
            Log.Warning($"{LogPrefix} - IConfigurationService is NULL!");
            return;
        }
        if (!configuration.TryGetValue("AppsFlyer.ProdAppKey", out string? page) || page is null or "")
        {
            Log.Warning($"{LogPrefix} - Invalid or missing appStorePath!");
            return;
        }
        ServiceContainer.GetService<IAppStoreHandler>()?.OnOpenAppInStore(page, forceOverrideController: true);
    }
}
