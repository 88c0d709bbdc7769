using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a chocolate chip biscuit.</summary>
static class BiscuitWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE2AE68));
        AddTyre(mesh, Radius, Thickness, edge: .22f, segments: 26);
        mesh.SetPaint(Palette.Cocoa);
        AddChocolateChips(mesh, Angle.Directions(5, startAngle: 20), distance: .32f);
        AddChocolateChips(mesh, Angle.Directions(8), distance: .66f);
    });

    static void AddChocolateChips(MeshBuilder mesh, IEnumerable<Vector2> directions, float distance)
    {
        foreach (var direction in directions)
        {
            Vector3 position = new(direction.X * distance, HalfThickness - .01f, direction.Y * distance);
            mesh.AddSphere(position, new Vector3(.11f, .07f, .11f), detail: 4);
        }
    }
}
