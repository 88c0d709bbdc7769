using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models of the hot-dog stall: a cart with striped sides, and its parasol.</summary>
static class HotDogCart
{
    public const float CounterHeight = 1.2f;

    static readonly Colour cream = new(0xFFF3DA);

    /// <summary>3D model of a hot-dog cart with striped sides and two wheels. Its front edge is at z -0.9.</summary>
    public static readonly Toy Cart = CreateProp("Hot dog cart", static mesh =>
    {
        DrawStripedBody();
        DrawCounter();
        DrawWheels();
        DrawBottle(mesh, new(-1.7f, CounterHeight, .2f), Palette.Poppy);
        DrawBottle(mesh, new(-1.25f, CounterHeight, .35f), Palette.Honey);

        void DrawStripedBody()
        {
            for (int i = 0; i < 8; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : cream;
                mesh.AddStandingBox((i - 3.5f) * .48f, .45f, 0, new(.5f, CounterHeight - .55f, 1.6f), edgeRadius: .04f, steps: 1);
            }
        }

        void DrawCounter()
        {
            mesh.Paint = Palette.Honey;
            mesh.AddStandingBox(0, CounterHeight - .14f, 0, new(4.2f, .16f, 1.9f), edgeRadius: .07f);
            // Hotplate.
            mesh.Paint = RoadsideColours.Steel;
            mesh.AddStandingBox(.9f, CounterHeight, .15f, new(1.7f, .14f, 1.1f), edgeRadius: .05f);
        }

        void DrawWheels()
        {
            foreach (float x in stackalloc[] { -1.3f, 1.3f })
                using (mesh.PushTransform(new Vector3(x, .55f, -.9f), pitch: -90))
                {
                    mesh.Paint = RoadsideColours.Rubber;
                    mesh.AddCylinder(radius: .55f, height: .18f);
                    mesh.Paint = Palette.Honey;
                    mesh.AddCylinder(radius: .3f, height: .24f);
                }
        }
    }, [CollisionShape.Box(new(4.2f, CounterHeight, 1.9f), new(0, CounterHeight / 2, 0))]);

    /// <summary>3D model of a parasol with a long pole. Its origin is at the lower edge of the canopy.</summary>
    public static readonly Toy Parasol = CreateProp("Parasol", static mesh =>
    {
        mesh.Paint = cream;
        mesh.AddTube(radius: .07f, segments: 8, new(0, -3.65f, 0), new(0, 1.25f, 0));
        var profile = mesh.CreateSmoothProfile(new(0, .3f), new(2.35f, .1f), new(2.4f, .22f), new(1.4f, .85f), new(0, 1.1f));
        mesh.AddRevolvedPanels(5, profile, Palette.Poppy, cream, Palette.Honey, cream, Palette.Poppy, cream, Palette.Honey, cream);
    }, [CollisionShape.Box(new(4.8f, 1.25f, 4.8f), new(0, .625f, 0))]);

    static void DrawBottle(MeshBuilder mesh, Vector3 position, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(position, segments: 14, edgeRadius: .05f, new(0, 0), new(.18f, 0), new(.18f, .45f), new(.05f, .58f),
            new(.04f, .8f), new(0, .82f));
        // Label.
        mesh.Paint = cream;
        mesh.AddRevolved(position, segments: 14, edgeRadius: .01f, new(.17f, .12f), new(.195f, .12f), new(.195f, .34f), new(.17f, .34f));
    }
}
