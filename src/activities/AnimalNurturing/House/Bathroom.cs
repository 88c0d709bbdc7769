namespace Mobbi.AnimalNurturing;

/// <summary>Bathroom of the pet's house, with a tub, a shower and a toilet on a platform.</summary>
sealed class Bathroom(SubScene scene)
{
    public static readonly Vector3 TubPosition = new(4, BathroomToys.PlatformHeight, 2.1f);
    static readonly Vector3 toiletPosition = new(-4.3f, BathroomToys.PlatformHeight, 2.3f);

    readonly RoomBuilder builder = new(scene, RoomState.Bathroom);

    /// <summary>Adds the bathroom to the house, and returns it.</summary>
    public AN_HouseAttachPoint Build()
    {
        var lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Day) with { GroundLight = new(.24f, .32f, .32f) };
        var room = builder.AddRoom(lighting, SFX.pets_ambience_loop,
            petPosition: new(0, 0, -1.3f), thoughtPosition: new(1.1f, 4.9f, -1.6f));
        using var _ = scene.WithParent(room.Transform);
        AddBathroomWalls();
        var tub = AddTub();
        var showerPole = AddShowerPole();
        var toilet = AddToilet();
        AddBathroomBricks(room, tub, showerPole, toilet);
        return room;
    }

    void AddBathroomBricks(AN_HouseAttachPoint room, SceneObject tub, SceneObject showerPole, SceneObject toilet)
    {
        var inTub = scene.AddMarker("Tub attach point", TubPosition + new Vector3(0, .5f, 0), yaw: 0);
        var onToilet = scene.AddMarker("Toilet attach point", toiletPosition + new Vector3(0, 1.05f, -.75f), yaw: 0);
        var toiletBrick = builder.AddWishBrick<ToiletBrick_PETS>(slot: 0, Wish.Toilet);
        var bricks = new BathroomBricks(scene, builder);
        var showerBrick = bricks.AddShowerBrick(room.Transform);
        var soapBrick = bricks.AddSoapBrick(room.Transform);
        var toothbrushBrick = bricks.AddToothbrushBrick(room.Transform);
        SetCarePlace(toiletBrick, onToilet);
        SetCarePlace(showerBrick, inTub);
        SetCarePlace(soapBrick, inTub);
        RoomBuilder.LinkToBrick(toiletBrick, toilet, SFX.pets_bathroom_toilet_flush);
        RoomBuilder.LinkToBrick(soapBrick, tub, SFX.pets_bubbles);
        RoomBuilder.LinkToBrick(showerBrick, showerPole, SFX.pets_bathroom_sink_tap_off);
        room.room_bricks = [toiletBrick, toothbrushBrick, showerBrick, soapBrick];

        void SetCarePlace(JumpingBrick brick, Transform place)
        {
            brick.targetPosition = place;
            brick.originalPosition = room.petAttachPoint;
        }
    }

    void AddBathroomWalls()
    {
        scene.Add(new RoomBackdrop(Pattern.Checks(new(0xE6F8F6), new(0xBFE9E6)), Pattern.Dots(new(0xDDF4F6), new(0xC6EAEE)))
        {
            WallZ = RoomBuilder.BackZ,
            LowerPattern = Pattern.Tiles(new(0x9FE2DC), new(0xB9ECE6)),
            LowerHeight = 4.4f,
            Windows = [new(0, Width: 6, Height: 3.6f, SillHeight: 5)],
        });
        scene.Add("Step", new(0, 0, 2.2f)).WithModel(BathroomToys.Step);
    }

    SceneObject AddTub()
    {
        var tub = scene.Add("Tub", TubPosition).WithModel(BathroomToys.Tub);
        tub.AddTouchArea(new Vector3(4.4f, 1.7f, 3), new(0, .85f, 0));
        return tub;
    }

    SceneObject AddShowerPole()
    {
        var pole = scene.Add("Shower pole", TubPosition).WithModel(BathroomToys.ShowerPole);
        pole.AddTouchArea(new Vector3(1.5f, BathroomToys.ShowerHeight - 1, .6f), new(0, BathroomToys.ShowerHeight / 2 + 1.2f, .5f));
        return pole;
    }

    SceneObject AddToilet()
    {
        var toilet = scene.Add(Toy.Toilet(Palette.Honey), toiletPosition, scale: 1.4f);
        toilet.Require<Animator>().SetBool("IsOpen", true);
        return toilet;
    }
}
