namespace Mobbi.CreativeBuilding;

/// <summary>
/// Creates a <see cref="StarController"/> with its stars. Positions are relative to the top centre of the screen, in tenths of the screen
/// height.
/// </summary>
static class FallingStars
{
    /// <summary>Number of canvas units in a tenth of the screen height, the length unit of this class.</summary>
    const float CanvasUnitsPerUnit = 72;

    const float BigStarSize = 4.6f;
    const float RowStarSize = .7f;
    const float StarSpacing = .78f;
    const float RowY = -.55f;

    /// <summary>Adds a <see cref="StarController"/> and a canvas with its stars to a scene.</summary>
    /// <param name="count">Number of stars that the player can earn.</param>
    /// <param name="camera">Camera that renders the canvas.</param>
    public static StarController AddTo(Scene scene, int count, Camera camera)
    {
        var canvas = AddCanvas(scene, camera);
        var shade = canvas.Rect.AddChild("Shade").FillParent().Add<UiImage>();
        shade.Colour = Palette.Night;
        var sky = canvas.Rect.AddChild("Stars", size: Vector2.One, anchor: new(.5f, 1));
        sky.Pivot = new(.5f);
        sky.Transform.LocalScale = new(CanvasUnitsPerUnit);
        var gold = RenderPicture(Toy.Star());
        var missing = RenderPicture(Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), hasFace: false));

        var stars = sky.Add<StarController>();
        stars.bigStarBackground = shade.Object;
        AddStarRow(stars, sky, count, gold, missing);
        AddBigStar(stars, sky, gold);
        SetSounds(stars);
        return stars;
    }

    static UiRoot AddCanvas(Scene scene, Camera camera)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        canvas.ReferenceSize = new(1280, 720);
        canvas.Camera = camera;
        canvas.PlaneDistance = 14.5f;
        return canvas;
    }

    static void SetSounds(StarController stars)
    {
        stars.starAppearClip = Sound.GetClip("sfx_default_star_ping");
        stars.starIdleClip = Sound.GetClip("sfx_default_starAppear");
        stars.allStarsCollectionClip = Sound.GetClip("StarCelebration");
        stars.kidsCheer = Sound.GetClip("sfx_default_kids_cheer");
    }

    // Adds the row of collected stars, with a slot and a star for each brick model, and the positions of the stars during their dance.
    static void AddStarRow(StarController stars, UiRect sky, int count, Texture gold, Texture missing)
    {
        const float DancerSpacing = 2.7f, DancerY = -2.4f;
        float[] offsets = [.. Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f)];
        stars.starCollectablePosition = [.. offsets.Select(offset => AddRowStar("Missing star", missing, offset, scale: 1).Transform)];
        stars.starCollectables = [.. offsets.Select(offset => AddRowStar("Collected star", gold, offset, StarDance.RestScale))];
        stars.starCollectablesShinyParticle =
            [.. stars.starCollectables.Select(static star => AddSparkles(star.Transform, RowStarSize / StarDance.RestScale))];
        stars.starCirclePoints = [.. offsets.Select(AddDancingPlace)];
        stars.starWavePoints = [.. stars.starCirclePoints.Select(static point => point.Transform)];

        // Adds a star that has the size of the row at the given scale.
        // The scale enlarges a smaller star, so that every star has the same size.
        UiImage AddRowStar(string name, Texture texture, float offset, float scale)
        {
            var star = AddStar(sky, name, texture, RowStarSize / scale, new(offset * StarSpacing, RowY));
            star.Transform.LocalScale = new(scale);
            return star;
        }

        SceneObject AddDancingPlace(float offset) =>
            sky.Object.AddChild("Dancing position", new(offset * DancerSpacing, DancerY - MathF.Abs(offset), 0));
    }

    static void AddBigStar(StarController stars, UiRect sky, Texture gold)
    {
        var bigStar = AddStar(sky, "Big star", gold, BigStarSize, new(0, -4.4f));
        bigStar.ReceivesTouches = true;
        bigStar.Add<PointerRelay>().Down = _ => stars.TapStar();
        stars.bigStar = bigStar.Object;
        stars.bigStar.IsActive = false;
        stars.starShinyParticle = AddSparkles(bigStar.Transform, BigStarSize).Object;
    }

    static UiImage AddStar(UiRect sky, string name, Texture texture, float size, Vector2 position)
    {
        var image = sky.AddImage(name, texture, new(size), position);
        image.ReceivesTouches = false;
        return image;
    }

    static ParticleSystem AddSparkles(Transform star, float size)
    {
        var sparkles = star.Object.Scene.Add(ParticleEffect.Sparkles, scale: size / 4, parent: star).Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Sphere(radius: 2.2f, isHollow: true);
        sparkles.Rate = 20;
        sparkles.SimulatesInWorld = false;
        return sparkles;
    }

    static Texture RenderPicture(Toy star) => new Portrait(star) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture();
}
