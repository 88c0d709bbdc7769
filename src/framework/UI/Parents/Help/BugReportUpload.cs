using Quillmark.Core;
using Quillmark.Logs;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Uploads a bug report for the support team, and tells the user whether it has succeeded.</summary>
static class BugReportUpload
{
    static BugReportUpload() => World.Ended += () => HasSucceeded = false;

    /// <summary>Whether a bug report has been sent in this session.</summary>
    public static bool HasSucceeded { get; private set; }

    /// <summary>Whether a bug report can be sent now. Only one is allowed per session.</summary>
    public static bool IsPossible => ServiceContainer.GetService<IFileSystemService>() is { IsEnabled: true }
        && !HasSucceeded && SupportIdentifierService.GetUUID() != "";

    /// <summary>Starts uploading a bug report. Dispose of the result to cancel the upload.</summary>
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
