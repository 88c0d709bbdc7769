using System.Globalization;

namespace Mobbi.RacingCars;

/// <summary>Models of the objects on and beside the road of the race.</summary>
static class RaceModels
{
    public static readonly Model BananaPeel = Model.Create(static mesh =>
    {
        for (int i = 0; i < 4; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 90 + 20)) AddPeelStrip(mesh);
        }
        // Stalk.
        mesh.SetPaint(Palette.Cocoa).AddTube(8, static t => .17f - .04f * t, new(0, .95f, 0), new(.1f, 1.55f, 0));
    });

    public static readonly Model Ramp = Model.Create(static mesh =>
    {
        using var forward = mesh.PushTransform(Vector3.Zero, yaw: -90);
        var wedge = mesh.RoundedOutline(.12f, new(-2.6f, 0), new(2.6f, 0), new(2.6f, 1.7f));
        mesh.SetPaint(Palette.Ocean).AddExtruded(wedge, thickness: 4.6f, edgeRadius: .1f);
        for (int i = 0; i < 3; i++)
        {
            Vector3 position = new(-1.4f + i * 1.4f, .42f + i * .46f, 0);
            mesh.SetPaint(i == 1 ? Palette.Milk : Palette.Honey);
            using (mesh.PushTransform(position, roll: 18)) AddRampChevron(mesh);
        }
    });

    public static readonly Model Puddle = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x6FC7EE).WithGloss(1));
        mesh.AddMetaballs([new(0, -.5f, 0, 1.35f), new(1.3f, -.5f, .6f, 1), new(-1.25f, -.5f, -.5f, 1.1f), new(.3f, -.5f, -1.1f, .95f)],
            blendDistance: .6f, detail: 10, floor: .02f);
    });

    public static readonly Model SpeedBooster = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Plum).AddStandingBox(0, 0, 0, new(5, .14f, 6.4f), edgeRadius: .07f);
        for (int i = 0; i < 3; i++)
        {
            var colour = i % 2 == 0 ? Palette.Honey : Palette.Sky;
            mesh.SetPaint(colour.Unlit());
            using (mesh.PushTransform(0, .18f, i * 1.9f - 2.1f)) AddBoosterArrow(mesh);
        }
    });

    /// <summary>Model of the finish line, with an arch across the road.</summary>
    public static readonly Model Arch = Model.Create(static mesh =>
    {
        foreach (float x in stackalloc[] { -13.7f, 13.7f }) AddArchPillar(mesh, x);
        AddArchBanner(mesh);
        AddFinishLine(mesh);
    });

    /// <summary>Model of a post with a single large lamp, for the start of the race.</summary>
    public static readonly Model LightPost = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f)).AddCylinder(radius: 1.1f, height: .3f, edgeRadius: .1f, segments: 24);
        mesh.AddTube(radius: .2f, segments: 10, new(0, .2f, 0), new(0, 4.2f, 0));
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 4, 0, new(3, 3, 1), edgeRadius: .5f, steps: 3);
        // The dark disc behind the lamp, and the visor above it.
        mesh.SetPaint(Palette.Night);
        using (mesh.PushTransform(0, 5.5f, -.48f)) mesh.AddUprightDisc(radius: 1.24f, thickness: .1f);
        using (mesh.PushTransform(new Vector3(0, 6.75f, -.8f), pitch: 14)) mesh.AddBox(new(2.6f, .12f, .9f), edgeRadius: .05f, steps: 1);
    });

    public static readonly Model LightPostLamp =
        Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.Unlit()).AddSphere(default, new Vector3(1.05f, 1.05f, .35f), detail: 8));

    /// <summary>Model of a grandstand with two rows of seats under a striped roof, in toy units.</summary>
    public static readonly Model Grandstand = Model.Create(static mesh =>
    {
        AddSeatRow(mesh, row: 0, Palette.Lagoon);
        AddSeatRow(mesh, row: 1, Palette.Lagoon.Mix(Palette.Milk, .3f));
        mesh.SetPaint(new Colour(0xF4E6D0));
        foreach (float x in stackalloc[] { -5.6f, 5.6f }) mesh.AddTube(radius: .16f, segments: 8, new(x, 0, 3.4f), new(x, 6.6f, 3.4f));
        AddGrandstandRoof(mesh);
    });

    /// <summary>Model of a billboard with a star and an arrow.</summary>
    public static readonly Toy Billboard = new()
    {
        Name = "Billboard",
        Model = Model.Create(static mesh =>
        {
            const float CentreHeight = 4.6f;
            mesh.SetPaint(Palette.Cocoa);
            foreach (float x in stackalloc[] { -2.2f, 2.2f }) mesh.AddTube(radius: .2f, segments: 8, new(x, 0, 0), new(x, 3, 0));
            mesh.SetPaint(Palette.Milk).AddBox(0, CentreHeight, 0, new(7, 3.6f, .4f), edgeRadius: .16f);
            mesh.SetPaint(Palette.Sky).AddBox(0, CentreHeight, -.18f, new(6.4f, 3, .16f), edgeRadius: .08f);
            mesh.SetPaint(Palette.Honey);
            using (mesh.PushTransform(new Vector3(-1.6f, CentreHeight, -.36f), roll: -12))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.15f), thickness: .2f, edgeRadius: .07f);
            mesh.SetPaint(Palette.Poppy);
            using (mesh.PushTransform(new Vector3(1.3f, CentreHeight, -.36f))) AddBillboardArrow(mesh);
        }),
    };

    /// <summary>Model of the flag of a broken-down car, with a cross.</summary>
    public static readonly Model HelpFlag = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .1f, segments: 8, new(0, 0, 0), new(0, 3.6f, 0));
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(1, 2.95f, 0)) mesh.AddBox(new(2, 1.3f, .12f), edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(1, 2.95f, -.08f))
            mesh.AddExtruded(Symbols.CreatePlus(mesh, halfWidth: .42f, thickness: .26f), thickness: .1f, edgeRadius: .03f);
    });

    /// <summary>Creates the model of a yellow number with a white outline.</summary>
    public static Toy Number(int number) => new()
    {
        Name = $"Number {number}",
        Model = Model.Create(mesh =>
        {
            const float DigitWidth = .82f;
            string digits = number.ToString(CultureInfo.InvariantCulture);
            for (int i = 0; i < digits.Length; i++)
            {
                float x = (i - (digits.Length - 1) / 2f) * DigitWidth;
                mesh.SetPaint(Palette.Milk);
                using (mesh.PushTransform(x, 0, .12f)) mesh.AddGlyph(digits[i], height: 1.3f, thickness: .17f);
                mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .1f));
                using (mesh.PushTransform(x, .07f, -.04f)) mesh.AddGlyph(digits[i], height: 1.16f, thickness: .115f);
            }
        }),
    };

    /// <summary>Adds a strip of banana peel with its light inner side.</summary>
    static void AddPeelStrip(MeshBuilder mesh)
    {
        Vector3[] outside = [new(0, .95f, 0), new(.45f, .85f, 0), new(.95f, .3f, 0), new(1.55f, .14f, 0)];
        Vector3[] inside = [new(.1f, .74f, 0), new(.5f, .66f, 0), new(.95f, .16f, 0), new(1.45f, .08f, 0)];
        int stepCount = mesh.GetStepCount(4, min: 2);
        mesh.SetPaint(new Colour(0xFFD83A))
            .AddTube(segments: 10, static t => .3f * (1 - .75f * t), Drawing.CreateCatmullRomCurve(outside, stepCount));
        mesh.SetPaint(new Colour(0xFFF3C9))
            .AddTube(segments: 8, static t => .2f * (1 - .8f * t), Drawing.CreateCatmullRomCurve(inside, stepCount));
    }

    static void AddRampChevron(MeshBuilder mesh)
    {
        using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
        var chevron = mesh.RoundedOutline(.04f,
            new(-.35f, -1.5f), new(.1f, -1.5f), new(.65f, 0), new(.1f, 1.5f), new(-.35f, 1.5f), new(.2f, 0));
        mesh.AddExtruded(chevron, thickness: .12f, edgeRadius: .03f);
    }

    static void AddBoosterArrow(MeshBuilder mesh)
    {
        using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
        var arrow = mesh.RoundedOutline(.05f,
            new(-1.9f, -.5f), new(0, .55f), new(1.9f, -.5f), new(1.9f, .25f), new(0, 1.3f), new(-1.9f, .25f));
        mesh.AddExtruded(arrow, thickness: .12f, edgeRadius: .04f);
    }

    /// <summary>
    /// Adds a chequered pillar of the finish arch to the mesh. The pattern marks the finish even when the stars on the screen cover the
    /// arch's banner.
    /// </summary>
    static void AddArchPillar(MeshBuilder mesh, float x)
    {
        const int Rows = 7;
        const float BlockSize = 1.5f;
        for (int row = 0; row < Rows; row++)
            for (int side = -1; side <= 1; side += 2)
            {
                bool isDark = (row % 2 == 0) == (side < 0);
                mesh.SetPaint(isDark ? Palette.Night : Palette.Milk)
                    .AddStandingBox(x + side * BlockSize / 2, row * BlockSize, 0, new(BlockSize), edgeRadius: .1f);
            }
    }

    /// <summary>Adds the chequered banner of the finish line's arch, with a star in the middle.</summary>
    static void AddArchBanner(MeshBuilder mesh)
    {
        const int Columns = 20;
        const int Rows = 3;
        const float SquareWidth = 1.5f;
        const float SquareHeight = .9f;
        mesh.SetPaint(Palette.Night).AddBox(0, 11.7f, 0, new(30.6f, 3, .8f), edgeRadius: .2f);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns;
            int row = i / Columns;
            if ((column + row) % 2 != 0) continue;
            mesh.AddBox((column - 9.5f) * SquareWidth, 10.8f + row * SquareHeight, -.42f, new(SquareWidth, SquareHeight, .12f),
                edgeRadius: .02f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, 11.7f, -.62f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 2.1f), thickness: .4f, edgeRadius: .14f);
    }

    /// <summary>Adds the finish line on the road: two rows of black and white squares.</summary>
    static void AddFinishLine(MeshBuilder mesh)
    {
        const int Columns = 22;
        const int Rows = 2;
        const float SquareSize = 1.06f;
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns;
            int row = i / Columns;
            mesh.SetPaint((column + row) % 2 == 0 ? Palette.Milk : Palette.Night);
            mesh.AddBox((column - 10.5f) * SquareSize, .08f, row * SquareSize, new(SquareSize, .06f, SquareSize),
                edgeRadius: .01f, steps: 1);
        }
    }

    static void AddSeatRow(MeshBuilder mesh, int row, Colour colour)
    {
        const float RowDepth = 2.2f;
        mesh.SetPaint(colour).AddStandingBox(0, 0, row * RowDepth, new(11, .9f + row * 1.5f, RowDepth), edgeRadius: .14f);
    }

    static void AddGrandstandRoof(MeshBuilder mesh)
    {
        const float StripeWidth = 1.2f;
        for (int i = 0; i < 10; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            using (mesh.PushTransform(new Vector3((i - 4.5f) * StripeWidth, 6.4f, 1.5f), pitch: 10))
                mesh.AddBox(new(StripeWidth, .18f, 5), edgeRadius: .06f, steps: 1);
        }
    }

    static void AddBillboardArrow(MeshBuilder mesh)
    {
        var arrow = mesh.RoundedOutline(.1f,
            new(-1.2f, -.4f), new(0, -.4f), new(0, -.9f), new(1.4f, 0), new(0, .9f), new(0, .4f), new(-1.2f, .4f));
        mesh.AddExtruded(arrow, thickness: .2f, edgeRadius: .07f);
    }
}
