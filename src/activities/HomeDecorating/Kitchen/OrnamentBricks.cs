using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D models of decorative bricks for the top of kitchen furniture: a plant, a lamp, and a tomato on a plate.</summary>
static class OrnamentBricks
{
    /// <summary>Adds the geometry of a plant in a flowerpot to the mesh.</summary>
    public static void DrawPlant(MeshBuilder mesh, Vector2 _)
    {
        // Flowerpot.
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 24, edgeRadius: .07f, new(0, 0), new(.42f, 0), new(.56f, .44f), new(.63f, .44f),
            new(.63f, .6f), new(0, .6f));
        mesh.Paint = Leaf.WithGloss(.3f);
        DrawLeaf(-.42f, height: .98f, -.4f);
        DrawLeaf(0, height: 1.42f, 0);
        DrawLeaf(.42f, height: 1.05f, .4f);
        DrawLeaf(-.18f, height: 1.25f, -.22f);
        DrawLeaf(.2f, height: 1.3f, .24f);

        void DrawLeaf(float x, float height, float lean)
        {
            Vector3 root = new(x * .4f, .5f, 0);
            Vector3 middle = new(x * .8f + lean * .3f, (.5f + height) / 2, -.12f);
            Vector3 tip = new(x + lean, height, -.2f);
            mesh.AddTube(9, static t => .05f + .2f * MathF.Sin(MathF.PI * MathF.Min(1, t * 1.02f)), root, middle, tip);
        }
    }

    /// <summary>Adds the geometry of a lamp with a shade to the mesh.</summary>
    public static void DrawLamp(MeshBuilder mesh, Vector2 _)
    {
        // Foot.
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.55f, 0), new(.5f, .16f), new(.1f, .22f),
            new(.09f, .75f), new(0, .75f));
        // Bulb.
        mesh.Paint = Honey.Mix(Milk, .5f).WithGlow(.8f);
        mesh.AddSphere(new(0, .72f, 0), radius: .24f, detail: 5);
        // Shade.
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(.76f, .66f), new(.44f, 1.4f), new(.34f, 1.4f), new(.64f, .66f));
    }

    /// <summary>Adds the geometry of a tomato on a plate to the mesh.</summary>
    public static void DrawTomato(MeshBuilder mesh, Vector2 _)
    {
        // Plate.
        mesh.Paint = Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.4f, 0), new(.74f, .2f), new(.66f, .24f), new(0, .16f));
        mesh.Paint = Paint.Tinted;
        mesh.AddSphere(new(0, .74f, 0), new Vector3(.66f, .56f, .62f), detail: 8);
        // Leaves and stalk.
        mesh.Paint = Leaf.WithGloss(.3f);
        foreach (var direction in Angle.Directions(5))
            mesh.AddTube(radius: .07f, segments: 6, new(0, 1.26f, 0), new(direction.X * .2f, 1.3f, direction.Y * .2f),
                new(direction.X * .42f, 1.2f, direction.Y * .42f));
        mesh.AddTube(radius: .06f, segments: 6, new(0, 1.24f, 0), new(.05f, 1.5f, 0));
    }
}
