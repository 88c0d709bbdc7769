namespace Mobbi.AnimalNurturing;

/// <summary>Bedroom of the pet's house, in which the player can switch between day and night.</summary>
sealed class Bedroom(SubScene scene)
{
    readonly RoomBuilder builder = new(scene, RoomState.Bedroom);

    /// <summary>Adds the bedroom to the house, and returns it.</summary>
    public AN_HouseAttachPoint Build()
    {
        // The pet is low enough to have its legs under the blanket.
        Vector3 petPosition = new(0, BedroomToys.MattressHeight - .8f, .3f);
        var dayLighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        var room = builder.AddRoom(dayLighting, SFX.pets_bedroom_atmos_bg_loop, petPosition, thoughtPosition: new(1.1f, 5.4f, -.4f));
        room.isSeat = true;
        using var _ = scene.WithParent(room.Transform);
        AddBedroomWalls();
        var bed = AddBed();
        var chest = scene.Add(Toy.ToyChest(), new(6, 0, 2.6f), scale: 1.2f);
        scene.Add(Toy.Rug(new Colour(0x9FD4EE), Palette.Milk, width: 9, depth: 3), new(0, .03f, -2.4f));

        var sleep = builder.AddWishBrick<SleepBrick_PETS>(slot: 0, Wish.Zzz);
        var alarm = AddAlarmClockBrick(petPosition);
        var toy = AddToyBrick();
        var dayNight = AddDayNightBrick(dayLighting);
        RoomBuilder.LinkToBrick(sleep, bed, sound: "sfx_boing_small", movement: "Pulse");
        RoomBuilder.LinkToBrick(toy, chest, sound: "sfx_wood_knock");
        room.room_bricks = [sleep, alarm, toy, dayNight];
        return room;
    }

    void AddBedroomWalls()
    {
        scene.Add(new RoomBackdrop(Pattern.Boards(new(0xC9A6D8)), Pattern.Stars(new(0xD9CBF2), new(0xE8DEF8)))
        {
            WallZ = RoomBuilder.BackZ,
            Windows = [new(-5.9f, Width: 5, Height: 6, SillHeight: 2.7f) { IsArched = true, Panes = (2, 1) }],
        });
    }

    SceneObject AddBed()
    {
        var bed = scene.Add("Bed", new(0, 0, .6f)).WithModel(BedroomToys.Bed);
        bed.AddTouchArea(new Vector3(6, 1.5f, 3.2f), new(0, .75f, 0));
        return bed;
    }

    AlarmClockBrick_PETS AddAlarmClockBrick(Vector3 petPosition)
    {
        var brick = builder.AddBrick<AlarmClockBrick_PETS>(slot: 1, "AlarmClock", WishPictures.Alarm);
        brick.originAttachPoint = scene.AddMarker("Bed attach point", petPosition, yaw: 0);
        return brick;
    }

    ToyBrick_PETS AddToyBrick()
    {
        var brick = builder.AddWishBrick<ToyBrick_PETS>(slot: 2, Wish.Toy);
        brick.heartPrefab = builder.AddFlyingToy(Toy.Heart(), scale: .8f);
        return brick;
    }

    DayNightBrick_PETS AddDayNightBrick(LightingPreset dayLighting)
    {
        var brick = builder.AddBrick<DayNightBrick_PETS>(slot: 3, "DayNight", WishPictures.Sun);
        brick.decalSprites.Add(RoomBuilder.AddPicture(brick.Object, WishPictures.Moon, isFront: false));
        brick.stage = scene.LightingZone;
        brick.dayLighting = dayLighting;
        brick.nightLighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .45f).WithSky(LightingPresets.Night);
        float[] sunbeamPositions = [-6.6f, -5.1f, -3.4f];
        brick.GodRays = [.. sunbeamPositions.Select(AddSunbeam)];
        return brick;
    }

    ModelRenderer AddSunbeam(float x) => scene.Add("Sunbeam", new(x, 4, 2)).AddRenderer(BedroomToys.Sunbeam, RenderRole.Backdrop);
}
