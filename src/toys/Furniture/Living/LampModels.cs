namespace Toybox.Toys.Furniture;

/// <summary>3D models of a floor lamp and a ceiling lamp.</summary>
static class LampModels
{
    static readonly Paint glow = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(.85f).WithGloss(.1f);

    /// <summary>Adds a floor lamp with a pull switch to the mesh.</summary>
    public static void DrawFloorLamp(MeshBuilder mesh, Colour foot, Colour shade)
    {
        const float PoleHeight = 3.3f;
        Vector2[] stand =
            [new(0, 0), new(.62f, 0), new(.58f, .16f), new(.1f, .26f), new(.07f, PoleHeight), new(0, PoleHeight)];
        Vector2[] lampshade = [new(0, .1f), new(.92f, 0), new(.5f, 1.1f), new(0, 1.1f)];
        Vector3 cordEnd = new(.3f, 2.5f, -.2f);
        mesh.SetPaint(foot).AddRevolved(segments: 24, edgeRadius: .08f, stand);
        mesh.SetPaint(shade.Mix(Palette.Milk, .25f).WithGlow(.7f).WithGloss(.1f))
            .AddRevolved(new(0, PoleHeight - .35f, 0), segments: 28, edgeRadius: .08f, lampshade);
        mesh.SetPaint(foot).AddTube(radius: .025f, segments: 5, cordEnd + new Vector3(0, .5f, 0), cordEnd);
        mesh.AddSphere(cordEnd - new Vector3(0, .04f, 0), radius: .08f, detail: 3);
    }

    /// <summary>Adds a ceiling lamp to the mesh, hanging down from the origin.</summary>
    public static void DrawCeilingLamp(MeshBuilder mesh, Colour shade)
    {
        const float MountHeight = .16f;
        Vector2[] mount = [new(0, 0), new(.32f, .08f), new(.32f, MountHeight), new(0, MountHeight)];
        Vector2[] lampshade = [new(.95f, 0), new(1, .06f), new(.42f, .74f), new(.16f, .9f), new(0, .9f)];
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, -MountHeight, 0), segments: 18, edgeRadius: .05f, mount);
        mesh.AddTube(radius: .035f, segments: 6, new(0, -.1f, 0), new(0, -1.25f, 0));
        mesh.SetPaint(shade).AddRevolved(new(0, -2, 0), segments: 30, edgeRadius: .07f, lampshade);
        mesh.SetPaint(glow).AddSphere(new(0, -1.88f, 0), radius: .42f, detail: 7);
    }
}
