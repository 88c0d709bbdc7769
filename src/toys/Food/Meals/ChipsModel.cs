namespace Toybox.Toys.Food;

/// <summary>3D model of a carton of chips (French fries).</summary>
static class ChipsModel
{
    /// <summary>Adds a carton of chips (French fries) to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour carton)
    {
        DrawLooseChips(mesh);
        DrawCarton(mesh, carton);
        using (mesh.PushTransform(new Vector3(0, .6f, -.52f), pitch: -6))
            mesh.SetPaint(Palette.Milk.WithGloss(.3f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .06f, edgeRadius: .02f);
    }

    static void DrawLooseChips(MeshBuilder mesh)
    {
        const int Count = 14, ChipsPerRow = 5;
        var random = new Random(4);
        for (int i = 0; i < Count; i++)
        {
            int fromMiddle = i % ChipsPerRow - ChipsPerRow / 2;
            int row = i / ChipsPerRow - 1;
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, random.NextSingle() * .3f).WithGloss(.35f);
            Vector3 position = new(fromMiddle * .27f, 1 + random.NextSingle() * .3f, row * .24f);
            int yaw = random.Next(90);
            int outwardLean = -fromMiddle * 6 + random.Next(-5, 6);
            int pitch = random.Next(-8, 9);
            using (mesh.PushTransform(position, yaw, pitch, outwardLean)) mesh.AddBox(new(.2f, 1.8f, .2f), edgeRadius: .06f, steps: 1);
        }
    }

    static void DrawCarton(MeshBuilder mesh, Colour colour)
    {
        const float BottomHalfWidth = .62f, TopHalfWidth = .82f;
        const float FrontHeight = 1.25f, BackHeight = 1.6f, DipDepth = .16f;
        var front = mesh.CreateSymmetricOutline(radius: .1f,
            new(BottomHalfWidth, 0), new(TopHalfWidth, FrontHeight), new(.3f, FrontHeight - DipDepth));
        var back = mesh.CreateSymmetricOutline(radius: .1f, new(BottomHalfWidth, 0), new(TopHalfWidth, BackHeight));
        mesh.SetPaint(colour.WithGloss(.3f));
        using (mesh.PushTransform(new Vector3(0, 0, -.4f), pitch: -6)) mesh.AddExtruded(front, thickness: .1f, edgeRadius: .04f);
        using (mesh.PushTransform(new Vector3(0, 0, .4f), pitch: 6)) mesh.AddExtruded(back, thickness: .1f, edgeRadius: .04f);
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new Vector3(side * .68f, .62f, 0), roll: side * -9))
                mesh.AddBox(new(.1f, 1.2f, .84f), edgeRadius: .04f);
        });
        mesh.AddStandingBox(0, 0, 0, size: new(2 * BottomHalfWidth, .1f, .8f), edgeRadius: .04f);
    }
}
