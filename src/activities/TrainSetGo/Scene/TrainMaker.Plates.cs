using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

static partial class TrainMaker
{
    const int Pegs = 4;

    const float PlateHeight = .74f;

    static readonly BrickShape plate = BrickShape.Block(Pegs, 1);

    static BasePlate_MKTR AddPlate(SceneObject cart, int number)
    {
        var board = cart.Child($"Plate {number + 1}", new(0, PlateHeight, 0));
        board.With<ModelRenderer>(look => (look.Model, look.Colour) = (plate.Model, Palette.Honey));
        board.With<Silhouette>(side => side.Corners = plate.Side);
        return board.With<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.Places<BuildAttachPoint_MKTR>(plate);
            foreach (float pegs in stackalloc[] { -1f, 1 })
                piece.tottleAttachPoints.Add(board.Child("Seat", new(pegs * Grid.Pitch, plate.High, -.42f), new(0, 180, 0))
                    .With<TrainTottleAttachPoint_TSG>(seat => (seat.shouldTriggerSit, seat.buildComponentProp) = (true, piece)));
        });
    }
}
