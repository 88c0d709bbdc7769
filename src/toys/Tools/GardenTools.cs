using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of garden tools.</summary>
static class GardenTools
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    public static void DrawWateringCan(MeshBuilder mesh, Colour colour, Colour rose)
    {
        mesh.SetPaint(colour).AddRevolved(30, .08f, new(0, 0), new(.55f, 0), new(.52f, .78f), new(0, .78f));
        mesh.SetPaint(colour.Mix(Palette.Night, .35f)).AddRevolved(new(.05f, .77f, 0), 22, .01f, new(0, 0), new(.3f, 0), new(0, .02f));
        mesh.SetPaint(colour).AddTube(10, t => .13f - .04f * t, new(-.45f, .25f, 0), new(-.8f, .55f, 0), new(-1.05f, .95f, 0));
        using (mesh.PushTransform(new Vector3(-1.03f, .93f, 0), roll: 34))
        {
            mesh.SetPaint(rose).AddRevolved(22, .03f, new(0, 0), new(.1f, 0), new(.27f, .18f), new(0, .2f));
            mesh.SetPaint(Palette.Night);
            if (mesh.Level != DetailLevel.Far)
                foreach (var direction in Angle.Directions(6))
                    mesh.AddSphere(new(direction.X * .15f, .2f, direction.Y * .15f), new Vector3(.025f, .012f, .025f), 2);
        }
        mesh.SetPaint(colour).AddTube(.07f, 8, new(-.3f, .74f, 0), new(-.22f, 1.18f, 0),
            new(.4f, 1.2f, 0), new(.82f, .85f, 0), new(.78f, .35f, 0), new(.5f, .22f, 0));
        using (mesh.PushTransform(.02f, .38f, -.535f)) mesh.SetPaint(Palette.Milk).AddExtruded(Garden.CreatePetals(mesh, 5, .08f, .2f),
            .05f, .02f);
    }

    static void DrawLongHandle(MeshBuilder mesh, Colour colour, float from)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(.065f, 9, new(0, from, 0), new(0, 2.3f, 0));
        mesh.SetPaint(colour).AddTube(.09f, 9, new(0, 1.95f, 0), new(0, 2.35f, 0));
    }

    public static void DrawRake(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, .35f);
        mesh.SetPaint(colour).AddBox(0, .36f, 0, new(1.05f, .13f, .14f), .05f);
        for (int i = 0; i < 6; i++)
            mesh.AddTube(7, t => .05f - .015f * t, new((i - 2.5f) * .18f, .34f, 0),
                new((i - 2.5f) * .18f, .18f, -.02f), new((i - 2.5f) * .18f, .035f, -.12f));
    }

    public static void DrawFork(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, .75f);
        mesh.ForBothSides(.16f, x => mesh.AddTube(.06f, 7, new(x * .2f, 2.3f, 0), new(x, 2.5f, 0)));
        mesh.AddTube(.065f, 7, new(-.2f, 2.52f, 0), new(.2f, 2.52f, 0));
        mesh.SetPaint(HandTools.Steel).AddBox(0, .8f, 0, new(.7f, .12f, .1f), .045f);
        for (int i = -1; i < 2; i++) mesh.AddTube(7, t => .055f - .02f * t, new(i * .29f, .78f, 0), new(i * .29f, .03f, 0));
    }

    public static void DrawShovel(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, .6f);
        mesh.ForBothSides(.16f, x => mesh.AddTube(.06f, 7, new(x * .2f, 2.3f, 0), new(x, 2.5f, 0)));
        mesh.AddTube(.065f, 7, new(-.2f, 2.52f, 0), new(.2f, 2.52f, 0));
        mesh.SetPaint(HandTools.Steel)
            .AddExtruded(mesh.RoundedOutline(.14f, new(-.31f, .78f), new(-.3f, .28f), new(0, 0), new(.3f, .28f), new(.31f, .78f)), .1f,
                .04f);
        mesh.AddTube(.075f, 8, new(0, .45f, -.03f), new(0, .95f, 0));
    }

    /// <summary>Creates a wheelbarrow that rolls along the z axis.</summary>
    public static Toy CreateWheelbarrow(Colour tray, Colour frame)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh =>
        {
            mesh.SetPaint(tray);
            mesh.AddSlab(1.2f, .06f, .05f, new(-.6f, .62f), new(.45f, .62f), new(.45f, .74f), new(-.6f, .74f));
            foreach (float side in stackalloc[] { -1f, 1f })
                using (mesh.PushTransform(new Vector3(0, .68f, side * .58f), pitch: side * 16))
                    mesh.AddExtruded(mesh.RoundedOutline(.08f, new(-.6f, 0), new(.45f, 0), new(.88f, .62f), new(-.8f, .55f)), .11f, .05f);
            using (mesh.PushTransform(new Vector3(.68f, .95f, 0), roll: -35)) mesh.AddBox(new(.11f, .76f, 1.34f), .05f);
            using (mesh.PushTransform(new Vector3(-.72f, .92f, 0), roll: 18)) mesh.AddBox(new(.11f, .6f, 1.34f), .05f);
            mesh.Paint = frame;
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                mesh.AddTube(.06f, 8, new(1.05f, .36f, side * .16f), new(.2f, .56f, side * .4f), new(-1, .72f, side * .5f),
                    new(-1.75f, .98f, side * .5f));
                mesh.AddTube(.055f, 7, new(-.55f, .62f, side * .45f), new(-.72f, .06f, side * .48f));
                mesh.SetPaint(Palette.Night).AddTube(.085f, 8, new(-1.4f, .86f, side * .5f), new(-1.78f, .99f, side * .5f));
                mesh.Paint = frame;
            }
        }));
        model.AddBone(Joint.WheelFrontRight, Joint.Root, new(0, .36f, 1.05f));
        model.AddPart(Joint.WheelFrontRight, Model.Create(mesh =>
        {
            mesh.AddWheel(.36f, .22f, Palette.Honey);
            using (mesh.PushTransform(new Vector3(-.01f, 0, 0), yaw: 180)) mesh.AddWheel(.34f, .2f, Palette.Honey);
        }));
        return new() { Name = "Wheelbarrow", RiggedModel = model, IdleClip = RideClips.Parked,
            Sockets = [new(SocketKind.Hold, new(0, .75f, 0), ParentJoint: Joint.Body, CustomName: "Inside")] };
    }

    /// <summary>Creates a garden hose on a reel. Water flows while it is in its open state.</summary>
    public static Toy CreateHose(Colour colour, Colour reel)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = reel;
            foreach (float z in stackalloc[] { -.42f, .42f })
            {
                using (mesh.PushTransform(0, .78f, z))
                    mesh.AddExtruded(Outline.Circle(default, .62f, mesh.GetStepCount(28, 14)), .1f, .04f,
                        Outline.Circle(default, .16f, mesh.GetStepCount(12, 8)));
                mesh.ForBothSides(.5f, x => mesh.AddTube(.06f, 7, new(x * .3f, .7f, z * 1.2f), new(x, .06f, z * 1.2f)));
            }
            mesh.Paint = colour;
            for (int i = 0; i < 5; i++) using (mesh.PushTransform(0, .78f, (i - 2) * .15f)) mesh.AddUprightRing(.42f, .08f, 22);
            mesh.AddTube(.07f, 8, new(-.42f, .75f, -.2f), new(-.62f, .25f, -.3f), new(-1, .07f, -.35f), new(-1.5f, .07f, -.2f),
                new(-1.85f, .25f, -.1f), new(-1.95f, .55f, -.1f));
        }));
        model.AddBone(Joint.Neck, Joint.Body, new(-1.95f, .55f, -.1f), new(0, 0, 24));
        model.AddPart(Joint.Neck, Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Honey).AddRevolved(16, .03f, new(0, 0), new(.09f, 0), new(.12f, .1f), new(.08f, .26f), new(.1f, .38f),
                new(0, .38f));
            mesh.SetPaint(Palette.Poppy).AddTube(.04f, 6, new(.1f, .12f, 0), new(.2f, .26f, 0));
        }));
        model.AddBone(Joint.Scoop, Joint.Neck, new(0, .38f, 0), size: new(Kitchens.HiddenScale));
        model.AddPart(Joint.Scoop, Model.Create(mesh =>
        {
            mesh.SetPaint(Kitchens.Water).AddTube(9, t => .07f + .07f * t, new(0, 0, 0), new(0, .6f, 0), new(-.22f, 1.15f, 0),
                new(-.75f, 1.45f, 0));
            for (int i = 0; i < 7; i++) mesh.AddSphere(new(-.85f - i % 3 * .16f, 1.4f - i * .07f, (i % 3 - 1) * .14f), .07f, 3);
        }));
        return new()
        {
            Name = "Garden hose", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Neck, CustomName: "Grip")],
            Controller = WorkControllers.CreateOpening(RideClips.Parked, .5f, (pose, open) => { pose.ScaleJoint(Joint.Scoop, open, open);
                pose.Rotate(Joint.Neck, z: -8 * open); }),
        };
    }

    public static void DrawShears(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            mesh.SetPaint(colour).AddTube(.07f, 8, new(side * .3f, .07f, 0), new(side * .26f, .4f, 0), new(side * .05f, .72f, 0));
            mesh.SetPaint(HandTools.Steel).AddExtruded(mesh.RoundedOutline(.03f, new(side * -.04f, .7f), new(side * .12f, .78f),
                new(side * .24f, 1.4f),
                new(side * .06f, 1.1f)), .07f, .025f);
        });
        using (mesh.PushTransform(0, .76f, .06f)) mesh.SetPaint(Palette.Honey).AddUprightDisc(.08f, .12f, .02f, 14);
    }

    /// <summary>Draws a small trowel for flower pots.</summary>
    public static void DrawTrowel(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(14,
            mesh.CreateSmoothProfile(new(0, 0), new(.08f, .02f), new(.1f, .12f), new(.075f, .34f), new(.06f, .45f)));
        mesh.SetPaint(HandTools.Steel).AddTube(.035f, 7, new(0, .42f, 0), new(0, .62f, .02f));
        mesh.AddExtruded(mesh.RoundedOutline(.07f, new(-.16f, .6f), new(.16f, .6f), new(.17f, .85f), new(0, 1.12f), new(-.17f, .85f)), .07f,
            .03f);
    }
}
