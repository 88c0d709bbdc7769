using Mobbi.UI;
using Mobbi;
using Quillmark.AnnouncementsUI;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>Dialog prefab with a horizontally scrolling list of all announcements.</summary>
static class AnnouncementList
{
    static readonly Vector2 cardSize = new(608, 380);

    public static AnnouncementsPanel AddTo(Scene scene, AnnouncementsViewController view)
    {
        var (screen, dialog) = ModalSheet.AddTo(scene, "List of news", new(1120, 590));
        var panel = screen.Add<AnnouncementsPanel>();
        panel.viewController = view;
        panel.serviceBuilder = view.serviceBuilder;
        panel.innerContentAnimator = dialog.Object.Get<PanelAnimator>()!;
        panel.headline = AnnouncementPrefabs.AddHeadline(dialog, fontSize: 46, size: new(900, 90),
            position: new(0, -34), anchor: new(.5f, 1));

        var viewport = AddViewport(dialog);
        var cards = viewport.AddChild("Cards", cardSize, anchor: new(0, .5f));
        cards.Add<UiRow>().Align = Align.Left;
        cards.FitsWidth = true;
        var list = viewport.Add<ScrollableList>();
        panel.scrollableList = list;
        list.viewport = viewport;
        list.content = cards;

        AddScrollButtons(dialog, list);
        view.announcementPanelElementPrefab = AddCard(dialog);
        return panel;
    }

    /// <summary>Adds the scroll viewport for the announcement cards, which fade out at its left and right edges.</summary>
    static UiRect AddViewport(UiRect dialog)
    {
        var viewport = dialog.AddChild("Viewport").FillParent(new(Left: 24, Bottom: 56, Right: 24, Top: 140));
        viewport.Add<UiImage>().Colour = RgbaColour.Clear;
        viewport.Add<UiMask>().Softness = new(50, 0);
        return viewport;
    }

    static void AddScrollButtons(UiRect dialog, ScrollableList list)
    {
        var previousButton = dialog.AddRoundButton("Earlier", UiTextures.Arrow, Palette.Ocean, size: 84,
            position: new(-30, -42), anchor: new(0, .5f));
        previousButton.Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);
        previousButton.Clicked += () => list.Move(-1);
        dialog.AddRoundButton("Later", UiTextures.Arrow, Palette.Ocean, size: 84,
            position: new(30, -42), anchor: new(1, .5f)).Clicked += () => list.Move(1);
    }

    static AnnouncementPanelElement AddCard(UiRect parent)
    {
        var rect = parent.AddChild("Card", cardSize);
        rect.Object.IsActive = false;
        var cardElement = rect.Add<AnnouncementPanelElement>();
        var frame = rect.AddChild("Frame").FillParent();
        cardElement.imageArea = frame;
        frame.AnchorMin = new(.1f);
        frame.AnchorMax = new(.9f);
        cardElement.image = AnnouncementPrefabs.AddPicture(frame);
        cardElement.image.IsEnabled = false;
        cardElement.loadingAnimation = ImagePlaceholders.AddLoadingIndicator(frame, size: 120);
        cardElement.error = ImagePlaceholders.AddMissingPicture(frame, size: 120);
        cardElement.playButton = frame.AddRoundButton("Play", Icons.Play, Palette.Leaf, size: 112,
            position: new(-16, 14), anchor: new(1, 0));
        return cardElement;
    }
}
