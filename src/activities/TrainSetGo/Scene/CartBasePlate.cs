namespace Mobbi.TrainSetGo;

/// <summary>Adds the base plates of the train carts, with pegs for bricks and simple seats for figures.</summary>
static class CartBasePlate
{
    const float PlateHeight = .74f;

    // Snapping distance of the only place for a boiler, as a fraction of the screen height. It reaches to the back of the engine.
    const float BoilerSnapDistance = .2f;

    static readonly BrickShape plate =
        new("Plate", "ooooo", 1, static (mesh, size) => mesh.AddStandingBox(new(size.X, size.Y, 2.06f), Grid.EdgeRadius));

    /// <summary>Adds the base plate of a train cart.</summary>
    /// <param name="number">Index of the cart, from 0 for the engine. The engine has only one seat, at the back, to leave room for a
    /// boiler.</param>
    public static BasePlate_MKTR AddPlate(SceneObject cart, int number)
    {
        bool isEngine = number == 0;
        var board = cart.AddChild($"Plate {number + 1}", new(0, PlateHeight, 0)).WithModel(plate.Model, Palette.Honey);
        board.Add<Silhouette>(side => side.Corners = isEngine ? AddNose(plate.SideOutline) : plate.SideOutline);
        float[] seats = isEngine ? [-TrainBrick.SeatOffset] : [TrainBrick.SeatOffset, -TrainBrick.SeatOffset];
        return board.Add<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.AddAttachPoints<BuildAttachPoint_MKTR>(plate, minConnectedFraction: 1);
            // On the engine, a boiler only fits directly behind the face, so the player's first boiler snaps to that place.
            if (isEngine)
            {
                var boilerType = EngineBricks.Boiler.Shape.GetBaseType();
                var boilerPlaces = piece.attachPointVariations.Find(places => places.BaseTypeID == boilerType)!;
                boilerPlaces.BuildAttachPoints = boilerPlaces.BuildAttachPoints[^1..];
                boilerPlaces.BuildAttachPoints[0].snapDistance = BoilerSnapDistance;
            }
            piece.tottleAttachPoints = [.. seats.Select(x => TrainBrick.AddSeat(piece, TrainBrick.GetTopSeatPosition(x, plate.Height)))];
        });
    }

    // Returns an outline of the engine's base plate that includes the engine's face, so that no brick can overlap it.
    static Vector2[] AddNose(Vector2[] side)
    {
        const float Length = 2;
        const float Height = 2.9f;
        float left = side[0].X + .15f;
        return [new(left + Length, side[0].Y), new(left + Length, Height), new(left, Height), side[1] with { X = left }, side[2], side[3]];
    }
}
