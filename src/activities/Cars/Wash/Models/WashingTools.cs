using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models of the tools in the car wash: a scrubbing brush, and a water tap with a hose.</summary>
static class WashingTools
{
    /// <summary>3D model of a scrubbing brush with its bristles along the z axis.</summary>
    public static Toy Brush { get; } = CreateProp("Brush", static mesh =>
    {
        mesh.Paint = Palette.Plum.WithGloss(.9f);
        mesh.AddBox(0, 0, -.16f, new(1.7f, .62f, .34f), edgeRadius: .16f);
        // Handle.
        mesh.AddTube(radius: .13f, segments: 10, new(-.55f, 0, -.3f), new(-.45f, 0, -.68f), new(0, 0, -.78f), new(.45f, 0, -.68f),
            new(.55f, 0, -.3f));
        DrawBristles();

        void DrawBristles()
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            for (int row = -1; row <= 1; row++)
                for (int column = -4; column <= 4; column++)
                    mesh.AddTube(radius: .07f, segments: 5, new(column * .18f, row * .19f, 0), new(column * .195f, row * .22f, .36f));
        }
    });

    /// <summary>3D model of the hose's nozzle, pointing along the z axis.</summary>
    public static Model Nozzle { get; } = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = Palette.Honey.WithGloss(1);
        mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(0, -.3f), new(.15f, -.3f), new(.19f, .1f), new(.13f, .4f),
            new(.19f, .58f), new(0, .58f));
        // Grip ring.
        mesh.Paint = Palette.Poppy;
        mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(.1f, -.05f), new(.24f, -.05f), new(.24f, .08f), new(.1f, .08f));
    });

    /// <summary>3D model of a water tap with a hose reel. The centre of the reel is at a height of 1.25.</summary>
    public static Toy WaterTap { get; } = CreateProp("Tap", static mesh =>
    {
        const float ReelHeight = 1.25f;
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(new(.6f, 2.1f, .5f), edgeRadius: .16f);
        mesh.Paint = WashColours.Lagoon;
        mesh.AddSphere(new(0, ReelHeight, -.3f), new Vector3(.4f, .4f, .22f), detail: 5);
        DrawCoiledHose();

        void DrawCoiledHose()
        {
            const int Turns = 3;
            const int StepsPerTurn = 12;
            var line = new Vector3[Turns * StepsPerTurn + 1];
            for (int i = 0; i < line.Length; i++)
            {
                var centre = new Vector3(0, ReelHeight, -.3f - .17f * i / StepsPerTurn);
                line[i] = centre + new Vector3(Angle.Direction(360f * i / StepsPerTurn - 90), 0) * .62f;
            }
            mesh.Paint = Palette.Poppy.WithGloss(.6f);
            mesh.AddTube(radius: .1f, segments: 7, line);
        }
    });
}
