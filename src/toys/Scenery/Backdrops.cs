namespace Toybox.Toys.Scenery;

/// <summary>Extension methods that add common parts of a backdrop: ground tiles, hills, sun and clouds.</summary>
public static class Backdrops
{
    static readonly Model plainTile = Model.Create(mesh => mesh.AddTile(.45f));
    static readonly Model peggedTile = Model.Create(mesh => mesh.AddTile(.6f, pegs: true));

    static readonly (Colour Near, Colour Middle, Colour Far) greenHills =
        (Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Leaf, Palette.Lagoon);

    /// <summary>Adds a grid of ground tiles with randomly varying colours.</summary>
    /// <param name="halfWidth">Number of tiles to the left and to the right of the centre.</param>
    /// <param name="getColour">Returns the colour of a tile. The arguments are its column, its row and a random number from 0 to 1.</param>
    /// <param name="isPegged">Returns whether the tile in a column and row has pegs for bricks. Null for ground without pegs.</param>
    public static void AddGroundTiles(this Scene scene, int halfWidth, int firstRow, int lastRow, Func<int, int, float, Colour> getColour,
        Func<int, int, bool>? isPegged = null, Transform? parent = null)
    {
        var random = new Random(5);
        float unit = GetToyUnit(scene, parent);
        for (int column = -halfWidth; column < halfWidth; column++)
            for (int row = firstRow; row <= lastRow; row++)
            {
                bool hasPegs = isPegged?.Invoke(column, row) == true;
                Vector3 position = new((column + .5f) * Grid.TileSize, 0, row * Grid.TileSize + 1);
                Colour tileColour = getColour(column, row, random.NextSingle());
                scene.AddBackdropPart("Tile", hasPegs ? peggedTile : plainTile, position * unit, tileColour, parent);
            }
    }

    /// <summary>
    /// Adds three rows of hills to the backdrop, and returns their outlines. The hills get paler with distance, and continue seamlessly in
    /// neighbouring sub-scenes.
    /// </summary>
    /// <param name="height">Height of the hills' base above the ground.</param>
    /// <param name="land">Colour of the nearest row. The rows behind it fade into the sky. Null for green hills.</param>
    public static (Ridge Near, Ridge Middle, Ridge Far) AddHills(this Scene scene, float height = 0, Transform? parent = null,
        Colour? land = null)
    {
        const float Width = 3 * Grid.SubSceneSpacing;
        Ridge near = new(Width, Height: 4.2f, Wave: .8f, Bumps: 6, Start: .5f);
        Ridge middle = new(Width, Height: 5.8f, Wave: 1.1f, Bumps: 5, Start: 3.1f);
        Ridge far = new(4 * Grid.SubSceneSpacing, Height: 8.2f, Wave: 1.6f, Bumps: 5, Start: 1.4f);
        var colours = land is null ? greenHills : GetFadingColours(land.Value);
        AddRow(near, z: 15, colours.Near);
        AddRow(middle, z: 22, colours.Middle);
        AddRow(far, z: 34, colours.Far);
        return (near, middle, far);

        void AddRow(Ridge ridge, float z, Colour colour)
        {
            var model = Model.Create(mesh =>
            {
                mesh.Paint = colour.WithGloss(.15f);
                mesh.AddHills(ridge);
            });
            scene.AddBackdropPart("Hills", model, new Vector3(0, height, z) * GetToyUnit(scene, parent), parent: parent);
        }
    }

    /// <summary>Returns the colours of three rows of hills, which fade into the sky with distance.</summary>
    static (Colour Near, Colour Middle, Colour Far) GetFadingColours(Colour land) =>
        (land, land.Mix(Palette.Lagoon, .22f), land.Mix(Palette.Lagoon, .5f));

    /// <summary>Adds clouds and a sun with a face to the backdrop, or clouds and a moon at night.</summary>
    public static void AddSunAndClouds(this Scene scene, Vector3 sun, bool isNight, params ReadOnlySpan<Vector3> clouds)
    {
        for (int i = 0; i < clouds.Length; i++) AddCloud(scene, clouds[i], kind: i);
        var light = isNight
            ? scene.AddBackdropPart("Moon", Model.Create(static mesh => mesh.AddMoon()), sun)
            : scene.AddBackdropPart("Sun", Model.Create(static mesh => mesh.AddSun()), sun);
        light.LocalScale = new(1.35f);
    }

    /// <param name="kind">Number of the cloud's shape. Higher numbers are also smaller.</param>
    static void AddCloud(Scene scene, Vector3 position, int kind)
    {
        var model = Model.Create(mesh => mesh.AddCloud(kind));
        scene.AddBackdropPart("Cloud", model, position).LocalScale = new(1.8f - .2f * kind);
    }

    /// <summary>Adds an object to the backdrop. It is lit and receives shadows, but casts none and has no collider.</summary>
    public static Transform AddBackdropPart(this Scene scene, string name, Model model, Vector3 position, Colour? colour = null,
        Transform? parent = null)
    {
        var part = scene.Add(name, position, parent: parent);
        part.Transform.Sizing = Sizing.Toy;
        var renderer = part.Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Colour = colour ?? Palette.Milk;
        renderer.Role = RenderRole.Backdrop;
        return part.Transform;
    }

    static float GetToyUnit(Scene scene, Transform? parent) => scene.ToyScale / (parent?.UnitScale ?? 1);
}
