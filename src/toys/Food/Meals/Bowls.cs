namespace Toybox.Toys.Food;

/// <summary>
/// 3D models of bowls of soup, cereal or salad. The bowls are two units wide, and the factory methods of <see cref="Toy"/> scale them to
/// their final size.
/// </summary>
static class Bowls
{
    /// <summary>Adds a bowl to the mesh, filled with food of a single colour, such as soup.</summary>
    /// <param name="drawPieces">Adds the pieces that float on top. Their origin is just above the surface of the contents.</param>
    public static void DrawBowlful(MeshBuilder mesh, Colour bowl, Colour contents, Action<MeshBuilder> drawPieces)
    {
        BowlModel.Draw(mesh, bowl, Palette.Milk, radius: 1);
        mesh.SetPaint(contents.WithGloss(.7f)).AddLiquidSurface(y: .58f, radius: .9f, segments: 30, bulge: .03f);
        mesh.DrawAt(new(0, .62f, 0), drawPieces);
    }

    /// <summary>Adds colourful cereal rings to the mesh, without the bowl and the milk.</summary>
    public static void DrawCereal(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Honey, Palette.Poppy, Palette.Carrot, Palette.Lime];
        foreach (var (i, point) in GroundPlan.Scatter(15, spacing: .2f, start: .3f).Index())
        {
            int tilt = i % 3;
            mesh.Paint = colours[i % colours.Length].Mix(Palette.Straw, .25f).WithGloss(.3f);
            using (mesh.PushTransform(point.AtHeight(.04f + tilt * .03f), yaw: i * 40, pitch: tilt * 14))
                mesh.AddFlatRing(radius: .09f, thickness: .05f, segments: 10);
        }
    }

    /// <summary>Adds the carrots, peas and herbs that float in a soup to the mesh.</summary>
    public static void DrawSoupVegetables(MeshBuilder mesh)
    {
        Action<MeshBuilder>[] vegetables = [DrawCarrotSlice, DrawPea, DrawHerb];
        foreach (var (i, point) in GroundPlan.Scatter(11, spacing: .23f, start: .5f).Index())
            mesh.DrawAt(point.AtHeight(0), vegetables[i % vegetables.Length]);

        static void DrawCarrotSlice(MeshBuilder mesh) => mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .3f))
            .AddCylinder(new(0, -.02f, 0), radius: .14f, height: .07f, edgeRadius: .02f, segments: 14);

        static void DrawPea(MeshBuilder mesh) =>
            mesh.SetPaint(Palette.Lime).AddSphere(new(0, .02f, 0), radii: new(.08f), detail: 3);

        static void DrawHerb(MeshBuilder mesh) =>
            mesh.SetPaint(Palette.Leaf).AddSphere(new(0, .02f, 0), radii: new(.11f, .03f, .07f), detail: 3);
    }

    /// <summary>Adds a salad of lettuce, tomatoes and cucumber slices to the mesh.</summary>
    public static void DrawSalad(MeshBuilder mesh)
    {
        DrawLettuceLeaves(mesh);
        mesh.SetPaint(Palette.Poppy);
        foreach (var (x, z) in new[] { (-.35f, -.3f), (.4f, .1f), (-.05f, .4f) })
            mesh.AddSphere(new(x, .28f, z), radius: .17f, detail: 4);
        foreach (var (x, z, lean) in new[] { (.15f, -.42f, 30), (-.45f, .2f, -25), (.05f, 0, 10) })
            using (mesh.PushTransform(new Vector3(x, .27f, z), roll: lean, pitch: -20)) DrawCucumberSlice(mesh);
    }

    static void DrawLettuceLeaves(MeshBuilder mesh)
    {
        mesh.DrawAround(9, DrawLeaf, startAngle: 10);
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .2f).WithGloss(.4f)).AddSphere(new(0, .06f, 0), radii: new(.6f, .2f, .6f), detail: 5);

        void DrawLeaf(int i)
        {
            mesh.Paint = Palette.Lime.Mix(Palette.Leaf, i % 3 * .3f).WithGloss(.4f);
            using (mesh.PushTransform(new Vector3(.68f, .2f, 0), roll: 42))
                mesh.AddSphere(default, radii: new(.36f, .06f, .32f), detail: 4);
        }
    }

    static void DrawCucumberSlice(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddCylinder(radius: .19f, height: .07f, edgeRadius: .02f, segments: 16);
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .5f))
            .AddCylinder(new(0, .05f, 0), radius: .15f, height: .04f, edgeRadius: .01f, segments: 14);
    }
}
