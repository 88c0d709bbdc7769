namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pram's folding hood, with segments in two alternating shades.</summary>
static class PramHoodModel
{
    const int SegmentCount = 4;
    const float SegmentSweep = 28;
    const float Radius = .84f;
    const float Thickness = .05f;

    /// <summary>Adds the hood to the mesh. Its hinge is at the origin.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var width = mesh.PushScale(z: DollsPramModel.WidthScale);
        using var upright = mesh.PushTransform(Vector3.Zero, pitch: 90);
        for (int i = 0; i < SegmentCount; i++)
        {
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .3f);
            float startAngle = i * SegmentSweep - 6;
            DrawSurface(mesh, startAngle, Radius, isOutside: true);
            DrawSurface(mesh, startAngle, Radius - Thickness, isOutside: false);
        }
    }

    // Adds the inner or outer surface of a segment: the part of a sphere between two semicircles that meet at the hinges.
    static void DrawSurface(MeshBuilder mesh, float startAngle, float radius, bool isOutside)
    {
        int columns = mesh.GetStepCount(12, min: 5);
        int rows = mesh.GetStepCount(3, min: 1);
        uint[] previousRow = AddSemicircle(startAngle);
        for (int i = 1; i <= rows; i++)
        {
            uint[] row = AddSemicircle(startAngle + SegmentSweep * i / rows);
            for (int k = 0; k < columns; k++) mesh.AddQuad(previousRow[k], previousRow[k + 1], row[k + 1], row[k]);
            previousRow = row;
        }

        uint[] AddSemicircle(float angle)
        {
            var tilt = Angle.Direction(angle);
            return [.. Angle.DirectionsBetween(0, 180, columns).Select(direction =>
            {
                Vector3 outward = new(tilt.X * direction.Y, direction.X, -tilt.Y * direction.Y);
                return mesh.AddVertex(outward * radius, isOutside ? outward : -outward);
            })];
        }
    }
}
