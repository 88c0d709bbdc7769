namespace Toybox.Toys.Playthings;

/// <summary>Model of the folding hood of a doll's pram.</summary>
static class PramHoodModel
{
    /// <summary>Draws the folding hood of a doll's pram.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const int SegmentCount = 4;
        const float SegmentSweep = 28;
        using (mesh.PushScale(z: DollsPramModel.WidthScale))
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
        {
            for (int i = 0; i < SegmentCount; i++)
            {
                mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .3f);
                DrawSegment(mesh, i * SegmentSweep - 6, SegmentSweep);
            }
        }
    }

    // Draws a segment of a pram's hood: the part of a sphere between two semicircles that meet at the sides.
    static void DrawSegment(MeshBuilder mesh, float startAngle, float sweep)
    {
        int columns = mesh.GetStepCount(12, min: 5);
        int rows = mesh.GetStepCount(3, min: 1);
        const float Radius = .84f;
        foreach (float radius in stackalloc[] { Radius, Radius - .05f })
        {
            uint[]? previousRow = null;
            for (int i = 0; i <= rows; i++)
            {
                float angle = startAngle + sweep * i / rows;
                var row = Angle.DirectionsBetween(0, 180, columns).Select(direction =>
                {
                    var position = new Vector3(Angle.Direction(angle).X * direction.Y, direction.X,
                        -Angle.Direction(angle).Y * direction.Y);
                    return mesh.AddVertex(position * radius, radius == Radius ? position : -position);
                }).ToArray();
                if (previousRow is not null)
                    for (int k = 0; k < columns; k++)
                        mesh.AddQuad(previousRow[k], previousRow[k + 1], row[k + 1], row[k]);
                previousRow = row;
            }
        }
    }
}
