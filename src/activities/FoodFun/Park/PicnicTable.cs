namespace Mobbi.FoodFun;

/// <summary>Creates the picnic table in the park, with two stools for customers.</summary>
static class PicnicTable
{
    /// <summary>Adds the picnic table, and assigns the table and its drop pegs to the controller.</summary>
    public static void AddTo(ParkScene scene, Vector3 position, PizzaParkController park)
    {
        scene.Add(Toy.RoundTable(Palette.Milk, Palette.Poppy, radius: 1.35f), position).AddTapResponse(sound: "sfx_wood_knock");
        park.table = scene.Add<ParkTable>(position, name: "Table");
        park.table.ItemRef = park.table.Object.AddChild("Top", new(0, .72f, 0)).Transform;
        park.table.waitPegs = [scene.AddPeg(position + new Vector3(1.35f, 0, -.45f), yaw: 270)];
        park.table.occupyPegs = [AddStool(scene, position, degrees: 172, yaw: 130), AddStool(scene, position, degrees: 72, yaw: 195)];
        // The pegs cover the whole table, so that no character can stand in its middle.
        List<BaseSnapPeg> dropPegs = [];
        foreach (float x in new[] { -.9f, -.3f, .3f, .9f })
            foreach (float z in new[] { -.2f, .2f }) dropPegs.Add(scene.AddPeg(position + new Vector3(x, 0, z), yaw: 180));
        park.humanDropPegs = [.. dropPegs];
    }

    /// <summary>Adds a stool at the picnic table, and returns its snap peg.</summary>
    /// <param name="degrees">Direction from the centre of the table to the stool, in degrees.</param>
    /// <param name="yaw">Yaw of a customer sitting on the stool, in degrees.</param>
    static BaseSnapPeg AddStool(ParkScene scene, Vector3 table, float degrees, float yaw)
    {
        var direction = Angle.Direction(degrees);
        var position = table + new Vector3(direction.X, 0, direction.Y) * 1.1f;
        scene.Add(Toy.Stool(Palette.Poppy), position).AddTapResponse(sound: "sfx_wood_knock");
        return scene.AddPeg(position.Add(y: .42f), yaw, isSeat: true);
    }
}
