namespace Mobbi.Farm;

/// <summary>3D models of the mud puddle in the bath scene, and of the waves after a splash.</summary>
static class MudToys
{
    public static readonly Colour Mud = new(0x6A4226);

    public static readonly Toy Puddle = new()
    {
        Name = "Mud puddle",
        CollisionShapes = [CollisionShape.Box(new(6.6f, .5f, 5), new(0, .2f, 0))],
        Model = Model.Create(DrawPuddle),
    };

    public static readonly Toy Wave = new() { Name = "Wave", CollisionShapes = [], Model = Model.Create(DrawMudWave) };

    static void DrawPuddle(MeshBuilder mesh)
    {
        mesh.Paint = Mud.WithGloss(1);
        mesh.AddSphere(default, new Vector3(3.2f, .3f, 2.5f), detail: 10);

        mesh.Paint = Mud.Mix(Palette.Carrot, .12f).WithGloss(.8f);
        foreach (var (i, direction) in Angle.Directions(13).Index())
        {
            Vector3 rim = new(direction.X * 3, 0, direction.Y * 2.35f);
            mesh.AddSphere(rim, new Vector3(.85f, .3f + i % 3 * .07f, .7f));
        }

        (float X, float Z, float Size)[] splashes = [(-3.3f, -2.6f, .45f), (2.2f, -3.3f, .55f), (3.3f, -2.7f, .3f), (-1.4f, -3.6f, .3f)];
        foreach (var (x, z, size) in splashes) mesh.AddSphere(new(x, 0, z), new Vector3(size * 1.3f, .12f, size));
    }

    static void DrawMudWave(MeshBuilder mesh)
    {
        using var oval = mesh.PushScale(z: .78f);
        mesh.Paint = Mud.Mix(Palette.Carrot, .2f).WithGloss(1);
        mesh.AddRevolved(28, Outline.SmoothOpen(new(3, 0), new(2.7f, .2f), new(2.3f, 0)));
    }
}
