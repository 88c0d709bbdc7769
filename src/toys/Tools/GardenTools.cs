using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of garden tools.</summary>
static class GardenTools
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    /// <param name="rose">Colour of the sprinkler head.</param>
    public static void DrawWateringCan(MeshBuilder mesh, Colour colour, Colour rose)
    {
        DrawCan();
        using (mesh.PushTransform(new Vector3(-1.03f, .93f, 0), roll: 34)) DrawRose();
        DrawHandle();
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(new(.02f, .38f, -.535f), Garden.CreatePetals(mesh, 5, inner: .08f, outer: .2f), thickness: .05f, edgeRadius: .02f);

        void DrawCan()
        {
            mesh.Paint = colour;
            mesh.AddRevolved(segments: 30, edgeRadius: .08f, new(0, 0), new(.55f, 0), new(.52f, .78f), new(0, .78f));
            mesh.Paint = colour.Mix(Palette.Night, .35f);
            mesh.AddRevolved(new(.05f, .77f, 0), segments: 22, edgeRadius: .01f, new(0, 0), new(.3f, 0), new(0, .02f));
            mesh.Paint = colour;
            mesh.AddTube(segments: 10, t => .13f - .04f * t, new(-.45f, .25f, 0), new(-.8f, .55f, 0), new(-1.05f, .95f, 0));
        }

        void DrawRose()
        {
            mesh.Paint = rose;
            mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(0, 0), new(.1f, 0), new(.27f, .18f), new(0, .2f));
            if (mesh.Level == DetailLevel.Far) return;
            mesh.Paint = Palette.Night;
            foreach (var direction in Angle.Directions(6))
                mesh.AddSphere(new(direction.X * .15f, .2f, direction.Y * .15f), new Vector3(.025f, .012f, .025f), detail: 2);
        }

        void DrawHandle()
        {
            mesh.Paint = colour;
            mesh.AddTube(radius: .07f, segments: 8,
                new(-.3f, .74f, 0), new(-.22f, 1.18f, 0), new(.4f, 1.2f, 0), new(.82f, .85f, 0), new(.78f, .35f, 0), new(.5f, .22f, 0));
        }
    }

    public static void DrawRake(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, bottom: .35f);
        mesh.AddBox(0, .36f, 0, new(1.05f, .13f, .14f), edgeRadius: .05f);
        for (int i = 0; i < 6; i++)
        {
            float x = (i - 2.5f) * .18f;
            mesh.AddTube(segments: 7, t => .05f - .015f * t, new(x, .34f, 0), new(x, .18f, -.02f), new(x, .035f, -.12f));
        }
    }

    public static void DrawFork(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, bottom: .75f);
        DrawGrip(mesh);
        mesh.Paint = HandTools.Steel;
        mesh.AddBox(0, .8f, 0, new(.7f, .12f, .1f), edgeRadius: .045f);
        for (int i = -1; i <= 1; i++) mesh.AddTube(segments: 7, t => .055f - .02f * t, new(i * .29f, .78f, 0), new(i * .29f, .03f, 0));
    }

    public static void DrawShovel(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, bottom: .6f);
        DrawGrip(mesh);
        mesh.Paint = HandTools.Steel;
        var blade = mesh.RoundedOutline(.14f, new(-.31f, .78f), new(-.3f, .28f), new(0, 0), new(.3f, .28f), new(.31f, .78f));
        mesh.AddExtruded(blade, thickness: .1f, edgeRadius: .04f);
        mesh.AddTube(radius: .075f, segments: 8, new(0, .45f, -.03f), new(0, .95f, 0));
    }

    /// <summary>Draws a wooden handle with a coloured upper end.</summary>
    static void DrawLongHandle(MeshBuilder mesh, Colour colour, float bottom)
    {
        mesh.Paint = wood.WithGloss(.4f);
        mesh.AddTube(radius: .065f, segments: 9, new(0, bottom, 0), new(0, 2.3f, 0));
        mesh.Paint = colour;
        mesh.AddTube(radius: .09f, segments: 9, new(0, 1.95f, 0), new(0, 2.35f, 0));
    }

    /// <summary>Draws a triangular grip at the upper end of a long handle.</summary>
    static void DrawGrip(MeshBuilder mesh)
    {
        mesh.ForBothSides(.16f, x => mesh.AddTube(radius: .06f, segments: 7, new(x * .2f, 2.3f, 0), new(x, 2.5f, 0)));
        mesh.AddTube(radius: .065f, segments: 7, new(-.2f, 2.52f, 0), new(.2f, 2.52f, 0));
    }

    /// <summary>Creates a wheelbarrow that rolls along the z axis.</summary>
    public static Toy CreateWheelbarrow(Colour tray, Colour frame)
    {
        const float WheelRadius = .36f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh =>
        {
            DrawTray(mesh);
            DrawFrame(mesh, side: -1);
            DrawFrame(mesh, side: 1);
        }));
        model.AddBone(Joint.WheelFrontRight, Joint.Root, new(0, WheelRadius, 1.05f));
        model.AddPart(Joint.WheelFrontRight, Model.Create(DrawWheel));
        return new()
        {
            Name = "Wheelbarrow",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Hold, new(0, .75f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        void DrawTray(MeshBuilder mesh)
        {
            mesh.Paint = tray;
            mesh.AddSideProfile(width: 1.2f, cornerRadius: .06f, edgeRadius: .05f, new(-.6f, .62f), new(.45f, .62f), new(.45f, .74f),
                new(-.6f, .74f));
            var side = mesh.RoundedOutline(.08f, new(-.6f, 0), new(.45f, 0), new(.88f, .62f), new(-.8f, .55f));
            using (mesh.PushTransform(new Vector3(0, .68f, -.58f), pitch: -16)) mesh.AddExtruded(side, thickness: .11f, edgeRadius: .05f);
            using (mesh.PushTransform(new Vector3(0, .68f, .58f), pitch: 16)) mesh.AddExtruded(side, thickness: .11f, edgeRadius: .05f);
            using (mesh.PushTransform(new Vector3(.68f, .95f, 0), roll: -35)) mesh.AddBox(new(.11f, .76f, 1.34f), edgeRadius: .05f);
            using (mesh.PushTransform(new Vector3(-.72f, .92f, 0), roll: 18)) mesh.AddBox(new(.11f, .6f, 1.34f), edgeRadius: .05f);
        }

        // Draws the bar from the wheel to the grip on one side, with a leg.
        void DrawFrame(MeshBuilder mesh, float side)
        {
            mesh.Paint = frame;
            mesh.AddTube(radius: .06f, segments: 8,
                new(1.05f, .36f, side * .16f), new(.2f, .56f, side * .4f), new(-1, .72f, side * .5f), new(-1.75f, .98f, side * .5f));
            mesh.AddTube(radius: .055f, segments: 7, new(-.55f, .62f, side * .45f), new(-.72f, .06f, side * .48f));
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .085f, segments: 8, new(-1.4f, .86f, side * .5f), new(-1.78f, .99f, side * .5f));
        }

        // Draws the wheel of a wheelbarrow. A wheel has a rim on one side only, so the model consists of two wheels.
        static void DrawWheel(MeshBuilder mesh)
        {
            mesh.AddWheel(WheelRadius, thickness: .22f, Palette.Honey);
            using (mesh.PushTransform(new Vector3(-.01f, 0, 0), yaw: 180)) mesh.AddWheel(radius: .34f, thickness: .2f, Palette.Honey);
        }
    }

    /// <summary>Creates a garden hose on a reel. Water flows while it is in its open state.</summary>
    public static Toy CreateHose(Colour colour, Colour reel)
    {
        const Joint Nozzle = Joint.Neck;
        const Joint WaterJet = Joint.Scoop;
        const float NozzleLength = .38f;
        Vector3 hoseEnd = new(-1.95f, .55f, -.1f);
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawReel(mesh);
            DrawWoundHose(mesh);
        }));
        model.AddBone(Nozzle, Joint.Body, hoseEnd, new(0, 0, 24));
        model.AddPart(Nozzle, Model.Create(DrawNozzle));
        model.AddBone(WaterJet, Nozzle, new(0, NozzleLength, 0), scale: new(HiddenParts.Scale));
        model.AddPart(WaterJet, Model.Create(DrawWater));
        return new()
        {
            Name = "Garden hose",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Nozzle, CustomName: "Grip")],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, static (pose, open) =>
            {
                pose.ScaleHiddenPart(WaterJet, open, open);
                pose.Rotate(Nozzle, z: -8 * open);
            }),
        };

        void DrawReel(MeshBuilder mesh)
        {
            mesh.Paint = reel;
            foreach (float z in stackalloc[] { -.42f, .42f })
            {
                var disc = Outline.Circle(default, radius: .62f, mesh.GetStepCount(28, min: 14));
                var hole = Outline.Circle(default, radius: .16f, mesh.GetStepCount(12, min: 8));
                using (mesh.PushTransform(0, .78f, z)) mesh.AddExtruded(disc, thickness: .1f, edgeRadius: .04f, hole);
                mesh.ForBothSides(.5f, x => mesh.AddTube(radius: .06f, segments: 7, new(x * .3f, .7f, z * 1.2f), new(x, .06f, z * 1.2f)));
            }
        }

        void DrawWoundHose(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            for (int i = -2; i <= 2; i++)
                using (mesh.PushTransform(0, .78f, i * .15f)) mesh.AddUprightRing(radius: .42f, thickness: .08f, segments: 22);
            mesh.AddTube(radius: .07f, segments: 8,
                new(-.42f, .75f, -.2f), new(-.62f, .25f, -.3f), new(-1, .07f, -.35f),
                new(-1.5f, .07f, -.2f), new(-1.85f, .25f, -.1f), hoseEnd);
        }

        static void DrawNozzle(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 16, edgeRadius: .03f,
                new(0, 0), new(.09f, 0), new(.12f, .1f), new(.08f, .26f), new(.1f, NozzleLength), new(0, NozzleLength));
            mesh.Paint = Palette.Poppy;
            mesh.AddTube(radius: .04f, segments: 6, new(.1f, .12f, 0), new(.2f, .26f, 0));
        }

        static void DrawWater(MeshBuilder mesh)
        {
            mesh.Paint = Kitchens.Water;
            mesh.AddTube(segments: 9, t => .07f + .07f * t, new(0, 0, 0), new(0, .6f, 0), new(-.22f, 1.15f, 0), new(-.75f, 1.45f, 0));
            for (int i = 0; i < 7; i++)
                mesh.AddSphere(new(-.85f - i % 3 * .16f, 1.4f - i * .07f, (i % 3 - 1) * .14f), radius: .07f, detail: 3);
        }
    }

    public static void DrawShears(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            mesh.Paint = colour;
            mesh.AddTube(radius: .07f, segments: 8, new(side * .3f, .07f, 0), new(side * .26f, .4f, 0), new(side * .05f, .72f, 0));
            mesh.Paint = HandTools.Steel;
            var blade = mesh.RoundedOutline(.03f,
                new(side * -.04f, .7f), new(side * .12f, .78f), new(side * .24f, 1.4f), new(side * .06f, 1.1f));
            mesh.AddExtruded(blade, thickness: .07f, edgeRadius: .025f);
        });
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(0, .76f, .06f)) mesh.AddUprightDisc(radius: .08f, thickness: .12f, edgeRadius: .02f, segments: 14);
    }

    /// <summary>Draws a small trowel for flower pots.</summary>
    public static void DrawTrowel(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.08f, .02f), new(.1f, .12f), new(.075f, .34f), new(.06f, .45f)));
        mesh.Paint = HandTools.Steel;
        mesh.AddTube(radius: .035f, segments: 7, new(0, .42f, 0), new(0, .62f, .02f));
        var blade = mesh.RoundedOutline(.07f, new(-.16f, .6f), new(.16f, .6f), new(.17f, .85f), new(0, 1.12f), new(-.17f, .85f));
        mesh.AddExtruded(blade, thickness: .07f, edgeRadius: .03f);
    }
}
