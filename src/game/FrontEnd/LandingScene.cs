using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Title page: the name of the app and a large start button, surrounded by bricks.</summary>
sealed class LandingScene : Scene
{
    const int BrickCount = 34;
    const int BrickPictureCount = 18;
    const int MaxPlacementAttempts = 2000;
    const float MinBrickDistance = 118;

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 0, -9), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 26.5f;
        camera.FocusRange = new(0, 400);
        Add<LightingZone>();
        var land = this.AddLand(camera);
        land.Add<LandscapeScroller>(scroller => scroller.Land = land);

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var page = root.Rect.AddChild("Page").FillParent();
        page.Add<UiImage>().Colour = RgbaColour.Clear;
        var fullScreenButton = page.Add<UiButton>();
        fullScreenButton.PressDepth = 0;
        var bricks = page.AddChild("Bricks", Vector2.One);
        ScatterBricks(bricks, root.Rect.Size / 2);
        page.AddBrickWord("TOYBOX", size: 124, new(0, -56), new(.5f, 1)).Add<AnimateIn>();
        var startButton = page.AddChild("Start", new(250), new(0, -56));
        StyleButton(startButton, Palette.Leaf);

        var (privacy, parents, promo) = AddButtons(root.Rect);
        var pageObject = Add("Landing page");
        var news = NewsPrefabs.AddTo(this, root.Rect, pageObject);
        var navigation = pageObject.Add<LandingPageNavigation>();
        navigation.privacyPolicyButton = privacy;
        navigation.parentCenterButton = parents;
        navigation.crossPromoButton = promo;
        navigation.crossPromoScreen = OtherAppsPrefabs.AddTo(this, promo);
        var landing = pageObject.Add<LandingPage>();
        landing.brickParent = bricks.Transform;
        landing.startButton = startButton.Transform;
        landing.fullScreenButton = fullScreenButton;
        landing.coverImage = this.AddCover();
        landing.nextSceneName = FrontEnd.MenuScene;
        landing.navigation = navigation;
        landing.landingCanvas = news;
        AddSounds(landing);
        fullScreenButton.Clicked += landing.LoadNextScene;
        Add<DeepLinkToContentController>().contentControllerAsset = FrontEnd.ContentAsset;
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

    // Places bricks at random positions on the title page that do not cover the name of the app or the buttons.
    static void ScatterBricks(UiRect parent, Vector2 halfSize)
    {
        const float MinBrickSize = 90, BrickSizeRange = 110;
        // Distance beyond the edge of the page at which the centre of a brick can be.
        const float Overhang = 20;

        var random = new Random(8);
        int placedCount = 0;
        for (int attempt = 0; placedCount < BrickCount && attempt < MaxPlacementAttempts; attempt++)
        {
            var position = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * (halfSize + new Vector2(Overhang));
            float size = MinBrickSize + random.NextSingle() * BrickSizeRange;
            if (IsCovered(position, size, halfSize)) continue;
            if (parent.Transform.Children.Any(other => IsClose(other, position))) continue;
            var texture = Assets.Get<Texture>($"Pictures/Bricks/{placedCount % BrickPictureCount:00}");
            placedCount++;
            parent.AddChild($"Brick {placedCount}", new(size), position).Add<UiImage>().SetIcon(texture);
        }

        static bool IsClose(Transform brick, Vector2 position) =>
            Vector2.Distance(brick.Object.Get<UiRect>()!.AnchoredPosition, position) <= MinBrickDistance;
    }

    // Whether a brick would be behind the name of the app at the top centre, the start button, or the buttons for parents at the top left.
    static bool IsCovered(Vector2 position, float size, Vector2 halfSize)
    {
        const float NameWidth = 880;
        const float NameHeight = 250;
        const float ButtonsWidth = 300;
        const float ButtonsHeight = 170;
        const float StartRadius = 190;
        bool isBehindName = MathF.Abs(position.X) < NameWidth / 2 && position.Y > halfSize.Y - NameHeight;
        bool isBehindStart = position.Length() <= StartRadius + size * .3f;
        bool isBehindButtons = position.X < -halfSize.X + ButtonsWidth && position.Y > halfSize.Y - ButtonsHeight;
        return isBehindName || isBehindStart || isBehindButtons;
    }

    static void StyleButton(UiRect button, Colour colour)
    {
        button.Add<UiImage>().SetIcon(UiTextures.Disc, colour);
        button.AddChild("Sign", new(150), new(12, 6)).Add<UiImage>().SetIcon(Icons.Play);
    }

    // Adds the buttons for parents. They are small and at the top, where children rarely touch the screen.
    static (UiButton Privacy, UiButton Parents, UiButton Promo) AddButtons(UiRect parent)
    {
        var safe = parent.AddChild("Buttons").FillParent();
        safe.Add<Quillmark.UI.SafeAreaBoundsSetter>();
        var parents = safe.AddRoundButton("Parents", Icons.Parents, Palette.Lagoon, size: 88, new(28, -24), new(0, 1));
        parents.Add<AnimateIn>();
        var privacy = safe.AddRoundButton("Privacy", Icons.Letter, Palette.Plum, size: 72, new(134, -30), new(0, 1));
        var promo = safe.AddRoundButton("More", UiTextures.Star, Palette.Carrot, size: 112, new(-28, -24), new(1, 1));
        return (privacy, parents, promo);
    }
}
