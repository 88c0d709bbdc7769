namespace Mobbi.WinterHoliday;

/// <summary>Models of the frozen lake, the blades of the skates, and a cocoa kiosk.</summary>
static class IceModels
{
    /// <summary>Number of concentric rings in different shades on the lake's ice.</summary>
    const int RingCount = 5;

    static readonly Colour ice = new(0x58D8DC);
    static readonly Colour pale = new(0xB4F4F0);
    static readonly Colour deep = new(0x38A8CC);
    static readonly Colour gleam = new(0xA8F0EC);
    static readonly Colour snow = new(0xFFF2F4);

    /// <summary>Model of the blade of a skate. Its origin is at the sole of the foot.</summary>
    public static readonly Model Blade = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE8F0FF).WithGloss(1)).AddBox(0, -.09f, .13f, new(.075f, .12f, .86f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(new Colour(0x8898B8).WithGloss(.8f));
        mesh.ForBothSides(.2f, z => mesh.AddBox(0, -.01f, .13f + z, new(.09f, .1f, .12f), edgeRadius: .02f, steps: 1));
    });

    /// <summary>Creates the model of a frozen lake with a rim of snow. The surface of the ice is at y = 0.</summary>
    public static Model CreateLake(float radius) => Model.Create(mesh =>
    {
        for (int ring = 0; ring < RingCount; ring++) DrawIceRing(mesh, radius, ring);
        DrawReflections(mesh, radius);
        DrawSkateTracks(mesh, radius);
        DrawSnowRim(mesh, radius);
    });

    /// <summary>Draws one of the concentric rings on the lake's ice, which become darker towards the rim.</summary>
    static void DrawIceRing(MeshBuilder mesh, float lakeRadius, int ring)
    {
        float innerRadius = lakeRadius * ring / RingCount;
        float outerRadius = lakeRadius * (ring + 1) / RingCount;
        var colour = ring < 2 ? ice.Mix(pale, .42f - .2f * ring) : ice.Mix(deep, .3f * (ring - 2));
        mesh.SetPaint(colour.WithGloss(1));
        mesh.AddRevolved(segments: 72, edgeRadius: .001f, new(innerRadius, -.1f), new(outerRadius, -.1f), new(outerRadius, 0),
            new(innerRadius, 0));
    }

    /// <summary>Draws reflections of the sky on the ice.</summary>
    static void DrawReflections(MeshBuilder mesh, float lakeRadius)
    {
        // Radius of the lake for which the reflections are placed.
        const float DesignedLakeRadius = 9;
        Vector3 lakeScale = new(lakeRadius / DesignedLakeRadius, 1, lakeRadius / DesignedLakeRadius);
        DrawReflection(x: -3.4f, z: 1.8f, width: .8f, length: 5.2f);
        DrawReflection(x: -2.3f, z: 1.6f, width: .3f, length: 4.4f);
        DrawReflection(x: 3.6f, z: -1.6f, width: .9f, length: 4.6f);
        DrawReflection(x: 4.8f, z: -1.7f, width: .3f, length: 3.6f);

        void DrawReflection(float x, float z, float width, float length)
        {
            using var _ = mesh.PushTransform(new Vector3(x, .02f, z) * lakeScale, yaw: 34);
            mesh.SetPaint(gleam.WithGloss(1)).AddBox(new(width, .006f, length), edgeRadius: .002f, steps: 1);
        }
    }

    static void DrawSkateTracks(MeshBuilder mesh, float lakeRadius)
    {
        const int TrackCount = 9;
        mesh.SetPaint(pale.WithGloss(.8f));
        using var _ = mesh.PushScale(y: .25f);
        for (int i = 0; i < TrackCount; i++)
        {
            float trackRadius = lakeRadius * (.3f + .075f * i);
            mesh.AddArc(static t => .055f * MathF.Sin(t * MathF.PI) + .004f, trackRadius, from: i * 137, length: 70 + 17 * (i % 4));
        }
    }

    static void DrawSnowRim(MeshBuilder mesh, float lakeRadius)
    {
        const int HeapCount = 44;
        mesh.SetPaint(snow.WithGloss(.2f));
        for (int i = 0; i < HeapCount; i++)
        {
            var direction = Angle.Direction(i * 360 / (float)HeapCount);
            float height = .34f + .16f * MathF.Sin(i * 2.4f);
            Vector3 position = new(direction.X * (lakeRadius + .3f), -.05f, direction.Y * (lakeRadius + .3f));
            mesh.AddSphere(position, new Vector3(.95f, height, .95f), detail: 5);
        }
    }

    /// <summary>Adds a tube along an arc around the centre of the lake.</summary>
    /// <param name="thickness">Returns the radius of the tube at a progress along the arc, from 0 to 1.</param>
    /// <param name="from">Angle at which the arc starts, in degrees.</param>
    /// <param name="length">Length of the arc, in degrees.</param>
    static void AddArc(this MeshBuilder mesh, Func<float, float> thickness, float radius, float from, float length)
    {
        var directions = Angle.DirectionsBetween(from, from + length, mesh.GetStepCount(14, min: 6));
        mesh.AddTube(6, thickness, [.. directions.Select(direction => new Vector3(direction.X * radius, .03f, direction.Y * radius))]);
    }

    /// <summary>Model of a kiosk that sells cocoa, with an open shutter.</summary>
    public static readonly Model Kiosk = Model.Create(static mesh =>
    {
        DrawKioskWalls(mesh);
        DrawKioskAwning(mesh);
        mesh.SetPaint(snow.WithGloss(.2f)).AddStandingBox(0, 3.95f, 0, new(5.2f, .55f, 3.4f), edgeRadius: .26f, steps: 3);
        DrawCup(mesh, x: -.9f, Palette.Honey);
        DrawCup(mesh, x: 0, Palette.Sky);
        DrawCup(mesh, x: .9f, Palette.Honey);
    });

    static void DrawKioskWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC87848).WithGloss(.15f)).AddStandingBox(0, 0, 0, new(4.4f, 1.9f, 2.6f), edgeRadius: .1f);
        mesh.ForBothSides(2, x => mesh.AddStandingBox(x, 1.8f, 0, new(.4f, 2.2f, 2.6f), edgeRadius: .08f));
        mesh.SetPaint(new Colour(0xFFC868).WithGlow(.9f)).AddBox(0, 2.8f, .5f, new(3.8f, 2, .2f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddStandingBox(0, 1.8f, -1.4f, new(4.7f, .22f, .8f), edgeRadius: .08f);
    }

    static void DrawKioskAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .7f;
        for (int i = 0; i < 7; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            mesh.AddBox((i - 3) * StripeWidth, 3.75f, -1.75f, new(StripeWidth, .14f, 1.3f), edgeRadius: .05f);
        }
    }

    /// <summary>Draws a cup of cocoa with cream on the counter.</summary>
    static void DrawCup(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(new(x, 2, -1.4f), segments: 16, edgeRadius: .05f, new(0, 0), new(.26f, 0), new(.28f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, 2.5f, -1.4f), new Vector3(.24f, .14f, .24f), detail: 4);
    }
}
