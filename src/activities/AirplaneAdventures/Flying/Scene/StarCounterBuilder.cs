using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Builder for the star counter UI: the star bar, the large numbered star, and the dark overlay behind the final star.</summary>
sealed class StarCounterBuilder(Scene scene, FH_SceneController game)
{
    const int SlotCount = 10;
    const float LargeSize = 680;
    const float SmallSize = LargeSize * StarController.targetCollectedScale;

    public StarController AddStarCounter(UiRect canvas)
    {
        var stars = scene.Add<StarController>();
        stars.game = game;
        // Created in advance, because loading the recordings of the numbers takes longer than a frame.
        stars.numberReader = new(stars.Object.Add<SoundSource>());
        stars.numberSprites = Numerals.Textures;
        stars.colelctableStarSprite = StarPictures.RenderStar(PlumpStar.Star);
        stars.colelctableNumberSprite = StarPictures.RenderStar(PlumpStar.StarWithTen);

        stars.finalCollectionVignette = AddCover(canvas, "Dark", Palette.Night);
        stars.finalCollectionVignette.Add<FinalTenCelebration>().starController = stars;
        stars.canvasBlocker = AddCover(canvas, "Blocker", RgbaColour.Clear).Object;
        AddStarBar(stars, canvas);
        AddCountedStar(stars, canvas);
        stars.confettiFirework = scene.Add(FireworkEffects.Firework, scale: .9f).MakeParticlePrefab();
        stars.confettiParticleStarCenter = AddConfettiRain();
        return stars;
    }

    static void AddStarBar(StarController stars, UiRect canvas)
    {
        var bar = canvas.AddChild("Star bar").FillParent();
        stars.starUIGroup = bar.Object;
        stars.collectableStarsUI = AddRow(bar, StarPictures.EmptyStar);
        stars.collectableStarsFullUI = AddRow(bar, stars.colelctableStarSprite);
        stars.collectableSmallStar = AddStar(canvas, "Flying star", stars.colelctableStarSprite, LargeSize);
        foreach (var star in stars.collectableStarsFullUI) star.IsEnabled = false;
        stars.collectableSmallStar.IsEnabled = false;
    }

    // Adds the large star that shows the number of collected stars.
    static void AddCountedStar(StarController stars, UiRect canvas)
    {
        var star = AddStar(canvas, "Counted star", stars.colelctableStarSprite, LargeSize, new(380, 60));
        stars.colelctableNumber = AddStar(star.Rect, "Numeral", Numerals.Textures[0], LargeSize);
        stars.starCollectionAnimator = star.Add<Animator>();
        stars.starCollectionAnimator.Controller = FlyingAnimators.CountedStar;
    }

    ParticleSystem AddConfettiRain()
    {
        var rain = scene.Add(ParticleEffect.Confetti, scale: 2.2f).Require<ParticleSystem>();
        rain.Bursts.Clear();
        rain.Duration = 5;
        rain.Rate = 60;
        rain.Speed = (1, 3);
        rain.Shape = EmissionShape.Box(new(18, 2, 1));
        return rain;
    }

    static UiImage AddCover(UiRect canvas, string name, RgbaColour colour)
    {
        var cover = canvas.AddChild(name).FillParent().Add<UiImage>();
        cover.Colour = colour;
        cover.Object.IsActive = false;
        return cover;
    }

    static UiImage[] AddRow(UiRect bar, Texture texture)
    {
        const float Spacing = SmallSize + 8, BarY = 660;
        var row = new UiImage[SlotCount];
        for (int i = 0; i < SlotCount; i++)
        {
            float x = (i - (SlotCount - 1) / 2f) * Spacing;
            row[i] = AddStar(bar, $"Star {i + 1}", texture, SmallSize, new(x, BarY));
        }
        return row;
    }

    static UiImage AddStar(UiRect parent, string name, Texture texture, float size, Vector2 position = default)
    {
        var star = parent.AddImage(name, texture, new(size), position);
        star.ReceivesTouches = false;
        return star;
    }
}
