namespace Mobbi.CreativeBuilding;

/// <summary>
/// What a <see cref="StarController"/> needs. It counts in tenths of the picture's height, from the middle of the upper edge.
/// </summary>
static class FallingStars
{
    const float Unit = 72;
    const float Big = 4.6f;
    const float RowStarSize = .7f;
    const float StarSpacing = .78f;
    const float RowY = -.55f;

    /// <summary>The controller shows a star of the row so many times as large as it is made.</summary>
    const float RestScale = 3;

    public static StarController AddTo(Scene scene, int count, Camera camera)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        canvas.ReferenceSize = new(1280, 720);
        canvas.Camera = camera;
        canvas.PlaneDistance = 14.5f;
        var shade = canvas.Rect.Add("Shade").Fill().Add<UiImage>();
        shade.Colour = Palette.Night;
        var sky = canvas.Rect.Add("Stars", Vector2.One, default, new(.5f, 1));
        sky.Pivot = new(.5f);
        sky.Transform.LocalScale = new(Unit);
        var gold = PictureOf(Toy.Star());
        var missing = PictureOf(Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), face: false));
        float[] places = [.. Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f)];

        var stars = sky.Add<StarController>();
        stars.bigStarBackground = shade.Object;
        stars.starCollectablePosition = [.. places.Select(place =>
            Hang("Missing star", missing, RowStarSize, new(place * StarSpacing, RowY)).Transform)];
        stars.starCollectables =
            [.. places.Select(place => Hang("Collected star", gold, RowStarSize / RestScale, new(place * StarSpacing, RowY)))];
        foreach (var star in stars.starCollectables) star.Transform.LocalScale = new(RestScale);
        stars.starCollectablesShinyParticle = [.. stars.starCollectables.Select(star => Sparkles(star.Transform, RowStarSize / RestScale))];
        stars.starCirclePoints = [.. places.Select(place =>
            sky.Object.AddChild("Dancing place", new(place * 2.7f, -2.4f - MathF.Abs(place), 0)))];
        stars.starWavePoints = [.. stars.starCirclePoints.Select(static place => place.Transform)];
        var big = Hang("Big star", gold, Big, new(0, -4.4f));
        big.ReceivesTouches = true;
        big.Add<PointerRelay>().Down = _ => stars.TapStar();
        stars.bigStar = big.Object;
        stars.bigStar.IsActive = false;
        stars.starShinyParticle = Sparkles(big.Transform, Big).Object;
        stars.starAppearClip = Sound.Clip("sfx_default_star_ping");
        stars.starIdleClip = Sound.Clip("sfx_default_starAppear");
        stars.allStarsCollectionClip = Sound.Clip("StarCelebration");
        stars.kidsCheer = Sound.Clip("sfx_default_kids_cheer");
        return stars;

        UiImage Hang(string name, Texture texture, float size, Vector2 position)
        {
            var image = sky.AddImage(name, texture, new(size), position);
            image.ReceivesTouches = false;
            return image;
        }

        ParticleSystem Sparkles(Transform star, float size)
        {
            var sparkles = scene.Add(ParticleEffect.Sparkles, scale: size / 4, parent: star).Require<ParticleSystem>();
            sparkles.Shape = EmissionShape.Sphere(2.2f, isHollow: true);
            sparkles.Rate = 20;
            sparkles.SimulatesInWorld = false;
            return sparkles;
        }
    }

    static Texture PictureOf(Toy star) => new Portrait(star) { Width = 384, Yaw = 0, Pitch = 0 }.Take();
}
