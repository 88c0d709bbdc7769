namespace Mobbi.AirplaneAdventures;

/// <summary>Textures for the star counter: empty slots and collected stars.</summary>
static class StarPictures
{
    const string StarPath = "M128 22 L160 86 L230 97 L180 147 L191 217 L128 185 L65 217 L76 147 L26 97 L96 86 Z";

    public static readonly Texture EmptyStar = Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Scale(.5f);
        canvas.FillPath(StarPath, Palette.Milk, rounding: 20);
        canvas.FillPath(StarPath, Palette.Ocean.Mix(Palette.Night, .3f), rounding: 8);
    });

    /// <summary>Renders a star to a texture, on which a number from <see cref="Numerals.Textures"/> can be overlaid.</summary>
    public static Texture RenderStar(Toy star) => new Portrait(star)
    {
        Width = 512,
        Yaw = 0,
        Pitch = 0,
        Crop = (new(0, .04f), 2.35f),
        // The default lighting is bluish, and would make yellow look olive.
        Lighting = LightingPresets.Day with
        {
            SkyLight = new(.66f, .56f, .44f), SideLight = new(.66f, .52f, .4f), GroundLight = new(.7f, .44f, .2f),
        },
    }.CreateTexture();
}
