using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Details screen about a single activity, for parents.</summary>
static class ActivityPage
{
    /// <summary>X position of the left column, in canvas units.</summary>
    const float ColumnX = 40;

    // Distances of the parts of the left column from the header, in canvas units.
    const float IconTop = 32;
    const float SceneCountTop = 344;
    const float SummaryTop = 416;

    public static ItemInfoScreen AddActivityPage(this UiRect parent)
    {
        var screen = parent.AddChild("Activity").FillParent();
        screen.Object.IsActive = false;
        var info = screen.Add<ItemInfoScreen>();
        AddHeader(screen, info);
        Vector2 iconPosition = new(ColumnX, -PageStyle.HeaderHeight - IconTop);
        info.activityIconImage = screen.AddChild("Icon", size: new(300), position: iconPosition, anchor: new(0, 1)).Add<UiImage>();
        info.sceneText = AddSceneCount(screen);

        Vector2 summaryPosition = new(ColumnX - 4, -PageStyle.HeaderHeight - SummaryTop);
        info.activityDescriptionText = screen.AddLabel("Activity description", "", fontSize: 30, room: new(310, 180),
            position: summaryPosition, anchor: new(0, 1));
        info.activityDescriptionText.Align = Align.Upper;
        info.activityDescriptionText.ShrinksToFit = true;
        UiInsets descriptionInsets = new(Left: 388, Bottom: 0, Right: PageStyle.Margin, Top: PageStyle.HeaderHeight + 16);
        info.loadedContentContainer = screen.AddChild("Description").FillParent(descriptionInsets).Transform;
        return info;
    }

    static void AddHeader(UiRect screen, ItemInfoScreen info)
    {
        var header = screen.AddHeader(Palette.Ocean);
        info.titleText = header.AddTitle();
        info.titleText.Rect.FillParent(new(Left: 128, Bottom: 8, Right: 36, Top: 4));
        info.backButton = header.Rect.AddRoundButton("Back", UiTextures.Arrow, Palette.Lagoon, size: 76,
            position: new(22, 0), anchor: new(0, .5f));
        info.backButton.Object.Find("Sign")!.Transform.LocalEulerAngles = new(0, 0, 180);
    }

    /// <summary>Adds the line that shows the activity's number of scenes. Returns the label for the number.</summary>
    static UiLabel AddSceneCount(UiRect screen)
    {
        Vector2 position = new(ColumnX, -PageStyle.HeaderHeight - SceneCountTop);
        var line = screen.AddChild("Places", size: new(300, 56), position, anchor: new(0, 1));
        line.AddLabel("Caption", "", fontSize: 27, room: new(232, 50), anchor: new(0, .5f))
            .AsHeading().Localise("ParentCenter/places_label").Align = Align.Left;
        return AddNumberDisc(line);
    }

    static UiLabel AddNumberDisc(UiRect line)
    {
        var disc = line.AddChild("Disc", size: new(56), anchor: new(1, .5f));
        disc.Add<UiImage>(static image =>
        {
            image.Texture = UiTextures.Disc;
            image.Colour = Palette.Carrot;
        });
        var number = disc.AddLabel("Number", "", fontSize: 32, room: new(48), position: new(0, 2));
        number.IsBold = true;
        number.Colour = Palette.Milk;
        return number;
    }
}
