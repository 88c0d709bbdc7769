namespace Mobbi.RacingCars;

/// <summary>Small flags along both kerbs of a road segment, which enhance the sense of speed.</summary>
static class RoadPennants
{
    public static void Add(MeshBuilder mesh, Vector3[] path)
    {
        const int CountPerSide = 10;
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Ocean, Palette.Carrot];
        for (int i = 0; i < CountPerSide; i++)
        {
            var (centre, right) = RoadPath.Sample(path, (i + .5f) / CountPerSide);
            mesh.ForBothSides(RoadModel.Width / 2 + 1.5f, sideOffset =>
            {
                int colourOffset = sideOffset > 0 ? 2 : 0;
                using (mesh.PushTransform(centre + right * sideOffset)) AddPennant(mesh, colours[(i + colourOffset) % colours.Length]);
            });
        }
    }

    static void AddPennant(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 4, default, new(0, 1.5f, 0));
        mesh.SetPaint(colour);
        using (mesh.PushTransform(.02f, 0, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.03f, new(0, .95f), new(.75f, 1.2f), new(0, 1.45f)), thickness: .06f, edgeRadius: .02f);
    }
}
