namespace Mobbi.HomeSweetHome;

/// <summary>Builds the bedroom of the tall house, where the daughter reads to her dog.</summary>
sealed class Bedroom(SubScene scene, Storey storey)
{
    static readonly Colour pink = new(0xF7B9CC);

    public void Build()
    {
        using var _ = storey.Enter();
        var room = storey.AddRoom("Bedroom", Toy.Person(Family.Daughter), RoomsToys.CreateStorey(pink));
        scene.AddWallAndFloor(
            Pattern.Dots(pink, pink.Mix(Palette.Milk, .5f)),
            Pattern.Boards(new(0xF3A3BC)) with { IsRotated = true },
            Pattern.Boards(new(0xE0AE78)),
            new WallWindow(-.4f, Width: 3.4f, Height: 3.2f, SillHeight: 4.5f) { Panes = (1, 1), Curtains = Palette.Plum });
        AddRugAndBed();

        var girl = AddGirl(room);
        girl.book = AddStoryBook(room, girl);
        AddTeddyBear(room);
        AddChestOfDrawers();
        AddPictureAndLamp();
        var radio = AddRadio(room);
        room.mainProp = radio;
        var dog = AddDog(room);

        room.Entered += dog.GoToSleepOnCouch;
        room.Exited += radio.Stop;
        // Stops the snoring and reading when the camera leaves the room.
        room.Exited += dog.StopAllTasks;
        room.Exited += girl.StopAllTasks;
        room.Exited += dog.WakeUp;
        room.Exited += girl.ReleaseBook;
    }

    void AddRugAndBed()
    {
        scene.Add(Toy.RoundRug(Palette.Plum, Palette.Milk), new(0, .01f, -.4f), scale: 1.3f).DisableColliders();
        scene.Add(Toy.Bed(Palette.Plum, Palette.Honey, Palette.Milk), new(-2.7f, 0, 1.3f), scale: .72f)
            .AddTapResponse(sound: "sfx_boing_small");
    }

    void AddPictureAndLamp()
    {
        scene.Add(Toy.Picture(PictureMotif.Boat), new(2.1f, 3, RoomWalls.BackZ - .1f), scale: 1.2f)
            .AddTappableEffect<TappableEffect>(SFX.default_splash, new(0, 0, -.4f), ParticleEffect.Splash);
        scene.Add(Toy.TableLamp(Palette.Honey), new(-3.75f, 0, .35f), scale: 1.6f)
            .AddTappableEffect<TappableEffect>(SFX.hh_brick_starlight, new(0, 1.5f, -.3f), BurstEffects.Glitter);
    }

    Wrenna_ROOM AddGirl(CameraIntrestPoint_ROOM bedroom)
    {
        var girl = storey.AddResident<Wrenna_ROOM>(bedroom, Family.Daughter, -.6f, yaw: 175);
        girl.hands = girl.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        girl.besideBed = scene.AddMarker("Bedside position", new(-1.1f, 0, Storey.DragZ));
        var bed = scene.AddAttachPoint<AttachPoint>("Bed attach point", new(-2.6f, .5f, .85f));
        girl.AddAttachPoint(bed);
        return girl;
    }

    Book_ROOM AddStoryBook(CameraIntrestPoint_ROOM bedroom, Wrenna_ROOM reader)
    {
        // The table is high, so that no figure hides the book.
        scene.Add(Toy.BedsideTable(), new(1.25f, 0, .65f), scale: .9f);
        var storyBook = new InteractiveToy("Story book", static sceneObject =>
        {
            // The book is held below the reader's face. The star on its cover faces the listeners.
            Toy.Book(Palette.Lagoon).Instantiate(sceneObject.Transform, new(0, -1, 0), yaw: 180).DisableColliders();
            sceneObject.AddTouchArea(new Vector3(1.5f, 1.7f, .6f), new(0, -.3f, 0));
        });
        return storey.AddProp<Book_ROOM>(
            bedroom, storyBook, new(1.25f, 1.42f, .55f), yaw: 180, scale: .8f, configure: book => book.girl = reader);
    }

    void AddTeddyBear(CameraIntrestPoint_ROOM bedroom)
    {
        var teddyBear = new InteractiveToy("Teddy bear", static sceneObject =>
        {
            // The bear is small and held low, so that it does not hide the girl's face.
            Toy.TeddyBear().Instantiate(sceneObject.Transform, new(0, -1.35f, 0), yaw: 180).DisableColliders();
            sceneObject.AddTouchArea(new Vector3(1.6f, 2, 1.2f), new(0, -.4f, 0));
        });
        const float Height = .53f;
        storey.AddProp<RoomProp>(bedroom, teddyBear, new(-1.9f, Height, Storey.DragZ), yaw: 180, scale: .78f,
            configure: static bear => bear.groundLevel += Height);
    }

    void AddChestOfDrawers()
    {
        var chest = scene.Add(Toy.ChestOfDrawers(Palette.Lagoon, Palette.Milk, count: 2), new(3.2f, 0, 1.4f));
        var drawerEffect = chest.AddTappableEffect<TappableEffect>(SFX.hh_drawer_stars, new(0, 2, -1.2f), ParticleEffect.Stars);
        drawerEffect.drawer = chest.GetOrAddJointHandle(Joint.Boom);
        drawerEffect.maxOpenZ = -1.5f;
    }

    Radio_ROOM AddRadio(CameraIntrestPoint_ROOM bedroom)
    {
        var radio = storey.AddProp<Radio_ROOM>(bedroom, Toy.Radio(Palette.Poppy), new(3.2f, 1.42f, 1.3f), scale: 1.15f);
        Storey.AddTapInput(radio.Object);
        radio.animator = radio.Add<Animator>(static animator => animator.Controller = Radios.Controller);
        radio.radioNotes = scene.AddBurst(Radios.Notes, new(0, 1.2f, 0), radio.Transform, scale: .8f);
        return radio;
    }

    Pug_ROOM AddDog(CameraIntrestPoint_ROOM bedroom)
    {
        Vector3 cushionPosition = new(1.95f, 0, -.35f);
        scene.Add(Toy.Cushion(Palette.Honey), cushionPosition, scale: 1.7f).DisableColliders();
        var dog = storey.AddPet<Pug_ROOM>(bedroom, "pug", new(.75f, 0, Storey.DragZ));
        dog.couchTransform = scene.AddMarker("Dog cushion position", cushionPosition with { Y = .22f }, yaw: 200);
        dog.sleepingParticles = scene.AddBurst(Snoring.SleepLetters, new(0, 1.9f, 0), dog.Transform, scale: .8f);
        return dog;
    }
}
