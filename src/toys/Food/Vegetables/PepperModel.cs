using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a bell pepper.</summary>
static class PepperModel
{
    /// <summary>Adds a bell pepper to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour skin)
    {
        var lobes = Angle.Directions(4, startAngle: 45).SelectMany(direction => new Vector4[]
        {
            new(direction.AtRadius(.48f, 1.32f), .56f),
            new(direction.AtRadius(.36f, .6f), .5f),
        });
        mesh.SetPaint(skin).AddMetaballs([new(0, 1, 0, .7f), .. lobes], blendDistance: .1f, detail: 11);
        mesh.SetPaint(Green).AddRevolved(new(0, 1.68f, 0), segments: 14, edgeRadius: .05f, new(.3f, 0), new(.24f, .14f), new(0, .16f));
        mesh.AddTaperedTube(startRadius: .12f, endRadius: .1f, segments: 8, new(0, 1.75f, 0), new(.04f, 2.1f, 0), new(.2f, 2.32f, 0));
    }
}
