using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>3D models of the house bricks for the winter village: walls with windows, and a snowy roof.</summary>
static class HouseBricks
{
    /// <summary>Z coordinate of the front face of a brick two pegs deep.</summary>
    const float FrontZ = -.76f;

    static readonly Paint glossySnow = Snow.WithGloss(.4f);

    /// <summary>Adds a house without its roof to the mesh.</summary>
    public static void DrawWalls(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        mesh.SetPaint(glossySnow).AddStandingBox(0, size.Y - .16f, FrontZ + .02f, new(size.X - .1f, .12f, .1f), edgeRadius: .05f);
        mesh.ForBothSides(size.X / 4, x => DrawWindow(mesh, x));
    }

    static void DrawWindow(MeshBuilder mesh, float x)
    {
        const float Y = .78f;
        mesh.SetPaint(glossySnow).AddBox(x, Y, FrontZ, new(1, .9f, .1f), edgeRadius: .08f);
        mesh.SetPaint(Gold.Mix(Milk, .35f).WithGlow(.9f)).AddBox(x, Y, FrontZ - .04f, new(.8f, .7f, .08f), edgeRadius: .05f);
        mesh.SetPaint(glossySnow).AddBox(x, Y, FrontZ - .09f, new(.08f, .7f, .05f), edgeRadius: .02f);
        mesh.AddBox(x, Y, FrontZ - .09f, new(.8f, .08f, .05f), edgeRadius: .02f);
    }

    /// <summary>Adds a snowy gable with a golden star to the mesh.</summary>
    public static void DrawRoof(MeshBuilder mesh, Vector2 size)
    {
        const float SnowZ = FrontZ + .05f;
        float halfWidth = size.X / 2;
        mesh.AddExtruded(mesh.RoundedOutline(.12f, new(-halfWidth, 0), new(halfWidth, 0), new(0, size.Y - .1f)), thickness: 1.5f,
            edgeRadius: .08f);
        mesh.SetPaint(Snow.WithGloss(.3f));
        mesh.AddTube(radius: .15f, segments: 8, new(-halfWidth, .12f, SnowZ), new(0, size.Y - .08f, SnowZ), new(halfWidth, .12f, SnowZ));
        mesh.SetPaint(Gold.WithGloss(.6f));
        using (mesh.PushTransform(0, .55f, FrontZ - .02f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .36f), thickness: .14f, edgeRadius: .04f);
    }
}
