using Mobbi.InAppReview;
using Mobbi.UI;
using Quillmark.UI;

namespace Toybox.Game;

/// <summary>
/// Main menu with a carousel of activities in front of a parallax landscape, and a sidebar with banners and a reorderable list of
/// activities.
/// </summary>
sealed class MainMenuScene : Scene
{
    static readonly Vector2 canvasSize = new(2560, 1440);

    // Width of the area that is reserved for the sidebar at the right screen edge, in canvas units.
    const float SidebarSpace = MenuSidebar.Width + MenuSidebar.Margin;

    protected override void Build()
    {
        var camera = this.AddLandCamera(height: .1f);
        camera.Add<OffCentreCamera>(offCentre => offCentre.PanelWidth = SidebarSpace / canvasSize.X);
        Add<LightingZone>();

        var menu = Add<MainMenu>();
        menu.iapItems = [.. Catalogue.All];
        menu.inAppReviewController = Add<InAppReviewController>();
        menu.mainMenuAudio = AddSounds();
        var cover = this.AddCover();

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = canvasSize;
        var safeArea = root.Rect.AddChild("Safe area").FillParent();
        safeArea.Add<SafeAreaBoundsSetter>();

        var carousel = this.AddActivityCarousel(camera, menu);
        NamePlate.AddTo(safeArea.AddChild("Carousel area").FillParent(new(Left: 0, Bottom: 0, Right: SidebarSpace, Top: 0)), carousel);
        // Buttons are at the top, because small children rest their wrists on the lower corners of the screen.
        menu.backButton = AddBackButton(safeArea);
        AddParentsButton(safeArea, menu.mainMenuAudio, cover);
        menu.crossPromoButton = safeArea.AddRoundButton("More", UiTextures.Star, Palette.Carrot, size: 168,
            position: new(470, -60), anchor: new(0, 1));
        menu.crossPromoScreen = OtherAppsPrefabs.AddTo(this, menu.crossPromoButton);
        safeArea.AddMenuSidebar(menu, cover);
        Add<DeepLinkToContentController>().contentControllerAsset = FrontEnd.ContentAsset;
    }

    MainMenuAudio AddSounds()
    {
        var audio = Add<MainMenuAudio>();
        audio.layerOneMusic = AddMusic("Music", "mus_springup_level_03_loop");
        audio.layerTwoMusic = AddMusic("More music", "mus_springup_layer_04_loop");
        audio.sfx = Add<SoundSource>(name: "Sounds");
        audio.iconMove = Sound.GetClip("brick_click");
        audio.iconPick = Sound.GetClip("item_pop");
        audio.iconDrop = Sound.GetClip("bricks_drop");
        audio.buttonPlay = Sound.GetClip("play_harp");
        audio.uiIn = Sound.GetClip("panel_swish");
        audio.iconBounce = Sound.GetClip("icon_tap");
        audio.bannerOut = Sound.GetClip("card_page");
        audio.bannerIn = Sound.GetClip("card_page_in");
        return audio;
    }

    SoundSource AddMusic(string name, string tune)
    {
        var source = Add<SoundSource>(name: name);
        source.Clip = Sound.GetClip(tune);
        source.Loops = true;
        return source;
    }

    static UiButton AddBackButton(UiRect parent)
    {
        var button = parent.AddRoundButton("Back", UiTextures.Arrow, Palette.Poppy, size: 208, position: new(52, -44), anchor: new(0, 1));
        // Mirror the texture, whose arrow points to the right.
        button.Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);
        return button;
    }

    static void AddParentsButton(UiRect parent, MainMenuAudio sounds, UiImage cover)
    {
        var button = parent.AddRoundButton("Parents", Icons.Parents, Palette.Lagoon, size: 168, position: new(284, -60), anchor: new(0, 1));
        var opener = button.Add<CarouselParentCenterButton>();
        opener.mainMenuSceneName = FrontEnd.MenuScene;
        opener.mainMenuAudio = sounds;
        opener.fadeCover = button.Add<CarouselFadeCover>(fade => fade.coverImage = cover);
        button.Clicked += opener.ShowParentCenter;
    }
}
