namespace Mobbi.MarketFair;

/// <summary>3D models for the tractor's trailers, which carry vegetables on straw bales, in toy units.</summary>
static class TrailerToys
{
    /// <summary>Distance from the centre of the tractor to the centre of the first trailer, in toy units.</summary>
    public const float FirstDistance = 5.6f;

    /// <summary>Distance between the centres of adjacent trailers, in toy units.</summary>
    public const float Spacing = 5;

    /// <summary>Height of the top of the straw bales, in toy units.</summary>
    public const float LoadHeight = 1.5f;

    const float BaleHeight = .18f;

    static readonly Colour[] colours = [Palette.Ocean, Palette.Leaf, Palette.Plum];

    public static readonly Toy[] All = [.. colours.Select(Create)];

    static Toy Create(Colour colour)
    {
        var model = Bodywork.CreateVehicleRig(mesh => Draw(mesh, colour));
        model.AddAxles(sideOffset: 1.35f, radius: .62f, thickness: .42f, Palette.Honey, frontZ: 1.2f, backZ: -1.2f);
        return new()
        {
            Name = "Trailer",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes = [CollisionShape.Box(new(3.2f, 1.4f, 4.3f), new(0, .8f, 0))],
        };
    }

    static void Draw(MeshBuilder mesh, Colour colour)
    {
        // Chassis and drawbar.
        mesh.SetPaint(Palette.Night).AddBox(0, .82f, 0, new(4, .26f, 1.2f), edgeRadius: .1f);
        mesh.AddTube(radius: .11f, segments: 8, new(1.9f, .8f, 0), new(2.75f, .8f, 0));
        mesh.SetPaint(colour).AddStandingBox(0, .95f, 0, new(4.3f, .42f, 3.2f), edgeRadius: .12f);
        using (mesh.PushTransform(0, LoadHeight, 0)) DrawBalesAndPeg(mesh);
        mesh.SetPaint(colour.Mix(Palette.Milk, .35f))
            .ForBothSides(2.08f, x => mesh.AddStandingBox(x, 1.3f, 0, new(.16f, .5f, 3.1f), edgeRadius: .07f));
    }

    static void DrawBalesAndPeg(MeshBuilder mesh)
    {
        const int BalesPerSide = 2;
        const float BaleSpacing = .82f;
        mesh.SetPaint(Palette.Straw.WithGloss(.3f));
        for (int i = -BalesPerSide; i <= BalesPerSide; i++)
            mesh.AddStandingBox(i * BaleSpacing, -BaleHeight, 0, new(BaleSpacing - .04f, BaleHeight, 2.9f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        mesh.AddRevolved(segments: 16, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.3f, .14f), new(0, .14f));
    }
}
