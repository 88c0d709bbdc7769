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
        board.With<Silhouette>(side => side.Corners = plate.Side);
        // On the engine the conductor leaves room for a boiler before her.
        float[] seats = number == 0 ? [-TrainBricks.SeatAside] : [TrainBricks.SeatAside, -TrainBricks.SeatAside];
        return board.With<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.AddPlaces(plate, letsStickOut: false);
            piece.tottleAttachPoints = [.. seats.Select(x => piece.AddSeat(new(x, plate.High, BrickPlaces.OnTheEdge)))];
        });
    }
}
