using Mobbi.UI;
using Quillmark.UI.Extensions;

namespace Toybox.Game;

/// <summary>Builds the items of the activity list in the main menu sidebar: activity icons with badges such as "new".</summary>
static class ActivityListItem
{
    /// <summary>Width and height of a list item, in canvas units.</summary>
    public const float Size = 246;

    const float FrameWidth = 12;

    /// <summary>Adds the inactive item prefab that the list instantiates for each activity.</summary>
    public static SceneObject AddTemplate(UiRect parent)
    {
        var rect = parent.AddChild("Item", new(Size));
        rect.Object.IsActive = false;
        rect.Add<UiGroup>();
        // Young children press longer than a tap usually takes, so every touch that is shorter than a long press opens the activity.
        rect.Add<ZeltReorderableListElement>(static element => element.tapDetectionTime = element.longPressDetectionTime);
        var item = rect.Add<MainMenuScrollViewItem>();
        // The rectangular frame is for activities, the circular one for puzzles.
        item.rectangularFrame = rect.AddLayer("Frame", IconShapes.Tile, Palette.Honey);
        item.circularFrame = rect.AddLayer("Round frame", IconShapes.Disc, Palette.Sky);
        item.circularFrame.ReceivesTouches = true;
        item.rectangularFrame.ReceivesTouches = true;
        item.playpackIcon = rect.AddChild("Icon", new(Size - 2 * FrameWidth)).Add<UiImage>(image => image.ReceivesTouches = false);
        item.rectangularFader = rect.AddLayer("Fader", IconShapes.Tile, Palette.Milk, alpha: .42f).Object;
        item.circularFader = rect.AddLayer("Round fader", IconShapes.Disc, Palette.Milk, alpha: .42f).Object;
        item.lockIcon = AddBadge(rect, "Lock", Icons.Lock, Palette.Night, size: 84, corner: new(0, 0));
        item.dragIcon = AddBadge(rect, "Move", Icons.Move, Palette.Ocean, size: 104, corner: new(1, 0));
        item.comingSoonIcon = AddEgg(rect);
        item.newContentIcon = AddStar(rect);
        return rect.Object;
    }

    static SceneObject AddBadge(UiRect item, string name, Texture sign, Colour colour, float size, Vector2 corner)
    {
        var badge = item.AddChild(name, new(size), anchor: corner);
        badge.Add<UiImage>().SetIcon(UiTextures.Disc, colour);
        badge.AddChild("Sign", new(size * .56f)).Add<UiImage>().SetIcon(sign);
        return badge.Object;
    }

    // Adds the egg badge, which marks an activity that is not available yet.
    static SceneObject AddEgg(UiRect item)
    {
        var egg = item.AddChild("Coming", size: new(96), position: new(10, -8), anchor: new(1, 0));
        egg.Add<UiImage>().SetIcon(Assets.Get<Texture>("Pictures/Egg"));
        return egg.Object;
    }

    // Adds the star badge, which marks an activity with new content.
    static SceneObject AddStar(UiRect item)
    {
        var badge = item.AddChild("New", size: new(110), position: new(16, 16), anchor: new(1, 1));
        var star = badge.AddChild("Star").FillParent();
        star.Add<UiImage>().SetIcon(UiTextures.Star, Palette.Carrot);
        badge.Add<NewContentBadge>(newContent => newContent.rotatingStar = star.Transform);
        return badge.Object;
    }
}
