namespace Toybox.Toys.Playthings;

/// <summary>3D model of a hula hoop.</summary>
static class HulaHoopModel
{
    /// <summary>Adds a hula hoop to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using var _ = mesh.PushTransform(0, 1.05f, 0);
        for (int i = 0; i < 12; i++)
            mesh.SetPaint(i % 2 == 0 ? colour : secondColour).AddTube(radius: .06f, segments: 9,
                [.. Angle.DirectionsBetween(i * 30 + 2, i * 30 + 28, steps: 3).Select(direction => new Vector3(direction * .99f, 0))]);
    }
}
