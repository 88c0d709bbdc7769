using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Extension method that adds a <see cref="PicturePanel"/> in the style of a card.</summary>
public static class PicturePanelCard
{
    /// <summary>Adds a picture panel to the top right corner of a screen.</summary>
    /// <param name="position">Position of the panel's top right corner, relative to that of the screen.</param>
    public static T AddPicturePanel<T>(this UiRect screen, Vector2 position, float size, Colour card) where T : PicturePanel, new()
    {
        var touchCatcher = screen.AddChild("Anywhere").FillParent().Add<UiImage>();
        touchCatcher.Alpha = 0;
        var panelRect = screen.AddChild("Panel", new(size), anchor: new(1, 1));
        panelRect.Pivot = new(.5f);
        panelRect.AnchoredPosition = position - new Vector2(size / 2);
        panelRect.Add<UiImage>().StyleAsPanel(card);
        AddPaper(panelRect);
        var picture = AddPicture(panelRect);

        var panel = panelRect.Add<T>();
        panel.referenceImage = picture;
        panel.tapAnywhereMinimize = touchCatcher;
        panel.scaleAnimation = new((0, 0), (.45f, .14f), (.8f, -.03f), (1, 0));
        touchCatcher.Add<UiButton>().Clicked += panel.OnTap;
        panelRect.Add<UiButton>().Clicked += panel.OnTap;
        return panel;
    }

    // Adds the card's background. It is coloured, so that white models stand out.
    static void AddPaper(UiRect panelRect)
    {
        const float Inset = 11;
        var paper = panelRect.AddChild("Paper").FillParent(new(Inset, 17, Inset, Inset)).Add<UiImage>();
        paper.StyleAsPanel(Palette.Sky.Mix(Palette.Milk, .55f));
        paper.SliceScale = .3f;
        paper.ReceivesTouches = false;
    }

    static UiImage AddPicture(UiRect panelRect)
    {
        const float Inset = 16;
        var picture = panelRect.AddChild("Picture").FillParent(new(Inset, 24, Inset, Inset)).Add<UiImage>();
        picture.PreservesAspect = true;
        picture.ReceivesTouches = false;
        return picture;
    }
}
