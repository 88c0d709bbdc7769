using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.UI;

namespace Toybox.Game;

/// <summary>Title screen with the app's name and a large start button, surrounded by bricks.</summary>
sealed class LandingScene : Scene
{
    protected override void Build()
    {
        var camera = this.AddLandCamera(height: 0);
        Add<LightingZone>();
        var land = this.AddLand(camera);
        land.Add<LandscapeScroller>(scroller => scroller.Land = land);

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var page = root.Rect.AddChild("Page").FillParent();
        page.Add<UiImage>().Colour = RgbaColour.Clear;
        var fullScreenButton = page.Add<UiButton>();
        fullScreenButton.PressDepth = 0;
        fullScreenButton.FadesWhenDisabled = false;
        var bricks = page.AddChild("Bricks", Vector2.One);
        ScatteredBricks.AddTo(bricks, root.Rect.Size);
        page.AddBrickWord("TOYBOX", size: 124, position: new(0, -56), anchor: new(.5f, 1)).Add<AnimateIn>();
        var startSign = AddStartSign(page);

        var navigation = AddNavigation(root.Rect);
        var landing = navigation.Add<LandingPage>();
        landing.brickParent = bricks.Transform;
        landing.startButton = startSign.Transform;
        landing.fullScreenButton = fullScreenButton;
        landing.coverImage = this.AddCover();
        landing.nextSceneName = FrontEnd.MenuScene;
        landing.navigation = navigation;
        landing.landingCanvas = navigation.Require<LandingCanvas>();
        AddSounds(landing);
        fullScreenButton.Clicked += landing.LoadNextScene;
        Add<DeepLinkToContentController>().contentControllerAsset = FrontEnd.ContentAsset;
    }

    // Adds the image of a start button. The image ignores touches, because a full-screen button receives them.
    static UiRect AddStartSign(UiRect page)
    {
        var disc = page.AddChild("Start", size: new(250), position: new(0, -56));
        disc.Add<UiImage>().SetIcon(UiTextures.Disc, Palette.Leaf);
        disc.AddChild("Sign", size: new(150), position: new(12, 6)).Add<UiImage>().SetIcon(Icons.Play);
        return disc;
    }

    // Adds the buttons for parents, and the screens that these buttons open. The buttons are small and at the top of the screen, so that
    // children rarely touch them.
    LandingPageNavigation AddNavigation(UiRect screen)
    {
        var safeArea = screen.AddChild("Buttons").FillParent();
        safeArea.Add<SafeAreaBoundsSetter>();
        var parents = safeArea.AddRoundButton("Parents", Icons.Parents, Palette.Lagoon, size: 88,
            position: new(28, -24), anchor: new(0, 1));
        parents.Add<AnimateIn>();
        var privacy = safeArea.AddRoundButton("Privacy", Icons.Letter, Palette.Plum, size: 72, position: new(134, -30), anchor: new(0, 1));
        var otherApps = safeArea.AddRoundButton("More", UiTextures.Star, Palette.Carrot, size: 112,
            position: new(-28, -24), anchor: new(1, 1));

        var page = Add("Landing page");
        AnnouncementPrefabs.AddTo(this, screen, page);
        var navigation = page.Add<LandingPageNavigation>();
        navigation.privacyPolicyButton = privacy;
        navigation.parentCenterButton = parents;
        navigation.crossPromoButton = otherApps;
        navigation.crossPromoScreen = OtherAppsPrefabs.AddTo(this, otherApps);
        return navigation;
    }

    void AddSounds(LandingPage landing)
    {
        landing.musicLoop = Add<SoundSource>(name: "Music");
        landing.musicLoop.Clip = Sound.GetClip("mus_springup_loop");
        landing.musicLoop.Loops = true;
        landing.sfx = Add<SoundSource>(name: "Sounds");
        landing.brickBlast = Sound.GetClip("bricks_confetti");
        landing.buttonPlay = Sound.GetClip("play_harp");
        landing.uiIn = Sound.GetClip("panel_swish");
    }
}
