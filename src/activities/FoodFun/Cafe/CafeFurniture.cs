namespace Mobbi.FoodFun;

/// <summary>Creates the counter and the table where café customers are served.</summary>
static class CafeFurniture
{
    /// <summary>Adds the counter, with one side for the baker and the opposite one for the waiter.</summary>
    public static void AddCounter(CafeScene scene, CornerCafeActivityController cafe, Vector3 position)
    {
        scene.Add(CafeModels.Counter, position).AddTapResponse(sound: "counter_bell_ding", movement: "Pulse");
        scene.AddObstacle(position, new(1.4f, .6f));
        // Closes the gap between the counter and the building, so that customers do not walk through the kitchen and the baker.
        scene.AddObstacle(position + new Vector3(.85f, 0, 1.35f), new(.1f, 1.9f));
        var kitchenSide = scene.Add<ServingPoint>(position, name: "Counter, baker's side");
        cafe.TakeAwayServingPoint = kitchenSide;
        var tableSide = scene.Add<ServingPoint>(position, name: "Counter, waiter's side");
        cafe.StaffTakeAwayServingPoint = tableSide;
        tableSide.ItemRef = kitchenSide.Object.AddChild("Top", new(-.15f, CafeModels.CounterHeight * scene.ToyScale, -.05f)).Transform;
        kitchenSide.ItemRef = tableSide.ItemRef;
        // The customer stands on the left in front of the counter, and the baker on the right behind it, so that they hide neither the oven
        // window nor the food. Others can pass between the customer and the counter.
        kitchenSide.FloorMark = scene.AddMarker("Baker position", position + new Vector3(.35f, 0, .75f), yaw: 195);
        tableSide.FloorMark = scene.AddMarker("Waiter position", position + new Vector3(1, 0, -.1f), yaw: 245);
        cafe.TakeAwayFloorMark = scene.AddMarker("Takeaway position", position + new Vector3(-1.05f, 0, -1.4f), yaw: 95);
    }

    /// <summary>Adds the table with two stools and a place for the waiter to stand.</summary>
    public static void AddTable(CafeScene scene, CornerCafeActivityController cafe, Vector3 position)
    {
        scene.Add(Toy.RoundTable(Palette.Milk, Palette.Berry, radius: 1.6f), position).AddTapResponse(sound: "sfx_wood_knock");
        scene.AddObstacle(position, new(1.2f)).IsRound = true;
        var table = scene.Add<ServingTable>(position, name: "Table");
        cafe.ServingTable = table;
        table.ItemRef = table.Object.AddChild("Middle", new(0, .7f, 0)).Transform;
        table.ItemRefs =
        [
            table.Object.AddChild("Plate", new(-.45f, .7f, -.1f)).Transform,
            table.Object.AddChild("Plate", new(.45f, .7f, -.1f)).Transform,
        ];
        // The customers sit behind the table. The waiter never hides the first seat.
        table.FloorMark = scene.AddMarker("Table position", position + new Vector3(-1.5f, 0, -.55f), yaw: 110);
        cafe.SnapPegsAtTable =
        [
            AddSeat(scene, position, angleAroundTable: 62, yaw: 190),
            AddSeat(scene, position, angleAroundTable: 120, yaw: 170),
        ];
    }

    /// <summary>Adds a stool at the table.</summary>
    /// <param name="yaw">Yaw of a customer sitting on the stool, in degrees.</param>
    /// <param name="angleAroundTable">Direction from the centre of the table to the stool, in degrees.</param>
    static SnapPegTable AddSeat(CafeScene scene, Vector3 tablePosition, float angleAroundTable, float yaw)
    {
        const float SeatDistance = 1.2f;
        var direction = Angle.Direction(angleAroundTable);
        var position = tablePosition + new Vector3(direction.X, 0, direction.Y) * SeatDistance;
        scene.Add(Toy.Stool(Palette.Berry), position, scale: 1.15f).AddTapResponse(sound: "sfx_wood_knock");
        return scene.AddMarker("Seat", position.Add(y: .48f), yaw).Object.Add<SnapPegTable>();
    }
}
