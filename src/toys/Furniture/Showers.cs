namespace Toybox.Toys.Furniture;

/// <summary>Model of a shower with a curtain and running water.</summary>
static class Showers
{
    const Joint RunningWater = Joint.Scoop;
    const Joint LeftTap = Joint.HandLeft;
    const Joint RightTap = Joint.HandRight;

    const float RailHeight = 4.35f;
    static readonly Vector3 head = new(0, 4.1f, .05f);

    /// <summary>Creates a shower. Its water runs while the toy is in its open state.</summary>
    public static Toy CreateShower(Colour tray, Colour curtain)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawTray(mesh, tray);
            DrawPipe(mesh);
            mesh.DrawAt(head, DrawHead);
            DrawRail(mesh.SetPaint(Kitchens.Steel));
            using (mesh.PushTransform(new Vector3(-1.28f, 4.3f, -.2f), yaw: 90))
                mesh.AddCurtain(width: 1.75f, height: 3.6f, curtain, folds: 5);
        });
        model.AddMovingPart(LeftTap, new(-.3f, 1.9f, 1.1f), mesh => DrawTap(mesh, Palette.Poppy));
        model.AddMovingPart(RightTap, new(.3f, 1.9f, 1.1f), mesh => DrawTap(mesh, Palette.Ocean));
        model.AddHiddenPart(RunningWater, head, DrawWater);
        return new()
        {
            Name = "Shower",
            RiggedModel = model,
            Sockets = [new(SocketKind.Stand, new(0, .26f, 0), new(0, 180, 0), Joint.Body)],
            // The front of the shower has no collider, so that the player can touch a figure in it.
            CollisionShapes =
            [
                CollisionShape.Box(new(2.7f, .4f, 2.5f), new(0, .2f, 0)),
                CollisionShape.Box(new(2.7f, 4.7f, .3f), new(0, 2.35f, 1.1f)),
            ],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, (pose, open) =>
            {
                pose.RotatePair(RightTap, z: 90 * open);
                pose.ScaleHiddenPart(RunningWater, open, open);
            }),
        };
    }

    static void DrawTray(MeshBuilder mesh, Colour tray)
    {
        Storage.DrawOpenBox(mesh.SetPaint(Palette.Milk), width: 2.7f, height: .4f, depth: 2.5f, thickness: .22f);
        mesh.SetPaint(tray).AddStandingBox(0, .05f, 0, new(2.3f, .2f, 2.1f), edgeRadius: .05f);
    }

    static void DrawPipe(MeshBuilder mesh) => mesh.SetPaint(Kitchens.Steel).AddTube(radius: .08f, segments: 9,
        new(0, .4f, 1.1f), new(0, 4.2f, 1.1f), new(0, 4.6f, .85f), new(0, 4.65f, .2f), new(0, 4.45f, .05f));

    static void DrawHead(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(segments: 26, edgeRadius: .05f, new(0, 0), new(.55f, 0), new(.5f, .14f), new(.12f, .36f), new(0, .36f));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.Directions(10)) mesh.AddSphere((direction * .38f).AtHeight(0), radius: .035f, detail: 2);
    }

    /// <summary>Draws the curtain rail around the front of the shower, with two posts that support it.</summary>
    static void DrawRail(MeshBuilder mesh)
    {
        const float X = 1.3f, Front = -1.1f, Back = 1.15f;
        Vector3 backLeft = new(-X, RailHeight, Back), frontLeft = new(-X, RailHeight, Front);
        Vector3 backRight = new(X, RailHeight, Back), frontRight = new(X, RailHeight, Front);
        mesh.AddTube(radius: .06f, segments: 8, backLeft, frontLeft, frontRight);
        mesh.AddTube(radius: .06f, segments: 8, frontRight, backRight);
        mesh.AddTube(radius: .07f, segments: 8, backLeft with { Y = .3f }, backLeft);
        mesh.AddTube(radius: .07f, segments: 8, backRight with { Y = .3f }, backRight);
    }

    static void DrawTap(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddUprightDisc(radius: .17f, thickness: .2f, edgeRadius: .05f, segments: 18);
        mesh.SetPaint(Palette.Milk).AddBox(0, 0, -.22f, new(.24f, .06f, .06f), edgeRadius: .025f, steps: 1);
    }

    /// <summary>Draws the spray of the shower: nine lines of drops that spread out towards the bottom.</summary>
    static void DrawWater(MeshBuilder mesh)
    {
        mesh.Paint = Kitchens.Water;
        foreach (var (i, direction) in Angle.Directions(9).Index())
        {
            float delay = i % 3 * .22f;
            for (int drop = 0; drop < 5; drop++)
            {
                float radius = .34f + drop * .07f;
                mesh.AddSphere((direction * radius).AtHeight(-.35f - drop * .75f - delay), new Vector3(.045f, .15f, .045f), detail: 3);
            }
        }
    }
}
