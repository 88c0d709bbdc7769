namespace Toybox.Toys.Scenery;

/// <summary>
/// 3D model of a <see cref="FerrisWheel"/> cabin: an open tub hanging from a round roof. The origin is at the cabin's pivot.
/// </summary>
sealed record FerrisWheelCabin(Colour Colour)
{
    const float Width = 2;
    const float Depth = 1.5f;

    public void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Colour;
        DrawTub(mesh);
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.8f, x => mesh.AddTube(radius: .06f, segments: 6, new(x, -1.6f, 0), new(x * .9f, -.1f, 0)));
        mesh.Paint = Colour;
        mesh.AddRevolved(new(0, -.2f, 0), segments: 18, edgeRadius: .1f,
            new(0, 0), new(1.2f, 0), new(1.1f, .18f), new(.1f, .5f), new(0, .5f));
    }

    static void DrawTub(MeshBuilder mesh)
    {
        mesh.AddStandingBox(0, -2.75f, 0, size: new(Width, .3f, Depth), edgeRadius: .12f);
        foreach (float side in Drawing.BothSides)
            mesh.AddStandingBox(0, -2.7f, side * Depth / 2, size: new(Width, .95f, .2f), edgeRadius: .09f, steps: 1);
        foreach (float side in Drawing.BothSides)
            mesh.AddStandingBox(side * Width / 2, -2.7f, 0, size: new(.2f, 1.2f, Depth + .1f), edgeRadius: .09f, steps: 1);
    }
}
