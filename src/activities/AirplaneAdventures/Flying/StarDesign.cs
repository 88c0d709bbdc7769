using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Lays out the count of stars on a canvas: the bar, the large star with its numeral, and the dark of the finale.</summary>
sealed class StarDesign(Scene scene, FH_SceneController game)
{
    const int Slots = 10;
    const float Large = 680, Small = Large * StarController.targetCollectedScale;

    public StarController Add(UiRect canvas)
    {
        var stars = scene.Add<StarController>();
        stars.game = game;
        // Here, since looking for its recordings takes longer than a frame in a swipe has time for.
        stars.numberReader = new(stars.Object.Add<SoundSource>());
        stars.numberSprites = FlyingModels.Numerals;
        var star = stars.colelctableStarSprite = FlyingModels.PictureOf(FlyingModels.Star);
        stars.colelctableNumberSprite = FlyingModels.PictureOf(FlyingModels.StarOfTen);

        stars.finalCollectionVignette = AddCover(canvas, "Dark", Palette.Night);
        stars.finalCollectionVignette.Add<FinalTenCelebration>().starController = stars;
        stars.canvasBlocker = AddCover(canvas, "Blocker", Tint.Clear).Object;

        var bar = canvas.Add("Star bar").Fill();
        stars.starUIGroup = bar.Object;
        stars.collectableStarsUI = AddRow(bar, FlyingModels.EmptyStar);
        stars.collectableStarsFullUI = AddRow(bar, star);
        stars.collectableSmallStar = AddStar(canvas, "Flying star", star, Large);
        foreach (var hidden in stars.collectableStarsFullUI.Append(stars.collectableSmallStar)) hidden.IsEnabled = false;

        var counted = AddStar(canvas, "Counted star", star, Large, new(380, 60));
        stars.colelctableNumber = AddStar(counted.Rect, "Numeral", FlyingModels.Numerals[0], Large);
        stars.starCollectionAnimator = counted.Add<Animator>();
        stars.starCollectionAnimator.Controller = FlyingMoves.CountedStar;

        stars.confettiFirework = scene.Add(FireworkEffects.Firework, scale: .9f).AsTemplate();
        var rain = stars.confettiParticleStarCenter = scene.Add(ParticleEffect.Confetti, scale: 2.2f).Require<ParticleSystem>();
        rain.Bursts.Clear();
        rain.Duration = 5;
        rain.Rate = 60;
        rain.Speed = (1, 3);
        rain.Shape = EmissionShape.Box(new(18, 2, 1));
        return stars;
    }

    static UiImage AddCover(UiRect canvas, string name, Tint colour)
    {
        var cover = canvas.Add(name).Fill().Add<UiImage>();
        cover.Colour = colour;
        cover.Object.IsActive = false;
        return cover;
    }

    static UiImage[] AddRow(UiRect bar, Texture picture) =>
        [.. Enumerable.Range(0, Slots)
            .Select(i => AddStar(bar, $"Star {i + 1}", picture, Small, new((i - (Slots - 1) / 2f) * (Small + 8), 660)))];

    static UiImage AddStar(UiRect on, string name, Texture picture, float size, Vector2 at = default)
    {
        var star = on.AddImage(name, picture, new(size), at);
        star.ReceivesTouches = false;
        return star;
    }
}
