using Toybox.Toys.Sounds;

namespace Mobbi.AtTheVet;

/// <summary>Pet hotel sub-scene at the vet's: a wooden room at sunset, with five colourful boxes under a roof.</summary>
sealed class HotelScene : SubScene
{
    const float BackWallZ = 4;

    PickSceneController controller = null!;

    protected override SoundBook SoundBook => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 6.4f, -19), new(0, 4, -1));
        SetSoundscape("paws_hotel", ambience: "kennel");
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset);
        controller = AddController<PickSceneController>();
        controller.playsIfIdle = true;
        var floor = AddAgentBounds(new(0, 0, -2.6f), width: 40, depth: 3.4f);
        AddRoom();
        controller.petHotel = new HotelBoxes(this).Build();
        var pets = new PetPrefabs(this, floor).Build();
        controller.shortPets = [.. pets.Where(static pet => !pet.isTall)];
        controller.tallPets = [.. pets.Where(static pet => pet.isTall)];
        controller.distractors = new DistractorPrefabs(this).Build();
        new HotelPeople(this, controller, floor).Build();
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
}
