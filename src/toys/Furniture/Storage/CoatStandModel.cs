namespace Toybox.Toys.Furniture;

/// <summary>3D model of a coat stand with a scarf and a hat.</summary>
static class CoatStandModel
{
    /// <summary>Adds a coat stand with a scarf and a hat to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood)
    {
        DrawStand(mesh.SetPaint(wood));
        DrawScarf(mesh.SetPaint(Palette.Poppy.WithGloss(.1f)));
        DrawHat(mesh.SetPaint(Palette.Sky));
    }

    static void DrawStand(MeshBuilder mesh)
    {
        const float Height = 3.7f;
        Vector2[] foot = [new(0, 0), new(.75f, 0), new(.7f, .16f), new(.14f, .3f)];
        Vector2[] pole = [new(.1f, Height), new(0, Height)];
        mesh.AddRevolved(segments: 20, edgeRadius: .08f, [.. foot, .. pole]);
        mesh.AddSphere(new(0, Height + .1f, 0), radius: .2f, detail: 5);
        foreach (var direction in Angle.Directions(4, startAngle: 20)) DrawHook(direction);

        void DrawHook(Vector2 direction) => mesh.AddTube(radius: .08f, segments: 8,
            direction.AtRadius(.08f, 3.1f), direction.AtRadius(.5f, 3.15f), direction.AtRadius(.62f, 3.42f));
    }

    static void DrawScarf(MeshBuilder mesh) => mesh.AddTube(segments: 10, t => .2f - .05f * t,
        new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f), new(-.5f, 2.1f, -.3f));

    static void DrawHat(MeshBuilder mesh)
    {
        Vector2[] brim = [new(.62f, 0), new(.62f, .1f), new(.36f, .14f)];
        Vector2[] crown = [new(.32f, .42f), new(0, .46f)];
        mesh.AddRevolved(new(.62f, 3.34f, -.1f), segments: 20, edgeRadius: .05f, [.. brim, .. crown]);
    }
}
