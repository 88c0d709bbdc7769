using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a chilli.</summary>
static class ChilliModel
{
    /// <summary>Adds a chilli to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Vector3[] pod = [new(.8f, .42f, 0), new(0, .36f, -.1f), new(-.8f, .34f, 0), new(-1.5f, .62f, .1f)];
        Vector3[] cap = [new(.8f, .43f, 0), new(1.05f, .46f, 0)];
        Vector3[] stalk = [new(1.1f, .47f, 0), new(1.4f, .55f, 0), new(1.55f, .78f, 0)];
        mesh.SetPaint(Palette.Poppy).AddTube(segments: 14, t => .32f * MathF.Pow(1 - t, .6f) + .03f, pod);
        mesh.SetPaint(Green).AddTaperedTube(startRadius: .3f, endRadius: .1f, segments: 10, cap);
        mesh.AddTube(radius: .08f, segments: 7, stalk);
    }
}
