namespace Mobbi.SpaceShuttle;

/// <summary>Models of the sub-scene in which the player connects stars, in toy units.</summary>
static class StarToys
{
    /// <summary>Model of a telescope on a tripod, which points at the constellations.</summary>
    public static readonly Model Telescope = Model.Create(static mesh =>
    {
        const float Height = 1.55f;
        foreach (var direction in Angle.Directions(3, from: 30))
            mesh.SetPaint(new Colour(0xC98A52)).AddTube(.07f, 8, new(0, Height, 0), new(direction.X * .6f, 0, direction.Y * .6f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, Height, 0), .17f, detail: 5);
        using var _ = mesh.PushTransform(new Vector3(0, Height + .2f, 0), roll: -52);
        mesh.SetPaint(new Colour(0xF6F1E6).WithGloss(.9f)).AddRevolved(26, .03f, new(0, -.9f), new(.15f, -.9f), new(.15f, -.2f),
            new(.22f, -.2f), new(.24f, 1.1f), new(.2f, 1.1f), new(.2f, 1), new(0, 1));
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f)).AddRevolved(26, .03f, new(.2f, -.24f), new(.27f, -.24f), new(.27f, -.08f),
            new(.2f, -.08f));
        mesh.AddRevolved(26, .03f, new(.2f, .94f), new(.3f, .94f), new(.3f, 1.16f), new(.2f, 1.16f));
    });
}
