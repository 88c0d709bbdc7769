namespace Mobbi.NumberTrain;

/// <summary>3D models of the party cakes, small enough for a figure to hold in both hands. Sizes are in toy units.</summary>
static class CakeModels
{
    /// <summary>Cake models with pink, brown and light blue icing.</summary>
    public static readonly Model[] All =
    [
        CreateCake(Palette.Blossom, Palette.Poppy, static mesh => mesh.AddSphere(default, radius: .19f, detail: 4)),
        CreateCake(new(0x8A5A3C), Palette.Honey,
            static mesh => mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .24f), thickness: .1f, edgeRadius: .03f)),
        CreateCake(Palette.Sky.Mix(Palette.Milk, .4f), Palette.Plum, DrawPlum),
    ];

    static Model CreateCake(Colour icing, Colour berryColour, Action<MeshBuilder> drawBerry) => Model.Create(mesh =>
    {
        // Plate and sponge.
        mesh.SetPaint(Palette.Milk);
        mesh.AddRevolved(segments: 30, edgeRadius: .04f, new(0, 0), new(1, 0), new(1, .08f), new(0, .08f));
        mesh.SetPaint(Palette.Straw);
        mesh.AddRevolved(new(0, .08f, 0), segments: 30, edgeRadius: .08f, new(0, 0), new(.82f, 0), new(.82f, .7f), new(0, .7f));
        DrawIcing(mesh, icing);
        mesh.SetPaint(berryColour);
        foreach (var direction in Angle.Directions(6))
            using (mesh.PushTransform(direction.X * .56f, 1.02f, direction.Y * .56f)) drawBerry(mesh);
        DrawCandle(mesh);
    });

    static void DrawPlum(MeshBuilder mesh) => mesh.AddSphere(default, new Vector3(.14f, .22f, .14f), detail: 4);

    // Adds the geometry of a layer of icing that drips down the sides of the cake.
    static void DrawIcing(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.AddRevolved(new(0, .48f, 0), segments: 30, edgeRadius: .12f, new(0, 0), new(.88f, .04f), new(.88f, .4f), new(0, .42f));
        foreach (var direction in Angle.Directions(7))
            mesh.AddSphere(new(direction.X * .84f, .5f, direction.Y * .84f), new Vector3(.13f, .2f, .1f), detail: 4);
    }

    static void DrawCandle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky);
        mesh.AddTube(radius: .06f, segments: 8, new(0, .9f, 0), new(0, 1.4f, 0));
        mesh.SetPaint(Palette.Honey.Unlit());
        mesh.AddSphere(new(0, 1.52f, 0), new Vector3(.07f, .13f, .07f), detail: 4);
    }
}
