using static Toybox.Toys.Furniture.KitchenUnit;

namespace Toybox.Toys.Furniture;

/// <summary>Model of a kitchen sink with a tap.</summary>
static class SinkModel
{
    /// <summary>Creates a sink. While the toy is open, water runs from the tap.</summary>
    public static Toy Create(Colour colour, Colour doors)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCabinet(mesh, Width, colour, Palette.Milk, worktop: false);
            mesh.SetPaint(doors);
            mesh.ForBothSides(.58f, x => mesh.AddStandingBox(x, .24f, -Depth / 2, new(1.08f, 1.32f, .14f), edgeRadius: .06f));
            mesh.SetPaint(Palette.Honey);
            mesh.ForBothSides(.16f, x => mesh.AddSphere(new(x, 1.15f, -Depth / 2 - .12f), radius: .09f, detail: 4));
            DrawTop(mesh);
        });
        model.AddWaterTap(new(0, Height, .68f), height: .95f, reach: .62f);
        return new()
        {
            Name = "Sink",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Sockets = [Socket.Hold("Basin", new(0, Height - .5f, -.1f))],
        };
    }

    /// <summary>Adds a kitchen worktop with a built-in sink to the mesh.</summary>
    static void DrawTop(MeshBuilder mesh)
    {
        const float HalfWidth = .82f, HalfDepth = .52f, BasinDepth = .6f, BasinZ = -.14f;
        const float TopHalfWidth = Width / 2, TopHalfDepth = Depth / 2 + .05f;
        using (mesh.PushTransform(new Vector3(0, Height - .09f, -.04f), pitch: 90))
        {
            var board = mesh.CreateRoundedRectangle(.08f, -TopHalfWidth, -TopHalfDepth, TopHalfWidth, TopHalfDepth);
            var opening = mesh.CreateRoundedRectangle(.22f, -HalfWidth, -HalfDepth - .1f, HalfWidth, HalfDepth - .1f);
            mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .35f)).AddExtruded(board, thickness: .18f, edgeRadius: .07f, opening);
        }
        using var _ = mesh.PushTransform(0, Height - BasinDepth, BasinZ);
        mesh.SetPaint(Materials.StainlessSteel);
        mesh.ForBothSides(HalfWidth, x =>
            mesh.AddStandingBox(x, 0, 0, new(.08f, BasinDepth, 2 * HalfDepth + .06f), edgeRadius: .03f, steps: 1));
        foreach (float z in stackalloc[] { -HalfDepth, HalfDepth })
            mesh.AddStandingBox(0, 0, z, new(2 * HalfWidth + .06f, BasinDepth, .08f), edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(0, -.04f, 0, new(2 * HalfWidth, .08f, 2 * HalfDepth), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Materials.BlackPlastic)
            .AddRevolved(new(0, .03f, 0), segments: 16, edgeRadius: .01f, new(.12f, 0), new(.1f, .02f), new(0, .02f));
    }
}
