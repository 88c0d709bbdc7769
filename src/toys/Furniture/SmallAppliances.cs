using static Toybox.Curves;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>Models of small kitchen appliances with moving parts.</summary>
static class SmallAppliances
{
    /// <summary>Creates a kettle. While the animator parameter "IsWorking" is true, its lid rattles as if the water was boiling.</summary>
    public static Toy CreateKettle(Colour colour)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawKettleBody(mesh, colour));
        model.AddMovingPart(Joint.Lid, new(0, .93f, 0), mesh => DrawKettleLid(mesh, colour));
        var boiling = Loop("Kettle", seconds: 1,
            Move(Joint.Lid, y: Bounce(.05f, count: 8)),
            Rotate(Joint.Lid, z: Swing(5, cycles: 4)),
            Rotate(Joint.Body, z: Swing(1.2f, cycles: 7)));
        return new()
        {
            Name = "Kettle",
            RiggedModel = model,
            Sockets = [Socket.Hold("Grip", new(.1f, 1.48f, 0))],
            Controller = WorkControllers.CreateWorking(boiling).WithOpening(seconds: .7f, (pose, open) =>
            {
                pose.Move(Joint.Lid, .2f * open, .35f * open);
                pose.Rotate(Joint.Lid, z: -60 * open);
            }),
        };
    }

    static void DrawKettleBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddCylinder(radius: .6f, height: .1f, edgeRadius: .03f, segments: 26);
        mesh.SetPaint(colour).AddRevolved(new(0, .1f, 0), segments: 30, edgeRadius: .09f,
            new(0, 0), new(.62f, 0), new(.58f, .35f), new(.36f, .84f), new(0, .84f));
        mesh.AddTaperedTube(startRadius: .15f, endRadius: .1f, segments: 10, new(-.45f, .48f, 0), new(-.72f, .62f, 0), new(-.84f, .86f, 0));
        mesh.SetPaint(Palette.Night).AddTube(radius: .085f, segments: 9, new(.38f, .82f, 0), new(.55f, 1.25f, 0), new(.1f, 1.5f, 0),
            new(-.38f, 1.32f, 0), new(-.36f, .88f, 0));
    }

    static void DrawKettleLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f))
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.33f, 0), new(.28f, .1f), new(0, .12f));
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .16f, 0), radius: .085f, detail: 4);
    }

    /// <summary>
    /// Creates kitchen scales. While the animator parameter "IsWorking" is true, the pan and the needle swing as if something was being
    /// weighed.
    /// </summary>
    public static Toy CreateKitchenScales(Colour colour)
    {
        const Joint Needle = Joint.Boom, Pan = Joint.Stick;
        var model = Bodywork.CreateStandingRig(mesh => DrawScalesBody(mesh, colour));
        model.AddMovingPart(Needle, new(0, .58f, -.5f), DrawNeedle, angles: new(0, 0, 130));
        model.AddMovingPart(Pan, new(0, 1.15f, 0), DrawScalesPan);
        return new()
        {
            Name = "Kitchen scales",
            RiggedModel = model,
            Sockets = [Socket.Hold("Top", new(0, .25f, 0), Pan)],
            Controller = WorkControllers.CreateWorking(Clip.Loop("Kitchen scales", seconds: 3, (pose, t) =>
            {
                float weight =
                    InterpolateKeys(t, (0, 0), (.25f, 1.2f), (.5f, .88f), (.7f, 1.04f), (.9f, 1), (2.2f, 1), (2.5f, -.06f), (2.7f, 0));
                pose.Rotate(Needle, z: -190 * weight);
                pose.Move(Pan, y: -.06f * weight);
            })),
        };

        static void DrawNeedle(MeshBuilder mesh) =>
            mesh.SetPaint(Palette.Poppy).AddBox(0, .12f, 0, new(.06f, .36f, .04f), edgeRadius: .02f, steps: 1);
    }

    static void DrawScalesBody(MeshBuilder mesh, Colour colour)
    {
        var front = mesh.RoundedOutline(.2f, new(-.75f, 0), new(.75f, 0), new(.5f, 1.15f), new(-.5f, 1.15f));
        mesh.SetPaint(colour).AddExtruded(front, thickness: .85f, edgeRadius: .14f);
        using var _ = mesh.PushTransform(0, .58f, -.4f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .42f, thickness: .08f, edgeRadius: .03f, segments: 28);
        Clocks.DrawDial(mesh, radius: .33f, z: -.1f);
    }

    static void DrawScalesPan(MeshBuilder mesh)
    {
        mesh.SetPaint(Kitchens.Steel).AddCylinder(new(0, -.1f, 0), radius: .1f, height: .25f, edgeRadius: .02f, segments: 14);
        using (mesh.PushTransform(0, .12f, 0))
            Crockery.DrawBowl(mesh, Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f), radius: .72f);
    }

    /// <summary>Creates a microwave oven with a plate that rotates while the oven is on.</summary>
    public static Toy CreateMicrowave(Colour colour)
    {
        const Joint Turntable = Joint.Rotor;
        var model = Bodywork.CreateStandingRig(mesh => DrawMicrowaveBody(mesh, colour));
        model.AddMovingPart(Turntable, new(-.12f, .17f, -.02f), DrawTurntable);
        model.AddMovingPart(Joint.DoorRight, new(.66f, .05f, -.56f), mesh => DrawMicrowaveDoor(mesh, colour));
        return new()
        {
            Name = "Microwave",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Microwave", seconds: 4, Rotate(Turntable, y: Spin(turns: 1)))),
            Sockets = [Socket.Hold("Inside", new(-.12f, .23f, 0)), Socket.Hold("Top", new(0, 1.16f, 0))],
        };
    }

    static void DrawMicrowaveBody(MeshBuilder mesh, Colour colour)
    {
        const float Height = 1.15f, Depth = 1.1f, SideX = .95f;
        mesh.SetPaint(colour);
        AddWall(-SideX, width: .16f);
        AddWall(SideX, width: .5f);
        foreach (float y in stackalloc[] { 0, 1f }) mesh.AddStandingBox(0, y, 0, new(2.06f, .16f, Depth), edgeRadius: .07f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(.8f))
            .AddStandingBox(0, .05f, .48f, new(1.9f, 1.05f, .1f), edgeRadius: .02f, steps: 1);
        AddDial(y: .82f, Palette.Poppy);
        AddDial(y: .42f, Palette.Ocean);

        void AddWall(float x, float width) => mesh.AddStandingBox(x, 0, 0, new(width, Height, Depth), edgeRadius: .07f);

        void AddDial(float y, Colour dial)
        {
            using (mesh.PushTransform(SideX, y, -.53f))
                mesh.SetPaint(dial).AddUprightDisc(radius: .13f, thickness: .1f, edgeRadius: .04f, segments: 16);
        }
    }

    /// <summary>Draws the turntable of a microwave oven, with a bowl on top.</summary>
    static void DrawTurntable(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .46f, height: .05f, edgeRadius: .02f, segments: 22);
        mesh.SetPaint(Palette.Sky)
            .AddRevolved(segments: 16, edgeRadius: .04f, new(0, .05f), new(.2f, .05f), new(.32f, .28f), new(.26f, .28f), new(0, .22f));
    }

    static void DrawMicrowaveDoor(MeshBuilder mesh, Colour colour)
    {
        const float HalfWidth = .83f;
        using var _ = mesh.PushTransform(-HalfWidth, 0, 0);
        var door = mesh.CreateRoundedRectangle(.1f, left: -HalfWidth, bottom: 0, right: HalfWidth, top: 1.05f);
        var window = mesh.CreateRoundedRectangle(.12f, left: -.56f, bottom: .22f, right: .62f, top: .83f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddExtruded(door, thickness: .12f, edgeRadius: .05f, window);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 7, new(-.7f, .25f, -.1f), new(-.7f, .8f, -.1f));
    }

    /// <summary>
    /// Creates a toaster. While the animator parameter "IsWorking" is true, two slices of bread sink into it and pop up again after two
    /// seconds.
    /// </summary>
    public static Toy CreateToaster(Colour colour)
    {
        const Joint Toast = Joint.Stick;
        var model = Bodywork.CreateStandingRig(mesh => DrawToasterBody(mesh, colour));
        model.AddMovingPart(Toast, new(0, .55f, 0), DrawToast);
        return new()
        {
            Name = "Toaster",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Toaster", seconds: 3,
                Move(Toast, y: Keyframes((0, 0), (.3f, -.38f), (2, -.38f), (2.12f, .75f), (2.4f, -.05f), (2.5f, .06f), (2.6f, 0))))),
        };
    }

    static void DrawToasterBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .06f, 0, new(1.35f, .85f, .85f), edgeRadius: .2f, steps: 4);
        mesh.SetPaint(Kitchens.Dark);
        foreach (float z in stackalloc[] { -.18f, .18f }) mesh.AddBox(0, .91f, z, new(1, .04f, .2f), edgeRadius: .015f, steps: 1);
        mesh.AddStandingBox(0, 0, 0, new(1.15f, .1f, .7f), edgeRadius: .04f, steps: 1);
        using (mesh.PushTransform(.3f, .35f, -.42f))
            mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .12f, thickness: .08f, edgeRadius: .03f, segments: 16);
    }

    /// <summary>Draws two slices of toast, and the lever of the toaster that moves with them.</summary>
    static void DrawToast(MeshBuilder mesh)
    {
        foreach (float z in stackalloc[] { -.18f, .18f })
            using (mesh.PushTransform(new Vector3(0, 0, z), scale: .42f))
                Breads.DrawSlice(mesh, Breads.Crust, Breads.Toasted);
        mesh.SetPaint(Palette.Milk).AddBox(-.72f, .12f, 0, new(.16f, .1f, .26f), edgeRadius: .04f);
    }

    /// <summary>Creates a mixer with a spinning whisk and a head that can be lifted. Its bowl is on <see cref="Joint.Scoop"/>.</summary>
    public static Toy CreateMixer(Colour colour, Colour bowl)
    {
        const Joint Head = Joint.Lid, Bowl = Joint.Scoop, Whisk = Joint.Rotor;
        var model = Bodywork.CreateStandingRig(mesh => DrawMixerStand(mesh, colour));
        model.AddMovingPart(Bowl, new(0, .2f, -.3f), mesh => DrawMixerBowl(mesh, bowl));
        model.AddMovingPart(Head, new(0, 1.48f, .62f), mesh => DrawMixerHead(mesh, colour));
        model.AddMovingPart(Whisk, new(0, -.2f, -.92f), DrawWhisk, parent: Head);
        var mixing = Loop("Mixer", seconds: 1, Rotate(Whisk, y: Spin(turns: 3)), Squash(Joint.Body, Swing(.008f, cycles: 8)));
        return new()
        {
            Name = "Mixer",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(mixing)
                .WithOpening(seconds: .7f, (pose, open) => pose.Rotate(Head, x: 52 * open)),
        };

        static void DrawWhisk(MeshBuilder mesh)
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 180)) Crockery.DrawWhiskLoops(mesh, height: .62f, radius: .2f);
        }
    }

    static void DrawMixerStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, 0, new(1, .22f, 1.7f), edgeRadius: .1f, steps: 3);
        mesh.AddStandingBox(0, .1f, .6f, new(.62f, 1.35f, .5f), edgeRadius: .2f, steps: 4);
    }

    /// <summary>Draws the mixing bowl of a food mixer, filled with dough.</summary>
    static void DrawMixerBowl(MeshBuilder mesh, Colour bowl)
    {
        mesh.SetPaint(bowl).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.3f, 0), new(.3f, .05f), new(.52f, .4f), new(.6f, .72f), new(.54f, .72f), new(.44f, .36f),
            new(0, .3f));
        mesh.SetPaint(Palette.Blossom.WithGloss(.4f))
            .AddRevolved(new(0, .5f, 0), segments: 20, edgeRadius: .03f, new(.5f, 0), new(.3f, .06f), new(0, .1f));
    }

    static void DrawMixerHead(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .05f, 0);
        mesh.SetPaint(colour).AddBox(0, 0, -.6f, new(.72f, .58f, 1.9f), edgeRadius: .28f, steps: 4);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, 0, -1.55f)) mesh.AddUprightDisc(radius: .16f, thickness: .06f, edgeRadius: .03f, segments: 16);
        mesh.ForBothSides(.37f, x => mesh.AddTube(radius: .05f, segments: 7, new(x, 0, -1.4f), new(x, 0, .1f)));
    }
}
