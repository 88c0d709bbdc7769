namespace Toybox.Toys.Scenery;

/// <summary>3D model of a barrier with a boom that can be raised.</summary>
static class Barriers
{
    /// <summary>Creates a barrier with a boom that can be raised, and a warning lamp.</summary>
    public static Toy CreateBarrier()
    {
        var model = ToyRig.Create(DrawPostAndLamp);
        model.AddMovingPart(Joint.Boom, new(0, 1.45f, -.45f), DrawBoomAndCounterweight);
        return new()
        {
            Name = "Barrier",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .9f, (pose, open) => pose.Rotate(Joint.Boom, z: 82 * open)),
        };
    }

    static void DrawPostAndLamp(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(new(.7f, 1.9f, .7f), edgeRadius: .16f);
        mesh.Paint = Palette.Poppy.WithGlow(1, coloured: true);
        mesh.AddRevolved(new(0, 1.88f, 0), segments: 16, Outline.SmoothOpen(new(.24f, 0), new(.22f, .2f), new(0, .34f)));
    }

    static void DrawBoomAndCounterweight(MeshBuilder mesh)
    {
        for (int i = 0; i < 6; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
            mesh.AddBox(.35f + i * .72f, 0, 0, size: new(.73f, .3f, .2f), edgeRadius: .08f);
        }
        mesh.Paint = Bodywork.DarkColour;
        mesh.AddBox(-.45f, 0, 0, size: new(.75f, .6f, .3f), edgeRadius: .1f);
    }
}
