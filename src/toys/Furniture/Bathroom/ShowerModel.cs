namespace Toybox.Toys.Furniture;

/// <summary>3D model of a shower with a curtain.</summary>
static class ShowerModel
{
    const Joint RunningWater = Joint.Scoop;
    const Joint LeftTap = Joint.HandLeft;
    const Joint RightTap = Joint.HandRight;
    const float Width = 2.7f;
    const float Depth = 2.5f;
    const float TrayHeight = .4f;
    const float RailHeight = 4.35f;

    // Z coordinate of the back wall, which carries the pipe and the taps.
    const float Back = 1.1f;

    static readonly Vector3 head = new(0, 4.1f, .05f);

    /// <summary>Creates a shower. The animator trigger "Open" turns the water on, and "Close" turns it off.</summary>
    public static Toy Create(Colour tray, Colour curtain) => new()
    {
        Name = "Shower",
        RiggedModel = CreateRig(tray, curtain),
        Sockets = [new(SocketKind.Stand, new(0, .26f, 0), new(0, 180, 0), Joint.Body)],
        // The front of the shower has no collider, so that the player can touch a figure in it.
        CollisionShapes =
        [
            CollisionShape.Box(new(Width, TrayHeight, Depth), new(0, TrayHeight / 2, 0)),
            CollisionShape.Box(new(Width, 4.7f, .3f), new(0, 2.35f, Back)),
        ],
        Controller = WorkControllers.CreateOpenable(seconds: .5f, (pose, open) =>
        {
            pose.RotatePair(RightTap, z: 90 * open);
            pose.ScaleHiddenPart(RunningWater, open, open);
        }),
    };

    static RiggedModel CreateRig(Colour tray, Colour curtain)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawTray(mesh, tray);
            DrawPipe(mesh);
            mesh.DrawAt(head, DrawHead);
            DrawRail(mesh.SetPaint(Materials.StainlessSteel));
            using (mesh.PushTransform(new Vector3(-1.28f, RailHeight - .05f, -.2f), yaw: 90))
                mesh.AddCurtain(width: 1.75f, height: 3.6f, curtain, folds: 5);
        });
        model.AddMovingPart(LeftTap, new(-.3f, 1.9f, Back), mesh => DrawTap(mesh, Palette.Poppy));
        model.AddMovingPart(RightTap, new(.3f, 1.9f, Back), mesh => DrawTap(mesh, Palette.Ocean));
        model.AddHiddenPart(RunningWater, head, ShowerSpray.Draw);
        return model;
    }

    static void DrawTray(MeshBuilder mesh, Colour tray)
    {
        OpenBox.Draw(mesh.SetPaint(Palette.Milk), Width, TrayHeight, Depth, thickness: .22f);
        mesh.SetPaint(tray).AddStandingBox(0, .05f, 0, size: new(Width - .4f, .2f, Depth - .4f), edgeRadius: .05f);
    }

    /// <summary>Adds the shower pipe to the mesh. It runs up the back wall and curves over to the shower head.</summary>
    static void DrawPipe(MeshBuilder mesh) => mesh.SetPaint(Materials.StainlessSteel).AddTube(radius: .08f, segments: 9,
        new(0, TrayHeight, Back), new(0, 4.2f, Back), new(0, 4.6f, .85f), new(0, 4.65f, .2f), head + .35f * Vector3.UnitY);

    static void DrawHead(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(segments: 26, edgeRadius: .05f, new(0, 0), new(.55f, 0), new(.5f, .14f), new(.12f, .36f), new(0, .36f));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.Directions(10)) mesh.AddSphere(direction.AtRadius(.38f), radius: .035f, detail: 2);
    }

    /// <summary>Adds the curtain rail around the front of the shower to the mesh, with two supporting posts.</summary>
    static void DrawRail(MeshBuilder mesh)
    {
        const float X = 1.3f;
        Vector3 backLeft = new(-X, RailHeight, 1.15f), backRight = backLeft with { X = X };
        Vector3 frontLeft = new(-X, RailHeight, -1.1f), frontRight = frontLeft with { X = X };
        mesh.AddTube(radius: .06f, segments: 8, backLeft, frontLeft, frontRight);
        mesh.AddTube(radius: .06f, segments: 8, frontRight, backRight);
        DrawPost(backLeft);
        DrawPost(backRight);

        void DrawPost(Vector3 top) => mesh.AddTube(radius: .07f, segments: 8, top with { Y = .3f }, top);
    }

    static void DrawTap(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddUprightDisc(radius: .17f, thickness: .2f, edgeRadius: .05f, segments: 18);
        mesh.SetPaint(Palette.Milk).AddBox(0, 0, -.22f, size: new(.24f, .06f, .06f), edgeRadius: .025f, steps: 1);
    }
}
