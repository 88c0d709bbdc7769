using Mobbi.Effects;
using Toybox.Toys.Sounds;
using Toybox.Toys.Thoughts;
using static Mobbi.AtTheVet.HotelToys;
using static Mobbi.AtTheVet.PickSceneController;

namespace Mobbi.AtTheVet;

/// <summary>Sub-scene of the pet hotel at the vet's: a wooden room at sunset, with five colourful boxes under a roof.</summary>
sealed class HotelScene : SubScene
{
    const float BackWallZ = 4;

    /// <summary>Distance by which a pet sits behind the centre of its box, in units.</summary>
    const float CushionZ = .45f;

    static readonly (AnimalType Type, string Species, bool IsTall)[] animals =
    [
        (AnimalType.Duck, "duck", IsTall: false),
        (AnimalType.Cat, "kitten", IsTall: false),
        (AnimalType.Pug, "pug", IsTall: false),
        (AnimalType.Rabbit, "rabbit", IsTall: false),
        (AnimalType.Panda, "panda", IsTall: false),
        (AnimalType.Sloth, "sloth", IsTall: false),
        (AnimalType.Toucan, "toucan", IsTall: false),
        (AnimalType.YellowBird, "budgie", IsTall: false),
        (AnimalType.WhitePug, "white pug", IsTall: false),
        (AnimalType.BlackCat, "black cat", IsTall: false),
        (AnimalType.Llama, "llama", IsTall: true),
    ];

    static readonly Appearance[] people =
    [
        Characters.Vorsa, Characters.Caspel, Characters.Wrenna, Characters.Zimma, Characters.Pessa, Characters.Korvid,
        Characters.Bellun, Characters.Yuvik, Characters.Fennora, Characters.Ennith, Characters.Brevin,
    ];

    PickSceneController controller = null!;
    AgentBounds floor = null!;

    protected override SoundBook Book => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 6.4f, -19), new(0, 4, -1));
        SetSoundscape("paws_hotel", ambience: "kennel");
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset);
        controller = AddController<PickSceneController>();
        controller.playsIfIdle = true;
        floor = AddAgentBounds(new(0, 0, -2.6f), width: 40, depth: 3.4f);
        AddRoom();
        AddHotel();
        PickPet[] pets = [.. animals.Select(animal => AddPetTemplate(animal.Type, animal.Species, animal.IsTall))];
        controller.shortPets = [.. pets.Where(static pet => !pet.isTall)];
        controller.tallPets = [.. pets.Where(static pet => pet.isTall)];
        controller.distractors = [AddClock(), AddFlowers(), AddRadio()];
        AddPeople();
    }

    void AddRoom()
    {
        WallWindow[] windows =
        [
            new(-7.7f, Width: 4, Height: 3.6f, SillHeight: 4.2f) { Panes = (1, 1) },
            new(7.7f, Width: 4, Height: 3.6f, SillHeight: 4.2f) { Panes = (1, 1) },
        ];
        RoomBackdrop walls = new(Pattern.Boards(new(0xD9A566)), Pattern.Boards(new(0xF0C98C)) with { IsRotated = true })
        {
            WallZ = BackWallZ,
            Windows = windows,
        };
        Add(walls);
        controller.windows.AddRange(windows.SelectMany(window => this.AddCasements(window, BackWallZ, Palette.Milk)));
        foreach (var casement in controller.windows) casement.Add<IdleTimerExempt>();
        controller.windowOpenSound = Audio_AtTheVet.SFX.rem_mobbi_door_open;
        controller.windowCloseSound = Audio_AtTheVet.SFX.rem_mobbi_door_close;
        Add(Toy.RoundRug(new(0xF7DDAE), new(0xEEC98E), radius: 5.4f), new(0, -.04f, -1.6f));
        Scatter(Toy.PottedPlant(Palette.Lagoon), sound: "sfx_leaves_rustle", scale: 1.3f, (-10.4f, 2.9f), (10.4f, 2.9f));
        Scatter(Toy.PetBasket(), sound: "sfx_wood_knock", scale: 1.1f, (-5.9f, 2.2f));
        Scatter(Toy.PetFood(), sound: "sfx_boing_small", scale: 1.2f, (5.7f, 2));
    }

    void AddHotel()
    {
        var hotel = Add<PickPetHotel>(new(0, 0, 1), name: "Pet hotel");
        controller.petHotel = hotel;
        Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Lime, Palette.Blossom, Palette.Plum];
        Vector3 left = new(-BoxWidth, 0, 0);
        Vector3 centre = default;
        Vector3 right = new(BoxWidth, 0, 0);
        Vector3 up = new(0, BoxHeight, 0);
        hotel.configs =
        [
            [left, left + up, centre, centre + up, right],
            [right + up, left, left + up, right, centre],
            [centre, right, centre + up, right + up, left],
        ];
        hotel.petBoxes =
            [.. colours.Select((colour, i) => AddPetBox(hotel.Transform, colour, hotel.configs[0][i], isTall: i == colours.Length - 1))];
        hotel.roof = Add(Roof, new(0, 2 * BoxHeight, 0), parent: hotel.Transform).Transform;
        hotel.particles = AddSmoke();
    }

    ParticleSystem AddSmoke()
    {
        var smoke = Add(ParticleEffect.Smoke, new(0, 2.5f, -.6f)).Require<ParticleSystem>();
        smoke.Loops = false;
        smoke.PlaysOnStart = false;
        smoke.Rate = 0;
        smoke.Bursts.Add(new(0, 24));
        smoke.Shape = EmissionShape.Cone(angle: 80, radius: 3);
        return smoke;
    }

    PickPetBox AddPetBox(Transform hotel, Colour colour, Vector3 position, bool isTall)
    {
        // Distance between the door and each edge of the box, in units.
        const float DoorInset = .15f;
        Vector3 doorSize = new(BoxWidth - 2 * DoorInset, GetBoxHeight(isTall) - 2 * DoorInset, .2f);
        var box = Add(CreateBox(colour, isTall), position, parent: hotel);
        var doorModel = Add(CreateDoor(colour, isTall), new(-BoxWidth / 2 + DoorInset, .16f, -BoxDepth / 2 - .02f), parent: box.Transform,
            name: "Door of a box");
        return box.Add<PickPetBox>(petBox =>
        {
            petBox.isTall = isTall;
            petBox.attachPoint = AddSeat<AttachPoint>("Cushion", new(0, .34f, CushionZ), triggersSit: false, parent: box.Transform);
            doorModel.WithBoxCollider(doorSize, new(BoxWidth / 2 - DoorInset, doorSize.Y / 2, 0));
            petBox.door = doorModel.Add<PickBoxDoor>(door =>
            {
                door.swingingTransform = doorModel.Transform;
                // At this angle, an open door does not hide the pet in the next box.
                door.openRotation = new(0, 95, 0);
            });
        });
    }

    PickPet AddPetTemplate(AnimalType type, string species, bool isTall)
    {
        var toy = Toy.AnimalFigure(species);
        var (min, size) = AnimalCatalogue.GetModel(species).RestBounds;
        float scale = GetPetScale(size, isTall);
        var pet = Add(toy, scale: scale).AddFigure<PickPet>();
        pet.animalType = type;
        pet.isTall = isTall;
        pet.tailDistance = -min.Z * scale;
        pet.collisionHandler = pet.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        pet.collisionHandler.ShouldIgnoreCollisions = true;
        string voice = Pets.GetSoundName(species);
        pet.positiveSound = $"sfx_avet_{voice}_positive";
        pet.negativeSound = $"sfx_avet_{voice}_negative";
        pet.levelOnePicture = new Portrait(toy).CreateTexture();
        pet.levelTwoPicture = new Portrait(toy) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();
        pet.levelThreePicture = new Portrait(toy) { Yaw = 215, Customise = ShowAsSilhouette }.CreateTexture();
        MakeTemplate(pet.Object);
        return pet;
    }

    // Returns the maximum scale of a pet at which no ear or nose sticks out of the closed door of its box.
    static float GetPetScale(Vector3 size, bool isTall)
    {
        const float MaxScale = 1.5f;
        float maxScaleForHeight = (GetBoxHeight(isTall) - .7f) / size.Y;
        float maxScaleForDepth = (BoxDepth / 2 + CushionZ - .15f) / size.Z;
        return MathF.Min(MaxScale, MathF.Min(maxScaleForHeight, maxScaleForDepth));
    }

    static void ShowAsSilhouette(SceneObject pet)
    {
        foreach (var renderer in pet.GetAllInChildren<Renderer>())
        {
            renderer.Properties.Set(Surface.BlendColour, (RgbaColour)new Colour(0x3A3560));
            renderer.Properties.Set(Surface.BlendAmount, 1);
        }
    }

    PickClockDistractor AddClock()
    {
        var clock = Add(HotelToys.Clock, scale: .85f).WithBoxCollider(new(1.9f, 2.2f, .8f), new(0, 1.1f, 0));
        clock.Add<AnalogClock>(face =>
        {
            face.hourHand = AddHand(length: .42f, thickness: .07f);
            face.minuteHand = AddHand(length: .6f, thickness: .05f);
        });
        return MakePropTemplate<PickClockDistractor>(clock);

        Transform AddHand(float length, float thickness)
        {
            var hand = CreateProp("Hand", mesh => mesh.SetPaint(Palette.Poppy).AddTube(thickness, segments: 6, default, new(0, length, 0)));
            return Add(hand, new(0, 1.1f, .3f), parent: clock.Transform).Transform;
        }
    }

    PickFlowerDistractor AddFlowers()
    {
        var pot = Add(Pot).WithBoxCollider(new(1.7f, 2.2f, 1.4f), new(0, 1.1f, 0));
        var flowers = MakePropTemplate<PickFlowerDistractor>(pot);
        flowers.bottomFlower = Add(CreatePetals(Palette.Blossom), new(0, .95f, 0), parent: pot.Transform).Transform;
        flowers.topFlower = Add(CreatePetals(Palette.Plum), new(0, 1.5f, 0), scale: .85f, parent: pot.Transform).Transform;
        return flowers;
    }

    PickRadioDistractor AddRadio()
    {
        var root = Add("Radio");
        Add(Toy.Radio(Palette.Ocean), yaw: 180, scale: .9f, parent: root.Transform);
        var radio = MakePropTemplate<PickRadioDistractor>(root);
        radio.particles = Radios.Notes.Instantiate(root.Transform, new(0, 1.1f, .4f)).Require<ParticleSystem>();
        radio.particles.PlaysOnStart = false;
        return radio;
    }

    static T MakePropTemplate<T>(SceneObject sceneObject) where T : PickProp, new()
    {
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
        var prop = sceneObject.Add<T>();
        MakeTemplate(sceneObject);
        return prop;
    }

    void AddPeople()
    {
        controller.petOwnerTargetPosition = AddMarker("Where owners wait", new(5.8f, 0, -2.4f));
        controller.doctorTargetPosition = AddMarker("Where the vet stands", new(-6.4f, 0, -2));
        var vet = Add(Toy.Person(Characters.Vet), controller.doctorTargetPosition.Position, yaw: FacingCamera);
        controller.doctor = vet.AddFigure<PickDoctor>();
        controller.doctor.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        controller.petOwners = [.. people.Select(AddOwnerTemplate)];
    }

    PickTottle AddOwnerTemplate(Appearance appearance)
    {
        var person = Add(Toy.Person(appearance));
        var owner = person.AddFigure<PickTottle>();
        owner.collisionHandler = person.AddCollisionAvoidance<PickTottleCollisionHandler>(floor);
        owner.petHoldPoint = person.Require(HoldSockets.BothHands).AddChild("Arms for a pet").Add<PickPetHoldPoint>();
        owner.speechBubble = person.AddChild("Wish").AddSpeechBubble<PickSpeechBubble>(width: 3.1f, toTheLeft: true);
        owner.speechBubble.followTarget = person.AddChild("Above the head", new(0, 3.5f, 0)).Transform;
        MakeTemplate(person);
        return owner;
    }
}
