using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Play time report for parents, broken down by activity and scene.</summary>
static class ReportPage
{
    public static UiRect AddReport(this UiRect pages, UiLabel title)
    {
        var (page, list, scrollView) = pages.AddPage("Play time");
        var section = page.Add<ReportingSection>();
        section.titleField = title;
        var productIds = Catalogue.All.Where(static entry => !entry.IsComingSoon).Select(static entry => entry.iapProductId);
        section.model = Lessons.CreateReport(productIds);
        section.contentTransform = list.Transform;
        section.scrollView = scrollView;
        list.AddCard("Introduction").AddLine("Text", size: 26, term: "ParentCenter/report_intro_text");

        var activityTemplate = AddTemplate(page, "Activity");
        activityTemplate.LayOutInColumn(2);
        section.activityHolderPrefab = activityTemplate.Object;
        section.activityTitlePrefab = AddActivityHeader(page);
        var placesTemplate = AddTemplate(page, "Places");
        placesTemplate.LayOutInColumn(8, new(Left: 20, Bottom: 6, Right: 0, Top: 8));
        section.activitySectionContainerPrefab = placesTemplate.Object;
        section.acitvitySectionPrefab = AddPlaceRow(page);
        section.spacerPrefab = AddTemplate(page, "Space", height: 2).Object;
        return page;
    }

    static SceneObject AddActivityHeader(UiRect page)
    {
        var header = AddTemplate(page, "Header", height: 84);
        header.Add<UiImage>().StyleAsCard(Palette.Carrot.Mix(Palette.Milk, .62f));
        var name = header.AddChild("Title").FillParent(new(Left: 28, Bottom: 6, Right: 90, Top: 4)).Add<UiLabel>();
        name.FontSize = 32;
        name.ShrinksToFit = true;
        name.IsBold = true;
        name.Align = Align.Left;
        var arrow = header.AddArrow(Palette.Night, angle: 90);
        header.Add<ActivityReportHeader>(component =>
        {
            component.titleText = name;
            component.arrow = arrow;
            component.buttons = [header.Add<UiButton>(), arrow.Object.Get<UiButton>()!];
        });
        return header.Object;
    }

    /// <summary>Adds the card prefab for one scene, with its play time and learning goal.</summary>
    static SceneObject AddPlaceRow(UiRect page)
    {
        var row = page.AddCard("Place", right: 170);
        row.Object.IsActive = false;
        var place = row.AddLine("Place", size: 28, isBold: true);
        var goal = row.AddLine("Goal", size: 25);
        var time = row.AddLabel("Time", "", fontSize: 32, room: new(136, 60), position: new(-26, 0), anchor: new(1, .5f));
        time.ShrinksToFit = true;
        time.IsBold = true;
        time.Rect.IgnoresLayout = true;
        time.Align = Align.Right;
        row.Add<ActivityReportSection>(component =>
        {
            component.titleText = place;
            component.timeText = time;
            component.learningGoalText = goal;
        });
        return row.Object;
    }

    static UiRect AddTemplate(UiRect parent, string name, float height = 100)
    {
        var template = parent.AddChild(name, new(100, height));
        template.Object.IsActive = false;
        return template;
    }
}
