namespace Mobbi.AnimalNurturing;

/// <summary>Kitchen of the pet's house, with four kinds of food and a rooster behind the door.</summary>
sealed class Kitchen(SubScene scene)
{
    readonly RoomBuilder builder = new(scene, RoomState.Kitchen);

    /// <summary>Adds the kitchen to the house, and returns it.</summary>
    public AN_HouseAttachPoint Build()
    {
        var lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Golden);
        var room = builder.AddRoom(lighting, SFX.pets_kitchen_atmos_bg_loop,
            petPosition: new(0, 0, .4f), thoughtPosition: new(1.1f, 4.9f, -.4f));
        using var _ = scene.WithParent(room.Transform);
        WallWindow door = new(-6.4f, Width: 2.8f, Height: 5.4f, SillHeight: 0) { Panes = (1, 1) };
        AddKitchenWalls(door);
        AddKitchenDoor(door);
        AddKitchenFurniture();
        room.room_bricks = AddFoodBricks(AddCrumbs(room.Transform));
        return room;
    }

    void AddKitchenWalls(WallWindow door)
    {
        scene.Add(new RoomBackdrop(Pattern.Checks(new(0xF6E7C8), new(0xEFC9A0)), Pattern.Plain(new(0xF8DE98)))
        {
            WallZ = RoomBuilder.BackZ,
            LowerPattern = Pattern.Tiles(new(0xE98A70), new(0xF2A58C)),
            Windows = [door, new(5.6f, Width: 4, Height: 3.6f, SillHeight: 4.8f) { Curtains = Palette.Poppy }],
        });
    }

    HouseBrick[] AddFoodBricks(ParticleSystem crumbs)
    {
        return
        [
            AddFoodBrick(slot: 0, Wish.Banana, new(0xFCAC00), new(0xFCD308), SFX.pets_kitchen_food_brick_banana),
            AddFoodBrick(slot: 1, Wish.Broccoli, new(0x00451A), new(0x58AB41), SFX.pets_kitchen_food_brick_broccoli),
            AddFoodBrick(slot: 2, Wish.Pear, new(0x58AB41), new(0xA5CA18), SFX.pets_kitchen_food_brick_pear),
            AddFoodBrick(slot: 3, Wish.Soup, new(0x720012), new(0x91501C), SFX.pets_kitchen_food_brick_soup),
        ];

        FoodBrick_PETS AddFoodBrick(int slot, Wish food, Colour firstCrumbs, Colour secondCrumbs, string sound)
        {
            var brick = builder.AddWishBrick<FoodBrick_PETS>(slot, food);
            brick.foodDecal = builder.AddFlyingToy(WishPictures.GetToy(food), scale: 1.5f);
            brick.foodParticles = crumbs;
            brick.crumbColours = (firstCrumbs, secondCrumbs);
            brick.brickSound = sound;
            brick.eatingSound = $"vo_pets_eating_{food}".ToLowerInvariant();
            return brick;
        }
    }

    void AddKitchenFurniture()
    {
        // The table is low enough not to hide the face of a pet that hangs its head.
        const float TableScale = .78f;
        const float TableZ = -2.2f;
        Colour cream = new(0xF7E4C0);
        Colour coral = new(0xF4B9A4);
        scene.Add(Toy.Fridge(coral), new(-3.1f, 0, RoomBuilder.BackZ - 1), scale: 1.15f).AddTapResponse(sound: "sfx_fridge_open");
        scene.Add(Toy.Cooker(cream), new(3, 0, RoomBuilder.BackZ - 1), scale: 1.1f).AddTapResponse(sound: "sfx_tin_pot");
        scene.Add(Toy.KitchenCupboard(coral), new(6.2f, 0, RoomBuilder.BackZ - 1), scale: 1.1f).AddTapResponse(sound: "sfx_wood_knock");
        var table = scene.Add(Toy.Table(cream, Palette.Poppy, width: 3.6f, depth: 1.7f), new(0, 0, TableZ), scale: TableScale);
        table.AddTapResponse(sound: "sfx_wood_knock");
        scene.Add(Toy.Plate(Palette.Milk, Palette.Poppy), new(0, 1.42f, 0), scale: 1 / TableScale, parent: table.Transform)
            .AddTapResponse(sound: "plate_clink");
    }

    ParticleSystem AddCrumbs(Transform parent) => scene.AddBurst(new ParticleEffect("Crumbs", static particles =>
    {
        particles.Model = ParticleArt.Crumb;
        particles.Rate = 0;
        particles.Bursts.Add(new(0, 16));
        particles.Shape = EmissionShape.Hemisphere(.2f);
        particles.Speed = (2, 4.4f);
        particles.Gravity = 9;
        particles.Size = (.14f, .3f);
        particles.Lifetime = (.6f, 1);
        particles.RotationSpeed = (-300, 300);
    }), default, parent, seconds: .2f);

    /// <summary>Adds the kitchen door to an opening in the wall, with a rooster behind it.</summary>
    void AddKitchenDoor(WallWindow opening)
    {
        var rooster = scene.Add(Toy.Animal("rooster"), new(opening.X + .2f, 0, RoomBuilder.BackZ + 1.8f), SubScene.FacingCamera, scale: 2);
        rooster.AddTapResponse(SFX.pets_mobbi_rooster);
        var door = scene.Add("Kitchen door", new(opening.X - opening.Width / 2, 0, RoomBuilder.BackZ - .3f));
        var leaf = door.AddPart("Leaf", HouseToys.DoorLeaf);
        leaf.AddTouchArea(new Vector3(opening.Width, opening.Height, .4f), new(opening.Width / 2, opening.Height / 2, 0));
        door.Add<Tappable_Door_PETS>().rooster = rooster;
        door.Add<TappableWindowOrDoor>(tappableDoor =>
        {
            tappableDoor.swingingTransform = leaf.Transform;
            tappableDoor.openRotation = new(0, 108, 0);
        });
    }
}
