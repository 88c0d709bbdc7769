namespace Mobbi.PlayHouse;

/// <summary>Playroom sub-scene, with a couch on the left, a rocking horse in the middle and a slide on the right.</summary>
sealed class PlayroomScene : HouseRoom
{
    /// <summary>Z coordinate of the playroom's back wall.</summary>
    const float BackWallZ = 1.1f;

    PlayroomController room = null!;

    protected override void Build()
    {
        SetUpView();
        AddWalls();

        room = AddController<PlayroomController>();
        room.aSource = AddSoundSource("Sounds");
        room.HorizontalRange = new(Left: -4.1f, Right: 3.9f);
        AddCouch();
        new SlidePrefab(this, room).Build();
        RockingHorsePrefab.AddTo(this, room);
        new PlayroomKidPrefabs(this, room).Build();
        var chest = AddFurniture("Chest", PlayroomModels.Tallboy, new(.65f, 0, BackWallZ - .45f));
        new BalloonDrawerPrefab(this, room).Build(chest);
        room.radio = new DiscoRadioPrefab(this, room).Build(position: chest.Transform.Position.Add(y: 1.76f));
        room.playroomGuitar = AddGuitar();
        AddBackgroundMusic(room.radio.aSourceLoop, room.playroomGuitar.aSource);
        AddOrnaments();
    }

    void SetUpView()
    {
        LookFrom(new(Position: new(-.2f, 4.15f, -11.25f), Pivot: new(-.2f, 1.86f, -1.3f)));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Golden);
        ViewSettings.ambientLoop = HouseSounds.GetClip("ambience_house_loop");
    }

    void AddWalls() =>
        Add(new RoomBackdrop(Pattern.Boards(new(0xE8B878)), Pattern.Stripes(new(0xFAB8A0), new(0xFCE4A8)))
        {
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Plain(new(0xFFF2DA)),
            LowerHeight = 2.6f,
            Windows = [new(-7.4f, Width: 4.4f, Height: 3.6f, SillHeight: 4.4f) { Curtains = Palette.Sky }],
        });

    void AddCouch()
    {
        const float X = -3.5f;
        const float Z = .1f;
        const float Size = 1.1f;
        const float SeatSpacing = .86f;
        var couch = AddOrnament(Toy.Sofa(Palette.Plum, Palette.Honey, seats: 3), new(X, 0, Z), sound: "boing", scale: Size);
        couch.WithBoxes((new(6.2f, .84f, 2.1f), new(0, .42f, 0)), (new(5.9f, 2.1f, .5f), new(0, 1.05f, .95f)));
        room.bounceCheckMarkers = [AddCouchSeat(-1), AddCouchSeat(0), AddCouchSeat(1)];

        SnapMarker AddCouchSeat(int column)
        {
            Vector3 position = new(X + column * SeatSpacing * Size, .43f * Size, Z - .22f);
            var peg = AddSnapPeg<BaseSnapPeg>("Couch seat", position, 180 + column * 8);
            return peg.Add<SnapMarker>(marker => marker.SnapPeg = peg);
        }
    }

    PlayroomGuitar AddGuitar()
    {
        var sceneObject = AddGuitarProp(Palette.Poppy, new(-4.15f, .33f, -1.85f), lean: -10);
        var guitar = sceneObject.Add<PlayroomGuitar>();
        guitar.room = room;
        guitar.origin = Add("Guitar home point", sceneObject.Transform.Position, sceneObject.Transform.EulerAngles).Transform;
        guitar.floorLevel = sceneObject.Transform.Position.Y;
        guitar.aSource = AddInstrument("Guitar tune", tune: "mus_strumming_loop");
        return guitar;
    }

    void AddOrnaments()
    {
        AddRug(Toy.RoundRug(Palette.Lagoon, Palette.Sky), new(-.7f, 0, -1.8f), scale: 1.55f);
        AddOrnament(Toy.Bunting(width: 9), new(3.1f, 4.35f, BackWallZ - .15f), sound: "flutter");
        AddOrnament(Toy.BeanBag(Palette.Honey), new(-4.3f, 0, -1.3f), sound: "cloth", scale: .7f);
        AddOrnament(Toy.Picture(PictureMotif.Hills), new(-.9f, 2.35f, BackWallZ - .08f), sound: "knock");
        AddOrnament(Toy.StackingRings(), new(-.6f, 0, BackWallZ - .4f), sound: "rattle");
        AddOrnament(Toy.Drum(), new(5.4f, 0, .3f), sound: "drum");
        AddOrnament(Toy.FloorLamp(), new(-6.2f, 0, .5f), sound: "switch", scale: 1.2f);
    }
}
