namespace Toybox.Toys.Furniture;

/// <summary>3D model of a wash basin with a tap.</summary>
static class WashBasinModel
{
    /// <summary>Creates a wash basin with a tap. The animator trigger "Open" turns the water on, and "Close" turns it off.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawPedestal(mesh.SetPaint(colour));
            using (mesh.PushScale(x: 1.3f)) mesh.DrawAt(new(0, 1.1f, -.05f), DrawBowl);
            mesh.AddStandingBox(0, 1.42f, .62f, size: new(1.7f, .27f, .5f), edgeRadius: .11f, steps: 3);
        });
        model.AddWaterTap(new(0, 1.66f, .66f), height: .6f, reach: .52f, drop: .68f);
        return new()
        {
            Name = "Wash basin",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Sockets = [Socket.Hold("Basin", new(0, 1.35f, -.05f)), Socket.Hold("Soap", new(.68f, 1.69f, .6f))],
        };

        static void DrawPedestal(MeshBuilder mesh)
        {
            const float Height = 1.2f;
            Vector2[] foot = [new(0, 0), new(.55f, 0), new(.5f, .14f), new(.26f, .35f)];
            Vector2[] column = [new(.24f, 1), new(.4f, Height), new(0, Height)];
            mesh.AddRevolved(segments: 26, edgeRadius: .08f, [.. foot, .. column]);
        }

        static void DrawBowl(MeshBuilder mesh)
        {
            Vector2[] outside = [new(0, 0), new(.35f, 0), new(.72f, .4f), new(.78f, .55f)];
            Vector2[] inside = [new(.66f, .58f), new(.55f, .4f), new(.2f, .22f), new(0, .2f)];
            mesh.AddRevolved(segments: 34, edgeRadius: .06f, [.. outside, .. inside]);
        }
    }
}
