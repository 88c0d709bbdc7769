using Toybox.Toys.Sounds;

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Sub-scene of the pet's house. The player first chooses one of three pets in front of the door, and then visits the kitchen, the bedroom
/// and the bathroom with it.
/// </summary>
sealed class HomeScene : SubScene
{
    /// <summary>Z coordinate of the back walls of the rooms.</summary>
    const float Back = 4.2f;

    /// <summary>Z coordinate of the picture bricks in the rooms. The bricks are in front of the pet.</summary>
    const float BricksZ = -2.6f;

    /// <summary>Scale of the pets. At this scale, a pet fills half of the screen height.</summary>
    const float PetSize = 1.75f;

    static readonly Vector3 tubPosition = new(4, HouseToys.PlatformHeight, 2.1f);
    static readonly Vector3 toiletPosition = new(-4.3f, HouseToys.PlatformHeight, 2.3f);

    SceneController_PETSMenu house = null!;

    protected override SoundBook Book => PetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 4.9f, -15.6f), new(0, 3.35f, 0));
        LightingZone.Lighting = LightingPresets.Morning;
        LightingZone.ShadowBounds = new(new(-10, -1, -5), new(10, 10, 6));
        house = AddController<SceneController_PETSMenu>();
        AddPet();
        AddThoughts();
        house.rooms = Add<AN_RoomStateManager>();
        house.rooms.rooms = [AddKitchen(), AddBedroom(), AddBathroom()];
        house.petChooser = AddChooser();
        AddOverlay();
        Add<DebugKeys>();
    }

    void AddPet()
    {
        // The parent is not rotated. The pets inside are rotated towards the camera. The parent is activated together with the chosen pet.
        var parent = MakeTemplate("Pet");
        house.pet = parent.Add<AN_Pet>();
        parent.AddTouchArea(new Vector3(3.4f, 5.2f, 2), new(0, 2.6f, 0));
        house.petAnimator = parent.Add<AN_PetAnimator>();
        house.pet.petPrefabs = [.. Enum.GetValues<PetType>().Select(pet => AddPetPrefab(pet, parent.Transform))];
        MakeEarsTouchable(house.pet.petPrefabs[(int)PetType.Elephant]);
        AddBehaviours();
    }

    SceneObject AddPetPrefab(PetType pet, Transform parent)
    {
        var sceneObject = Add(Pets.GetPrefab(pet), yaw: FacingCamera, scale: PetSize, parent: parent);
        return MakeTemplate(sceneObject.DisableColliders());
    }

    /// <summary>Adds touch areas to the ears of the elephant, which extend beyond the touch area that all pets have.</summary>
    static void MakeEarsTouchable(SceneObject elephant)
    {
        const float EarRadius = .7f;
        elephant.Require(Joint.EarLeft).Object.AddTouchArea(EarRadius, new(-.8f, 0, 0));
        elephant.Require(Joint.EarRight).Object.AddTouchArea(EarRadius, new(.8f, 0, 0));
    }

    void AddBehaviours()
    {
        var behaviours = Add("Mind");
        house.behaviours = behaviours.Add<PetBehaviourScheduler>();
        house.hello = behaviours.Add<HelloBehaviour>();
        house.petting = behaviours.Add<PettingBehaviour>();
        house.care = behaviours.Add<CareBehaviour>();
        house.sleeping = behaviours.Add<SleepingBehaviour>();
        house.lackOfCare = behaviours.Add<LackOfCareBehaviour>(static lackOfCare => lackOfCare.IsEnabled = false);
        house.music = behaviours.Add<MusicManager_PETS>();
        house.expressions = behaviours.Add<PetExpressionController>(expressions =>
        {
            expressions.cryVfx = AddTears(behaviours.Transform, new(.4f, .1f, .85f));
            // This offset has to include the pet's scale, because the particles are later attached to the head but keep their own scale.
            AddTears(expressions.cryVfx.Transform, new(.8f * PetSize, 0, 0));
            expressions.zzzVfx = AddBurst(Snoring.SleepLetters, new(.8f, .9f, .3f), behaviours.Transform);
        });
    }

    /// <summary>
    /// Adds the tears of one of the pet's eyes. The tears of the second eye are children of the first eye's, so that both play together.
    /// </summary>
    ParticleSystem AddTears(Transform parent, Vector3 eye)
    {
        var tears = AddBurst(ParticleEffect.Fountain, eye, parent);
        tears.StartColourChoices = [new Colour(0x9FE0FF), new Colour(0x6CC4F0)];
        tears.Shape = EmissionShape.Cone(angle: 38, radius: .05f);
        tears.Rate = 14;
        tears.Speed = (1.8f, 3);
        tears.Lifetime = (.6f, .9f);
        return tears;
    }

    void AddThoughts()
    {
        var thoughts = Add("Thoughts");
        house.thoughtBubble = thoughts.Add<ThoughtBubbleController>();
        house.brickWobbler = thoughts.Add<BrickWobblerController>();
        var bubble = thoughts.AddChild("Bubble").AddThoughtBubble<PictureBubble>(width: 3.3f, cloudOffset: new(1.75f, 1));
        bubble.puffInterval = .3f;
        bubble.puffSound = SFX.pets_thought_bubble;
        bubble.cloudSound = SFX.pets_thought_bubble;
        house.thoughtBubble.bubble = bubble;
        house.thoughtBubble.plate =
            bubble.Content.Object.AddChild("Plate").AddRenderer(UiTextures.Disc, new(2.15f), PictureBubble.SortingOrder + 2);
        bubble.Content.Object.Require("Picture").Require<SpriteRenderer>().SortingOrder = PictureBubble.SortingOrder + 3;
    }

    AN_HouseAttachPoint AddRoom(RoomState state, LightingPreset lighting, string ambience, Vector3 petPosition, Vector3 thoughtPosition)
    {
        var room = MakeTemplate($"{state}").Add<AN_HouseAttachPoint>();
        room.stage = LightingZone;
        room.lighting = lighting;
        room.ambience = ambience;
        room.petAttachPoint = AddMarker("Pet's place", petPosition, yaw: 0, parent: room.Transform);
        room.thoughtBubblePivot = AddMarker("Thoughts", thoughtPosition, yaw: 0, parent: room.Transform);
        return room;
    }

    /// <summary>Adds one of the four picture bricks of a room in the pet's house.</summary>
    /// <param name="slot">Index of the brick, from left to right. The pet is between the second and the third brick.</param>
    T AddBrick<T>(RoomState room, int slot, string name, Texture texture, Wish? grantedWish = null) where T : HouseBrick, new()
    {
        const float BrickSpacing = 2.1f, LeftBricksX = -5.4f, RightBricksX = -.9f;
        bool isLeftOfPet = slot < 2;
        float x = (isLeftOfPet ? LeftBricksX : RightBricksX) + BrickSpacing * slot;
        var sceneObject = Add($"{name} brick", new(x, 0, BricksZ));
        sceneObject.WithModel(HouseToys.PictureBrick, RoomColours.GetColour(room));
        sceneObject.AddTouchArea(HouseToys.BrickSize + new Vector3(.1f, .3f, 0), new(0, HouseToys.BrickSize.Y / 2 + .1f, 0));
        return sceneObject.Add<T>(brick =>
        {
            brick.GrantedWish = grantedWish;
            brick.decalSprites.Add(AddPicture(sceneObject, texture, isFront: true));
        });
    }

    /// <summary>Adds a picture brick that grants a wish of the pet and shows a picture of it.</summary>
    T AddWishBrick<T>(RoomState room, int slot, Wish wish) where T : HouseBrick, new() =>
        AddBrick<T>(room, slot, $"{wish}", WishPictures.GetPicture(wish), wish);

    /// <summary>Makes a picture brick wobble when the player taps the furniture that belongs to the brick.</summary>
    static void LinkToBrick(HouseBrick brick, SceneObject furniture, string sound, string? movement = null) =>
        furniture.AddTapResponse(sound, movement).Tapped += brick.ShakeAsPrompt;

    static SpriteRenderer AddPicture(SceneObject brick, Texture texture, bool isFront)
    {
        float z = isFront ? -.54f : .54f;
        float yaw = isFront ? 0 : 180;
        return brick.AddChild("Picture", new(0, .86f, z), new(0, yaw, 0)).AddRenderer(texture, new(1.3f));
    }

    AN_HouseAttachPoint AddKitchen()
    {
        var lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Golden);
        var room = AddRoom(RoomState.Kitchen, lighting, SFX.pets_kitchen_atmos_bg_loop,
            petPosition: new(0, 0, .4f), thoughtPosition: new(1.1f, 4.9f, -.4f));
        using var _ = WithParent(room.Transform);
        WallWindow door = new(-6.4f, Width: 2.8f, Height: 5.4f, SillHeight: 0) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Checks(new(0xF6E7C8), new(0xEFC9A0)), Pattern.Plain(new(0xF8DE98)))
        {
            WallZ = Back,
            LowerPattern = Pattern.Tiles(new(0xE98A70), new(0xF2A58C)),
            Windows = [door, new(5.6f, Width: 4, Height: 3.6f, SillHeight: 4.8f) { Curtains = Palette.Poppy }],
        });
        AddKitchenDoor(door);
        AddKitchenFurniture();

        var crumbs = AddCrumbs(room.Transform);
        room.room_bricks =
        [
            AddFoodBrick(slot: 0, Wish.Banana, new(0xFCAC00), new(0xFCD308), SFX.pets_kitchen_food_brick_banana),
            AddFoodBrick(slot: 1, Wish.Broccoli, new(0x00451A), new(0x58AB41), SFX.pets_kitchen_food_brick_broccoli),
            AddFoodBrick(slot: 2, Wish.Pear, new(0x58AB41), new(0xA5CA18), SFX.pets_kitchen_food_brick_pear),
            AddFoodBrick(slot: 3, Wish.Soup, new(0x720012), new(0x91501C), SFX.pets_kitchen_food_brick_soup),
        ];
        return room;

        FoodBrick_PETS AddFoodBrick(int slot, Wish food, Colour firstCrumbs, Colour secondCrumbs, string sound)
        {
            var brick = AddWishBrick<FoodBrick_PETS>(RoomState.Kitchen, slot, food);
            brick.foodDecal = AddFlyingToy(WishPictures.GetToy(food), scale: 1.5f);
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
        Add(Toy.Fridge(coral), new(-3.1f, 0, Back - 1), scale: 1.15f).AddTapResponse(sound: "sfx_fridge_open");
        Add(Toy.Cooker(cream), new(3, 0, Back - 1), scale: 1.1f).AddTapResponse(sound: "sfx_tin_pot");
        Add(Toy.KitchenCupboard(coral), new(6.2f, 0, Back - 1), scale: 1.1f).AddTapResponse(sound: "sfx_wood_knock");
        var table = Toy.Table(cream, Palette.Poppy, width: 3.6f, depth: 1.7f);
        Add(table, new(0, 0, TableZ), scale: TableScale).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.Plate(Palette.Milk, Palette.Poppy), new(0, 1.42f * TableScale, TableZ)).AddTapResponse(sound: "plate_clink");
    }

    ParticleSystem AddCrumbs(Transform parent) => AddBurst(new ParticleEffect("Crumbs", static particles =>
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

    /// <summary>Adds a kitchen door to an opening in the wall, with a rooster behind the door.</summary>
    void AddKitchenDoor(WallWindow opening)
    {
        var rooster = Add(Toy.Animal("rooster"), new(opening.X + .2f, 0, Back + 1.8f), FacingCamera, scale: 2);
        rooster.AddTapResponse(SFX.pets_mobbi_rooster);
        var door = Add("Kitchen door", new(opening.X - opening.Width / 2, 0, Back - .3f));
        var leaf = door.AddPart("Leaf", HouseToys.DoorLeaf);
        leaf.AddTouchArea(new Vector3(opening.Width, opening.Height, .4f), new(opening.Width / 2, opening.Height / 2, 0));
        door.Add<Tappable_Door_PETS>().rooster = rooster;
        door.Add<TappableWindowOrDoor>(tappableDoor =>
        {
            tappableDoor.swingingTransform = leaf.Transform;
            tappableDoor.openRotation = new(0, 108, 0);
        });
    }

    AN_HouseAttachPoint AddBedroom()
    {
        // The pet is low enough to have its legs under the blanket.
        Vector3 petPosition = new(0, HouseToys.MattressHeight - .45f, .3f);
        var dayLighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        var room = AddRoom(RoomState.Bedroom, dayLighting, SFX.pets_bedroom_atmos_bg_loop,
            petPosition, thoughtPosition: new(1.1f, 5.4f, -.4f));
        room.isSeat = true;
        using var _ = WithParent(room.Transform);
        Add(new RoomBackdrop(Pattern.Boards(new(0xC9A6D8)), Pattern.Stars(new(0xD9CBF2), new(0xE8DEF8)))
        {
            WallZ = Back,
            Windows = [new(-5.9f, Width: 5, Height: 6, SillHeight: 2.7f) { IsArched = true, Panes = (2, 1) }],
        });
        var bed = Add("Bed", new(0, 0, .6f)).WithModel(HouseToys.Bed);
        bed.AddTouchArea(new Vector3(6, 1.5f, 3.2f), new(0, .75f, 0));
        var chest = Add(Toy.ToyChest(), new(6, 0, 2.6f), scale: 1.2f);
        Add(Toy.Rug(new Colour(0x9FD4EE), Palette.Milk, width: 9, depth: 3), new(0, .03f, -2.4f));

        var sleep = AddWishBrick<SleepBrick_PETS>(RoomState.Bedroom, slot: 0, Wish.Zzz);
        var alarm = AddBrick<AlarmClockBrick_PETS>(RoomState.Bedroom, slot: 1, "AlarmClock", WishPictures.Alarm);
        alarm.originAttachPoint = AddMarker("On the bed", petPosition, yaw: 0);
        var toy = AddWishBrick<ToyBrick_PETS>(RoomState.Bedroom, slot: 2, Wish.Toy);
        toy.heartPrefab = AddFlyingToy(Toy.Heart(), scale: .8f);
        var dayNight = AddDayNightBrick(dayLighting);
        LinkToBrick(sleep, bed, sound: "sfx_boing_small", movement: "Pulse");
        LinkToBrick(toy, chest, sound: "sfx_wood_knock");
        room.room_bricks = [sleep, alarm, toy, dayNight];
        return room;
    }

    DayNightBrick_PETS AddDayNightBrick(LightingPreset dayLighting)
    {
        var brick = AddBrick<DayNightBrick_PETS>(RoomState.Bedroom, slot: 3, "DayNight", WishPictures.Sun);
        brick.decalSprites.Add(AddPicture(brick.Object, WishPictures.Moon, isFront: false));
        brick.stage = LightingZone;
        brick.dayLighting = dayLighting;
        brick.nightLighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .45f).WithSky(LightingPresets.Night);
        float[] sunbeamPositions = [-6.6f, -5.1f, -3.4f];
        brick.GodRays = [.. sunbeamPositions.Select(AddSunbeam)];
        return brick;
    }

    ModelRenderer AddSunbeam(float x) => Add("Sunbeam", new(x, 4, 2)).AddRenderer(HouseToys.Sunbeam, RenderRole.Backdrop);

    AN_HouseAttachPoint AddBathroom()
    {
        var lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Day) with { GroundLight = new(.24f, .32f, .32f) };
        var room = AddRoom(RoomState.Bathroom, lighting, SFX.pets_ambience_loop,
            petPosition: new(0, 0, -1.3f), thoughtPosition: new(1.1f, 4.9f, -1.6f));
        using var _ = WithParent(room.Transform);
        AddBathroomWalls();
        var tub = AddTub();
        var showerPole = AddShowerPole();
        var toilet = AddToilet();
        AddBathroomBricks(room, tub, showerPole, toilet);
        return room;
    }

    void AddBathroomBricks(AN_HouseAttachPoint room, SceneObject tub, SceneObject showerPole, SceneObject toilet)
    {
        var inTub = AddMarker("In the tub", tubPosition + new Vector3(0, .5f, 0), yaw: 0);
        var onToilet = AddMarker("On the toilet", toiletPosition + new Vector3(0, 1.5f, -.6f), yaw: 0);
        var toiletBrick = AddWishBrick<ToiletBrick_PETS>(RoomState.Bathroom, slot: 0, Wish.Toilet);
        var showerBrick = AddShowerBrick(room.Transform);
        var soapBrick = AddSoapBrick(room.Transform);
        var toothbrushBrick = AddToothbrushBrick(room.Transform);
        SetCarePlace(toiletBrick, onToilet);
        SetCarePlace(showerBrick, inTub);
        SetCarePlace(soapBrick, inTub);
        LinkToBrick(toiletBrick, toilet, SFX.pets_bathroom_toilet_flush);
        LinkToBrick(soapBrick, tub, SFX.pets_bubbles);
        LinkToBrick(showerBrick, showerPole, SFX.pets_bathroom_sink_tap_off);
        room.room_bricks = [toiletBrick, toothbrushBrick, showerBrick, soapBrick];

        void SetCarePlace(JumpingBrick brick, Transform place)
        {
            brick.targetPosition = place;
            brick.originalPosition = room.petAttachPoint;
        }
    }

    void AddBathroomWalls()
    {
        Add(new RoomBackdrop(Pattern.Checks(new(0xE6F8F6), new(0xBFE9E6)), Pattern.Dots(new(0xDDF4F6), new(0xC6EAEE)))
        {
            WallZ = Back,
            LowerPattern = Pattern.Tiles(new(0x9FE2DC), new(0xB9ECE6)),
            LowerHeight = 4.4f,
            Windows = [new(0, Width: 6, Height: 3.6f, SillHeight: 5)],
        });
        Add("Step", new(0, 0, 2.2f)).WithModel(HouseToys.Step);
    }

    SceneObject AddTub()
    {
        var tub = Add("Tub", tubPosition).WithModel(HouseToys.Tub);
        tub.AddTouchArea(new Vector3(4.4f, 1.7f, 3), new(0, .85f, 0));
        return tub;
    }

    SceneObject AddShowerPole()
    {
        var pole = Add("Shower pole", tubPosition).WithModel(HouseToys.ShowerPole);
        pole.AddTouchArea(new Vector3(1.5f, HouseToys.ShowerHeight - 1, .6f), new(0, HouseToys.ShowerHeight / 2 + 1.2f, .5f));
        return pole;
    }

    SceneObject AddToilet()
    {
        var toilet = Add(Toy.Toilet(Palette.Honey), toiletPosition, scale: 1.4f);
        toilet.Require<Animator>().SetBool("IsOpen", true);
        return toilet;
    }

    ToothbrushBrick_PETS AddToothbrushBrick(Transform room)
    {
        var brick = AddWishBrick<ToothbrushBrick_PETS>(RoomState.Bathroom, slot: 1, Wish.ToothBrush);
        brick.toothBrush = AddToothbrush();
        brick.bubbles = AddBurst(ParticleEffect.Bubbles, default, room, scale: .6f);
        return brick;
    }

    ShowerBrick_PETS AddShowerBrick(Transform room)
    {
        var shower = AddWishBrick<ShowerBrick_PETS>(RoomState.Bathroom, slot: 2, Wish.Shower);
        shower.startStream = Add("Nozzle", tubPosition + new Vector3(0, HouseToys.ShowerHeight, 0), new(90, 0, 0)).Transform;
        shower.drops = AddBurst(ParticleEffect.Rain, tubPosition + new Vector3(0, HouseToys.ShowerHeight, -1), room);
        shower.drops.Shape = EmissionShape.Box(new(2.6f, 1.6f, 0));
        shower.drops.Rate = 90;
        shower.drops.Size = (.2f, .34f);
        shower.waterStream = AddWaterStream();
        return shower;
    }

    WaterStream AddWaterStream()
    {
        var water = Add("Water");
        water.Add<LineRenderer>(static line =>
        {
            line.Width = .3f;
            line.EndWidth = .55f;
            line.Colour = new(.6f, .88f, 1, Alpha: .8f);
            line.IsTube = true;
        });
        return water.Add<WaterStream>(static stream =>
        {
            stream.flowSpeed = 2;
            stream.maxLifeTime = .2f;
            // Collisions are disabled, because the pet's touch area extends up to the shower head and would stop the water there.
            stream.waterCollisionMask = 0;
        });
    }

    SoapBrick_PETS AddSoapBrick(Transform room)
    {
        var soap = AddWishBrick<SoapBrick_PETS>(RoomState.Bathroom, slot: 3, Wish.Soap);
        soap.bubbles = AddBurst(Suds.ClingingFoam, tubPosition + new Vector3(0, 1.7f, 0), room);
        soap.bubbles.Shape = EmissionShape.Box(new(3, 1.4f, 2));
        var emitter = Add("Bubbles", tubPosition + new Vector3(0, 1.6f, -1.4f)).Add<PoppableBubbleEmitter_PETS>();
        soap.poppableBubbleEmitter = emitter;
        emitter.poppableBubblePrefab = MakeTemplate("Bubble").AddPoppableBubble<PoppableBubble_PETS>(width: 6);
        emitter.poppableBubblePrefab.emissionRange = 1.6f;
        return soap;
    }

    /// <summary>Adds the inactive prefab of the toothbrush. Its origin is at the bristles, so that these touch the teeth.</summary>
    SceneObject AddToothbrush()
    {
        // Distance from the end of the handle to the bristles, as a fraction of the toothbrush's length.
        const float Size = 2.2f, GripFraction = .88f;
        var brush = Add("Toothbrush", default, new(0, 0, 74));
        var model = Add(WishPictures.GetToy(Wish.ToothBrush), scale: Size, parent: brush.Transform).DisableColliders();
        float height = model.Require<ModelRenderer>().Model![DetailLevel.Middle].Bounds.Max.Y;
        model.Transform.LocalPosition = new(0, -GripFraction * Size * height, 0);
        return MakeTemplate(brush);
    }

    /// <summary>Adds the front of the house, where the player chooses one of the pets.</summary>
    SceneObject AddChooser()
    {
        var garden = Add("Choice");
        using var _ = WithParent(garden.Transform);
        Add(new FloorPanel(Pattern.Slabs(new(0xE9DCC0))) { BackZ = Back });
        Add(new WallPanel(Pattern.Boards(new(0xF6E8C4))) { LowerPattern = Pattern.Bricks(new(0xE8B48E)), LowerHeight = 1.6f },
            new(0, 0, Back));
        Add("Porch", new(0, 0, Back - .2f)).WithModel(HouseToys.Porch);
        Add(Toy.Heart(), new(0, 6.6f, Back - 1), scale: 1.1f).AddTapResponse(sound: "sfx_heart_pop");
        // The flower tubs are in front of the pets, because the player could not tap them if they were behind the pets.
        Add(Toy.FlowerTub(), new(-6.9f, 0, -1.7f)).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.FlowerTub(), new(6.9f, 0, -1.7f)).AddTapResponse(sound: "sfx_leaves_rustle");
        var wavingPets = garden.Add<WavingPets>();
        wavingPets.pets.Add(AddPetOnPlinth(slot: 0, PetType.Bear, RoomState.Kitchen));
        wavingPets.pets.Add(AddPetOnPlinth(slot: 1, PetType.Cat, RoomState.Bedroom));
        wavingPets.pets.Add(AddPetOnPlinth(slot: 2, PetType.Elephant, RoomState.Bathroom));
        return garden;
    }

    /// <summary>Adds one of the three pets that the player can choose.</summary>
    /// <param name="slot">Index of the plinth, from left to right.</param>
    /// <param name="room">Room whose colour the plinth has.</param>
    SceneObject AddPetOnPlinth(int slot, PetType pet, RoomState room)
    {
        float x = 4.7f * (slot - 1);
        var colour = RoomColours.GetColour(room).Mix(Palette.Milk, .35f);
        Add($"Plinth {slot + 1}", new(x, 0, 0)).WithModel(HouseToys.Plinth, colour);
        var sceneObject = Add(AnimalNurturingSet.CreatePet(pet), new(x, .98f, 0), FacingCamera, PetSize);
        sceneObject.Add<PetSelection>().petIndex = pet;
        return sceneObject;
    }

    void AddOverlay()
    {
        var canvas = Add<UiRoot>(name: "Screen");
        canvas.ReferenceSize = new(1280, 720);
        AddHearts(canvas);
        AddRoomButtons(canvas);
        AddResetButton(canvas);
        house.rooms.cover = canvas.Rect.AddChild("Cover").FillParent().Add<UiImage>();
        house.rooms.cover.Colour = new Colour(0xFFF4DC);
        house.rooms.cover.ReceivesTouches = false;
    }

    void AddHearts(UiRoot canvas)
    {
        const int HeartCount = 5;
        var hearts = canvas.Rect.AddChild("Hearts", size: new(400, 90), position: new(246, -30), anchor: new(0, 1));
        house.hearts = hearts.Add<AN_HeartPanelGroup>();
        house.hearts.panel = hearts.Add<UiGroup>();
        house.hearts.joyEffect = AddBurst(ParticleEffect.Hearts, new(0, 2, 1.2f), house.pet.Transform, scale: 2.4f, seconds: 2.5f);
        house.hearts.joyEffect.Rate = 16;
        house.hearts.joyEffect.Shape = EmissionShape.Box(new(3, .6f, 0));
        var plate = hearts.AddPanel("Plate", Palette.Milk, new(424, 92));
        plate.Alpha = .6f;
        plate.ReceivesTouches = false;
        house.hearts.icons = [.. Enumerable.Range(0, HeartCount).Select(i => AddHeart(hearts, i))];
    }

    /// <summary>Adds a heart of the panel that shows how happy the pet is, and the empty slot behind the heart.</summary>
    static UiImage AddHeart(UiRect panel, int index)
    {
        Vector2 position = new(80 * (index - 2), 0);
        var slot = panel.AddImage($"Place {index + 1}", ScreenArt.EmptyHeartSlot, new(72), position);
        slot.ReceivesTouches = false;
        var heart = panel.AddImage($"Heart {index + 1}", ScreenArt.Heart, new(36), position);
        heart.ReceivesTouches = false;
        return heart;
    }

    void AddRoomButtons(UiRoot canvas)
    {
        var panel = canvas.Rect.AddChild("Rooms", size: new(130, 420), position: new(-18, -18), anchor: new(1, 1));
        house.roomButtons = panel.Add<AN_RoomSelectionPanelGroup>();
        house.roomButtons.panel = panel.Add<UiGroup>();
        house.roomButtons.buttons = [.. Enum.GetValues<RoomState>().Select(room => AddRoomButton(panel, room))];
        panel.Object.IsActive = false;
    }

    static UiButton AddRoomButton(UiRect panel, RoomState room)
    {
        const int ButtonDistance = 130;
        string name = $"To the {room}".ToLowerInvariant();
        Vector2 position = new(0, -ButtonDistance * (int)room);
        var button = panel.AddRoundButton(name, ScreenArt.GetIcon(room), RoomColours.GetColour(room), size: 118, position, new(.5f, 1));
        button.Object.Require("Sign").Require<UiImage>().Rect.Size = new(84);
        return button;
    }

    void AddResetButton(UiRoot canvas)
    {
        house.resetButton = canvas.Rect.AddRoundButton("Another pet", ScreenArt.GetFace(PetType.Bear), Palette.Honey, size: 92,
            new(140, -30), new(0, 1));
        house.resetButton.Object.Require("Sign").Require<UiImage>().Rect.Size = new(74);
        house.resetButton.Object.IsActive = false;
    }

    /// <summary>Adds the inactive prefab of food or a heart, whose copies fly to or around the pet.</summary>
    SceneObject AddFlyingToy(IPrefab toy, float scale) => MakeTemplate(Add(toy, scale: scale).DisableColliders());
}
