using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the background of the hand-washing game: the tiled wall, the basin, the stream of water, and the rubber duck.</summary>
sealed class WashbasinPrefab(HandwashingController game, UiRect root)
{
    const float TileSize = 300;

    /// <summary>Adds the background to the hand-washing game.</summary>
    public void Build()
    {
        AddWall();
        root.AddChild("Counter", new(3800, 600), new(0, -580)).Add<UiImage>().Colour = new Colour(0xFFB4A0);
        root.AddPicture("Basin", Art.Basin, new(1500, 760), new(0, -400));
        AddSplashAndFoam();
        AddStream();
        AddDuck();
    }

    /// <summary>Adds the tiled wall, which also blocks touches on the room behind the game.</summary>
    void AddWall()
    {
        root.AddChild("Wall").FillParent().Add<UiImage>().Colour = new Colour(0xA6E2E6);
        for (int row = -1; row < 3; row++)
            for (int column = -6; column < 6; column++)
                root.AddPicture("Tile", Art.Tile, new(TileSize), new Vector2(column + .5f, row + .5f) * TileSize);
    }

    /// <summary>Adds the splashes and the foam in the basin, behind the hands.</summary>
    void AddSplashAndFoam()
    {
        const float HandsY = HandsPrefab.HandsY;
        var splashParent = root.AddScaledParent("Splash", new(0, -390), scale: 1);
        game.waterPouring.splashBackground = splashParent.AddPicture("Splash", Art.Splash, new(200, 160));
        game.bubbleSpawner.bubbleSpawnerBackground = root.AddPicture("Foam", Art.Foam, new(160, 125), new(0, HandsY));
        var bubbleParent = root.AddBubbleParent("Bubbles behind", new(0, HandsY + 100), scale: 22);
        game.bubbleSpawner.backgroundBubbleParent = bubbleParent with { ShadowMargin = .03f };
        game.waterDroplets.backgroundDropletParentL = root.AddScaledParent("Drops behind", new(-200, 0), scale: 12);
        game.waterDroplets.backgroundDropletParentR = root.AddScaledParent("Drops behind", new(200, 0), scale: 12);
    }

    void AddStream()
    {
        Vector2 upperEnd = new(0, 300);
        var stream = root.AddPicture("Stream", Art.Stream, new(120, 560), upperEnd);
        stream.Rect.Pivot = new(.5f, 1);
        stream.Rect.AnchoredPosition = upperEnd;
        stream.Object.IsActive = false;
        game.waterPouring.waterRenderImage = stream.Object;
        game.waterPouring.waterAnimator = stream.Animate(HandwashingAnimators.Stream);
    }

    void AddDuck()
    {
        var picture = new Portrait(Toy.RubberDuck()) { Yaw = 35 }.CreateTexture();
        var duck = root.AddImage("Duck", picture, new(300), new(835, -340));
        var animator = duck.Animate(HandwashingAnimators.Duck);
        duck.Add<PointerRelay>().Down = _ =>
        {
            animator.SetTrigger("Squeak");
            game.PlayOneShot(HouseSounds.GetClip("squeak"));
        };
    }
}
