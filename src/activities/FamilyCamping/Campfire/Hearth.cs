namespace Mobbi.FamilyCamping;

/// <summary>3D model of the campfire: logs and ash in a ring of stones.</summary>
static class Hearth
{
    /// <summary>Campfire without its flames.</summary>
    public static readonly Toy Toy = new()
    {
        Name = "Campfire",
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.7f, 2), new(0, .85f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawAsh(mesh);
            DrawStoneRing(mesh);
            DrawLogs(mesh);
        }),
    };

    static void DrawAsh(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .4f).WithGloss(0);
        mesh.AddSphere(default, new Vector3(1.15f, .1f, 1.15f), detail: 5);
    }

    static void DrawStoneRing(MeshBuilder mesh)
    {
        const float Radius = 1.25f;
        mesh.Paint = new Colour(0xB8B0BC).WithGloss(.2f);
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * Radius, .12f, direction.Y * Radius), new Vector3(.36f, .26f, .34f), detail: 4);
    }

    // Adds the geometry of the logs of the campfire, which lean against each other.
    static void DrawLogs(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f);
        foreach (var direction in Angle.Directions(5, startAngle: 20))
        {
            Vector3 foot = new(direction.X * .85f, .15f, direction.Y * .85f);
            Vector3 top = new(direction.X * .14f, .85f, direction.Y * .14f);
            mesh.AddTube(radius: .17f, segments: 8, foot, top);
        }
    }
}
