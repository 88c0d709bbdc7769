using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Screen with information about a single activity for parents.</summary>
static class ActivityPage
{
    public static ItemInfoScreen AddActivityPage(this UiRect parent)
    {
        var screen = parent.AddChild("Activity").FillParent();
        screen.Object.IsActive = false;
        var info = screen.Add<ItemInfoScreen>();
        AddHeader(screen, info);
        Vector2 iconPosition = new(40, -PageStyle.HeaderHeight - 32);
        info.activityIconImage = screen.AddChild("Icon", size: new(300), iconPosition, anchor: new(0, 1)).Add<UiImage>();
        info.sceneText = AddSceneCount(screen);

        Vector2 summaryPosition = new(36, -PageStyle.HeaderHeight - 416);
        info.activityDescriptionText = screen.AddLabel("In short", "", fontSize: 30, room: new(310, 180),
            summaryPosition, anchor: new(0, 1));
        info.activityDescriptionText.Align = Align.Upper;
        info.activityDescriptionText.ShrinksToFit = true;
        UiInsets descriptionInsets = new(388, 0, PageStyle.Margin, PageStyle.HeaderHeight + 16);
        info.loadedContentContainer = screen.AddChild("Description").FillParent(descriptionInsets).Transform;
        return info;
    }

    static void AddHeader(UiRect screen, ItemInfoScreen info)
    {
        var header = screen.AddHeader(Palette.Ocean);
        info.titleText = header.AddTitle();
        info.titleText.Rect.FillParent(new(128, 8, 36, 4));
        info.backButton = header.Rect.AddRoundButton("Back", UiTextures.Arrow, Palette.Lagoon, size: 76, new(22, 0), new(0, .5f));
        info.backButton.Object.Find("Sign")!.Transform.LocalEulerAngles = new(0, 0, 180);
    }

    /// <summary>Adds a line of text with the number of scenes in the activity, and returns the label for the number.</summary>
    static UiLabel AddSceneCount(UiRect screen)
    {
        var line = screen.AddChild("Places", size: new(300, 56), position: new(40, -PageStyle.HeaderHeight - 344), anchor: new(0, 1));
        var caption = line.AddLabel("Caption", "", fontSize: 27, room: new(232, 50), anchor: new(0, .5f));
        caption.Align = Align.Left;
        caption.IsBold = true;
        caption.ShrinksToFit = true;
        caption.Object.Add<LocalisedLabel>(static text => text.term = "ParentCenter/places_label");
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
