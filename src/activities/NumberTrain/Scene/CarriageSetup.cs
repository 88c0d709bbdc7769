using static Mobbi.NumberTrain.VehicleParts;

namespace Mobbi.NumberTrain;

/// <summary>Adds a carriage to the train, with the parts for all stations. Each station shows only the parts it needs.</summary>
static class CarriageSetup
{
    static readonly Colour[] plateColours = [Palette.Sky, Palette.Honey, Palette.Blossom];
    static readonly Colour[] wheelColours = [Palette.Poppy, Palette.Leaf, Palette.Ocean];

    /// <param name="number">One-based position of the carriage behind the engine.</param>
    public static Carriage AddCarriage(this SceneObject train, int number)
    {
        var sceneObject = train.AddChild($"Carriage {number}", new(0, 0, number * Train.CarriageLength));
        var carriage = sceneObject.Add<Carriage>();
        var side = sceneObject.AddSideParent();
        side.AddPart("Frame", CarriageModels.Frame);
        // Solid, so that a brick dropped from above lands on the carriage.
        side.WithBoxCollider(new(2.4f, .9f, 1.2f), new(0, .55f, 0));
        AddPlateWithSeats(carriage, side);
        carriage.wheels = sceneObject.AddAxles(carriage, -.7f, .7f);
        carriage.numberPegs =
            [.. GetPegPositions(3).Select(x => side.AddChild("Number peg", new(x, CarriageModels.PlateHeight, 0)).Add<NumberPeg>())];
        // The two halves of the cargo box open to opposite sides.
        carriage.cargoCabins = [sceneObject.AddCabin(isRear: true), sceneObject.AddCabin(isRear: false)];
        carriage.fixed123BrickCompound = AddFixedBricks(side);
        return carriage;
    }

    static void AddPlateWithSeats(Carriage carriage, SceneObject side)
    {
        var plate = side.AddPlate("Plate", CarriageModels.Plate, new(0, CarriageModels.PlateHeight - Grid.LayerHeight, 0), pegCount: 3);
        plate.snapPegsForHuman = [.. GetPegPositions(3).Select(x => plate.Object.AddSeat("Seat", new(x, Grid.LayerHeight + .02f, -.05f)))];
        carriage.snapPegsForHuman = plate.snapPegsForHuman;
        carriage.body = plate.Require<ModelRenderer>();
        carriage.colors = plateColours;
        carriage.wheelColors = wheelColours;
    }

    // Adds the three fixed bricks that a carriage has at the party station, with a seat on top.
    static SceneObject AddFixedBricks(SceneObject side)
    {
        var bricks = side.AddChild("Number bricks", new(0, CarriageModels.PlateHeight, 0));
        foreach (var (i, x) in GetPegPositions(3).Index())
        {
            int number = i + 1;
            var brick = bricks.AddPart($"{number}", BrickShapes.NumberBricks[number], new(x, 0, 0));
            brick.Require<ModelRenderer>().Colour = BrickShapes.NumberColours[number];
        }
        bricks.AddSeat("High seat", new(0, BrickShapes.NumberHeight + .02f, -.05f));
        bricks.IsActive = false;
        return bricks;
    }
}
