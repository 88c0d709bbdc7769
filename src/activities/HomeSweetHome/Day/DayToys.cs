namespace Mobbi.HomeSweetHome;

/// <summary>Models of the day sub-scene: the house, the car and the clock, in toy units.</summary>
static class DayToys
{
    /// <summary>Half the width of the house, in toy units.</summary>
    public const float HouseHalfWidth = 6.2f;

    /// <summary>Height of the front wall of the house, in toy units.</summary>
    public const float Height = 5.8f;

    /// <summary>X coordinate of the front door, relative to the centre of the house, in toy units.</summary>
    public const float DoorX = 3.2f;

    public const float DoorWidth = 2.3f;
    public const float DoorHeight = 4.3f;

    /// <summary>Radius of the car's wheels, in toy units.</summary>
    public const float WheelRadius = .72f;

    /// <summary>Height of the centre of the clock's dial, in toy units.</summary>
    public const float DialY = 1.75f;

    /// <summary>
    /// Windows of the house from left to right, in toy units. X is the horizontal position of the centre, relative to the centre of the
    /// house.
    /// </summary>
    public static readonly (float X, float SillHeight, float Width, float Height)[] Windows =
        [(-3.6f, 1.6f, 3, 2.6f), (-.2f, 1.9f, 1.9f, 2.1f)];

    /// <summary>X coordinates of the car's seats from the back to the front, relative to the centre of the car, in toy units.</summary>
    public static readonly float[] CarSeatPositions = [-3.25f, -1.45f, .35f, 2.15f];

    static readonly Colour wall = new(0xFFE3B0);
    static readonly Colour trim = new(0xFFF8EC);
    static readonly Colour solarCell = new(0x5C86B8);
    static readonly Colour mint = new(0x5CC9B4);
    static readonly Colour interiorWall = new(0x7C6A86);
    static readonly Colour floorboards = new(0xB98A63);

    /// <summary>Model of the front of the house, with openings for the door and the windows, and a roof with solar panels.</summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        DrawFrontWall(mesh);
        DrawWindowFrames(mesh);
        DrawDoorFrame(mesh);
        DrawDoorstep(mesh);
        DrawSideWalls(mesh);
        DrawRoof(mesh);
    });

    /// <summary>Model of the interior of the house, which is visible through the openings: the back wall and the floor.</summary>
    public static readonly Model Interior = Model.Create(static mesh =>
    {
        mesh.SetPaint(interiorWall);
        DrawBackWall(mesh);
        mesh.SetPaint(floorboards);
        mesh.AddStandingBox(0, 0, -2.1f, new(2 * HouseHalfWidth - .6f, .05f, 4.2f), edgeRadius: .02f);
    });

    /// <summary>Model of the illuminated back wall of the house, which is shown while the lights are on.</summary>
    public static readonly Model Light = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFD07A).Unlit());
        DrawBackWall(mesh);
    });

    /// <summary>Model of the front door. Its origin is the lower left corner, at the hinges.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        DrawDoorPanel(mesh);
        DrawDoorWindow(mesh);
        DrawDoorKnob(mesh);
    });

    /// <summary>Model of an open car with four seats in a row.</summary>
    public static readonly Model Car = Model.Create(static mesh =>
    {
        DrawCarBody(mesh);
        DrawCarDecoration(mesh);
        DrawCarHeadlights(mesh);
        DrawCarWindscreen(mesh);
        foreach (float x in CarSeatPositions) DrawCarSeat(mesh, x);
    });

    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.WithGloss(.2f));
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddFlatRing(WheelRadius - .2f, thickness: .21f, segments: 26);
        mesh.SetPaint(trim.WithGloss(.5f));
        mesh.AddUprightDisc(WheelRadius - .3f, thickness: .24f, edgeRadius: .06f, segments: 22);
        // Wheel nuts.
        mesh.SetPaint(mint);
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .26f, direction.Y * .26f, -.16f), radius: .08f, detail: 3);
    });

    /// <summary>Model of a charging station with a cable.</summary>
    public static readonly Model Charger = Model.Create(static mesh =>
    {
        mesh.SetPaint(trim.WithGloss(.4f));
        mesh.AddStandingBox(0, 0, 0, new(1, 3.1f, .8f), edgeRadius: .25f, steps: 4);
        // Indicator light.
        mesh.SetPaint(mint.Unlit());
        mesh.AddSphere(new(0, 2.4f, -.4f), new Vector3(.28f, .28f, .08f), detail: 5);
        mesh.SetPaint(Palette.Night);
        mesh.AddTube(radius: .09f, segments: 8, new(-.45f, 1.9f, 0), new(-1.1f, .7f, -.2f), new(-1.7f, .6f, -.2f), new(-2.2f, 1.5f, -.2f));
    });

    /// <summary>Model of an alarm clock without its hands.</summary>
    public static readonly Model Clock = Model.Create(static mesh =>
    {
        DrawClockBells(mesh);
        DrawClockFeet(mesh);
        using var _ = mesh.PushTransform(0, DialY, 0);
        DrawClockDial(mesh);
    });

    /// <summary>Creates the model of a clock hand. Its origin is the point around which the hand rotates.</summary>
    public static Model Hand(float length, float thickness, Colour colour) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour);
        mesh.AddBox(0, length / 2 - .1f, 0, new(thickness, length, .06f), edgeRadius: .04f);
        mesh.AddSphere(default, thickness * .9f, detail: 4);
    });

    static void DrawFrontWall(MeshBuilder mesh)
    {
        mesh.SetPaint(wall.WithGloss(.15f));
        var outline = mesh.RoundedOutline(.1f, new(-HouseHalfWidth, 0), new(HouseHalfWidth, 0), new(HouseHalfWidth, Height),
            new(-HouseHalfWidth, Height));
        var doorway = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight, cornerRadius: .3f, bottom: .02f).At(DoorX, 0);
        var windowOpenings = Windows.Select(window =>
            Symbols.CreateRectangle(mesh, window.Width, window.Height, cornerRadius: .2f).At(window.X, window.SillHeight));
        mesh.AddExtruded(outline, thickness: .4f, edgeRadius: .06f, [doorway, .. windowOpenings]);
    }

    static void DrawWindowFrames(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.35f));
        foreach (var (x, sillHeight, width, height) in Windows)
        {
            mesh.AddBox(x, sillHeight - .1f, -.3f, new(width + .5f, .26f, .6f), edgeRadius: .1f);
            mesh.AddBox(x, sillHeight + height + .1f, -.22f, new(width + .3f, .22f, .3f), edgeRadius: .08f);
        }
    }

    static void DrawDoorPanel(MeshBuilder mesh)
    {
        const float CentreX = DoorWidth / 2;
        mesh.SetPaint(Palette.Lagoon.WithGloss(.45f));
        mesh.AddBox(CentreX, DoorHeight / 2, 0, new(DoorWidth - .06f, DoorHeight - .06f, .22f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .25f));
        mesh.AddBox(CentreX, DoorHeight * .3f, -.12f, new(1.4f, 1.4f, .1f), edgeRadius: .06f);
    }

    static void DrawDoorWindow(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFE9B0));
        mesh.AddSphere(new(DoorWidth / 2, DoorHeight * .7f, -.1f), new Vector3(.5f, .5f, .06f), detail: 6);
    }

    static void DrawDoorKnob(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(DoorWidth - .35f, DoorHeight * .46f, -.2f), radius: .14f, detail: 4);
    }

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.35f));
        mesh.ForBothSides(DoorWidth / 2 + .14f,
            x => mesh.AddBox(DoorX + x, DoorHeight / 2, -.2f, new(.28f, DoorHeight, .3f), edgeRadius: .08f));
        mesh.AddBox(DoorX, DoorHeight + .12f, -.2f, new(DoorWidth + .7f, .3f, .36f), edgeRadius: .1f);
    }

    static void DrawDoorstep(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE8C9A0));
        mesh.AddStandingBox(DoorX, 0, -1, new(DoorWidth + 1, .14f, 1.6f), edgeRadius: .06f);
    }

    static void DrawSideWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(wall.Mix(Palette.Cocoa, .12f));
        mesh.ForBothSides(HouseHalfWidth - .2f, x => mesh.AddStandingBox(x, 0, 2.4f, new(.4f, Height, 4.6f), edgeRadius: .08f));
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, Height + 1.55f, 1.5f), pitch: 48);
        mesh.SetPaint(new Colour(0xC95B4A).WithGloss(.25f));
        mesh.AddBox(new Vector3(2 * HouseHalfWidth + 1.6f, 5, .5f), edgeRadius: .16f);
        for (int column = 0; column < 5; column++)
            for (int row = 0; row < 2; row++)
                DrawSolarPanel(mesh, (column - 2) * 2.25f, .95f - row * 1.95f);
    }

    static void DrawSolarPanel(MeshBuilder mesh, float x, float y)
    {
        mesh.SetPaint(trim);
        mesh.AddBox(x, y, -.3f, new(2.1f, 1.8f, .14f), edgeRadius: .05f);
        mesh.SetPaint(solarCell.WithGloss(.9f));
        mesh.AddBox(x, y, -.36f, new(1.92f, 1.62f, .12f), edgeRadius: .04f);
    }

    static void DrawBackWall(MeshBuilder mesh) =>
        mesh.AddBox(0, Height / 2, 0, new(2 * HouseHalfWidth - .6f, Height - .2f, .2f), edgeRadius: .05f);

    static void DrawCarBody(MeshBuilder mesh)
    {
        mesh.SetPaint(mint.WithGloss(.75f));
        mesh.AddStandingBox(-.1f, .5f, 0, new(9.4f, .9f, 2.9f), edgeRadius: .35f, steps: 4);
        // Sides of the car body.
        mesh.AddStandingBox(0, 1.1f, -1.25f, new(9, .75f, .36f), edgeRadius: .17f, steps: 4);
        mesh.AddStandingBox(0, 1.1f, 1.25f, new(9, .75f, .36f), edgeRadius: .17f, steps: 4);
        // Tail and bonnet of the car.
        mesh.AddStandingBox(-4.35f, 1.1f, 0, new(.5f, .95f, 2.8f), edgeRadius: .2f, steps: 4);
        mesh.AddStandingBox(3.95f, 1, 0, new(1.7f, .95f, 2.8f), edgeRadius: .4f, steps: 5);
    }

    static void DrawCarDecoration(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.5f));
        mesh.AddStandingBox(-.1f, .72f, -1.48f, new(9.1f, .16f, .12f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Honey);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .42f).At(-.2f, 1.4f), thickness: .1f, edgeRadius: .03f);
    }

    static void DrawCarHeadlights(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xF4F0FF).WithGlow(.7f));
        mesh.ForBothSides(.85f, z => mesh.AddSphere(new(4.75f, 1.3f, z), new Vector3(.16f, .28f, .28f), detail: 5));
    }

    static void DrawCarWindscreen(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xCBEFFF).WithGloss(.9f));
        using var _ = mesh.PushTransform(new Vector3(3.15f, 2.2f, 0), roll: 18);
        mesh.AddBox(0, .1f, 0, new(.12f, 1.3f, 2.5f), edgeRadius: .05f);
    }

    static void DrawCarSeat(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .35f).WithGloss(.2f));
        mesh.AddStandingBox(x - .1f, 1, 0, new(1.35f, .32f, 2), edgeRadius: .12f);
        mesh.AddStandingBox(x - .78f, 1.1f, 0, new(.26f, 1.15f, 1.9f), edgeRadius: .12f);
    }

    static void DrawClockBells(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.ForBothSides(.9f, x => mesh.AddSphere(new(x, 3.35f, .1f), new Vector3(.58f, .46f, .5f), detail: 7));
        // Hammer between the bells.
        mesh.SetPaint(Palette.Cocoa);
        mesh.AddTube(radius: .09f, segments: 8, new(0, 3.1f, .1f), new(0, 3.85f, .1f));
        mesh.AddSphere(new(0, 3.9f, .1f), radius: .2f, detail: 5);
    }

    static void DrawClockFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        mesh.ForBothSides(.85f, x => mesh.AddTube(radius: .16f, segments: 8, new(x * .9f, .5f, .1f), new(x * 1.25f, .12f, .1f)));
    }

    static void DrawClockDial(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.55f));
        mesh.AddUprightDisc(radius: 1.6f, thickness: 1, edgeRadius: .28f, segments: 40);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, -.95f)) mesh.AddUprightDisc(radius: 1.3f, thickness: .1f, edgeRadius: .04f, segments: 36);
        mesh.SetPaint(Palette.Night);
        foreach (var (hour, direction) in Angle.Directions(12).Index())
        {
            bool isQuarter = hour % 3 == 0;
            mesh.AddSphere(new(direction.X * 1.06f, direction.Y * 1.06f, -1.06f), isQuarter ? .12f : .065f, detail: 3);
        }
    }
}
