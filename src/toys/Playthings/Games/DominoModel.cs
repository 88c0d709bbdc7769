namespace Toybox.Toys.Playthings;

/// <summary>3D model of a domino.</summary>
static class DominoModel
{
    /// <summary>Adds a domino to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, int leftDots, int rightDots, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.3f, .24f, .66f), edgeRadius: .08f, steps: 3);
        mesh.SetPaint(Palette.Milk).AddBox(0, .245f, 0, size: new(.045f, .03f, .5f), edgeRadius: .01f, steps: 1);
        foreach (var (x, count) in new[] { (-.33f, leftDots), (.33f, rightDots) })
            for (int i = 0; i < count; i++)
            {
                var position = count == 1 ? default : Angle.Direction(45 + i * 360f / count) * .17f;
                mesh.AddDot(new(x + position.X, .24f, position.Y), Vector3.UnitY, radius: .06f, detail: 3);
            }
    }
}
