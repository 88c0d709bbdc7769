using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Help page for parents, with frequently asked questions and support contact details.</summary>
static class HelpPage
{
    // Number of the question about the egg icons, which mark upcoming activities.
    const string QuestionAboutEggs = "05";

    static readonly FAQListData questions =
        new() { FAQs = [.. new[] { "01", "02", "03", "04", QuestionAboutEggs, "07" }.Select(CreateFaqItem)] };

    public static UiRect AddHelp(this UiRect pages, UiLabel title)
    {
        var (page, list, _) = pages.AddPage("Help");
        var section = page.Add<HelpSection>();
        section.titleField = title;
        section.FAQData = questions;
        list.AddLine("Heading", size: 32, term: "PC_Help_Section/faq_title", isBold: true);
        var rows = list.AddChild("Questions");
        rows.LayOutInColumn(10);
        section.FAQParent = rows.Transform;
        section.FAQPrefab = AddQuestionTemplate(page);

        list.AddLine("More", size: 32, term: "PC_Help_Section/contact-us_1", isBold: true);
        var contact = list.AddChild("Contact", new(100, 96));
        var writeButton = contact.AddTermButton("Write", "PC_Help_Section/contact-us_2", Palette.Plum,
            size: new(400, 88), anchor: new(0, .5f));
        writeButton.Clicked += () => section.SendEmail(DialogService.SupportAddress);
        var reportButton = contact.AddTermButton("Report", "PC_Help_Section/contact-us_3", Palette.Carrot,
            size: new(400, 88), position: new(416, 0), anchor: new(0, .5f));
        section.sendBugReportButton = reportButton.Object;
        return page;
    }

    static FAQItem CreateFaqItem(string number)
    {
        string questionTerm = $"PC_Help_Section/faq_{number}_q";
        string answerTerm = $"PC_Help_Section/faq_{number}_a";
        bool isShown = number != QuestionAboutEggs || Catalogue.All.Any(static entry => entry.IsComingSoon);
        return new()
        {
            ID = number,
            Platforms = [isShown ? Platform.All : Platform.None],
            AndroidQuestion = questionTerm,
            AndroidAnswer = answerTerm,
            IOSQuestion = questionTerm,
            IOSAnswer = answerTerm,
        };
    }

    static SceneObject AddQuestionTemplate(UiRect parent)
    {
        var card = parent.AddCard("Question", right: 96);
        card.Object.IsActive = false;
        card.Get<UiColumn>()!.Spacing = 8;
        var question = card.AddLine("Question", size: 29, isBold: true);
        question.ReceivesTouches = true;
        question.TouchMargin = 18;
        question.Object.Add<UiButton>().PressDepth = .02f;
        var answer = card.AddLine("Answer", size: 26);
        // A disabled button would dim its text. Instead, a transparent button covers the text.
        var link = answer.Rect.AddChild("Link").FillParent();
        link.Add<UiImage>().Colour = RgbaColour.Clear;
        card.Add<FAQ>(row =>
        {
            row.questionText = question;
            row.answerText = answer;
            row.answerButton = link.Add<UiButton>();
            row.arrow = card.AddArrow(Palette.Plum, angle: 0);
        });
        return card.Object;
    }
}
