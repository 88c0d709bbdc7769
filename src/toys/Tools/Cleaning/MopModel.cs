namespace Toybox.Toys.Tools;

/// <summary>3D model of a mop.</summary>
static class MopModel
{
    /// <summary>
    /// Golden angle, in degrees. Parts that are each rotated by this angle from the previous one are spread evenly around an axis.
    /// </summary>
    public const float GoldenAngle = 137.5f;

    /// <summary>Adds a mop to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        BroomHandle.Draw(mesh, colour);
        mesh.Paint = colour;
        mesh.AddTaperedCylinder(new(0, .42f, 0), bottomRadius: .2f, topRadius: .14f, height: .18f, edgeRadius: .04f, segments: 18);

        for (int i = 0; i < 16; i++)
        {
            var direction = Angle.Direction(i * GoldenAngle);
            float length = .3f + i % 3 * .12f;
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, i % 2 * .25f).WithGloss(.05f);
            mesh.AddTube(radius: .075f, segments: 7, direction.AtRadius(.08f, .5f),
                new(direction.X * length * .8f, .3f, direction.Y * length * .8f), direction.AtRadius(length, .08f),
                new(direction.X * (length + .14f), .07f, direction.Y * (length + .14f)));
        }
    }
}
