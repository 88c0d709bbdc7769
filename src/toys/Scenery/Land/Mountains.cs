namespace Toybox.Toys.Scenery;

/// <summary>3D models of mountains, mesas and volcanoes.</summary>
public static class Mountains
{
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
}
