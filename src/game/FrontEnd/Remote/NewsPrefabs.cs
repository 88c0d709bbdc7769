using Mobbi;
using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>Prefabs for the announcements on the title page: a card with the latest announcement, and a list of all of them.</summary>
static class NewsPrefabs
{
    static readonly Vector2 cardSize = new(608, 380);

    /// <summary>Adds the announcements to the title page.</summary>
    /// <param name="page">Object to which the component that shows the announcements is added. Nothing is shown unless the configuration
    /// contains a server.</param>
    public static void AddTo(Scene scene, UiRect screen, SceneObject page)
    {
        var view = new AnnouncementsViewController
        {
            serviceBuilder = RemoteServices.Announcements,
            hostAppInterface = Assets.Get<ContentController>(FrontEnd.ContentAsset)!,
            skin = new() { SidePanelAnnouncementTextColor = Palette.Cocoa },
        };
        var news = screen.AddChild("News").FillParent();
        news.Add<AnnouncementsUIVisibilityController>();
        var canvas = ContentServer.IsConfigured ? page.Add<AnnouncingLandingCanvas>() : page.Add<LandingCanvas>();
        canvas.sidePanel = AddSidePanel(news, view, AddList(scene, view));
    }

    static AnnouncementsSidePanel AddSidePanel(UiRect parent, AnnouncementsViewController view, AnnouncementsPanel list)
    {
        var plate = parent.AddPanel("Announcement", Palette.Milk, new(264, 368), new(-44, -70), new(1, .5f)).Rect;
        var panel = plate.Add<AnnouncementsSidePanel>();
        panel.viewController = view;
        panel.serviceBuilder = view.serviceBuilder;
        panel.animator = plate.Add<PanelAnimator>();
        plate.Add<UiButton>().Clicked += panel.OnClick;

        var frame = plate.AddChild("Frame").FillParent(new(18, 122, 18, 18));
        panel.image = AddPicture(frame);
        panel.loadingAnimation = ImagePlaceholders.AddLoadingIndicator(frame, size: 80);
        panel.error = ImagePlaceholders.AddMissingPicture(frame, size: 80);
        panel.headline = AddHeadline(plate, fontSize: 28, new(224, 80), new(0, 36), new(.5f, 0));
        plate.AddRoundButton("All news", UiTextures.Arrow, Palette.Lagoon, size: 64, new(18, -18), new(1, 0)).Clicked += list.Show;
        return panel;
    }

    static AnnouncementsPanel AddList(Scene scene, AnnouncementsViewController view)
    {
        var (screen, plate) = ModalSheet.AddTo(scene, "List of news", new(1120, 590));
        var panel = screen.Add<AnnouncementsPanel>();
        panel.viewController = view;
        panel.serviceBuilder = view.serviceBuilder;
        panel.innerContentAnimator = plate.Object.Get<PanelAnimator>()!;
        panel.headline = AddHeadline(plate, fontSize: 46, new(900, 90), new(0, -34), new(.5f, 1));
        panel.headline.ParsesTags = false;

        var viewport = AddViewport(plate);
        var cards = viewport.AddChild("Cards", cardSize, anchor: new(0, .5f));
        cards.Add<UiRow>().Align = Align.Left;
        cards.FitsWidth = true;
        var list = viewport.Add<ScrollableList>();
        panel.scrollableList = list;
        list.viewport = viewport;
        list.content = cards;

        AddScrollButtons(plate, list);
        view.announcementPanelElementPrefab = AddCard(plate);
        return panel;
    }

    static UiLabel AddHeadline(UiRect plate, float fontSize, Vector2 size, Vector2 position, Vector2 anchor) =>
        plate.AddLabel("Headline", "", fontSize, size, position, anchor).AsHeading();

    /// <summary>Adds the viewport in which the announcement cards scroll. The cards fade out at its left and right edges.</summary>
    static UiRect AddViewport(UiRect plate)
    {
        var viewport = plate.AddChild("Viewport").FillParent(new(24, 56, 24, 140));
        viewport.Add<UiImage>().Colour = RgbaColour.Clear;
        viewport.Add<UiMask>().Softness = new(50, 0);
        return viewport;
    }

    static void AddScrollButtons(UiRect plate, ScrollableList list)
    {
        var earlierButton = plate.AddRoundButton("Earlier", UiTextures.Arrow, Palette.Ocean, size: 84, new(-30, -42), new(0, .5f));
        earlierButton.Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);
        earlierButton.Clicked += () => list.Move(-1);
        plate.AddRoundButton("Later", UiTextures.Arrow, Palette.Ocean, size: 84, new(30, -42), new(1, .5f)).Clicked += () => list.Move(1);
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
        cardElement.image = AddPicture(frame);
        cardElement.image.IsEnabled = false;
        cardElement.loadingAnimation = ImagePlaceholders.AddLoadingIndicator(frame, size: 120);
        cardElement.error = ImagePlaceholders.AddMissingPicture(frame, size: 120);
        cardElement.playButton = frame.AddRoundButton("Play", Icons.Play, Palette.Leaf, size: 112, new(-16, 14), new(1, 0));
        return cardElement;
    }

    static UiImage AddPicture(UiRect frame)
    {
        frame.Add<UiImage>().StyleAsField(Palette.Straw, scale: .42f);
        frame.Add<UiMask>().Radius = 22;
        var image = frame.AddChild("Picture").FillParent().Add<UiImage>();
        image.PreservesAspect = true;
        return image;
    }
}
