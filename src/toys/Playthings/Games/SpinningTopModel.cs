using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a spinning top that wobbles as it spins.</summary>
static class SpinningTopModel
{
    /// <summary>Creates a spinning top that leans to one side at rest, and spins while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour, Colour bandColour, Colour lidColour)
    {
        const float RestTilt = 14, MaxLean = 6;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, pivot: default, mesh => Draw(mesh, colour, bandColour, lidColour),
            parent: Joint.Root, angles: new(0, 0, -RestTilt));
        return new()
        {
            Name = "Spinning top",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Spinning top", seconds: 2,
                // The spinning top is almost upright, with a slight precession: its axis moves in a circle.
                Rotate(Joint.Body, x: Swing(MaxLean), y: Spin(turns: 6), z: RestTilt + Swing(MaxLean, phase: .25f)))),
        };
    }

    static void Draw(MeshBuilder mesh, Colour colour, Colour bandColour, Colour lidColour)
    {
        Vector2[] tip = [new(0, 0), new(.03f, .02f), new(.06f, .16f), new(0, .16f)];
        var bowl = mesh.CreateSmoothProfile(new(.05f, .14f), new(.3f, .26f), new(.56f, .5f), new(.6f, .6f));
        Vector2[] band = [new(.5f, .57f), new(.61f, .57f), new(.61f, .7f), new(.5f, .7f)];
        var lid = mesh.CreateSmoothProfile(new(.6f, .69f), new(.5f, .8f), new(.2f, .92f), new(.05f, .98f), new(0, .98f));
        Vector2[] knob = [new(0, 0), new(.06f, 0), new(.05f, .25f), new(.1f, .32f), new(.09f, .44f), new(0, .46f)];
        mesh.SetPaint(Materials.Steel).AddRevolved(segments: 12, edgeRadius: .02f, tip);
        mesh.SetPaint(colour).AddRevolved(segments: 30, bowl);
        mesh.SetPaint(bandColour).AddRevolved(segments: 30, edgeRadius: .02f, band);
        mesh.SetPaint(lidColour).AddRevolved(segments: 30, lid);
        DrawLidDots(mesh);
        mesh.SetPaint(colour).AddRevolved(new(0, .95f, 0), segments: 14, edgeRadius: .04f, knob);
    }

    static void DrawLidDots(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(8))
            mesh.AddDot(direction.AtRadius(.42f, .835f), outward: direction.AtRadius(.5f, 1), radius: .06f, detail: 2);
    }
}
