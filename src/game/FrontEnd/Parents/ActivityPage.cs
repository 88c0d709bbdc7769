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
        var header = screen.AddHeader(Palette.Ocean);
        info.titleText = header.AddTitle();
        info.titleText.Rect.FillParent(new(128, 8, 36, 4));
        info.backButton = header.Rect.AddRoundButton("Back", UiTextures.Arrow, Palette.Lagoon, 76, new(22, 0), new(0, .5f));
        info.backButton.Object.Find("Sign")!.Transform.LocalEulerAngles = new(0, 0, 180);
        info.activityIconImage = screen.AddChild("Icon", new(300), new(40, -PageStyle.HeaderHeight - 32), new(0, 1)).Add<UiImage>();
        var count = screen.AddChild("Places", new(300, 56), new(40, -PageStyle.HeaderHeight - 344), new(0, 1));
        var caption = count.AddLabel("Caption", "", 27, new(232, 50), default, new(0, .5f));
        caption.Align = Align.Left;
        caption.IsBold = true;
        caption.ShrinksToFit = true;
        caption.Object.Add<LocalisedLabel>(text => text.term = "ParentCenter/places_label");
        var disc = count.AddChild("Disc", new(56), default, new(1, .5f));
        disc.Add<UiImage>(image =>
        {
            image.Texture = UiTextures.Disc;
            image.Colour = Palette.Carrot;
        });
        info.sceneText = disc.AddLabel("Number", "", 32, new(48), new(0, 2));
        info.sceneText.IsBold = true;
        info.sceneText.Colour = Palette.Milk;
        info.activityDescriptionText =
            screen.AddLabel("In short", "", 30, new(310, 180), new(36, -PageStyle.HeaderHeight - 416), new(0, 1));
        info.activityDescriptionText.Align = Align.Upper;
        info.activityDescriptionText.ShrinksToFit = true;
        info.loadedContentContainer =
            screen.AddChild("Description").FillParent(new(388, 0, PageStyle.Margin, PageStyle.HeaderHeight + 16)).Transform;
        return info;
    }
}
