using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>List of all activities in the parents' area. Each item opens a page about the activity.</summary>
static class ActivityLinks
{
    public static void AddActivities(UiRect list, ItemInfoScreen info, SceneObject screen)
    {
        list.LayOutInColumn(10);
        list.AddLine("Heading", size: 32, term: "ParentCenter/mobbi_playsets_header", isBold: true);
        var grid = list.AddChild("Activities");
        grid.Add<UiGrid>(static cells =>
        {
            cells.CellSize = new(229, 232);
            cells.Spacing = new(14);
            cells.FillsWidth = true;
            cells.Align = Align.Upper;
        });
        foreach (var entry in Catalogue.All) AddActivity(grid, entry, info, screen);
    }

    static void AddActivity(UiRect grid, IAPProductData entry, ItemInfoScreen info, SceneObject screen)
    {
        var card = grid.AddChild($"{entry.iapProductId}");
        card.Add<UiImage>().StyleAsCard(Palette.Milk);
        var icon = card.AddChild("Icon", size: new(148), position: new(0, -12), anchor: new(.5f, 1));
        icon.Add<AsyncImage>(image => image.Path = entry.ImagePath);
        var name = card.AddLabel("Name", "", fontSize: 25, room: new(202, 60), position: new(0, 8), anchor: new(.5f, 0));
        name.ShrinksToFit = true;
        name.LineHeight = 1;
        var button = card.Add<ActivityInfoButton>();
        button.productData = entry;
        button.text = name;
        button.button = card.Add<UiButton>();
        button.infoScreen = info;
        button.parentCenterScreen = screen;
    }
}
