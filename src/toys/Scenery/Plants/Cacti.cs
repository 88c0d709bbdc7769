namespace Toybox.Toys.Scenery;

/// <summary>3D models of cacti with blossoms.</summary>
public static class Cacti
{
    const float StemRadius = .52f;

    /// <summary>Adds a cactus to the mesh, with up to two arms that bend upwards.</summary>
    public static void AddCactus(this MeshBuilder mesh, Colour skin, Colour blossom, int arms = 2)
    {
        mesh.Paint = skin.WithGloss(.6f);
        mesh.AddTube(StemRadius, segments: 14, new(0, -.05f, 0), new(0, 3, 0));
        if (arms > 0)
            mesh.AddTube(radius: .3f, segments: 14, new(0, 1.35f, 0), new(.85f, 1.35f, 0), new(1.12f, 1.7f, 0), new(1.12f, 2.5f, 0));
        if (arms > 1)
            mesh.AddTube(radius: .27f, segments: 14, new(0, 1.9f, 0), new(-.8f, 1.9f, 0), new(-1.05f, 2.2f, 0), new(-1.05f, 2.75f, 0));
        if (mesh.Level == DetailLevel.Near) DrawSpines(mesh, skin.Mix(Palette.Milk, .4f));
        DrawPetals(mesh, blossom, height: 3.56f, distance: .2f, size: new(.17f, .12f, .17f));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 3.64f, 0), radius: .12f, detail: 4);
    }

    static void DrawSpines(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.5f);
        foreach (var direction in Angle.Directions(8, startAngle: 22))
            for (int i = 0; i < 5; i++)
            {
                float height = .45f + i * .55f + direction.X * .1f;
                mesh.AddSphere(direction.AtRadius(StemRadius, height), radius: .05f, detail: 2);
            }
    }

    static void DrawPetals(MeshBuilder mesh, Colour colour, float height, float distance, Vector3 size)
    {
        mesh.Paint = colour;
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(distance, height), size, detail: 4);
    }

    /// <summary>Adds a small, round cactus to the mesh.</summary>
    public static void AddBallCactus(this MeshBuilder mesh, Colour skin, Colour blossom)
    {
        mesh.Paint = skin.WithGloss(.6f);
        using (mesh.PushScale(y: 1.25f))
            mesh.AddMetaballs([.. Angle.Directions(9).Select(direction => new Vector4(.26f * direction.X, .36f, .26f * direction.Y, .4f))],
                blendDistance: .03f, detail: 12, Garden.GroundCutHeight);
        DrawPetals(mesh, blossom, height: .95f, distance: .17f, size: new(.15f, .1f, .15f));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 1.02f, 0), radius: .1f, detail: 4);
    }
}
