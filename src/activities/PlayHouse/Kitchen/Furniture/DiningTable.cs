namespace Mobbi.PlayHouse;

/// <summary>Dining table with a plate and four chairs for the family.</summary>
static class DiningTable
{
    /// <summary>Floor position of the dining table.</summary>
    public static readonly Vector3 Position = new(5.3f, 0, -.65f);

    /// <summary>Adds the table and its chairs to the dining area.</summary>
    public static DinnerTableActivity AddTo(KitchenBuilder kitchen)
    {
        var scene = kitchen.Scene;
        var sceneObject = scene.Add(Toy.Table(FurnitureExtensions.Wood, width: 4.2f, depth: 2.3f), Position, name: "Table")
            .WithRattle("knock");
        var table = sceneObject.Add<DinnerTableActivity>();
        table.room = kitchen.Room;
        table.aSource = kitchen.Sounds;
        table.activeInArea = Area.Dining;
        table.floorMark = scene.AddMarker("Table-side position", Position.Add(x: -.9f, z: -1.1f), yaw: 40);
        table.foodItemSnapParent = table.Object.AddChild("Table food anchor", new(0, 1.52f, -.3f)).Transform;
        scene.Add(Toy.Plate(), new(0, 1.4f, -.3f), scale: 1.2f, parent: table.Transform);
        table.SitPegs =
        [
            AddChair(scene, table, x: -.55f, z: .9f, yaw: 180, floorMark: new(-.7f, 0, 1.6f), priority: 1),
            AddChair(scene, table, x: .55f, z: .9f, yaw: 180, floorMark: new(.7f, 0, 1.6f), priority: 1),
            AddChair(scene, table, x: -1.5f, z: -.1f, yaw: 125, floorMark: new(-2.2f, 0, -.6f), priority: 2),
            AddChair(scene, table, x: 1.5f, z: -.1f, yaw: 235, floorMark: new(2.2f, 0, -.6f), priority: 2),
        ];
        return table;
    }

    /// <summary>Adds a chair to the table and returns the snap peg on its seat. All positions are relative to the table.</summary>
    /// <param name="floorMark">Spot on the floor from which characters hop onto the chair.</param>
    /// <param name="priority">See <see cref="SnapPegDinnerTable.Priority"/>.</param>
    static SnapPegDinnerTable AddChair(HouseRoom scene, DinnerTableActivity table, float x, float z, float yaw, Vector3 floorMark,
        int priority)
    {
        var position = Position.Add(x: x, z: z);
        scene.Add(Toy.Chair(Palette.Milk, Palette.Poppy), position, yaw - 180, scale: 1.15f);
        var peg = scene.AddSnapPeg<SnapPegDinnerTable>("Seat", position with { Y = .49f }, yaw);
        peg.table = table;
        peg.Priority = priority;
        peg.FloorMark = scene.AddMarker("Chair-side position", Position + floorMark);
        return peg;
    }
}
