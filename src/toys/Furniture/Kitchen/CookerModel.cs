using static Toybox.Toys.Furniture.KitchenUnit;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a cooker with a drop-down oven door.</summary>
static class CookerModel
{
    // Joint of the oven door.
    const Joint OvenDoor = Joint.Lid;

    // Centres and radii of the cooker's hobs.
    static readonly (float X, float Z, float Radius)[] hobs =
        [(-.55f, -.42f, .36f), (.55f, -.42f, .42f), (-.55f, .4f, .42f), (.55f, .4f, .36f)];

    /// <summary>Creates a cooker with a drop-down oven door and room for four pots on top.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour));
        model.AddMovingPart(OvenDoor, new(0, .3f, -Depth / 2 + .04f), mesh => OvenModel.DrawDoor(mesh, colour));
        return new()
        {
            Name = "Cooker",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(OvenDoor, x: -86 * open)),
            Sockets =
            [
                Socket.Hold("Oven", new(0, .75f, 0)),
                .. hobs.Select((hob, i) => Socket.Hold($"Hob {i + 1}", new(hob.X, Height + .06f, hob.Z))),
            ],
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        DrawCabinet(mesh, Width, colour, Palette.Night);
        mesh.SetPaint(colour).AddStandingBox(0, Height - .52f, -Depth / 2 + .08f, size: new(Width, .4f, .2f), edgeRadius: .07f);
        DrawKnobs(mesh);
        mesh.SetPaint(colour).AddStandingBox(0, Height - .1f, Depth / 2 - .02f, size: new(Width, .55f, .14f), edgeRadius: .06f);
        DrawHobs(mesh);
        OvenModel.DrawInterior(mesh);
    }

    static void DrawKnobs(MeshBuilder mesh)
    {
        const int KnobCount = 5;
        const float KnobSpacing = .42f;
        using (mesh.PushTransform(0, Height - .3f, -Depth / 2 + .02f))
            mesh.DrawInRow(KnobCount, KnobSpacing, _ => DrawKnob(mesh));
    }

    static void DrawKnob(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .13f, thickness: .16f, edgeRadius: .05f, segments: 16);
        if (mesh.Level == DetailLevel.Near)
            mesh.SetPaint(Palette.Milk).AddBox(0, .05f, -.16f, size: new(.04f, .12f, .03f), edgeRadius: .01f, steps: 1);
    }

    static void DrawHobs(MeshBuilder mesh)
    {
        foreach (var (x, z, radius) in hobs)
            using (mesh.PushTransform(x, Height, z))
            {
                mesh.SetPaint(Materials.StainlessSteel).AddFlatRing(radius, thickness: .05f, segments: 20);
                mesh.SetPaint(Palette.Poppy.WithGlow(.8f, coloured: true)).AddRevolved(segments: 16, Outline.SmoothOpen(
                    new(radius * .6f, 0), new(radius * .5f, .03f), new(0, .035f)));
            }
    }
}
