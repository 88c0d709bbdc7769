using Toybox.Toys.Thoughts;
using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>
/// Sub-scene of the bedroom, with a bed, a stool and a toy house. Night and day alternate between visits, and the pug comes by day.
/// </summary>
sealed class BedroomScene : HouseRoom
{
    /// <summary>Z coordinate of the bedroom's back wall.</summary>
    const float BackWallZ = 1.9f;

    /// <summary>Z coordinate at which characters stand and are dragged in the bedroom.</summary>
    const float AisleZ = -1.7f;

    const float MattressHeight = .58f;
    const float BedYaw = 122;

    static readonly (string Animal, string Sound)[] dreams =
    [
        ("unicorn", "unicorn"), ("whale", "whale"), ("sheep", "sheep"), ("baby elephant", "elephant"), ("owl", "owl"), ("kitten", "kitten"),
    ];

    BedroomController room = null!;

    protected override void Build()
    {
        room = AddController<BedroomController>();
        room.IsDay = BedroomController.AdvanceTimeSetting() == TimeSetting.Day;
        room.Dimensions = new(-3.9f, 3.4f);
        LookFrom(new(new(-.3f, 4, -9.65f), new(-.3f, 1.7f, 0)));
        AddWalls();
        room.audio = AddAudio();
        var bed = AddBed();
        var toyHousePeg = AddToyHouse();
        room.stoolPeg = AddStool();
        room.kid = AddKid(bed);
        room.kid.AddSnapPegs([bed.childPeg, room.stoolPeg, toyHousePeg]);
        room.Parent = room.IsDay ? null : AddRandomParent();
        room.Parent?.AddSnapPegs([bed.adultPeg, room.stoolPeg]);
        room.pug = AddPug();
        room.pug.AddSnapPegs([bed.blanket.bearAndPugPeg, room.stoolPeg, toyHousePeg]);
        AddTeddy().draggable.AddSnapPegs([bed.blanket.bearAndPugPeg, room.stoolPeg, toyHousePeg]);
        AddGuitar();
        AddStoryBook();
        AddNightstand();
        AddAlarmClock();
        AddNightLight();
        Arrived += PreloadClips;
    }

    void PreloadClips()
    {
        SoundClip[] clips = room.kid.yawnClips;
        if (room.Parent is { } parent) clips = [.. clips, parent.readingClip, .. parent.yawnClips];
        HouseSounds.Preload(clips);
    }

    void AddWalls()
    {
        LightingZone.Lighting = room.IsDay
            ? LightingPresets.RoomByDay.WithSky(LightingPresets.Morning)
            : LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .22f);
        ViewSettings.ambientLoop = HouseSounds.GetClip(room.IsDay ? "ambience_loop" : "ambience_night_loop");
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
        AddOrnament(Toy.Picture(motif: 1), new(-3.2f, 2.8f, BackWallZ - .08f), sound: "knock");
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

    BedroomBed AddBed()
    {
        var frame = AddFurniture("Bed", BedroomModels.BedFrame, new(-2.2f, 0, .35f), BedYaw)
            .WithBoxCollider(new(1.7f, .7f, 2.9f), new(0, .35f, 0));
        // Collider of the headboard.
        frame.AddTouchArea(new Vector3(1.7f, 1.45f, .2f), new(0, .72f, -1.42f));
        var springs = frame.AddChild("Springs").WithBoxCollider(new(2, .1f, 2.9f), new(0, MattressHeight - .05f, 0));
        springs.Layer = BedroomKid.BedLayer;
        var mattress = frame.AddChild("Mattress", new(0, MattressHeight, 0)).WithModel(BedroomModels.Mattress);
        var blanket = AddBlanket(mattress);
        room.blanket = blanket;

        var bed = frame.WithRattle("creak").Add<BedroomBed>();
        bed.room = room;
        bed.blanket = blanket;
        bed.meshTransform = mattress.Transform;
        AddBedPegs(bed, blanket);
        return bed;
    }

    void AddBedPegs(BedroomBed bed, Blanket blanket)
    {
        bed.childPeg = AddBedPeg("Kid's place", new(0, MattressHeight, -.05f), BedYaw);
        bed.adultPeg = AddBedPeg("Edge of the bed", new(.6f, MattressHeight + .15f, 1.2f), yaw: 195);
        blanket.bearAndPugPeg = AddBedPeg("Foot of the bed", new(0, MattressHeight + .32f, .95f), yaw: 190);
        bed.childPeg.nearbyPegs = [bed.adultPeg];
        blanket.bearAndPugPeg.nearbyPegs = [bed.adultPeg];
        bed.adultPeg.nearbyPegs = [bed.childPeg, blanket.bearAndPugPeg];

        BedSnapPeg AddBedPeg(string name, Vector3 position, float yaw)
        {
            var peg = AddSnapPeg<BedSnapPeg>(name, bed.Transform.PointToWorld(position), yaw);
            peg.blanket = blanket;
            // A character hops onto the peg when the player drops it anywhere on the peg's parent.
            peg.Transform.Parent = bed.Transform;
            return peg;
        }
    }

    static Blanket AddBlanket(SceneObject mattress)
    {
        var sceneObject = mattress.AddChild("Blanket", new(0, 0, 1.34f));
        var blanket = sceneObject.Add<Blanket>();
        blanket.cloth = sceneObject.AddChild("Cloth").WithModel(Quilt.Cloth).Transform;
        blanket.hem = sceneObject.AddChild("Hem").WithModel(Quilt.Hem).Transform;
        return blanket;
    }

    StoolSnapPeg AddStool()
    {
        var stool = AddOrnament(Toy.Stool(Palette.Poppy), new(.2f, 0, .35f), sound: "creak", scale: 1.2f).Add<BedroomStool>();
        stool.room = room;
        stool.peg = AddSnapPeg<StoolSnapPeg>("Seat of the stool", new(.2f, .5f, .3f), yaw: 205);
        return stool.peg;
    }

    /// <summary>Adds the toy house with its door. Returns the peg inside the toy house.</summary>
    PlayhouseSnapPeg AddToyHouse()
    {
        // The collider only covers the back wall, so that a character inside can be touched. It extends below the floor, so that it covers
        // the threshold in the camera's view.
        var house = AddFurniture("Toy house", ToyHouse.House, new(2.85f, 0, .3f), yaw: 10)
            .WithBoxCollider(new(1.9f, 2.6f, .08f), new(0, .7f, 1.25f));
        var pegPosition = house.Transform.PointToWorld(new(0, 0, .5f));
        var peg = AddSnapPeg<PlayhouseSnapPeg>("Inside the toy house", pegPosition, yaw: 190, isSeat: false);
        peg.Transform.Parent = house.Transform;
        AddToyHouseDoor(house, peg);
        return peg;
    }

    void AddToyHouseDoor(SceneObject house, PlayhouseSnapPeg pegBehindDoor)
    {
        var sceneObject = house.AddChild("Toy house door", new(-ToyHouse.DoorWidth / 2, 0, -.08f)).WithModel(ToyHouse.Door)
            .WithBoxCollider(new(ToyHouse.DoorWidth, ToyHouse.DoorHeight, .16f), new(ToyHouse.DoorWidth / 2, .98f, 0));
        sceneObject.Add<IdleTimerExempt>();
        var door = sceneObject.Add<MiniPlayhouseDoor>();
        door.room = room;
        door.draggable = sceneObject.Add<DraggableItem>();
        door.snapPegs = [pegBehindDoor];
        door.openClip = HouseSounds.GetClip("door_open");
        door.closeClip = HouseSounds.GetClip("door_close");
    }

    T AddCharacter<T>(Appearance appearance, string name, Vector3 position, string tune) where T : BedroomCharacter, new()
    {
        var character = AddPerson<T>(appearance, position, name: name);
        character.room = room;
        character.dragZ = AisleZ;
        character.guitarHolder = AddGuitarHolder(character);
        character.guitarClip = HouseSounds.GetClip(tune);
        character.surpriseClip = GetVoiceClips(appearance, "gasp")[0];
        character.yawnClips = GetVoiceClips(appearance, "yawn");
        return character;
    }

    BedroomKid AddKid(BedroomBed bed)
    {
        var appearance = room.IsDay ? Family.Daughter : Family.DaughterInPyjamas;
        var kid = AddCharacter<BedroomKid>(appearance, "Kid", new(-3, 0, AisleZ), room.IsDay ? "mus_strumming_loop" : "mus_drowsy_loop");
        kid.Object.AddFaceCollider();
        kid.bed = bed;
        kid.yawnFocusPoint = AddMarker("Ceiling", new(-1, 5, -4));
        kid.greetingClip = GetVoiceClips(appearance, "chat")[0];
        kid.yayClip = GetVoiceClips(appearance, "cheer")[0];
        kid.excitedClip = GetVoiceClips(appearance, "whee")[0];
        kid.exhaleClip = GetVoiceClips(appearance, "relief")[0];
        kid.laughClips = GetVoiceClips(appearance, "laugh");
        kid.bounceClip = HouseSounds.GetClip("boing");
        kid.dreamSequence = AddDreamBubble();
        return kid;
    }

    BedroomDreamSequence AddDreamBubble()
    {
        var dream = Add("Dream", new(-2.8f, 1.75f, .2f)).AddThoughtBubble<BedroomDreamSequence>(width: 2.3f, cloudOffset: new(.4f, 1.3f));
        dream.Add<IdleTimerExempt>();
        dream.room = room;
        foreach (var (animal, sound) in dreams)
        {
            var picture = new Portrait(Toy.Animal(animal)).CreateTexture();
            dream.transitionClips.Add(picture, HouseSounds.GetClip(sound));
        }
        dream.dreamImages = [.. dream.transitionClips.Keys];
        return dream;
    }

    BedroomAdult AddRandomParent() => GameRandom.Happens(.5f)
        ? AddParent(Family.Mom, story: "parent_story_loop")
        : AddParent(Family.Dad, story: "story_loop");

    BedroomAdult AddParent(Appearance appearance, string story)
    {
        var parent = AddCharacter<BedroomAdult>(appearance, "Parent", room.stoolPeg.Transform.Position, "mus_cradle_loop");
        parent.BookAttachPoint = AddChestAnchor(parent, "Book holder", new(0, .58f, .95f), new(28, 0, 0));
        parent.readingClip = GetClipVariants(story)[0];
        return parent;
    }

    BedroomPug AddPug()
    {
        room.pugTargetPosition = AddMarker("Pug's place", new(.9f, 0, AisleZ - .3f), yaw: 220);
        var pug = AddPugFigure<BedroomPug>(room.pugTargetPosition.Position, yaw: 220);
        pug.Object.IsActive = false;
        pug.room = room;
        pug.barkClip = HouseSounds.GetClip("pug_bark");
        pug.gruntPickUpClip = HouseSounds.GetClip("pug_sniff");
        pug.gruntClip = pug.gruntPickUpClip;
        pug.whimperClips = GetClipVariants("pug_whine");
        return pug;
    }

    static DraggableItem AddDraggable(SceneObject sceneObject, float z)
    {
        var item = sceneObject.Add<DraggableItem>();
        item.draggingPlane = new(0, 0, z);
        item.dragRotation = new(0, 180, 0);
        item.snappingDistance = .11f;
        return item;
    }

    BedroomTeddy AddTeddy()
    {
        var toy = Add(Toy.Animal("teddy"), new(2.2f, 0, AisleZ), yaw: 200, scale: .9f, name: "Teddy");
        toy.Add<IdleTimerExempt>();
        var teddy = toy.Add<BedroomTeddy>();
        teddy.room = room;
        teddy.bearAnimator = toy.Require<Animator>();
        teddy.bearAnimator.Controller = HouseAnimators.Person;
        teddy.draggable = AddDraggable(toy, AisleZ);
        teddy.draggable.snapHole = toy.AddChild("Hole").Add<BaseSnapHole>();
        teddy.draggable.snappableItem = teddy;
        teddy.clickClip = HouseSounds.GetClip("click");
        teddy.unclickClip = HouseSounds.GetClip("unclick");
        teddy.bounceClip = HouseSounds.GetClip("boing");
        teddy.dropClips = GetClipVariants("land");
        teddy.growlClips = GetClipVariants("teddy");
        return teddy;
    }

    void AddGuitar()
    {
        var guitar = AddGuitarProp(Palette.Carrot, new(1, .33f, -.45f), lean: -12);
        room.bedroomGuitar = AddProp<BedroomGuitar, IGuitarist>(guitar);
        room.bedroomGuitar.tapClips = GetClipVariants("strum");
    }

    void AddStoryBook()
    {
        var sceneObject = Add("Story book", new(-.5f, .38f, -1.35f), new(-14, 190, 0));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.WithBoxCollider(new(1.4f, 1.6f, .6f), default);
        sceneObject.Add<IdleTimerExempt>();
        var book = AddProp<BedroomStoryBook, BedroomAdult>(sceneObject);
        book.closedModel = sceneObject.AddChild("Shut", new(0, -.76f, 0), new(0, 180, 0), scale: 1.15f)
            .WithModel(Toy.Book(Palette.Poppy).Model!);
        book.openModel = sceneObject.AddChild("Open", scale: .85f).WithModel(BedroomModels.OpenBook);
        book.SetOpen(false);
        room.storyBook = book;
    }

    T AddProp<T, THolder>(SceneObject sceneObject) where T : BedroomProp<THolder>, new() where THolder : class
    {
        var prop = sceneObject.Add<T>();
        prop.room = room;
        prop.draggable = AddDraggable(sceneObject, AisleZ - .6f);
        prop.floorLevel = sceneObject.Transform.Position.Y;
        var home = Add($"Place of the {sceneObject.Name}", sceneObject.Transform.Position, sceneObject.Transform.EulerAngles);
        prop.homePoint = home.Transform;
        return prop;
    }

    void AddNightstand()
    {
        var stand = AddFurniture("Nightstand", BedroomModels.Nightstand, new(-4.25f, 0, -.05f), yaw: -12)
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
        clock.clockAudio = HouseSounds.GetClip("alarm");
        room.clock = clock;
    }

    void AddNightLight()
    {
        var lamp = AddFurniture("Night light", BedroomModels.NightLight, new(-.7f, 3.75f, -.9f)).WithBoxCollider(new(1), default);
        lamp.Require<Renderer>().Role = RenderRole.Wall;
        var light = lamp.Add<BedroomLight>();
        room.hangingLight = light;
        light.room = room;
        light.projector = lamp.Add<Projector>(static projector => projector.ProjectsStars = true);
        light.brightness = .8f;
        light.shine = lamp.AddChild("Stars").WithModel(BedroomModels.NightLightStars);
        light.shine.Require<Renderer>().Role = RenderRole.Wall;
        light.shine.Add<Glow>(static glow =>
        {
            glow.Radius = 1.2f;
            glow.Range = 8;
        });
        light.lightOnClip = HouseSounds.GetClip("switch_on");
        light.lightOffClip = HouseSounds.GetClip("switch_off");
    }
}
