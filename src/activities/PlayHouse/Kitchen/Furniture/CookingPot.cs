namespace Mobbi.PlayHouse;

/// <summary>Large red cooking pot with white dots, full of soup.</summary>
static class CookingPot
{
    /// <summary>3D model of the cooking pot, with the origin at its bottom centre.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        Vector2[] profile = [new(0, 0), new(.44f, 0), new(.5f, .44f), new(.55f, .46f), new(.55f, .52f), new(.45f, .52f), new(.43f, .38f)];
        var soup = Palette.Honey.Mix(Palette.Carrot, .3f);
        mesh.SetPaint(Palette.Poppy).AddRevolved(segments: 36, edgeRadius: .05f, profile);
        mesh.SetPaint(soup).AddRevolved(new(0, .42f, 0), segments: 24, edgeRadius: .005f, new(.46f, 0), new(0, .01f));
        DrawHandles(mesh);
        DrawDots(mesh);
    });

    static void DrawHandles(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(1, side =>
        {
            float potX = side * .48f;
            float gripX = side * .66f;
            mesh.AddTube(radius: .04f, segments: 8, new(potX, .38f, -.15f), new(gripX, .4f, -.1f), new(gripX, .4f, .1f),
                new(potX, .38f, .15f));
        });
    }

    /// <summary>
    /// Adds two rings of dots around the pot to the mesh. The upper ring is slightly wider, to match the shape of the pot.
    /// </summary>
    static void DrawDots(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(12).Index())
        {
            int ring = i % 2;
            float distance = .462f + ring * .02f;
            float height = .14f + ring * .15f;
            var position = new Vector3(direction.X, 0, direction.Y) * distance + Vector3.UnitY * height;
            mesh.AddDot(position, outward: new(direction.X, -.13f, direction.Y), radius: .05f);
        }
    }
}
