using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Questions and answers, and ways to reach the support.</summary>
public class HelpSection : BaseSection
{
    /// <summary>Has a <see cref="UiButton"/>, and is seen only if a report can be sent.</summary>
    public SceneObject sendBugReportButton = null!;

    public FAQListData FAQData = null!;

    /// <summary>Has a <see cref="FAQ"/>.</summary>
    public SceneObject FAQPrefab = null!;

    public Transform FAQParent = null!;

    readonly List<SceneObject> faqItems = [];
    DisposableBag disposables;

    static HelpSection() => World.Ended += () => BugReportSent = false;

    /// <summary>One report is enough until the app starts again.</summary>
    public static bool BugReportSent { get; private set; }

    static bool CanSendReport => ServiceContainer.GetService<IFileSystemService>() is { IsEnabled: true } && !BugReportSent
        && SupportIdentifierService.GetUUID() != "";

    /// <summary>The terms of both, or empty texts for what this edition does not show.</summary>
    public static (string Question, string Answer) GetQuestionAndAnswerForPlatform(FAQItem faq)
    {
        bool isOurs = !faq.Platforms.Contains(Platform.None)
            && (faq.Platforms.Contains(Platform.All) || faq.Platforms.Contains(Platform.GooglePlay));
        return isOurs ? (faq.AndroidQuestion, faq.AndroidAnswer) : ("", "");
    }

    public void SendEmail(string email) => Utils.SendEmail(email, BugReportDialogView.Subject);

    public void SendBugReport()
    {
        if (ServiceContainer.GetService<IDialogService>() is DialogService dialogs) dialogs.ShowBugReportView(OnBugReportSent);
    }

    public void OnBugReportSent(DialogResult result)
    {
        if (result == DialogResult.Cancel) return;
        if (ServiceContainer.GetService<IFileSystemService>() is not { } service)
        {
            TellFailure("service not available");
            return;
        }
        bool hasArrived = false;
        service.UploadBugReport().Subscribe(_ =>
        {
            hasArrived = true;
            TellSuccess();
        }, end =>
        {
            if (hasArrived) return;
            string message = end.Exception?.Message ?? "no answer";
            Log.Error($"[HelpSection] - upload bug reported, failed with message {message}");
            TellFailure(message);
        }).AddTo(ref disposables);
    }

    protected override void OnEnabled()
    {
        ScreenViews.Report(InAppLocation.screen_parent_center_help, nameof(HelpSection));
        SetTitle(ScriptLocalization.ParentCenter.help_title);
        disposables = new();
        sendBugReportButton.IsActive = CanSendReport;
        if (sendBugReportButton.IsActive) sendBugReportButton.Require<UiButton>().Clicked += SendBugReport;
        FAQData.EachItem(Add);
    }

    protected override void OnDisabled()
    {
        disposables.Dispose();
        sendBugReportButton.Require<UiButton>().ClearClicked();
        Utils.DestroyAll(faqItems);
    }

    void Add(FAQItem item)
    {
        var (question, answer) = GetQuestionAndAnswerForPlatform(item);
        if (question == "" || answer == "") return;
        var row = FAQPrefab.Copy(FAQParent, isActive: true).Require<FAQ>();
        row.SetQuestion(Languages.Translate(question));
        row.SetAnswer(Languages.Translate(answer));
        row.answerButton.IsInteractable = item.HasLink;
        if (item.HasLink) row.answerButton.Clicked += () => ExternalLinks.OpenPage(item.Link);
        faqItems.Add(row.Object);
    }

    void TellSuccess()
    {
        BugReportSent = true;
        sendBugReportButton.IsActive = false;
        ServiceContainer.GetService<IDialogService>()?.ShowInfo(ScriptLocalization.UI.bug_report_success, null);
    }

    static void TellFailure(string code) =>
        ServiceContainer.GetService<IDialogService>()?.ShowError(ScriptLocalization.UI.bug_report_fail, code, null);
}
