using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>Models of fairground rides and swings that figures can ride.</summary>
static class Amusements
{
    const int CupCount = 4;
    const int LampCount = 12;

    // Joints of the cabins of a Ferris wheel, the horses of a carousel, or the cups of a teacup ride.
    static readonly Joint[] seatJoints = [Joint.ArmLeft, Joint.ArmRight, Joint.HandLeft, Joint.HandRight, Joint.FootLeft, Joint.FootRight];

    // Animation of a turning Ferris wheel. The cabins rotate in the opposite direction, so that they stay upright.
    static readonly Clip ferrisWheelTurning = Loop("Ferris wheel", seconds: 24,
    [
        Rotate(Joint.Rotor, z: Spin(turns: 1)),
        // Each cabin swings at its own phase, which depends on the number of its joint.
        .. seatJoints.Select(cabin => Rotate(cabin, z: Spin(turns: -1) + Swing(2, cycles: 12, phase: (int)cabin * .13f))),
    ]);

    static readonly Clip carouselTurning = Loop("Carousel", seconds: 12,
    [
        Rotate(Joint.Rotor, y: Spin(turns: 1)),
        .. seatJoints.Select((horse, i) => Move(horse, y: Swing(.28f, cycles: 6, phase: i / 6f))),
    ]);

    static readonly Clip teacupsTurning = Loop("Teacups", seconds: 12,
    [
        Rotate(Joint.Rotor, y: Spin(turns: 1)),
        .. seatJoints.Take(CupCount).Select((cup, i) => Rotate(cup, y: Spin(turns: i % 2 == 0 ? -3 : 2))),
    ]);

    static readonly Clip swingsSwinging = Loop("Swings", seconds: 2.4f,
        Rotate(Joint.ArmRight, x: Swing(-30)),
        Rotate(Joint.ArmLeft, x: Swing(24, phase: .1f)));

    /// <summary>Creates a swing set: a frame with two swings.</summary>
    public static Toy CreateSwings(Colour frame, Colour bar, Colour seats)
    {
        const float HalfSwingSpacing = 1.3f;
        var singleSwing = Playgrounds.CreateSwing(seats);
        var pivot = singleSwing.FindBone(Joint.Body).Pivot with { X = HalfSwingSpacing };
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.AddSwingFrame(frame, bar)));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, pivot, singleSwing.Parts[0].Model);
        return new()
        {
            Name = "Swings",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(swingsSwinging),
            Sockets =
            [
                new(SocketKind.Seat, Playgrounds.SwingSeat, new(0, 180, 0), Joint.ArmRight),
                new(SocketKind.Seat, Playgrounds.SwingSeat, new(0, 180, 0), Joint.ArmLeft, CustomName: "Second seat"),
            ],
        };
    }

    /// <summary>Creates a Ferris wheel with six cabins that stay upright.</summary>
    public static Toy CreateFerrisWheel(Colour frame, params ReadOnlySpan<Colour> colours)
    {
        const float Radius = 4.3f, RimRadius = Radius - .5f, HubHeight = 6.4f;
        Vector3 baseSize = new(6.6f, .3f, 4);
        var lampColours = colours.ToArray();
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawStand));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, HubHeight, 0));
        model.AddPart(Joint.Rotor, Model.Create(DrawWheel));
        for (int i = 0; i < seatJoints.Length; i++)
        {
            var colour = colours[i % colours.Length];
            model.AddBone(seatJoints[i], Joint.Rotor, new(Angle.Direction(30 + i * 60) * Radius, 0));
            model.AddPart(seatJoints[i], Model.Create(mesh => DrawCabin(mesh, colour)));
        }
        return new()
        {
            Name = "Ferris wheel",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(ferrisWheelTurning),
            CollisionShapes =
            [
                CollisionShape.Box(new(2 * Radius + 2, 2 * Radius + 2, 2), new(0, HubHeight, 0)),
                CollisionShape.Box(baseSize with { Y = 2 }, new(0, 1, 0)),
            ],
            Sockets = [.. seatJoints.Select((cabin, i) =>
                new Socket(SocketKind.Seat, new(0, -2.35f, .1f), new(0, 180, 0), cabin, GetSeatName(i)))],
        };

        void DrawStand(MeshBuilder mesh)
        {
            mesh.Paint = frame;
            foreach (float z in stackalloc[] { -1.35f, 1.35f })
            {
                foreach (float footX in stackalloc[] { -2.6f, 2.6f })
                    mesh.AddTube(radius: .2f, segments: 10, new(footX, .1f, z * 1.15f), new(0, HubHeight, z));
                using (mesh.PushTransform(new Vector3(0, HubHeight, z), pitch: 90))
                    mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, -.2f), new(.5f, -.2f), new(.5f, .2f), new(0, .2f));
            }
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, .2f);
            mesh.AddStandingBox(baseSize, edgeRadius: .12f);
        }

        void DrawWheel(MeshBuilder mesh)
        {
            DrawRimsAndSpokes(mesh);
            DrawLamps(mesh);
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(0, 0, -1.6f))
                mesh.AddExtruded(Garden.CreatePetals(mesh, count: 6, inner: .45f, outer: .85f), thickness: .2f, edgeRadius: .08f);
        }

        void DrawRimsAndSpokes(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            foreach (float z in stackalloc[] { -.95f, .95f })
            {
                var rim = Angle.DirectionsBetween(0, 360, steps: 24).Select(direction => new Vector3(direction * RimRadius, z));
                mesh.AddTube(radius: .12f, segments: 8, [.. rim]);
                foreach (var direction in Angle.Directions(6, startAngle: 30))
                    mesh.AddTube(radius: .09f, segments: 7, new(0, 0, z), new(direction * Radius, z));
            }
        }

        void DrawLamps(MeshBuilder mesh)
        {
            for (int i = 0; i < LampCount; i++)
            {
                mesh.Paint = lampColours[i % lampColours.Length].WithGlow(1, coloured: true);
                mesh.AddSphere(new(GetLampDirection(i) * RimRadius, -1.1f), radius: .16f, detail: 4);
            }
        }
    }

    static string? GetSeatName(int index) => index == 0 ? null : $"Seat {index + 1}";

    // Returns the direction from the centre of a ride to one of the lamps around it.
    static Vector2 GetLampDirection(int index) => Angle.Direction(index * 30 + 15);

    static void DrawCabin(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddCabinTub(width: 2, depth: 1.5f);
        mesh.Paint = Palette.Milk;
        foreach (float x in stackalloc[] { -.8f, .8f }) mesh.AddTube(radius: .06f, segments: 6, new(x, -1.6f, 0), new(x * .9f, -.1f, 0));
        DrawCabinRoof(mesh, colour);
    }

    static void DrawCabinRoof(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, -.2f, 0), segments: 18, edgeRadius: .1f,
            new(0, 0), new(1.2f, 0), new(1.1f, .18f), new(.1f, .5f), new(0, .5f));
    }

    /// <summary>Adds the open tub of a Ferris wheel's cabin to the mesh. The passengers sit in it.</summary>
    static void AddCabinTub(this MeshBuilder mesh, float width, float depth)
    {
        mesh.AddStandingBox(0, -2.75f, 0, new(width, .3f, depth), edgeRadius: .12f);
        foreach (float z in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(0, -2.7f, z * depth / 2, new(width, .95f, .2f), edgeRadius: .09f, steps: 1);
        foreach (float x in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(x * width / 2, -2.7f, 0, new(.2f, 1.2f, depth + .1f), edgeRadius: .09f, steps: 1);
    }

    /// <summary>Creates a carousel with six horses that rise and fall under a striped roof.</summary>
    public static Toy CreateCarousel(Colour colour, Colour secondColour)
    {
        const float SeatCircleRadius = 2.9f, RoofHeight = 4.7f, SaddleHeight = 1.2f;
        Colour[] coats = [Palette.Milk, Palette.Sky, Palette.Blossom];
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBase));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, .3f, 0));
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            DrawFloorAndPole(mesh);
            DrawRoof(mesh);
        }));
        for (int i = 0; i < seatJoints.Length; i++)
        {
            Colour coat = coats[i % coats.Length];
            Colour saddle = i % 2 == 0 ? Palette.Poppy : Palette.Plum;
            var direction = Angle.Direction(i * 60);
            Vector3 position = new(direction.X * SeatCircleRadius, SaddleHeight, direction.Y * SeatCircleRadius);
            model.AddBone(seatJoints[i], Joint.Rotor, position, eulerAngles: new(0, -i * 60, 0));
            model.AddPart(seatJoints[i], Model.Create(mesh => DrawHobbyHorse(mesh, coat, saddle, poleHeight: RoofHeight - SaddleHeight)));
        }
        return new()
        {
            Name = "Carousel",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(carouselTurning),
            Sockets = [.. seatJoints.Select((horse, i) =>
                new Socket(SocketKind.Seat, new(0, .62f, -.15f), ParentJoint: horse, CustomName: GetSeatName(i)))],
        };

        void DrawBase(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            mesh.AddRevolved(segments: 36, edgeRadius: .1f, new(0, 0), new(4.2f, 0), new(4.2f, .3f), new(0, .3f));
        }

        void DrawFloorAndPole(MeshBuilder mesh)
        {
            var floor = Outline.RoundedOpen(.08f, mesh.GetStepCount(2, min: 0), new(0, 0), new(4, 0), new(4, .2f), new(0, .2f));
            mesh.AddRevolvedPanels(segments: 4, floor, CreateStripes(secondColour, Palette.Milk));
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 24, edgeRadius: .08f,
                new(.95f, .2f), new(.7f, .8f), new(.7f, RoofHeight - .6f), new(1, RoofHeight), new(0, RoofHeight));
        }

        void DrawRoof(MeshBuilder mesh)
        {
            const float LampCircleRadius = 4.32f;
            using var _ = mesh.PushTransform(0, RoofHeight - .1f, 0);
            var roof = Outline.RoundedOpen(.1f, mesh.GetStepCount(2, min: 0),
                new(0, 0), new(4.3f, 0), new(4.3f, .45f), new(.3f, 2), new(0, 2.05f));
            mesh.AddRevolvedPanels(segments: 4, roof, CreateStripes(colour, Palette.Milk));
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, 2.2f, 0), radius: .34f, detail: 5);
            for (int i = 0; i < LampCount; i++)
            {
                var direction = GetLampDirection(i);
                mesh.Paint = (i % 2 == 0 ? Palette.Honey : secondColour).WithGlow(1, coloured: true);
                mesh.AddSphere(new(direction.X * LampCircleRadius, .02f, direction.Y * LampCircleRadius), radius: .2f, detail: 4);
            }
        }
    }

    // Returns the paints of the twelve sectors of a round floor or roof, in two alternating colours.
    static Paint[] CreateStripes(Colour first, Colour second) =>
        [.. Enumerable.Range(0, 12).Select(i => (i % 2 == 0 ? first : second).WithGloss(.5f))];

    // Draws a carousel horse on a golden pole. It faces the positive z axis.
    static void DrawHobbyHorse(MeshBuilder mesh, Colour coat, Colour saddle, float poleHeight)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddTube(radius: .07f, segments: 6, new(0, -.9f, .45f), new(0, poleHeight, .45f));
        mesh.Paint = coat;
        mesh.AddSphere(new(0, .1f, 0), new Vector3(.42f, .42f, .85f), detail: 5);
        mesh.AddTube(segments: 9, t => .3f - .06f * t, new(0, .25f, .6f), new(0, .8f, .95f), new(0, 1.1f, 1.1f));
        mesh.AddSphere(new(0, 1.12f, 1.3f), new Vector3(.25f, .26f, .45f), detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        DrawLegs();
        mesh.Paint = saddle;
        mesh.AddSphere(new(0, .42f, -.1f), new Vector3(.44f, .16f, .5f), detail: 4);
        DrawMane();
        DrawTail();
        DrawEyes();

        void DrawLegs()
        {
            (float X, float Z, float Bend)[] legs = [(-.24f, .5f, .35f), (.24f, .55f, .5f), (-.24f, -.5f, -.35f), (.24f, -.5f, -.2f)];
            foreach (var (x, z, bend) in legs)
                mesh.AddTube(segments: 7, t => .16f - .04f * t, new(x, -.05f, z), new(x, -.72f, z + bend));
        }

        void DrawMane()
        {
            foreach (var (y, z) in new[] { (.6f, .5f), (.95f, .72f), (1.3f, .95f) })
                mesh.AddSphere(new(0, y, z), new Vector3(.1f, .22f, .2f), detail: 3);
        }

        void DrawTail() =>
            mesh.AddTube(segments: 7, t => .14f - .07f * t, new(0, .3f, -.75f), new(0, .25f, -1.15f), new(0, -.25f, -1.3f));

        void DrawEyes()
        {
            mesh.Paint = Palette.Night;
            foreach (float x in stackalloc[] { -.23f, .23f }) mesh.AddSphere(new(x, 1.2f, 1.35f), radius: .055f, detail: 3);
        }
    }

    /// <summary>Creates a teacup ride: four cups that spin on a rotating saucer.</summary>
    public static Toy CreateTeacups(Colour saucer, params ReadOnlySpan<Colour> colours)
    {
        const float CupCircleRadius = 2.1f;
        var model = Bodywork.CreateStandingRig();
        model.AddBone(Joint.Rotor, Joint.Body, new(0, .1f, 0));
        model.AddPart(Joint.Rotor, Model.Create(DrawSaucer));
        for (int i = 0; i < CupCount; i++)
        {
            var colour = colours[i % colours.Length];
            var direction = Angle.Direction(45 + i * 90);
            model.AddBone(seatJoints[i], Joint.Rotor, new(direction.X * CupCircleRadius, .15f, direction.Y * CupCircleRadius));
            model.AddPart(seatJoints[i], Model.Create(mesh => DrawCup(mesh, colour)));
        }
        return new()
        {
            Name = "Teacups",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(teacupsTurning),
            Sockets = [.. seatJoints.Take(CupCount)
                .Select((cup, i) => new Socket(SocketKind.Seat, new(0, .5f, 0), new(0, 180, 0), cup, GetSeatName(i)))],
        };

        void DrawSaucer(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddRevolved(segments: 36, edgeRadius: .1f,
                new(0, -.1f), new(3.4f, -.1f), new(4.2f, .35f), new(4.1f, .45f), new(3.3f, .15f), new(0, .15f));
            mesh.Paint = saucer;
            DrawRing(mesh);
            DrawTeapot(mesh);
        }

        static void DrawRing(MeshBuilder mesh) => mesh.AddRevolved(new(0, .14f, 0), segments: 36, edgeRadius: .03f,
            new(2.9f, 0), new(3.2f, 0), new(3.2f, .04f), new(2.9f, .04f), new(2.9f, 0));

        static void DrawTeapot(MeshBuilder mesh)
        {
            mesh.AddRevolved(new(0, .1f, 0), segments: 24, edgeRadius: .1f,
                new(0, 0), new(.5f, 0), new(.9f, .6f), new(.75f, 1.15f), new(.3f, 1.3f), new(0, 1.35f));
            mesh.AddSphere(new(0, 1.5f, 0), radius: .18f, detail: 4);
        }
    }

    static void DrawCup(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 26, edgeRadius: .06f,
            new(.6f, 0), new(1.05f, .4f), new(1.2f, 1.15f), new(1.08f, 1.15f), new(.95f, .5f), new(0, .4f));
        DrawHandle(mesh);
        DrawStripe(mesh);

        static void DrawHandle(MeshBuilder mesh) =>
            mesh.AddTube(radius: .11f, segments: 8, new(1.1f, .95f, 0), new(1.55f, .95f, 0), new(1.6f, .5f, 0), new(1, .38f, 0));

        static void DrawStripe(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddRevolved(segments: 26, edgeRadius: .02f, new(1.09f, .72f), new(1.16f, .72f), new(1.19f, .88f), new(1.1f, .88f));
        }
    }
}
