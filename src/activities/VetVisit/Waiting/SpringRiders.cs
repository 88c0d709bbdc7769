namespace Mobbi.AtTheVet;

/// <summary>
/// 3D models of the spring riders in the vet's yard: playground animals on a spring. They face along the x axis, and their origin is at the
/// top of the spring.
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
        mesh.SetPaint(colour).AddSphere(new(0, .45f, 0), new Vector3(1.05f, .62f, .6f), detail: 12);
        mesh.SetPaint(colour.Mix(Palette.Night, .2f)).AddSphere(new(-.1f, .98f, 0), new Vector3(.55f, .14f, .42f), detail: 8);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 6, new(.5f, 1.25f, -.55f), new(.5f, 1.25f, .55f));
    }

    // Adds the head, the wings and the tail of the duck to the mesh.
    static void DrawDuckParts(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.95f, 1.25f, 0), radius: .52f, detail: 10);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(1.5f, 1.15f, 0), new Vector3(.32f, .12f, .26f), detail: 7);
        mesh.ForBothSides(1, side =>
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(1.2f, 1.4f, side * .36f), radius: .1f, detail: 5);
            mesh.SetPaint(colour.Mix(Palette.Carrot, .35f)).AddSphere(new(-.1f, .5f, side * .56f), new Vector3(.5f, .3f, .12f), detail: 7);
        });
        mesh.SetPaint(colour).AddSphere(new(-1.05f, .75f, 0), new Vector3(.32f, .3f, .3f), detail: 7);
    }

    // Adds the head and the fins of the fish to the mesh.
    static void DrawFishParts(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.7f, .7f, 0), new Vector3(.7f, .62f, .56f), detail: 10);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(1.36f, .55f, 0), new Vector3(.14f, .2f, .22f), detail: 6);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(-1.25f, .85f, 0), new Vector3(.3f, .55f, .12f), detail: 8);
        mesh.AddSphere(new(.1f, 1.1f, 0), new Vector3(.5f, .3f, .08f), detail: 7);
        mesh.ForBothSides(1, side =>
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(.95f, .95f, side * .42f), radius: .19f, detail: 6);
            mesh.SetPaint(Palette.Night).AddSphere(new(1.02f, .96f, side * .56f), radius: .1f, detail: 5);
        });
    }
}
