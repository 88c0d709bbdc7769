namespace Mobbi.TrainSetGo;

// What the child builds on.
static partial class TrainMaker
{
    const float PlateHeight = .74f;

    static readonly BrickShape plate = new("Plate", "ooooo", 1, static (b, size) => b.Block(new(size.X, size.Y, 2.06f), Grid.Edge));

    static BasePlate_MKTR AddPlate(SceneObject cart, int number)
    {
        var board = cart.Child($"Plate {number + 1}", new(0, PlateHeight, 0));
        board.With<ModelRenderer>(look => (look.Model, look.Colour) = (plate.Model, Palette.Honey));
        board.With<Silhouette>(side => side.Corners = number == 0 ? WithNose(plate.Side) : plate.Side);
        // On the engine the conductor leaves room for a boiler before her.
        float[] seats = number == 0 ? [-TrainBricks.SeatAside] : [TrainBricks.SeatAside, -TrainBricks.SeatAside];
        return board.With<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.AddPlaces(plate, letsStickOut: false);
            // The first brick stays where it first touches the engine, and a boiler belongs behind the face.
            if (number == 0) piece.attachPointVariations[EngineShapes.Boiler.Wide - 1].KeepForemost();
            piece.tottleAttachPoints = [.. seats.Select(x => piece.AddSeat(new(x, plate.High, BrickPlaces.OnTheEdge)))];
        });
    }

    // No brick may stick out into the engine's face.
    static Vector2[] WithNose(Vector2[] side)
    {
        const float Length = 2, High = 2.9f;
        float from = side[0].X + .15f;
        return [new(from + Length, side[0].Y), new(from + Length, High), new(from, High), side[1] with { X = from }, side[2], side[3]];
    }
}
