using static Toybox.Toys.Furniture.KitchenUnit;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a kitchen sink with a tap.</summary>
static class SinkModel
{
    const float BasinHalfWidth = .82f;
    const float BasinHalfDepth = .52f;
    const float BasinHeight = .6f;

    /// <summary>Z position of the centre of the sink's basin, in units.</summary>
    const float BasinZ = -.14f;

    /// <summary>Creates a kitchen sink with a tap. The animator trigger "Open" turns the water on, and "Close" turns it off.</summary>
    public static Toy Create(Colour colour, Colour doors)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawCabinet(mesh, Width, colour, Palette.Milk, worktop: false);
            DrawDoors(mesh, doors);
            DrawWorktop(mesh);
            DrawBasin(mesh);
        });
        model.AddWaterTap(new(0, Height, BasinZ + BasinHalfDepth + .3f), height: .95f, reach: .62f);
        return new()
        {
            Name = "Sink",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Sockets = [Socket.Hold("Basin", new(0, Height - BasinHeight + .1f, BasinZ + .04f))],
        };
    }

    static void DrawDoors(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(.58f, x => mesh.AddStandingBox(x, .24f, -Depth / 2, size: new(1.08f, 1.32f, .14f), edgeRadius: .06f));
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.16f, x => mesh.AddSphere(new(x, 1.15f, -Depth / 2 - .12f), radius: .09f, detail: 4));
    }

    /// <summary>Adds the worktop to the mesh, with an opening for the sink's basin.</summary>
    static void DrawWorktop(MeshBuilder mesh)
    {
        const float Thickness = .18f;
        const float WorktopZ = -.04f;
        const float HalfWidth = Width / 2;
        const float HalfDepth = Depth / 2 + .05f;
        const float BasinOffset = BasinZ - WorktopZ;
        using var _ = mesh.PushTransform(new Vector3(0, Height - Thickness / 2, WorktopZ), pitch: 90);
        var worktop = mesh.CreateRoundedRectangle(.08f, left: -HalfWidth, bottom: -HalfDepth, right: HalfWidth, top: HalfDepth);
        var opening = mesh.CreateRoundedRectangle(.22f, left: -BasinHalfWidth, bottom: BasinOffset - BasinHalfDepth,
            right: BasinHalfWidth, top: BasinOffset + BasinHalfDepth);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .35f)).AddExtruded(worktop, Thickness, edgeRadius: .07f, opening);
    }

    /// <summary>Adds the steel basin with its drain to the mesh, below the opening in the worktop.</summary>
    static void DrawBasin(MeshBuilder mesh)
    {
        const float WallThickness = .08f;
        const float OuterWidth = 2 * BasinHalfWidth + .06f;
        const float OuterDepth = 2 * BasinHalfDepth + .06f;
        using var _ = mesh.PushTransform(0, Height - BasinHeight, BasinZ);
        mesh.SetPaint(Materials.StainlessSteel);
        mesh.ForBothSides(BasinHalfWidth, x =>
            mesh.AddStandingBox(x, 0, 0, size: new(WallThickness, BasinHeight, OuterDepth), edgeRadius: .03f, steps: 1));
        mesh.ForBothSides(BasinHalfDepth, z =>
            mesh.AddStandingBox(0, 0, z, size: new(OuterWidth, BasinHeight, WallThickness), edgeRadius: .03f, steps: 1));
        mesh.AddStandingBox(0, -.04f, 0, size: new(2 * BasinHalfWidth, .08f, 2 * BasinHalfDepth), edgeRadius: .02f, steps: 1);
        DrawDrain(mesh);
    }

    static void DrawDrain(MeshBuilder mesh) => mesh.SetPaint(Materials.BlackPlastic)
        .AddRevolved(new(0, .03f, 0), segments: 16, edgeRadius: .01f, new(.12f, 0), new(.1f, .02f), new(0, .02f));
}
