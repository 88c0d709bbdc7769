using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a microwave oven.</summary>
static class MicrowaveModel
{
    /// <summary>Creates a microwave oven. Its turntable rotates while the animator parameter "IsWorking" is true.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Turntable = Joint.Rotor;
        const float TurntableX = -.12f;
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour));
        model.AddMovingPart(Turntable, new(TurntableX, .17f, -.02f), DrawTurntable);
        model.AddMovingPart(Joint.DoorRight, new(.66f, .05f, -.56f), mesh => DrawDoor(mesh, colour));
        return new()
        {
            Name = "Microwave",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Microwave", seconds: 4, Rotate(Turntable, y: Spin(turns: 1)))),
            Sockets = [Socket.Hold("Inside", new(TurntableX, .23f, 0)), Socket.Hold("Top", new(0, 1.16f, 0))],
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        const float Height = 1.15f, Depth = 1.1f, SideX = .95f;
        mesh.SetPaint(colour);
        AddWall(-SideX, width: .16f);
        AddWall(SideX, width: .5f);
        foreach (float y in stackalloc[] { 0, 1f }) mesh.AddStandingBox(0, y, 0, size: new(2.06f, .16f, Depth), edgeRadius: .07f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(.8f))
            .AddStandingBox(0, .05f, .48f, size: new(1.9f, 1.05f, .1f), edgeRadius: .02f, steps: 1);
        AddDial(y: .82f, Palette.Poppy);
        AddDial(y: .42f, Palette.Ocean);

        void AddWall(float x, float width) => mesh.AddStandingBox(x, 0, 0, size: new(width, Height, Depth), edgeRadius: .07f);

        void AddDial(float y, Colour dial)
        {
            using (mesh.PushTransform(SideX, y, -.53f))
                mesh.SetPaint(dial).AddUprightDisc(radius: .13f, thickness: .1f, edgeRadius: .04f, segments: 16);
        }
    }

    /// <summary>Adds the turntable of the microwave oven to the mesh, with a bowl on top.</summary>
    static void DrawTurntable(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .46f, height: .05f, edgeRadius: .02f, segments: 22);
        mesh.SetPaint(Palette.Sky)
            .AddRevolved(segments: 16, edgeRadius: .04f, new(0, .05f), new(.2f, .05f), new(.32f, .28f), new(.26f, .28f), new(0, .22f));
    }

    static void DrawDoor(MeshBuilder mesh, Colour colour)
    {
        const float HalfWidth = .83f;
        using var _ = mesh.PushTransform(-HalfWidth, 0, 0);
        var door = mesh.CreateRoundedRectangle(.1f, left: -HalfWidth, bottom: 0, right: HalfWidth, top: 1.05f);
        var window = mesh.CreateRoundedRectangle(.12f, left: -.56f, bottom: .22f, right: .62f, top: .83f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddExtruded(door, thickness: .12f, edgeRadius: .05f, window);
        mesh.SetPaint(Palette.Milk).AddPole(radius: .045f, bottom: .25f, top: .8f, segments: 7, x: -.7f, z: -.1f);
    }
}
