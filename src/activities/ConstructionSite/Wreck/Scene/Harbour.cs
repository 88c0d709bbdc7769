namespace Mobbi.ConstructionSite;

/// <summary>Builds the harbour around the crane: the quay with its warehouses, the sea, a ship and a cloud.</summary>
static class Harbour
{
    /// <summary>Z coordinate of the quay's edge, beyond which the sea begins, in world space.</summary>
    public const float QuayEnd = 6.5f;

    /// <summary>
    /// Height by which the ground is raised to keep towers from leaning, in units. The weight of a tower presses its loose bricks into the
    /// ground by this distance, but not its lowest brick, which is fixed.
    /// </summary>
    const float GroundRise = .0075f;

    const float LeftWarehouseX = -10.6f;

    /// <summary>Offset from the quay's edge to the centre of the warehouses along the z axis, in units.</summary>
    const float WarehouseOffset = -.6f;

    /// <summary>Adds the harbour. A wall behind the quay stops the wrecking ball.</summary>
    public static void AddHarbour(this SubScene scene)
    {
        var slabs = Pattern.Slabs(new(0xC4A4B8));
        var sea = Skyline.Sea(new Colour(0x8C78D0), new Colour(0xB080C0));
        scene.Add(new LandBackdrop(slabs, sea) { BackZ = QuayEnd / scene.ToyScale, Width = 110 });
        scene.AddQuay(slabs);
        // The wall is thick, because the fast ball could pass through a thin wall and get stuck behind it.
        var wall = scene.Add("Back wall", new(0, 0, QuayEnd)).WithBoxCollider(new(60, 40, 12), new(0, 20, 5.5f));
        // Bricks that fly to the left would otherwise land inside the warehouse.
        wall.WithBoxCollider(new(7.8f, 40, 2.4f), new(LeftWarehouseX, 20, WarehouseOffset));
        wall.Add<SwipeSurface>();
        scene.AddShipAndCloud();
        scene.AddInvisibleWalls();
    }

    static void AddQuay(this SubScene scene, Pattern slabs)
    {
        var quay = scene.Add("Quay");
        quay.AddPart("Kerb", WreckModels.Kerb, new(0, 0, QuayEnd - .2f));
        foreach (float x in new[] { -3.4f, 1, 7.6f }) quay.AddPart("Bollard", WreckModels.Bollard, new(x, 0, QuayEnd - .7f));
        AddWarehouse(LeftWarehouseX, new(0x9878C8));
        AddWarehouse(x: 11.2f, new(0x8870C0));
        // The floor is thick, because a bulldozer could press a brick through a thin floor.
        quay.WithBoxCollider(new(70, 8, 40), new(0, GroundRise - 4, 0));
        quay.Add<ParticleFloor>().pattern = slabs;

        void AddWarehouse(float x, Colour colour) =>
            quay.AddPart("Warehouses", WreckModels.CreateWarehouse(colour), new(x, 0, QuayEnd + WarehouseOffset));
    }

    static void AddShipAndCloud(this SubScene scene)
    {
        scene.Add(Toy.Ship(Palette.Lagoon, Palette.Milk), new(-4.9f, .3f, 9), yaw: 100, scale: .7f).AddTapResponse(sound: "ship_horn")
            .Add<DistantBGElement>();
        scene.Add(Toy.Cloud(kind: 1, colour: new Colour(0xFFC8C0)), new(7, 8, 15), scale: 1.3f).AddTapResponse(sound: "cloud_puff")
            .Add<DistantBGElement>();
    }

    // Adds panes directly in front of the ship and the cloud, so that touches on closer figures do not reach them.
    static void AddInvisibleWalls(this SubScene scene)
    {
        AddInvisibleWall(-4.1f, 1.9f, width: 3.8f, height: 2.6f);
        AddInvisibleWall(4.8f, 7, width: 3.2f, height: 1.8f);

        void AddInvisibleWall(float x, float y, float width, float height)
        {
            var pane = scene.Add("Pane", new(x, y, QuayEnd - .6f));
            pane.AddTouchArea(new Vector3(width, height, .1f));
            pane.Add<InvisibleWall>();
            pane.Add<SwipeSurface>();
        }
    }
}
