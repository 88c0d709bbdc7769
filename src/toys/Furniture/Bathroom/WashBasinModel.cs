namespace Toybox.Toys.Furniture;

/// <summary>Model of a wash basin with a tap.</summary>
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

        static void DrawPedestal(MeshBuilder mesh) => mesh.AddRevolved(segments: 26, edgeRadius: .08f,
            new(0, 0), new(.55f, 0), new(.5f, .14f), new(.26f, .35f), new(.24f, 1), new(.4f, 1.2f), new(0, 1.2f));

        static void DrawBowl(MeshBuilder mesh) => mesh.AddRevolved(segments: 34, edgeRadius: .06f,
            new(0, 0), new(.35f, 0), new(.72f, .4f), new(.78f, .55f), new(.66f, .58f), new(.55f, .4f), new(.2f, .22f), new(0, .2f));
    }
}
