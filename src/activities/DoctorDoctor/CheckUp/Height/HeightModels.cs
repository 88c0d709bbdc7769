namespace Mobbi.DoctorDoctor;

/// <summary>Models of the height chart, its measuring stick and its arrow buttons.</summary>
static class HeightModels
{
    public static void AddChart(MeshBuilder mesh)
    {
        const float BrickHeight = .55f;
        Colour[] colours = [Palette.Ocean, Palette.Sky, Palette.Lagoon, Palette.Lime, Palette.Honey, Palette.Milk, Palette.Blossom,
            Palette.Plum];
        foreach (var (i, colour) in colours.Index())
        {
            using var _ = mesh.At(0, i * BrickHeight, 0);
            mesh.In(colour).Brick(2, 1, BrickHeight, pegs: i == colours.Length - 1);
            mesh.In(Palette.Night).Box(-.5f, BrickHeight / 2, -.4f, new(.45f, .06f, .04f), .015f, 1);
        }
        // The star marks the height of the patients.
        using (mesh.At(.2f, 2.75f, -.44f)) mesh.In(Palette.Carrot).Extrude(Symbols.Star(mesh, .42f), .1f, .04f);
        mesh.In(Palette.Milk).Block(1.95f, 0, 0, new(.3f, 3.4f, .3f), .1f);
        mesh.Block(.8f, 0, 0, new(3.4f, .14f, 1.1f), .06f);
    }

    public static void AddStick(MeshBuilder mesh)
    {
        mesh.In(Palette.Poppy).Box(0, .1f, 0, new(1.95f, .42f, 1.15f), .14f);
        mesh.Box(-1.3f, .02f, -.1f, new(1.2f, .2f, .9f), .09f);
        mesh.In(Palette.Milk).Both(.28f, x => mesh.AddSphere(new(x, .14f, -.56f), .13f, 4));
        mesh.In(Palette.Night).Both(.28f, x => mesh.AddSphere(new(x - .03f, .14f, -.66f), .06f, 3));
    }

    public static void AddArrow(MeshBuilder mesh, float angle, Colour colour)
    {
        mesh.In(colour).Plaque(.75f, .25f, .1f);
        using (mesh.At(new Vector3(0, 0, -.28f), roll: angle))
            mesh.In(Palette.Milk).Extrude(mesh.Closed(.08f, new(-.45f, -.25f), new(.45f, -.25f), new(0, .48f)), .12f, .04f);
    }
}
