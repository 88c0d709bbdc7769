namespace Toybox.Toys.Tools;

/// <summary>3D model of a wheelbarrow that rolls along the z axis.</summary>
static class WheelbarrowModel
{
    const float WheelRadius = .36f;

    /// <summary>Distance of the wheel in front of the wheelbarrow's centre, in units.</summary>
    const float WheelPosition = 1.05f;

    const float TrayThickness = .11f;

    public static Toy Create(Colour tray, Colour frame)
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            mesh.Paint = tray;
            DrawTrayFloorAndSides(mesh);
            DrawTrayEnds(mesh);
            foreach (float side in Drawing.BothSides) DrawFrame(mesh, frame, side);
        }));
        model.AddMovingPart(Joint.WheelFrontRight, new(0, WheelRadius, WheelPosition), DrawWheel, Joint.Root);
        return new()
        {
            Name = "Wheelbarrow",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [Socket.Hold("Inside", new(0, .75f, 0))],
        };
    }

    static void DrawTrayFloorAndSides(MeshBuilder mesh)
    {
        const float BackX = -.6f, FrontX = .45f, Bottom = .62f;
        mesh.AddSideProfile(width: 1.2f, cornerRadius: .06f, edgeRadius: .05f,
            new(BackX, Bottom), new(FrontX, Bottom), new(FrontX, Bottom + .12f), new(BackX, Bottom + .12f));
        var sideWall = mesh.RoundedOutline(radius: .08f, new(BackX, 0), new(FrontX, 0), new(.88f, .62f), new(-.8f, .55f));
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(0, .68f, side * .58f), pitch: side * 16))
                mesh.AddExtruded(sideWall, TrayThickness, edgeRadius: .05f);
    }

    // Draws the sloping walls at the front and at the back of a wheelbarrow's tray.
    static void DrawTrayEnds(MeshBuilder mesh)
    {
        const float Width = 1.34f;
        using (mesh.PushTransform(new Vector3(.68f, .95f, 0), roll: -35)) mesh.AddBox(new(TrayThickness, .76f, Width), edgeRadius: .05f);
        using (mesh.PushTransform(new Vector3(-.72f, .92f, 0), roll: 18)) mesh.AddBox(new(TrayThickness, .6f, Width), edgeRadius: .05f);
    }

    // Draws one side of a wheelbarrow's frame: the bar from the wheel to the grip, and a leg.
    static void DrawFrame(MeshBuilder mesh, Colour colour, float side)
    {
        mesh.Paint = colour;
        mesh.AddTube(radius: .06f, segments: 8,
            new(WheelPosition, WheelRadius, side * .16f), new(.2f, .56f, side * .4f),
            new(-1, .72f, side * .5f), new(-1.75f, .98f, side * .5f));
        mesh.AddTube(radius: .055f, segments: 7, new(-.55f, .62f, side * .45f), new(-.72f, .06f, side * .48f));
        mesh.Paint = Palette.Night;
        mesh.AddTube(radius: .085f, segments: 8, new(-1.4f, .86f, side * .5f), new(-1.78f, .99f, side * .5f));
    }

    // Draws the wheel of a wheelbarrow as two wheels back to back, because the shared model has a rim on one side only.
    static void DrawWheel(MeshBuilder mesh)
    {
        mesh.AddWheel(WheelRadius, thickness: .22f, Palette.Honey);
        using (mesh.PushTransform(new Vector3(-.01f, 0, 0), yaw: 180)) mesh.AddWheel(radius: .34f, thickness: .2f, Palette.Honey);
    }
}
