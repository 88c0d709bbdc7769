using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of ornamental bricks for the top of kitchen furniture: a plant, a lamp, and a tomato on a plate.</summary>
static class OrnamentBricks
{
    /// <summary>Leaves of the plant. "X" and "Height" give the position of the tip, and "Lean" shifts it sideways.</summary>
    static readonly (float X, float Height, float Lean)[] leaves =
        [(-.42f, .98f, -.4f), (0, 1.42f, 0), (.42f, 1.05f, .4f), (-.18f, 1.25f, -.22f), (.2f, 1.3f, .24f)];

    /// <summary>Adds a potted plant to the mesh.</summary>
    public static void DrawPlant(MeshBuilder mesh, Vector2 _)
    {
        DrawFlowerpot(mesh);
        mesh.Paint = Leaf.WithGloss(.3f);
        foreach (var (x, height, lean) in leaves) DrawLeaf(mesh, x, height, lean);
    }

    /// <summary>Adds a lamp with a shade to the mesh.</summary>
    public static void DrawLamp(MeshBuilder mesh, Vector2 _)
    {
        DrawLampFoot(mesh);
        mesh.Paint = Honey.Mix(Milk, .5f).WithGlow(.8f);
        mesh.AddSphere(new(0, .72f, 0), radius: .24f, detail: 5);
        DrawLampshade(mesh);
    }

    /// <summary>Adds a tomato on a plate to the mesh.</summary>
    public static void DrawTomato(MeshBuilder mesh, Vector2 _)
    {
        DrawPlate(mesh);
        mesh.Paint = Paint.Tinted;
        mesh.AddSphere(new(0, .74f, 0), new Vector3(.66f, .56f, .62f), detail: 8);
        DrawTomatoLeaves(mesh);
    }

    static void DrawFlowerpot(MeshBuilder mesh)
    {
        const float RimBottom = .44f, RimTop = .6f, RimRadius = .63f;
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 24, edgeRadius: .07f, new(0, 0), new(.42f, 0), new(.56f, RimBottom), new(RimRadius, RimBottom),
            new(RimRadius, RimTop), new(0, RimTop));
    }

    static void DrawLeaf(MeshBuilder mesh, float x, float height, float lean)
    {
        const float SoilHeight = .5f;
        Vector3 root = new(x * .4f, SoilHeight, 0);
        Vector3 middle = new(x * .8f + lean * .3f, (SoilHeight + height) / 2, -.12f);
        Vector3 tip = new(x + lean, height, -.2f);
        mesh.AddTube(9, GetRadius, root, middle, tip);

        // The leaf is widest in the middle.
        static float GetRadius(float t) => .05f + .2f * MathF.Sin(MathF.PI * MathF.Min(1, t * 1.02f));
    }

    static void DrawLampFoot(MeshBuilder mesh)
    {
        const float PoleHeight = .75f;
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.55f, 0), new(.5f, .16f), new(.1f, .22f),
            new(.09f, PoleHeight), new(0, PoleHeight));
    }

    static void DrawLampshade(MeshBuilder mesh)
    {
        const float Bottom = .66f, Top = 1.4f;
        const float BottomRadius = .76f, TopRadius = .44f;
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(BottomRadius, Bottom), new(TopRadius, Top),
            new(TopRadius - .1f, Top), new(BottomRadius - .12f, Bottom));
    }

    static void DrawPlate(MeshBuilder mesh)
    {
        mesh.Paint = Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.4f, 0), new(.74f, .2f), new(.66f, .24f), new(0, .16f));
    }

    // Draws the star-shaped leaves and the stalk on top of the tomato.
    static void DrawTomatoLeaves(MeshBuilder mesh)
    {
        const float Top = 1.3f, LeafTipY = 1.2f;
        mesh.Paint = Leaf.WithGloss(.3f);
        foreach (var direction in Angle.Directions(5))
            mesh.AddTube(radius: .07f, segments: 6, new(0, Top - .04f, 0), PointAt(direction * .2f, Top),
                PointAt(direction * .42f, LeafTipY));
        mesh.AddTube(radius: .06f, segments: 6, new(0, Top - .06f, 0), new(.05f, Top + .2f, 0));

        static Vector3 PointAt(Vector2 offset, float height) => new(offset.X, height, offset.Y);
    }
}
