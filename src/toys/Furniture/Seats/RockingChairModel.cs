namespace Toybox.Toys.Furniture;

/// <summary>Model of a rocking chair.</summary>
static class RockingChairModel
{
    /// <summary>Adds a rocking chair to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour cushion)
    {
        mesh.Paint = wood;
        mesh.ForBothSides(.72f, x =>
        {
            mesh.AddTube(radius: .1f, segments: 9,
                [.. Angle.DirectionsBetween(-128, -52, steps: 8)
                    .Select(direction => new Vector3(x, 2.05f + direction.Y * 1.95f, direction.X * 1.95f))]);
            mesh.AddTube(radius: .08f, segments: 8, new(x, .28f, -.6f), new(x, 1.42f, -.62f));
            mesh.AddTube(radius: .08f, segments: 8, new(x, .28f, .62f), new(x * .96f, 2.5f, .95f));
            mesh.AddTube(radius: .09f, segments: 8, new(x, 1.42f, -.72f), new(x, 1.42f, .72f));
        });
        mesh.AddStandingBox(0, .72f, 0, size: new(1.62f, .16f, 1.4f), edgeRadius: .07f);
        using (mesh.PushTransform(new Vector3(0, 2.35f, .9f), pitch: 10)) mesh.AddBox(new(1.7f, .42f, .16f), edgeRadius: .08f);
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .06f, segments: 7, new(i * .42f, .86f, .68f), new(i * .42f, 2.3f, .9f));
        mesh.SetPaint(cushion.WithGloss(.15f)).AddStandingBox(0, .84f, -.02f, size: new(1.42f, .18f, 1.2f), edgeRadius: .09f, steps: 3);
    }
}
