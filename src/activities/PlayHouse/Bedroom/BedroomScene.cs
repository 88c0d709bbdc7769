using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>
/// Bedroom sub-scene, with a bed, a stool and a toy house. Night and day alternate between visits, and the pug comes by day.
/// </summary>
sealed class BedroomScene : HouseRoom
{
    /// <summary>Z coordinate of the bedroom's back wall.</summary>
    const float BackWallZ = 1.9f;

    /// <summary>Z coordinate where characters stand and are dragged in the bedroom.</summary>
    const float AisleZ = -1.7f;

    static readonly Model nightstand = HouseModels.CreateChest(drawerY: .42f, Palette.Sky);

    BedroomController room = null!;

    protected override void Build()
    {
        room = AddController<BedroomController>();
        room.IsDay = BedroomController.AdvanceTimeSetting() == TimeSetting.Day;
        room.Dimensions = new(-3.9f, 3.4f);
        LookFrom(new(new(-.3f, 4, -9.65f), new(-.3f, 1.7f, 0)));
        AddWalls();
        room.audio = AddAudio();
        AddCharactersAndProps();
        AddNightstand();
        AddAlarmClock();
        NightLightPrefab.AddTo(this, room);
        Arrived += PreloadClips;
    }

    void AddWalls()
    {
        LightingZone.Lighting = room.IsDay
            ? LightingPresets.RoomByDay.WithSky(LightingPresets.Morning)
            : LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .22f);
        ViewSettings.ambientLoop = GetClip(room.IsDay ? "ambience_loop" : "ambience_night_loop");
        Add(new RoomBackdrop(Pattern.Boards(new(0xC89868)), Pattern.Dots(new(0xA8B4E8), new(0xBCC6F0)))
        {
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Boards(new(0x8894D0)) with { IsRotated = true, SecondColour = new(0x94A0D8) },
            LowerHeight = 2.8f,
            View = Skyline.Hills() with { Height = .35f },
            Windows = [new(1.6f, Width: 3.8f, Height: 3.8f, SillHeight: 4.4f) { Curtains = Palette.Honey, IsArched = true }],
        });
        room.currentSky = Add(room.IsDay ? Toy.Sun() : Toy.Moon(), new(1.2f, 3, BackWallZ + 1.5f), scale: .42f);
        AddRug(Toy.RoundRug(Palette.Plum, Palette.Blossom), new(.4f, 0, -1), scale: 1.5f);
        AddOrnament(Toy.Picture(PictureMotif.Boat), new(-3.2f, 2.8f, BackWallZ - .08f), sound: "knock");
        AddOrnament(Toy.Bookcase(), new(-5.6f, 0, BackWallZ - .4f), sound: "page");
        AddOrnament(Toy.ToyTrain(), new(3.6f, 0, -1.35f), sound: "choo", yaw: -20, scale: .8f);
    }

    BedroomAudio AddAudio()
    {
        var audio = Add<BedroomAudio>();
        audio.oneShotAudio = AddSoundSource("Sounds");
        audio.guitarAudio = AddInstrument("Guitar tune");
        audio.guitarAudio.Volume = 0;
        audio.bgMusicAudio = AddSoundSource("Night music", room.IsDay ? null : "mus_goodnight_loop", volume: 0);
        audio.readingAudio = AddSoundSource("Story");
        audio.snoringAudio = AddSoundSource("Snoring", loop: "vo_kid_snore_loop", volume: 0);
        return audio;
    }

    void AddCharactersAndProps()
    {
        var characterPrefabs = new BedroomCharacterPrefabs(this, room, AisleZ);
        var propPrefabs = new BedroomPropPrefabs(this, room, AisleZ);
        var bed = new BedPrefab(this, room).Build();
        var toyHousePeg = new ToyHousePrefab(this, room).Build();
        room.stoolPeg = AddStool();
        room.kid = characterPrefabs.AddKid(bed);
        room.kid.AddSnapPegs([bed.childPeg, room.stoolPeg, toyHousePeg]);
        room.Parent = room.IsDay ? null : characterPrefabs.AddRandomParent();
        room.Parent?.AddSnapPegs([bed.adultPeg, room.stoolPeg]);
        room.pug = characterPrefabs.AddPug();
        room.pug.AddSnapPegs([bed.blanket.bearAndPugPeg, room.stoolPeg, toyHousePeg]);
        propPrefabs.AddTeddy().draggable.AddSnapPegs([bed.blanket.bearAndPugPeg, room.stoolPeg, toyHousePeg]);
        room.bedroomGuitar = propPrefabs.AddGuitar();
        room.storyBook = propPrefabs.AddStoryBook();
    }

    StoolSnapPeg AddStool()
    {
        var stool = AddOrnament(Toy.Stool(Palette.Poppy), new(.2f, 0, .35f), sound: "creak", scale: 1.2f).Add<BedroomStool>();
        stool.room = room;
        stool.peg = AddSnapPeg<StoolSnapPeg>("Stool seat", new(.2f, .5f, .3f), yaw: 205);
        return stool.peg;
    }

    void AddNightstand()
    {
        var stand = AddFurniture("Nightstand", nightstand, new(-4.25f, 0, -.05f), yaw: -12)
            .WithBoxCollider(new(1.15f, 1, .8f), new(0, .5f, 0));
        var drawer = stand.Add<BedroomDrawer>();
        drawer.room = room;
        drawer.drawer = stand.AddDrawer(new(0, .42f, -.38f), Palette.Honey);
        drawer.confetti = Add(ParticleEffect.Confetti, new(-4.1f, .8f, -.85f)).Require<ParticleSystem>();
        drawer.confettiAudio = GetClipVariants("confetti");
    }

    void AddAlarmClock()
    {
        var sceneObject = Add(Toy.AlarmClock(Palette.Poppy), new(-4.1f, 1.03f, -.05f), yaw: -12, scale: .9f, name: "Alarm clock");
        var clock = sceneObject.Add<BedroomClock>();
        clock.room = room;
        clock.renderer = sceneObject.Require<Renderer>();
        clock.clockAudio = GetClip("alarm");
        room.clock = clock;
    }

    void PreloadClips()
    {
        var clips = room.kid.yawnClips;
        if (room.Parent is { } parent) clips = [.. clips, parent.readingClip, .. parent.yawnClips];
        Preload(clips);
    }
}
