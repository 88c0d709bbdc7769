using Toybox.Toys.Vehicles;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>Models of cleaning equipment.</summary>
public static class CleaningTools
{
    /// <summary>Golden angle, in degrees. Rotating successive parts by this angle distributes them evenly around an axis.</summary>
    const float GoldenAngle = 137.5f;

    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    public static void DrawBroom(MeshBuilder mesh, Colour colour)
    {
        DrawPole(mesh, colour);
        mesh.Paint = colour;
        mesh.AddBox(0, .52f, 0, new(.95f, .2f, .34f), edgeRadius: .08f);

        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .3f).WithGloss(.1f);
        for (int i = 0; i < 9; i++)
            foreach (float z in stackalloc[] { -.08f, .08f })
            {
                Vector3 root = new((i - 4) * .1f, .48f, z);
                Vector3 tip = new((i - 4) * .125f, .055f, z * 1.8f);
                mesh.AddTube(segments: 7, t => .085f - .03f * t, root, tip);
            }
    }

    public static void DrawMop(MeshBuilder mesh, Colour colour)
    {
        DrawPole(mesh, colour);
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, .42f, 0), segments: 18, edgeRadius: .04f, new(0, 0), new(.2f, 0), new(.14f, .18f), new(0, .18f));

        for (int i = 0; i < 16; i++)
        {
            var direction = Angle.Direction(i * GoldenAngle);
            float length = .3f + i % 3 * .12f;
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, i % 2 * .25f).WithGloss(.05f);
            mesh.AddTube(radius: .075f, segments: 7, new(direction.X * .08f, .5f, direction.Y * .08f),
                new(direction.X * length * .8f, .3f, direction.Y * length * .8f), new(direction.X * length, .08f, direction.Y * length),
                new(direction.X * (length + .14f), .07f, direction.Y * (length + .14f)));
        }
    }

    /// <summary>Draws the long handle of a broom or mop.</summary>
    static void DrawPole(MeshBuilder mesh, Colour gripColour)
    {
        const float Top = 2.4f;
        mesh.Paint = wood.WithGloss(.4f);
        mesh.AddTube(radius: .065f, segments: 9, new(0, .5f, 0), new(0, Top, 0));
        mesh.Paint = gripColour;
        mesh.AddTube(radius: .08f, segments: 9, new(0, Top - .4f, 0), new(0, Top, 0));
    }

    /// <summary>Draws a bucket with foam on top.</summary>
    public static void DrawMopBucket(MeshBuilder mesh, Colour colour)
    {
        mesh.AddBucket(colour, Palette.Milk);
        BathroomItems.DrawFoam(mesh,
            (0, 1.02f, 0, .3f),
            (.28f, 1, .1f, .22f),
            (-.28f, 1, .08f, .23f),
            (.05f, 1, -.28f, .22f),
            (-.1f, 1.02f, .3f, .2f),
            (-.3f, 1, -.18f, .16f),
            (.3f, 1.02f, -.2f, .16f),
            (.5f, .85f, -.3f, .1f));
    }

    /// <summary>Draws a dustpan with a hand brush in it.</summary>
    public static void DrawDustpan(MeshBuilder mesh, Colour colour)
    {
        const float Width = 1.15f;
        mesh.Paint = colour;
        mesh.AddStandingBox(0, 0, 0, new(Width, .08f, .9f), edgeRadius: .035f);
        mesh.ForBothSides(.55f, DrawSide);
        mesh.AddStandingBox(0, 0, .43f, new(Width, .38f, .09f), edgeRadius: .04f);
        mesh.AddTube(segments: 10, t => .1f - .02f * t, new(0, .3f, 1.2f), new(0, .26f, .8f), new(0, .2f, .45f));
        using (mesh.PushTransform(new Vector3(.1f, .18f, -.15f), yaw: 72)) DrawHandBrush(mesh);

        void DrawSide(float x)
        {
            using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90))
            {
                var outline = mesh.RoundedOutline(.05f, new(-.45f, 0), new(.45f, 0), new(.45f, .12f), new(-.45f, .38f));
                mesh.AddExtruded(outline, thickness: .08f, edgeRadius: .035f);
            }
        }
    }

    static void DrawHandBrush(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddBox(.15f, .28f, 0, new(.85f, .13f, .24f), edgeRadius: .05f);
        mesh.AddTube(radius: .075f, segments: 8, new(.55f, .3f, 0), new(1.05f, .36f, 0));
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(.12f, .13f, 0, new(.78f, .22f, .2f), edgeRadius: .04f);
    }

    public static void DrawDuster(MeshBuilder mesh, Colour feathers)
    {
        mesh.Paint = wood.WithGloss(.4f);
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.07f, .02f), new(.09f, .1f), new(.06f, .3f), new(.05f, .62f)));
        for (int i = 0; i < 20; i++)
        {
            float height = .52f + i * .035f;
            mesh.Paint = feathers.Mix(Palette.Milk, i % 3 * .18f).WithGloss(.05f);
            using (mesh.PushTransform(new Vector3(0, height, 0), yaw: i * GoldenAngle, roll: 28 - i * 1.2f))
                mesh.AddSphere(new(.17f, .1f, 0), new Vector3(.2f, .09f, .13f), detail: 3);
        }
        mesh.AddSphere(new(0, 1.26f, 0), new Vector3(.15f, .17f, .15f), detail: 4);
    }

    public static void DrawSpray(MeshBuilder mesh, Colour bottle, Colour trigger)
    {
        mesh.Paint = bottle.WithGloss(.9f);
        mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, 0), new(.26f, 0), new(.26f, .42f), new(.1f, .68f), new(0, .68f));
        DrawSprayHead(mesh, trigger);
        mesh.AddExtruded(new(0, .25f, -.26f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawSprayHead(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddCylinder(new(0, .66f, 0), radius: .12f, height: .12f, edgeRadius: .02f, segments: 16);
        var head = mesh.RoundedOutline(.06f, new(-.2f, .76f), new(.2f, .76f), new(.24f, .96f), new(-.3f, .96f), new(-.3f, .84f));
        mesh.AddExtruded(head, thickness: .2f, edgeRadius: .07f);
        mesh.AddTube(radius: .04f, segments: 7, new(-.14f, .8f, 0), new(-.22f, .62f, 0), new(-.18f, .5f, 0));
        mesh.Paint = Palette.Milk;
        mesh.AddBox(-.33f, .9f, 0, new(.08f, .1f, .1f), edgeRadius: .03f);
    }

    /// <summary>Creates a vacuum cleaner with eyes above its hose. The hose moves like a trunk while "IsWorking" is true.</summary>
    public static Toy CreateHoover(Colour colour, Colour trim)
    {
        Vector3 grip = new(-1.4f, .62f, -.25f);
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawHooverBody(mesh, colour, trim)));
        model.AddBone(Joint.Neck, Joint.Body, new(-.68f, .6f, 0));
        model.AddPart(Joint.Neck, Model.Create(mesh => DrawHooverHose(mesh, trim)));
        return new()
        {
            Name = "Hoover",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, grip, ParentJoint: Joint.Neck, CustomName: "Grip")],
            Controller = WorkControllers.CreateWorking(Loop("Hoover", seconds: 1,
                Rotate(Joint.Neck, y: Swing(14)),
                Squash(Joint.Body, Swing(.03f, cycles: 4)))),
        };
    }

    static void DrawHooverBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.Paint = colour;
        mesh.AddMetaballs([new(-.15f, .62f, 0, .58f), new(.35f, .6f, 0, .52f), new(.05f, .7f, 0, .6f)], blendDistance: .3f,
            detail: 11, floor: .14f);
        mesh.Paint = trim;
        mesh.AddTube(radius: .07f, segments: 8, new(-.3f, 1.15f, 0), new(-.2f, 1.42f, 0), new(.3f, 1.42f, 0), new(.42f, 1.08f, 0));
        foreach (float z in stackalloc[] { -.56f, .56f }) DrawWheels(z);
        foreach (float z in stackalloc[] { -.26f, .26f }) DrawEye(z);
        mesh.Paint = trim;
        mesh.AddCylinder(new(-.7f, .5f, 0), radius: .13f, height: .14f, edgeRadius: .02f, segments: 16);

        void DrawWheels(float z)
        {
            mesh.Paint = Palette.Night;
            using (mesh.PushTransform(new Vector3(.4f, .3f, z), pitch: 90))
                DrawDisc(radius: .3f, halfThickness: .07f, edgeRadius: .05f, segments: 22);
            mesh.AddSphere(new(-.42f, .13f, z * .6f), radius: .13f, detail: 4);
            mesh.Paint = trim;
            using (mesh.PushTransform(new Vector3(.4f, .3f, z + MathF.Sign(z) * .06f), pitch: 90))
                DrawDisc(radius: .14f, halfThickness: .05f, edgeRadius: .03f, segments: 16);
        }

        void DrawDisc(float radius, float halfThickness, float edgeRadius, int segments) => mesh.AddRevolved(segments, edgeRadius,
            new(0, -halfThickness), new(radius, -halfThickness), new(radius, halfThickness), new(0, halfThickness));

        void DrawEye(float z)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(-.5f, .94f, z), radius: .17f, detail: 5);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(-.635f, .95f, z - .02f), radius: .08f, detail: 4);
        }
    }

    static void DrawHooverHose(MeshBuilder mesh, Colour trim)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.3f);
        mesh.AddTube(radius: .095f, segments: 10, new(0, 0, 0), new(-.35f, -.05f, -.05f), new(-.62f, .35f, -.2f), new(-.8f, .95f, -.25f),
            new(-1.15f, 1.05f, -.25f), new(-1.4f, .6f, -.25f));
        mesh.Paint = trim;
        mesh.AddTube(radius: .075f, segments: 9, new(-1.38f, .62f, -.25f), new(-1.75f, -.38f, -.25f));
        var nozzle = mesh.RoundedOutline(.08f, new(-2.15f, -.6f), new(-1.35f, -.6f), new(-1.55f, -.38f), new(-1.95f, -.38f));
        mesh.AddExtruded(new(0, 0, -.25f), nozzle, thickness: .75f, edgeRadius: .08f);
    }

    /// <summary>Creates a waste bin with a lid that opens.</summary>
    /// <param name="sign">Draws a picture on the front, or null for none.</param>
    public static Toy CreateBin(Colour colour, string name, Action<MeshBuilder>? sign)
    {
        const float Height = 1.45f;
        const float HingeZ = .56f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddBone(Joint.Lid, Joint.Body, new(0, Height, HingeZ));
        model.AddPart(Joint.Lid, Model.Create(DrawLid));
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 88 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .2f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            mesh.AddRevolved(segments: 30, edgeRadius: .07f, new(0, 0), new(.52f, 0), new(.64f, Height), new(.56f, Height),
                new(.48f, .2f), new(0, .15f));
            mesh.Paint = Palette.Night;
            mesh.AddBox(0, .1f, -.58f, new(.3f, .09f, .26f), edgeRadius: .04f);
            if (sign is null) return;
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(new Vector3(0, .78f, -.6f), pitch: 5)) sign(mesh);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .2f);
            mesh.AddRevolved(new(0, 0, -HingeZ), segments: 30, edgeRadius: .05f, new(0, 0), new(.68f, 0), new(.66f, .12f),
                new(.4f, .3f), new(0, .36f));
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 7, new(-.16f, .3f, -HingeZ), new(-.12f, .46f, -HingeZ), new(.12f, .46f, -HingeZ),
                new(.16f, .3f, -HingeZ));
        }
    }

    /// <summary>Draws a recycling sign: three arrows that form a ring.</summary>
    public static void DrawRecyclingSign(MeshBuilder mesh)
    {
        for (int i = 0; i < 3; i++)
        {
            float start = i * 120 + 20;
            mesh.AddExtruded(CreateCurvedArrow(mesh, start, headStart: start + 62, tip: start + 96), thickness: .06f, edgeRadius: .02f);
        }
    }

    /// <summary>Creates the outline of an arrow in the recycling sign, whose arrows form a ring. All angles are in degrees.</summary>
    static Outline CreateCurvedArrow(MeshBuilder mesh, float start, float headStart, float tip)
    {
        int steps = mesh.GetStepCount(5, min: 3);
        var outerEdge = Angle.DirectionsBetween(start, headStart, steps).Select(direction => direction * .3f);
        var innerEdge = Angle.DirectionsBetween(headStart, start, steps).Select(direction => direction * .19f);
        Vector2[] head = [Angle.Direction(headStart) * .36f, Angle.Direction(tip) * .25f, Angle.Direction(headStart) * .13f];
        return mesh.RoundedOutline(.02f, [.. outerEdge, .. head, .. innerEdge]);
    }
}
