using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of cleaning equipment.</summary>
public static class Cleaners
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    // Draws the long handle of a broom or mop.
    static void DrawPole(MeshBuilder mesh, Colour colour, float from, float to = 2.4f)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(.065f, 9, new(0, from, 0), new(0, to, 0));
        mesh.SetPaint(colour).AddTube(.08f, 9, new(0, to - .4f, 0), new(0, to, 0));
    }

    public static void DrawBroom(MeshBuilder mesh, Colour colour)
    {
        DrawPole(mesh, colour, .5f);
        mesh.SetPaint(colour).AddBox(0, .52f, 0, new(.95f, .2f, .34f), .08f);
        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .3f).WithGloss(.1f);
        for (int i = 0; i < 9; i++)
            foreach (float z in stackalloc[] { -.08f, .08f })
                mesh.AddTube(7, t => .085f - .03f * t, new((i - 4) * .1f, .48f, z), new((i - 4) * .125f, .055f, z * 1.8f));
    }

    public static void DrawMop(MeshBuilder mesh, Colour colour)
    {
        DrawPole(mesh, colour, .5f);
        mesh.SetPaint(colour).AddRevolved(new(0, .42f, 0), 18, .04f, new(0, 0), new(.2f, 0), new(.14f, .18f), new(0, .18f));
        for (int i = 0; i < 16; i++)
        {
            var direction = Angle.Direction(i * 137.5f);
            float reach = .3f + i % 3 * .12f;
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, i % 2 * .25f).WithGloss(.05f);
            mesh.AddTube(.075f, 7, new(direction.X * .08f, .5f, direction.Y * .08f),
                new(direction.X * reach * .8f, .3f, direction.Y * reach * .8f),
                new(direction.X * reach, .08f, direction.Y * reach), new(direction.X * (reach + .14f), .07f, direction.Y * (reach + .14f)));
        }
    }

    /// <summary>Draws a bucket with foam on top.</summary>
    public static void DrawMopBucket(MeshBuilder mesh, Colour colour)
    {
        mesh.AddBucket(colour, Palette.Milk);
        Washing.DrawFoam(mesh, (0, 1.02f, 0, .3f), (.28f, 1, .1f, .22f), (-.28f, 1, .08f, .23f),
            (.05f, 1, -.28f, .22f), (-.1f, 1.02f, .3f, .2f), (-.3f, 1, -.18f, .16f), (.3f, 1.02f, -.2f, .16f), (.5f, .85f, -.3f, .1f));
    }

    public static void DrawDustpan(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, 0, new(1.15f, .08f, .9f), .035f);
        mesh.ForBothSides(.55f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90))
                mesh.AddExtruded(mesh.RoundedOutline(.05f, new(-.45f, 0), new(.45f, 0), new(.45f, .12f), new(-.45f, .38f)), .08f, .035f);
        });
        mesh.AddStandingBox(0, 0, .43f, new(1.15f, .38f, .09f), .04f);
        mesh.AddTube(10, t => .1f - .02f * t, new(0, .3f, 1.2f), new(0, .26f, .8f), new(0, .2f, .45f));
        using (mesh.PushTransform(new Vector3(.1f, .18f, -.15f), yaw: 72))
        {
            mesh.SetPaint(Palette.Honey).AddBox(.15f, .28f, 0, new(.85f, .13f, .24f), .05f);
            mesh.AddTube(.075f, 8, new(.55f, .3f, 0), new(1.05f, .36f, 0));
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(.12f, .13f, 0, new(.78f, .22f, .2f), .04f);
        }
    }

    public static void DrawDuster(MeshBuilder mesh, Colour feathers)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddRevolved(14,
            mesh.CreateSmoothProfile(new(0, 0), new(.07f, .02f), new(.09f, .1f), new(.06f, .3f), new(.05f, .62f)));
        for (int i = 0; i < 20; i++)
        {
            float height = .52f + i * .035f;
            mesh.Paint = feathers.Mix(Palette.Milk, i % 3 * .18f).WithGloss(.05f);
            using (mesh.PushTransform(new Vector3(0, height, 0), yaw: i * 137.5f, roll: 28 - i * 1.2f))
                mesh.AddSphere(new(.17f, .1f, 0), new Vector3(.2f, .09f, .13f), 3);
        }
        mesh.AddSphere(new(0, 1.26f, 0), new Vector3(.15f, .17f, .15f), 4);
    }

    public static void DrawSpray(MeshBuilder mesh, Colour colour, Colour trigger)
    {
        mesh.SetPaint(colour.WithGloss(.9f)).AddRevolved(24, .08f, new(0, 0), new(.26f, 0), new(.26f, .42f), new(.1f, .68f), new(0, .68f));
        mesh.SetPaint(trigger).AddRevolved(new(0, .66f, 0), 16, .02f, new(0, 0), new(.12f, 0), new(.12f, .12f), new(0, .12f));
        mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-.2f, .76f), new(.2f, .76f), new(.24f, .96f), new(-.3f, .96f), new(-.3f, .84f)), .2f,
            .07f);
        mesh.AddTube(.04f, 7, new(-.14f, .8f, 0), new(-.22f, .62f, 0), new(-.18f, .5f, 0));
        mesh.SetPaint(Palette.Milk).AddBox(-.33f, .9f, 0, new(.08f, .1f, .1f), .03f);
        using (mesh.PushTransform(0, .25f, -.26f)) mesh.AddExtruded(Symbols.CreateStar(mesh, .13f), .04f, .015f);
    }

    /// <summary>Creates a vacuum cleaner with eyes above its hose. The hose moves like a trunk while "IsWorking" is true.</summary>
    public static Toy CreateHoover(Colour colour, Colour trim)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(colour).AddMetaballs([new(-.15f, .62f, 0, .58f), new(.35f, .6f, 0, .52f), new(.05f, .7f, 0, .6f)], .3f, 11, .14f);
            mesh.SetPaint(trim).AddTube(.07f, 8, new(-.3f, 1.15f, 0), new(-.2f, 1.42f, 0), new(.3f, 1.42f, 0), new(.42f, 1.08f, 0));
            mesh.SetPaint(Palette.Night);
            foreach (float z in stackalloc[] { -.56f, .56f })
            {
                using (mesh.PushTransform(new Vector3(.4f, .3f, z), pitch: 90))
                    mesh.AddRevolved(22, .05f, new(0, -.07f), new(.3f, -.07f), new(.3f, .07f), new(0, .07f));
                mesh.AddSphere(new(-.42f, .13f, z * .6f), .13f, 4);
                using (mesh.PushTransform(new Vector3(.4f, .3f, z + MathF.Sign(z) * .06f), pitch: 90))
                    mesh.SetPaint(trim).AddRevolved(16, .03f, new(0, -.05f), new(.14f, -.05f), new(.14f, .05f), new(0, .05f));
                mesh.Paint = Palette.Night;
            }
            // Draw the eyes above the hose.
            foreach (float z in stackalloc[] { -.26f, .26f })
            {
                mesh.SetPaint(Palette.Milk).AddSphere(new(-.5f, .94f, z), .17f, 5);
                mesh.SetPaint(Palette.Night).AddSphere(new(-.635f, .95f, z - .02f), .08f, 4);
            }
            mesh.SetPaint(trim).AddRevolved(new(-.7f, .5f, 0), 16, .02f, new(0, 0), new(.13f, 0), new(.13f, .14f), new(0, .14f));
        }));
        model.AddBone(Joint.Neck, Joint.Body, new(-.68f, .6f, 0));
        model.AddPart(Joint.Neck, Model.Create(mesh =>
        {
            Vector3[] hose = [new(0, 0, 0), new(-.35f, -.05f, -.05f), new(-.62f, .35f, -.2f), new(-.8f, .95f, -.25f),
                new(-1.15f, 1.05f, -.25f), new(-1.4f, .6f, -.25f)];
            mesh.SetPaint(Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.3f)).AddTube(.095f, 10, hose);
            mesh.SetPaint(trim).AddTube(.075f, 9, new(-1.38f, .62f, -.25f), new(-1.75f, -.38f, -.25f));
            mesh.AddCutout(mesh.RoundedOutline(.08f, new(-2.15f, -.6f), new(-1.35f, -.6f), new(-1.55f, -.38f), new(-1.95f, -.38f)), .75f,
                .08f,
                new Vector3(0, 0, -.25f));
        }));
        return new()
        {
            Name = "Hoover", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(-1.4f, .62f, -.25f), ParentJoint: Joint.Neck, CustomName: "Grip")],
            Controller = WorkControllers.CreateWorking(RideClips.Parked, Clip.Loop("Hoover", 1, (pose, t) =>
            {
                pose.Rotate(Joint.Neck, y: 14 * Curves.SineWave(t, 1));
                pose.Squash(Joint.Body, .03f * Curves.SineWave(t, 4));
            })),
        };
    }

    static void AddCutout(this MeshBuilder mesh, Outline outline, float thickness, float edge, Vector3 position)
    {
        using (mesh.PushTransform(position)) mesh.AddExtruded(outline, thickness, edge);
    }

    /// <summary>Creates a waste bin with a lid that opens.</summary>
    /// <param name="sign">Draws a picture on the front, or null for none.</param>
    public static Toy CreateBin(Colour colour, string name, Action<MeshBuilder>? sign)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(colour).AddRevolved(30, .07f, new(0, 0), new(.52f, 0), new(.64f, 1.45f), new(.56f, 1.45f), new(.48f, .2f),
                new(0, .15f));
            mesh.SetPaint(Palette.Night).AddBox(0, .1f, -.58f, new(.3f, .09f, .26f), .04f);
            if (sign is not null) using (mesh.PushTransform(new Vector3(0, .78f, -.6f), pitch: 5)) sign(mesh.SetPaint(Palette.Milk));
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, 1.45f, .56f));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddRevolved(new(0, 0, -.56f), 30, .05f, new(0, 0), new(.68f, 0), new(.66f, .12f),
                new(.4f, .3f),
                new(0, .36f));
            mesh.SetPaint(Palette.Night).AddTube(.05f, 7, new(-.16f, .3f, -.56f), new(-.12f, .46f, -.56f), new(.12f, .46f, -.56f),
                new(.16f, .3f, -.56f));
        }));
        return new()
        {
            Name = name, RiggedModel = model,
            Controller = WorkControllers.CreateOpening(RideClips.Parked, .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 88 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .2f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    /// <summary>Draws a recycling sign: three arrows that form a ring.</summary>
    public static void DrawArrows(MeshBuilder mesh)
    {
        for (int i = 0; i < 3; i++)
        {
            float start = i * 120 + 20;
            mesh.AddExtruded(
                mesh.RoundedOutline(.02f,
                    [.. Angle.DirectionsBetween(start, start + 62, mesh.GetStepCount(5, 3)).Select(direction => direction * .3f),
                Angle.Direction(start + 62) * .36f, Angle.Direction(start + 96) * .25f, Angle.Direction(start + 62) * .13f,
                .. Angle.DirectionsBetween(start + 62, start, mesh.GetStepCount(5, 3)).Select(direction => direction * .19f)]), .06f, .02f);
        }
    }
}
