namespace Toybox.MenuPictures;

/// <summary>
/// Scene with a single parallax layer of the landscape behind the menu, on a transparent background. The layer tiles seamlessly in the
/// horizontal direction.
/// </summary>
sealed class LandScene(LandStrip strip, bool isNight) : PictureScene
{
    /// <summary>Width of a landscape layer, in units.</summary>
    public const float StripLength = 24;

    // Right end of the outline, which is wider than the picture. The left end is at the same distance from the centre.
    const float OutlineEnd = .75f * StripLength;

    protected override void Build()
    {
        float viewHeight = StripLength / strip.Width * strip.Height;
        AddCamera(new(0, viewHeight / 2, -20)).OrthographicSize = viewHeight / 2;
        // Moves the shadow area far away, because flat layers must not have shadows.
        AddLighting(isNight ? LightingPresets.Evening : LightingPresets.Day).ShadowBounds = new(new(500), new(501));
        if (strip.Ridge is { } ridge) AddRidge(ridge);
        foreach (var toy in strip.CreateToys()) AddRepeatedly(toy);
    }

    void AddRidge(Ridge ridge) => this.AddBackdropPart("Hills", Model.Create(mesh =>
    {
        mesh.Paint = strip.Colour.WithGloss(.12f);
        mesh.AddExtruded(CreateOutline(mesh, ridge), thickness: 1, edgeRadius: .3f);
    }), new(0, 0, 6));

    /// <summary>
    /// Adds three copies of a model, spaced one layer width apart. If the model extends beyond one edge of the picture, it continues at the
    /// other.
    /// </summary>
    void AddRepeatedly(StripToy item)
    {
        float scale = item.Toy.GetRestBounds().GetScaleForHeight(item.Height);
        float ground = strip.Ridge is { } ridge ? ridge.GetHeight(item.X) - .25f : 0;
        for (int i = -1; i <= 1; i++) Add(item.Toy, new(item.X + i * StripLength, ground + item.Y, 4.4f), item.Yaw, scale);
    }

    // Creates the outline of a landscape layer. It is wider than the picture, so that its ends are not visible.
    static Outline CreateOutline(MeshBuilder mesh, Ridge ridge)
    {
        int parts = mesh.GetStepCount(90);
        var corners = new List<Vector2>();
        for (int i = 0; i <= parts; i++)
        {
            float x = OutlineEnd * (1 - 2f * i / parts);
            corners.Add(new(x, ridge.GetHeight(x)));
        }
        return mesh.RoundedOutline(.1f, [.. corners, new(-OutlineEnd, -2), new(OutlineEnd, -2)]);
    }
}
