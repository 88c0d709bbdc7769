using Mobbi.Analytics;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Help page of the parents' area, with an FAQ and ways to contact the support team.</summary>
public class HelpSection : BaseSection
{
    /// <summary>Button that sends a bug report. Requires a <see cref="UiButton"/>. Hidden while no report can be sent.</summary>
    public SceneObject sendBugReportButton = null!;

    public FAQListData FAQData = null!;

    /// <summary>Prefab of an FAQ item. Requires a <see cref="FAQ"/> component.</summary>
    public SceneObject FAQPrefab = null!;

    public Transform FAQParent = null!;

    readonly List<SceneObject> faqItems = [];
    DisposableBag disposables;

    /// <summary>Whether a bug report has been sent in this session. Only one is allowed.</summary>
    public static bool BugReportSent => BugReportUpload.HasSucceeded;

    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_help, nameof(HelpSection));
        SetTitle(ScriptLocalization.ParentCenter.help_title);
        disposables = new();
        sendBugReportButton.IsActive = BugReportUpload.IsPossible;
        if (sendBugReportButton.IsActive) sendBugReportButton.Require<UiButton>().Clicked += SendBugReport;
        FAQData.EachItem(AddQuestion);
    }

    void AddQuestion(FAQItem item)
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

    /// <summary>
    /// Returns the translation keys of an FAQ question and answer for the current platform. Both are empty if the question does not apply
    /// to it.
    /// </summary>
    public static (string Question, string Answer) GetQuestionAndAnswerForPlatform(FAQItem faq)
    {
        bool isForThisPlatform = !faq.Platforms.Contains(Platform.None)
            && (faq.Platforms.Contains(Platform.All) || faq.Platforms.Contains(Platform.GooglePlay));
        return isForThisPlatform ? (faq.AndroidQuestion, faq.AndroidAnswer) : ("", "");
    }

    public void SendEmail(string email) => Utils.SendEmail(email, BugReportDialogView.Subject);

    public void SendBugReport()
    {
        if (ServiceContainer.GetService<IDialogService>() is DialogService dialogs) dialogs.ShowBugReportView(OnBugReportSent);
    }

    public void OnBugReportSent(DialogResult result)
    {
        if (result != DialogResult.Cancel) BugReportUpload.Start(HideBugReportButton).AddTo(ref disposables);
    }

    void HideBugReportButton() => sendBugReportButton.IsActive = false;

    protected override void OnDisabled()
    {
        disposables.Dispose();
        sendBugReportButton.Require<UiButton>().ClearClicked();
        Utils.DestroyAll(faqItems);
    }
}
