using Mobbi.InAppReview;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>
/// Main menu scene: a carousel of activities in front of a moving landscape, and a sidebar with banners and a list of all activities, which
/// the player can reorder.
/// </summary>
sealed class MainMenuScene : Scene
{
    // Reference resolution of the user interface, in canvas units.
    static readonly Vector2 canvas = new(2560, 1440);

    MainMenu menu = null!;
    MainMenuAudio sounds = null!;
    UiImage cover = null!;

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, .1f, -9), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 26.5f;
        camera.FocusRange = new(0, 400);
        camera.Add<OffCentreCamera>(offCentre => offCentre.PanelWidth = (MenuSidebar.Width + MenuSidebar.Margin) / canvas.X);
        Add<LightingZone>();

        menu = Add<MainMenu>();
        menu.iapItems = [.. Catalogue.All];
        menu.inAppReviewController = Add<InAppReviewController>();
        sounds = AddSounds();
        menu.mainMenuAudio = sounds;
        cover = this.AddCover();

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = canvas;
        var safeArea = root.Rect.AddChild("Free of notches").FillParent();
        safeArea.Add<Quillmark.UI.SafeAreaBoundsSetter>();

        var activityRow = this.AddActivityRow(camera, menu);
        AddNamePlate(safeArea, activityRow);
        AddButtons(safeArea);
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

        SoundSource AddMusic(string name, string tune)
        {
            var source = Add<SoundSource>(name: name);
            source.Clip = Sound.GetClip(tune);
            source.Loops = true;
            return source;
        }
    }

    // Adds the buttons at the top of the main menu. The lower corners stay free, because children rest their wrists there.
    void AddButtons(UiRect parent)
    {
        menu.backButton = parent.AddRoundButton("Back", UiTextures.Arrow, Palette.Poppy, size: 208, new(52, -44), new(0, 1));
        FlipSign(menu.backButton);
        var parents = parent.AddRoundButton("Parents", Icons.Parents, Palette.Lagoon, size: 168, new(284, -60), new(0, 1));
        var parentCenterButton = parents.Add<CarouselParentCenterButton>();
        parentCenterButton.mainMenuSceneName = FrontEnd.MenuScene;
        parentCenterButton.mainMenuAudio = sounds;
        parentCenterButton.fadeCover = parents.Add<CarouselFadeCover>(fade => fade.coverImage = cover);
        parents.Clicked += parentCenterButton.ShowParentCenter;

        menu.crossPromoButton = parent.AddRoundButton("More", UiTextures.Star, Palette.Carrot, size: 168, new(470, -60), new(0, 1));
        menu.crossPromoScreen = OtherAppsPrefabs.AddTo(this, menu.crossPromoButton);
    }

    // Mirrors the arrow on a button, so that it points to the left.
    static void FlipSign(UiButton button) => button.Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);

    static void AddNamePlate(UiRect parent, CoverFlowView flow)
    {
        var side = parent.AddChild("Beside the board").FillParent(new(0, 0, MenuSidebar.Width + MenuSidebar.Margin, 0));
        var plate = side.AddPanel("Name", Palette.Milk, new(940, 184), new(0, 66), new(.5f, 0));
        plate.ReceivesTouches = false;
        plate.SliceScale = 1.1f;
        var name = plate.Rect.AddLabel("Title", "", fontSize: 76, new(860, 144), new(0, 8));
        name.IsBold = true;
        name.ShrinksToFit = true;
        name.LineHeight = 1.1f;
        plate.Add<NamePlate>(namePlate =>
        {
            namePlate.Flow = flow;
            namePlate.Title = name;
        });
    }
}
