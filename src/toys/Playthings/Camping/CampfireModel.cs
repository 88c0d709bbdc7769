namespace Toybox.Toys.Playthings;

/// <summary>3D model of a campfire with stones, logs and flickering flames.</summary>
static class CampfireModel
{
    /// <summary>Creates a burning campfire.</summary>
    public static Toy Create()
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawStones(mesh);
            DrawLogs(mesh);
        });
        model.AddMovingPart(FlameModel.Flames, new(0, .38f, 0), DrawFlames);
        return new()
        {
            Name = "Campfire",
            RiggedModel = model,
            IdleClip = FlameModel.Flickering,
            Lamps = [(new(0, .95f, -.9f), 2.4f)],
        };
    }

    static void DrawStones(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(9).Index())
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .28f + i % 3 * .06f).WithGloss(.25f);
            mesh.AddSphere(direction.AtRadius(.95f, .13f), radii: new(.27f, .2f, .24f), detail: 4);
        }
    }

    // Adds logs that lean against each other above the middle of the fire.
    static void DrawLogs(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(5, startAngle: 10).Index())
        {
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, i % 2 * .2f).WithGloss(.3f);
            mesh.AddTube(radius: .12f, segments: 8, direction.AtRadius(.72f, .14f), direction.AtRadius(.05f, .72f));
            mesh.SetPaint(Palette.Straw.WithGloss(.2f)).AddSphere(direction.AtRadius(.76f, .13f), radius: .1f, detail: 3);
        }
    }

    static void DrawFlames(MeshBuilder mesh)
    {
        FlameModel.Draw(mesh, size: .95f);
        if (mesh.Level != DetailLevel.Near) return;
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) FlameModel.Draw(mesh, size: .8f);
    }
}
