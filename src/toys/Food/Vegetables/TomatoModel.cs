using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a tomato.</summary>
static class TomatoModel
{
    /// <summary>Adds a tomato to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        var lobes = Angle.Directions(5).Select(direction => new Vector4(direction.AtRadius(.42f, .8f), .68f));
        mesh.SetPaint(Palette.Poppy).AddMetaballs([new(0, .82f, 0, .82f), .. lobes], blendDistance: .1f, detail: 10);
        mesh.SetPaint(Green);
        foreach (var direction in Angle.Directions(5, startAngle: 20))
            mesh.AddTaperedTube(startRadius: .11f, endRadius: .05f, segments: 7,
                new(0, 1.56f, 0), direction.AtRadius(.35f, 1.62f), direction.AtRadius(.72f, 1.46f));
        mesh.AddTube(radius: .07f, segments: 6, new(0, 1.55f, 0), new(.05f, 1.92f, 0));
    }
}
