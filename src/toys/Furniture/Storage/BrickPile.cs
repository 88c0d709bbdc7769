namespace Toybox.Toys.Furniture;

/// <summary>Pile of loose bricks in a toy chest. The bricks are placed in rows of four, each with a random rotation.</summary>
sealed class BrickPile(params Colour[] colours)
{
    const int Columns = 4;

    public required int Count { get; init; }

    public required Vector3 FirstPosition { get; init; }

    /// <summary>Offset between neighbouring bricks: X from column to column, Y and Z from row to row.</summary>
    public required Vector3 Spacing { get; init; }

    /// <summary>Maximum rotation of a brick around each axis in both directions, in degrees.</summary>
    public required (int Yaw, int Pitch, int Roll) MaxAngles { get; init; }

    public required float Scale { get; init; }

    public void Draw(MeshBuilder mesh)
    {
        var random = new Random(8);
        for (int i = 0; i < Count; i++)
        {
            int column = i % Columns;
            int row = i / Columns;
            var position = FirstPosition + new Vector3(column, row, row) * Spacing;
            int yaw = PickAngle(MaxAngles.Yaw);
            int pitch = PickAngle(MaxAngles.Pitch);
            int roll = PickAngle(MaxAngles.Roll);
            mesh.Paint = colours[i % colours.Length];
            using (mesh.PushTransform(position, yaw, pitch, roll, Scale)) mesh.AddBrick(width: column == 1 ? 2 : 1, depth: 1);
        }

        int PickAngle(int max) => random.Next(-max, max);
    }
}
