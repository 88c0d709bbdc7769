using Mobbi.UI;
using Mobbi;
using Quillmark.AnnouncementsUI;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>Announcement prefabs for the title screen: a card with the latest announcement, and a list of all announcements.</summary>
static class AnnouncementPrefabs
{
    /// <summary>
    /// Adds the announcements to the title screen. They stay hidden unless a content server is configured and the parents have enabled
    /// announcements.
    /// </summary>
    /// <param name="page">Object that receives the component for showing and hiding the announcements.</param>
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
        canvas.sidePanel = AddSidePanel(news, view, AnnouncementList.AddTo(scene, view));
    }

    static AnnouncementsSidePanel AddSidePanel(UiRect parent, AnnouncementsViewController view, AnnouncementsPanel list)
    {
        var card = parent.AddPanel("Announcement", Palette.Milk, size: new(264, 368), position: new(-44, -70), anchor: new(1, .5f)).Rect;
        var panel = card.Add<AnnouncementsSidePanel>();
        panel.viewController = view;
        panel.serviceBuilder = view.serviceBuilder;
        panel.animator = card.Add<PanelAnimator>();
        card.Add<UiButton>().Clicked += panel.OnClick;

        var frame = card.AddChild("Frame").FillParent(new(Left: 18, Bottom: 122, Right: 18, Top: 18));
        panel.image = AddPicture(frame);
        panel.loadingAnimation = ImagePlaceholders.AddLoadingIndicator(frame, size: 80);
        panel.error = ImagePlaceholders.AddMissingPicture(frame, size: 80);
        panel.headline = AddHeadline(card, fontSize: 28, size: new(224, 80), position: new(0, 36), anchor: new(.5f, 0));
        card.AddRoundButton("All news", UiTextures.Arrow, Palette.Lagoon, size: 64,
            position: new(18, -18), anchor: new(1, 0)).Clicked += list.Show;
        return panel;
    }

    public static UiLabel AddHeadline(UiRect parent, float fontSize, Vector2 size, Vector2 position, Vector2 anchor) =>
        parent.AddLabel("Headline", "", fontSize, room: size, position, anchor).AsHeading();

    public static UiImage AddPicture(UiRect frame)
    {
        frame.Add<UiImage>().StyleAsField(Palette.Straw, scale: .42f);
        frame.Add<UiMask>().Radius = 22;
        var image = frame.AddChild("Picture").FillParent().Add<UiImage>();
        image.PreservesAspect = true;
        return image;
    }
}
