namespace Toybox.Toys.Playthings;

/// <summary>Model of a campfire with stones, logs and flickering flames.</summary>
static class CampfireModel
{
    /// <summary>Creates a campfire with stones, logs and flickering flames.</summary>
    public static Toy Create()
    {
        var model = Bodywork.CreateStandingRig(DrawStonesAndLogs);
        model.AddMovingPart(Joint.Rotor, new(0, .38f, 0), mesh =>
        {
            FlameModel.Draw(mesh, size: .95f);
            if (mesh.Level == DetailLevel.Near)
                using (mesh.PushTransform(Vector3.Zero, yaw: 90)) FlameModel.Draw(mesh, size: .8f);
        });
        return new() { Name = "Campfire", RiggedModel = model, IdleClip = FlameModel.Flickering, Lamps = [(new(0, .95f, -.9f), 2.4f)] };
    }

    static void DrawStonesAndLogs(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(9).Index())
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .28f + i % 3 * .06f).WithGloss(.25f))
                .AddSphere(direction.AtRadius(.95f, .13f), new Vector3(.27f, .2f, .24f), detail: 4);
        for (int i = 0; i < 5; i++)
        {
            var direction = Angle.Direction(i * 72 + 10);
            mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, i % 2 * .2f).WithGloss(.3f)).AddTube(radius: .12f, segments: 8,
                direction.AtRadius(.72f, .14f), direction.AtRadius(.05f, .72f));
            mesh.SetPaint(Palette.Straw.WithGloss(.2f))
                .AddSphere(direction.AtRadius(.76f, .13f), radius: .1f, detail: 3);
        }
    }
}
