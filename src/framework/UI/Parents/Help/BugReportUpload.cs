using Quillmark.Core;
using Quillmark.Logs;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Sends a bug report to the support team, and shows the user whether the upload has succeeded.</summary>
static class BugReportUpload
{
    static BugReportUpload() => World.Ended += () => HasSucceeded = false;

    /// <summary>Whether a bug report has been sent since the app was started.</summary>
    public static bool HasSucceeded { get; private set; }

    /// <summary>Whether a bug report can be sent now. Only one is allowed per start of the app.</summary>
    public static bool IsPossible => ServiceContainer.GetService<IFileSystemService>() is { IsEnabled: true }
        && !HasSucceeded && SupportIdentifierService.GetUUID() != "";

    /// <summary>Starts the upload, and returns a disposable that cancels it.</summary>
    public static IDisposable Start(Action onSuccess)
    {
        if (ServiceContainer.GetService<IFileSystemService>() is not { } files)
        {
            ShowFailure("service not available");
            return Disposable.Empty;
        }
        bool isUploaded = false;
        return files.UploadBugReport().Subscribe(_ =>
        {
            isUploaded = true;
            HasSucceeded = true;
            onSuccess();
            ServiceContainer.GetService<IDialogService>()?.ShowInfo(ScriptLocalization.UI.bug_report_success, onClosed: null);
        }, result =>
        {
            if (!isUploaded) HandleFailure(result);
        });
    }

    static void HandleFailure(Result result)
    {
        string message = result.Exception?.Message ?? "no answer";
        Log.Error($"[HelpSection] - upload bug reported, failed with message {message}");
        ShowFailure(message);
    }

    static void ShowFailure(string code) =>
        ServiceContainer.GetService<IDialogService>()?.ShowError(ScriptLocalization.UI.bug_report_fail, code, onClosed: null);
}
