namespace Mobbi.ConstructionSite;

/// <summary>Builds the lunch table under its parasol, with four stools and four plates around its centre.</summary>
static class LunchTable
{
    /// <summary>Adds the lunch table. Workers without a seat wait beside it.</summary>
    public static Table AddLunchTable(this SubScene scene, Vector3 position)
    {
        var table = scene.Add<Table>(position);
        table.Object.AddPart("Cable drum", LunchFurniture.Table).WithBoxCollider(new(1.4f, .6f, 1.4f), new(0, .3f, 0))
            .AddTapResponse(sound: "wood_knock", movement: "Shake");
        var obstacle = table.Add<Obstacle>();
        obstacle.Size = new(2 * LunchFurniture.TableRadius);
        obstacle.IsRound = true;
        table.waitSpot = scene.AddMarker("Waiting spot", position + new Vector3(2.3f, 0, -1.1f));
        table.sitPegs = [AddStool(table, -8), AddStool(table, 188), AddStool(table, 52), AddStool(table, 128)];
        table.foodRefParents = [AddPlate(table, -25), AddPlate(table, 205), AddPlate(table, 48), AddPlate(table, 132)];
        scene.Add("Parasol", position).AddPart("Parasol", LunchFurniture.Parasol).WithBoxCollider(new(2.4f, .6f, 2.4f), new(0, 3, 0))
            .Add<SpinningParasol>();
        return table;
    }

    /// <summary>Adds a stool with its seat at the lunch table.</summary>
    /// <param name="degrees">Angle around the centre of the table, in degrees.</param>
    static SnapPegDinnerTable AddStool(Table table, float degrees)
    {
        var offset = GetDirection(degrees);
        var stool = table.Object.AddPart("Stool", LunchFurniture.Stool, offset * 1.6f);
        var seat = stool.AddChild("Seat", new(0, LunchFurniture.StoolHeight, 0)).Add<SnapPegDinnerTable>();
        // The seats are turned slightly towards the camera, so that all faces are visible.
        seat.Transform.Rotation = Angle.LookRotation(-offset - .35f * Vector3.UnitZ);
        return seat;
    }

    /// <summary>Returns the horizontal direction at an angle in degrees, as a unit vector.</summary>
    static Vector3 GetDirection(float degrees) => new(Angle.Direction(degrees).X, 0, Angle.Direction(degrees).Y);

    /// <summary>Adds a plate with its food slot on the lunch table.</summary>
    /// <param name="degrees">Angle around the centre of the table, in degrees.</param>
    static FoodSlot AddPlate(Table table, float degrees)
    {
        var position = (GetDirection(degrees) * .74f).Add(y: LunchFurniture.TableHeight + .03f);
        return Plate.AddTo(table.Object, position);
    }
}
