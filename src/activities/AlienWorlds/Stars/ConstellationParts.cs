namespace Mobbi.SpaceShuttle;

/// <summary>Builds a constellation: its stars, the connections between them, and the picture that appears behind them.</summary>
static class ConstellationParts
{
    /// <summary>Pixels of a <see cref="StarPicture"/> per world unit.</summary>
    const float PixelsPerUnit = 100;

    static readonly Texture starTexture = Texture.FromSvg("""
        <svg viewBox="-64 -64 128 128" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round">
        <path d="M0-54Q8-16 20-17Q16-12 54 0Q16 12 20 17Q8 16 0 54Q-8 16-20 17Q-16 12-54 0Q-16-12-20-17Q-8-16 0-54Z"/></svg>
        """, width: 128, height: 128);

    /// <summary>Adds a constellation to the sky.</summary>
    /// <param name="preview">Prefab of the preview lines, which show how to connect the stars.</param>
    public static StarGazingConstellation AddConstellation(this SubScene scene, StarPicture picture, Transform sky, SceneObject preview)
    {
        var parent = scene.Add(picture.Name, parent: sky);
        var stroke = AddStars(picture, parent);
        return parent.Add<StarGazingConstellation>(constellation =>
        {
            constellation.stars = [.. stroke.Distinct()];
            constellation.previewConnections =
                [.. stroke.Zip(stroke.Skip(1), static (first, second) => new PreviewConnection(first, second))];
            constellation.GlowColor = picture.Colour;
            constellation.previewLineRenderer = preview;
            constellation.Constellation = parent.AddChild("Picture", new(0, 0, .1f))
                .AddRenderer(picture.Render(), new Vector2(StarPicture.Width, StarPicture.Height) / PixelsPerUnit, order: -1);
        });
    }

    /// <summary>Adds the stars of a constellation, and returns them in the order of the single stroke that connects them.</summary>
    static List<StarGazingStar> AddStars(StarPicture picture, SceneObject parent)
    {
        Dictionary<(int X, int Y), StarGazingStar> starsByPixel = [];
        List<StarGazingStar> stroke = [];
        foreach (var pixel in picture.Stars)
        {
            // If the stroke passes a star twice, create the star only once.
            if (!starsByPixel.ContainsKey(pixel)) starsByPixel.Add(pixel, AddStar(pixel, parent));
            stroke.Add(starsByPixel[pixel]);
        }
        return stroke;
    }

    static StarGazingStar AddStar((int X, int Y) pixel, SceneObject parent)
    {
        float x = (pixel.X - StarPicture.Width / 2) / PixelsPerUnit;
        float y = (StarPicture.Height / 2 - pixel.Y) / PixelsPerUnit;
        var sceneObject = parent.AddChild("Star", new(x, y, 0));
        var body = sceneObject.AddChild("Body");
        return sceneObject.Add<StarGazingStar>(star =>
        {
            star.spriteRenderer = body.AddRenderer(starTexture, new(.42f), order: 2);
            star.glowRenderer = body.AddChild("Halo").AddRenderer(ParticleArt.Glow, new(1.1f), order: 1);
        });
    }
}
