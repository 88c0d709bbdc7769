using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Logs;
using Quillmark.UI;
using R3;

namespace Toybox.Game.Tests;

public sealed class BugReportDialogTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Bug_report_can_be_sent_once()
    {
        var uploadService = AddUploadService();
        parents.Open(ParentsPage.Help);
        var help = ParentsArea.FindSingle<HelpSection>();
        Assert.True(help.sendBugReportButton.IsActive);

        help.OnBugReportSent(DialogResult.Cancel);
        help.OnBugReportSent(DialogResult.Ok);
        uploadService.Result.OnNext(true);
        parents.Open(ParentsPage.Reports);
        parents.Open(ParentsPage.Help);

        Assert.True(HelpSection.BugReportSent);
        Assert.False(help.sendBugReportButton.IsActive);
        Assert.Null(Scenes.FindFirst<ErrorDialogView>());
    }

    [Fact]
    public void Bug_report_that_completes_without_a_result_has_failed()
    {
        var uploadService = AddUploadService();
        parents.Open(ParentsPage.Help);

        ParentsArea.FindSingle<HelpSection>().OnBugReportSent(DialogResult.Ok);
        uploadService.Result.OnCompleted();

        Assert.NotNull(Scenes.FindFirst<ErrorDialogView>());
    }

    static FakeUploadService AddUploadService()
    {
        var uploadService = new FakeUploadService();
        ServiceContainer.AddService<IFileSystemService>(uploadService);
        SupportIdentifierService.SetUUID("7");
        return uploadService;
    }

    sealed class FakeUploadService : IFileSystemService
    {
        /// <summary>Observable that returns the result of the next upload of a bug report.</summary>
        public Subject<bool> Result { get; set; } = new();
        public string Uuid => "7";
        public bool IsEnabled { get; set; } = true;
        public bool IsSandbox { get; set; }
        public string baseUri { get; set; } = "";
        public Observable<bool> UploadBugReport() => Result;
    }
}
