namespace Toybox.Toys.Playthings;

/// <summary>3D model of a yo-yo.</summary>
static class YoyoModel
{
    /// <summary>Adds a yo-yo to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour starColour)
    {
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(0, .42f, side * .05f), pitch: side * 90))
            {
                mesh.SetPaint(colour)
                    .AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.42f, 0), new(.4f, .12f), new(.2f, .18f), new(0, .18f));
                using (mesh.PushTransform(new Vector3(0, .19f, 0), pitch: 90))
                    mesh.SetPaint(starColour).AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .04f, edgeRadius: .015f);
            }
        DrawString(mesh);
    }

    static void DrawString(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .022f, segments: 5, new(0, .42f, 0), new(.06f, .9f, 0), new(-.02f, 1.4f, 0));
        mesh.AddTube(radius: .022f, segments: 5,
            [.. Angle.DirectionsBetween(-90, 270, steps: 10)
                .Select(direction => new Vector3(-.02f + direction.X * .08f, 1.48f + direction.Y * .08f, 0))]);
    }
}
