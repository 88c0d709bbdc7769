using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of the kitchen counter's drawers, with their decorations and contents.</summary>
static class DrawerModels
{
    const float FrontHeight = .86f;

    /// <summary>Creates the 3D model of a kitchen drawer that slides out towards the camera.</summary>
    /// <param name="drawBadge">Draws the decoration on the front of the drawer.</param>
    /// <param name="drawContent">Draws the contents of the drawer.</param>
    public static Model Create(float width, Colour colour, Action<MeshBuilder> drawBadge, Action<MeshBuilder> drawContent)
    {
        return Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddBox(0, FrontHeight / 2, 0, new(width, FrontHeight, .14f), edgeRadius: .07f);
            DrawBox(mesh, width);
            DrawHandle(mesh);
            using (mesh.PushTransform(0, .34f, -.09f)) drawBadge(mesh);
            using (mesh.PushTransform(0, .2f, .5f)) drawContent(mesh);
        });
    }

    // Draws the box of a drawer: the bottom and the side walls behind its front.
    static void DrawBox(MeshBuilder mesh, float width)
    {
        const float Y = .08f, Z = .66f, Depth = 1.2f;
        mesh.Paint = Milk.WithGloss(.3f);
        mesh.AddStandingBox(0, Y, Z, new(width - .24f, .08f, Depth), edgeRadius: .03f);
        mesh.ForBothSides(width / 2 - .14f, x => mesh.AddStandingBox(x, Y, Z, new(.07f, .5f, Depth), edgeRadius: .03f));
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        mesh.Paint = Milk.WithGloss(.6f);
        mesh.AddBox(0, FrontHeight - .17f, -.12f, new(.62f, .11f, .13f), edgeRadius: .05f);
    }

    /// <summary>Adds a star to the mesh, as the decoration on the front of a drawer.</summary>
    public static void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .25f), thickness: .08f, edgeRadius: .03f);
    }

    /// <summary>Adds a carrot to the mesh, as the decoration on the front of a drawer.</summary>
    public static void DrawCarrot(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -58);
        mesh.Paint = Palette.Carrot.WithGloss(.4f);
        mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, -.32f), new(.03f, -.3f), new(.12f, .1f), new(.08f, .18f), new(0, .2f));
        mesh.Paint = Leaf;
        for (int i = -1; i <= 1; i++) mesh.AddTube(radius: .03f, segments: 5, new(0, .17f, 0), new(.1f * i, .36f, 0));
    }

    /// <summary>Adds a glowing oven window to the mesh.</summary>
    public static void DrawOvenWindow(MeshBuilder mesh)
    {
        mesh.Paint = Night.Mix(Cocoa, .4f);
        mesh.AddBox(0, -.02f, 0, new(1.36f, .46f, .06f), edgeRadius: .1f);
        mesh.Paint = Palette.Carrot.Mix(Honey, .4f).WithGlow(.5f);
        mesh.AddBox(0, -.02f, -.02f, new(1.2f, .32f, .05f), edgeRadius: .08f);
    }

    /// <summary>Adds stars to the mesh, as the contents of a drawer.</summary>
    public static void DrawStars(MeshBuilder mesh)
    {
        mesh.Paint = Honey.WithGloss(.5f);
        for (int i = 0; i < 4; i++)
        {
            var position = new Vector3(-.75f + .5f * i, .12f, .1f * (i % 2));
            using (mesh.PushTransform(position, pitch: 60, roll: 30 * i))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .22f), thickness: .1f, edgeRadius: .03f);
        }
    }

    /// <summary>Adds vegetables to the mesh, as the contents of a drawer.</summary>
    public static void DrawVegetables(MeshBuilder mesh)
    {
        foreach (var (x, colour) in new[] { (-.62f, Poppy), (-.1f, Leaf), (.4f, Poppy), (.8f, Plum) })
        {
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddSphere(new(x, .16f, 0), new Vector3(.24f, .2f, .24f), detail: 5);
        }
    }
}
