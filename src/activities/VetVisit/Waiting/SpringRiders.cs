namespace Mobbi.AtTheVet;

/// <summary>
/// 3D models of the animal spring riders in the vet's yard. They face along the x axis, with the origin at the top of the spring.
/// </summary>
static class SpringRiders
{
    public static Toy Duck { get; } = Create("Duck to ride", Palette.Honey, DrawDuckParts);

    public static Toy Fish { get; } = Create("Fish to ride", Palette.Lagoon, DrawFishParts);

    static Toy Create(string name, Colour colour, Action<MeshBuilder, Colour> drawAnimalParts) => SvgPictures.CreateToy(name, mesh =>
    {
        DrawSpring(mesh);
        DrawBody(mesh, colour);
        drawAnimalParts(mesh, colour);
    });

    static void DrawSpring(MeshBuilder mesh)
    {
        const float Bottom = -.78f;
        const float Radius = .32f;
        const float RadiansPerStep = .785f;
        const float RisePerStep = .022f;
        mesh.SetPaint(new Colour(0x9AA6B8));
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(0, -.9f), new(.75f, -.9f), new(.75f, Bottom), new(0, Bottom));
        mesh.AddTube(radius: .07f, segments: 6, [.. Enumerable.Range(0, 33).Select(GetCoilPoint)]);

        static Vector3 GetCoilPoint(int step)
        {
            float angle = step * RadiansPerStep;
            return new(Radius * MathF.Cos(angle), Bottom + step * RisePerStep, Radius * MathF.Sin(angle));
        }
    }

    // Adds the animal's body to the mesh, with a saddle and a handlebar.
    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        Vector3 bodySize = new(1.05f, .62f, .6f);
        Vector3 saddleSize = new(.55f, .14f, .42f);
        Vector3 handle = new(.5f, 1.25f, .55f);
        mesh.SetPaint(colour).AddSphere(new(0, .45f, 0), bodySize, detail: 12);
        mesh.SetPaint(colour.Mix(Palette.Night, .2f)).AddSphere(new(-.1f, .98f, 0), saddleSize, detail: 8);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 6, handle with { Z = -handle.Z }, handle);
    }

    static void DrawDuckParts(MeshBuilder mesh, Colour colour)
    {
        DrawDuckHead(mesh, colour);
        mesh.ForBothSides(1, side =>
        {
            DrawPupil(mesh, new(1.2f, 1.4f, side * .36f));
            DrawWing(mesh, colour, side);
        });
        DrawDuckTail(mesh, colour);
    }

    static void DrawDuckHead(MeshBuilder mesh, Colour colour)
    {
        Vector3 beakSize = new(.32f, .12f, .26f);
        mesh.SetPaint(colour).AddSphere(new(.95f, 1.25f, 0), radius: .52f, detail: 10);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(1.5f, 1.15f, 0), beakSize, detail: 7);
    }

    static void DrawPupil(MeshBuilder mesh, Vector3 position) => mesh.SetPaint(Palette.Night).AddSphere(position, radius: .1f, detail: 5);

    static void DrawWing(MeshBuilder mesh, Colour colour, float side)
    {
        Vector3 wingSize = new(.5f, .3f, .12f);
        mesh.SetPaint(colour.Mix(Palette.Carrot, .35f)).AddSphere(new(-.1f, .5f, side * .56f), wingSize, detail: 7);
    }

    static void DrawDuckTail(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour).AddSphere(new(-1.05f, .75f, 0), new Vector3(.32f, .3f, .3f), detail: 7);

    static void DrawFishParts(MeshBuilder mesh, Colour colour)
    {
        DrawFishHead(mesh, colour);
        DrawFins(mesh);
        mesh.ForBothSides(1, side =>
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(.95f, .95f, side * .42f), radius: .19f, detail: 6);
            DrawPupil(mesh, new(1.02f, .96f, side * .56f));
        });
    }

    static void DrawFishHead(MeshBuilder mesh, Colour colour)
    {
        Vector3 headSize = new(.7f, .62f, .56f);
        Vector3 lipsSize = new(.14f, .2f, .22f);
        mesh.SetPaint(colour).AddSphere(new(.7f, .7f, 0), headSize, detail: 10);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(1.36f, .55f, 0), lipsSize, detail: 6);
    }

    // Adds the tail fin and the back fin of the fish to the mesh.
    static void DrawFins(MeshBuilder mesh)
    {
        Vector3 tailFinSize = new(.3f, .55f, .12f);
        Vector3 backFinSize = new(.5f, .3f, .08f);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(-1.25f, .85f, 0), tailFinSize, detail: 8);
        mesh.AddSphere(new(.1f, 1.1f, 0), backFinSize, detail: 7);
    }
}
