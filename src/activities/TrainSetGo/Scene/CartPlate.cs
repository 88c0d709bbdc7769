namespace Mobbi.TrainSetGo;

/// <summary>What the child builds on, and where people sit who have nothing better.</summary>
static class CartPlate
{
    const float PlateHeight = .74f;

    static readonly BrickShape plate =
        new("Plate", "ooooo", 1, static (mesh, size) => mesh.AddBlock(new(size.X, size.Y, 2.06f), Grid.EdgeRadius));

    /// <param name="number">The engine's is 0. On it the conductor leaves room for a boiler before her.</param>
    public static BasePlate_MKTR Add(SceneObject cart, int number)
    {
        bool isEngine = number == 0;
        var board = cart.AddChild($"Plate {number + 1}", new(0, PlateHeight, 0)).WithModel(plate.Model, Palette.Honey);
        board.Add<Silhouette>(side => side.Corners = isEngine ? WithNose(plate.Side) : plate.Side);
        float[] seats = isEngine ? [-TrainBrick.SeatOffset] : [TrainBrick.SeatOffset, -TrainBrick.SeatOffset];
        return board.Add<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.AddAttachPoints<BuildAttachPoint_MKTR>(plate, min: 1);
            // The first brick stays where it first touches the engine, and a boiler belongs behind the face.
            if (isEngine)
            {
                var places =
                    piece.attachPointVariations.Find(static places => places.BaseTypeID == EngineBricks.Boiler.Shape.GetBaseType())!;
                places.BuildAttachPoints = places.BuildAttachPoints[^1..];
            }
            piece.tottleAttachPoints = [.. seats.Select(x => TrainBrick.AddSeat(piece, TrainBrick.SeatOnTop(x, plate.Height)))];
        });
    }

    // No brick may stick out into the engine's face.
    static Vector2[] WithNose(Vector2[] side)
    {
        const float Length = 2, Height = 2.9f;
        float from = side[0].X + .15f;
        return [new(from + Length, side[0].Y), new(from + Length, Height), new(from, Height), side[1] with { X = from }, side[2], side[3]];
    }
}
