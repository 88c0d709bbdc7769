namespace Toybox.Toys.Scenery;

/// <summary>Extension methods that add rocks, dunes, craters and mountains to a mesh.</summary>
public static class Grounds
{
    /// <summary>Adds a boulder to the mesh. It consists of several blended stones.</summary>
    public static void AddBoulder(this MeshBuilder mesh, Colour colour, int seed = 0, float size = 1)
    {
        var random = new Random(seed);
        float Next(float from, float to) => from + (to - from) * random.NextSingle();
        Vector4 middle = new(0, .5f, 0, 1);
        Vector4 right = new(Next(.7f, 1), .2f, Next(-.3f, .3f), Next(.55f, .75f));
        Vector4 left = new(Next(-1, -.7f), .15f, Next(-.2f, .4f), Next(.5f, .8f));
        Vector4 top = new(Next(-.3f, .3f), Next(.9f, 1.3f), 0, .6f);
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size);
        mesh.Paint = colour.WithGloss(.25f);
        mesh.AddMetaballs([middle, right, left, top], blendDistance: .25f, detail: 9, Garden.GroundCutHeight / size);
    }

    /// <summary>Adds a crater to the mesh: a ring of rock on the ground, around a hollow.</summary>
    public static void AddCrater(this MeshBuilder mesh, Colour ground, float radius = 1.5f)
    {
        var rim = Outline.SmoothOpen(new(radius * 1.35f, 0), new(radius * 1.12f, .14f * radius), new(radius * .98f, .26f * radius),
            new(radius * .84f, .24f * radius), new(radius * .72f, .1f * radius));
        var hollow = Outline.SmoothOpen(new(radius * .73f, .11f * radius), new(radius * .5f, .04f), new(0, .03f));
        mesh.Paint = ground.WithGloss(.2f);
        mesh.AddRevolved(segments: 32, rim);
        mesh.Paint = ground.Mix(Palette.Night, .18f).WithGloss(.15f);
        mesh.AddRevolved(segments: 28, hollow);
    }

    /// <summary>Adds a volcano with a glowing crater and streams of lava to the mesh.</summary>
    public static void AddVolcano(this MeshBuilder mesh, Colour rock, float width = 8, float height = 6) =>
        new Volcano(width, height).Draw(mesh, rock);

    /// <summary>Adds a mountain with three peaks to the mesh.</summary>
    public static void AddMountain(this MeshBuilder mesh, Colour rock, float width = 8, float height = 7, bool hasSnow = true)
    {
        (float X, float Z, float Size, float Shade)[] peaks = [(0, 0, 1, 0), (-.3f, -.04f, .66f, .1f), (.32f, -.06f, .52f, .16f)];
        foreach (var (x, z, size, shade) in peaks)
        {
            using var _ = mesh.PushTransform(x * width, 0, z * width);
            MountainPeak peak = new(size, width, height);
            peak.DrawRock(mesh, rock.Mix(Palette.Milk, shade));
            if (hasSnow) peak.DrawSnow(mesh);
        }
    }

    /// <summary>Adds a mesa to the mesh: a flat-topped mountain of layered rock.</summary>
    public static void AddMesa(this MeshBuilder mesh, Colour rock, float width = 5, float height = 4.5f)
    {
        const int LayerCount = 5;
        float layerHeight = height / LayerCount;
        for (int i = 0; i < LayerCount; i++)
        {
            bool isOdd = i % 2 == 1;
            float radius = width / 2 * (1 - .07f * i + (isOdd ? .05f : 0));
            mesh.Paint = rock.Mix(isOdd ? Palette.Cocoa : Palette.Straw, .22f).WithGloss(.2f);
            using (mesh.PushTransform(0, i * layerHeight, 0))
            using (mesh.PushScale(z: .7f))
                mesh.AddRevolved(segments: 22, edgeRadius: .2f,
                    new(radius, 0), new(radius * .96f, layerHeight + .03f), new(0, layerHeight + .03f));
        }
    }

    public static void AddDune(this MeshBuilder mesh, float width, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        using var _ = mesh.PushScale(width / 5, width / 6, width / 5.5f);
        mesh.AddMetaballs([new(.5f, -.2f, 0, 1.5f), new(-.9f, -.4f, 0, 1.2f), new(-2, -.5f, .1f, .8f), new(1.7f, -.5f, -.1f, .9f)],
            blendDistance: .6f, detail: 12, Garden.GroundCutHeight);
    }

    /// <summary>Adds the mossy rocks of a waterfall to the mesh.</summary>
    public static void AddWaterfallRock(this MeshBuilder mesh, Colour rock)
    {
        mesh.Paint = rock.WithGloss(.25f);
        mesh.AddMetaballs([new(-2, 1.6f, .9f, 1.7f), new(2, 1.5f, .9f, 1.6f), new(0, 1.8f, 1.5f, 1.9f), new(-1.4f, 3.3f, 1.2f, 1.1f),
            new(1.5f, 3.2f, 1.2f, 1)], blendDistance: .3f, detail: 12, Garden.GroundCutHeight);
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .4f).WithGloss(.3f);
        (float X, float Y, float Z, float Size)[] mossPatches =
        [
            (-1.5f, 4.05f, 1.2f, 1f),
            (1.6f, 3.9f, 1.2f, .92f),
            (-2.75f, 2.75f, .9f, .9f),
            (2.7f, 2.65f, .9f, .8f),
        ];
        foreach (var (x, y, z, size) in mossPatches) mesh.AddSphere(new(x, y, z), new Vector3(size, .42f, size * .85f), detail: 6);
    }
}
