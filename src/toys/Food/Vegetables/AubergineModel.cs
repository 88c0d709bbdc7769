using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of an aubergine.</summary>
static class AubergineModel
{
    /// <summary>Adds an aubergine to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const float StalkY = .74f;
        mesh.SetPaint(Palette.Plum.Mix(Palette.Night, .45f)).AddTube(segments: 20, t => .42f + .3f * MathF.Sin(1.9f * (1 - t)),
            new(-.85f, .74f, 0), new(0, .66f, 0), new(.95f, .72f, 0));
        mesh.SetPaint(Green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5)) DrawSepal(direction);
        mesh.AddTube(radius: .11f, segments: 8, new(1.35f, StalkY, 0), new(1.75f, .86f, 0));

        void DrawSepal(Vector2 direction)
        {
            Vector3 middle = new(1.2f, StalkY + direction.Y * .35f, direction.X * .35f);
            Vector3 tip = new(.85f, .72f + direction.Y * .5f, direction.X * .5f);
            mesh.AddTaperedTube(startRadius: .16f, endRadius: .06f, segments: 7, new(1.4f, StalkY, 0), middle, tip);
        }
    }
}
