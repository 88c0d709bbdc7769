namespace Mobbi.RacingCars;

/// <summary>3D model of the garage turntable, with a chequered edge and a star in the middle.</summary>
static class Turntable
{
    public const float Height = .34f;
    public const float Radius = 3.55f;

    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x9AA3BC).WithGloss(.8f))
            .AddCylinder(Radius, Height - .06f, edgeRadius: .08f, segments: 56);
        AddPlates(mesh);
        mesh.SetPaint(new Colour(0xC9D0E0).WithGloss(.8f));
        using (mesh.PushTransform(0, .02f, 0))
            mesh.AddCylinder(Radius - .62f, Height - .02f, edgeRadius: .06f, segments: 48);
        mesh.SetPaint(GarageRoom.Cream);
        using (mesh.PushTransform(new Vector3(0, Height, 0), pitch: 90))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.9f), thickness: .04f, edgeRadius: .02f);
    });

    /// <summary>Adds black and yellow plates around the edge of the turntable to the mesh.</summary>
    static void AddPlates(MeshBuilder mesh)
    {
        for (int i = 0; i < 16; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Night);
            using (mesh.PushTransform(new Vector3(0, Height - .1f, 0), yaw: i * 22.5f))
                mesh.AddBox(Radius - .32f, 0, 0, new(.42f, .12f, 1.22f), edgeRadius: .04f, steps: 1);
        }
    }
}
