namespace Mobbi.DoctorDoctor;

/// <summary>
/// Waiting room sub-scene: a sunny room with windows to the garden, stools on the left, and a rocking horse and a slide in the middle. The
/// doctor enters from the right.
/// </summary>
sealed class WaitingRoomScene : DoctorSubScene
{
    /// <summary>Z coordinate of the wall between the room and the garden.</summary>
    public const float BackWallZ = 4.6f;

    /// <summary>Y coordinate of the garden terrace behind the windows.</summary>
    public const float TerraceHeight = 4;

    /// <summary>Z coordinate of the aisle at the front of the room, where figures can walk past the furniture.</summary>
    public const float AisleZ = -1.6f;

    WR_SceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 6.7f, -18.4f), new(0, 3.65f, 0), ambience: "clock", tune: null);
        LightingZone.Lighting = LightingPresets.RoomByDay;
        room = AddController<WR_SceneController>();
        AddFloor();
        AddWalls();
        AddOrnaments();
        AddSeats();
        this.AddPlayroom(room);
        var shelf = AddShelf();
        room.bookBrickProp = this.AddBook(shelf.Add(x: -1.35f, y: .8f));
        this.AddDisco(room, shelf);
        this.AddFigures(room);
        this.AddGarden();
    }

    void AddFloor() => Add(new FloorPanel(Pattern.Boards(new(0xF0BC5E))) { BackZ = BackWallZ });

    void AddWalls()
    {
        WallWindow[] windows =
        [
            new(-6.4f, Width: 4.6f, Height: 3.6f, TerraceHeight + .3f) { Panes = (1, 1) },
            new(7.4f, Width: 4.6f, Height: 3.6f, TerraceHeight + .3f) { Panes = (1, 1) },
        ];
        Add(new WallPanel(Pattern.Dots(new(0xF8957E), new(0xFAA892)))
        {
            LowerPattern = Pattern.Plain(new(0xFFF0D8)),
            LowerHeight = 2.8f,
            Windows = windows,
        }, new(0, 0, BackWallZ));
        room.windows.AddRange(windows.SelectMany(window => this.AddCasements(window, BackWallZ, Palette.Milk)));
        AddWallTouchAreas(windows);
    }

    /// <summary>Adds touch areas to the wall beside the windows, so that the player can only touch the pug through a window.</summary>
    void AddWallTouchAreas(WallWindow[] windows)
    {
        const float HalfWidth = 20;
        const float Height = 16;
        float left = -HalfWidth;
        foreach (var window in windows)
        {
            AddTouchArea(left, window.X - window.Width / 2);
            left = window.X + window.Width / 2;
        }
        AddTouchArea(left, HalfWidth);

        void AddTouchArea(float from, float to) =>
            Add("Wall touch area", new((from + to) / 2, Height / 2, BackWallZ))
                .WithBoxCollider(new(to - from, Height, .2f), isTrigger: true).Add<SwipeSurface>();
    }

    void AddOrnaments()
    {
        Add(Toy.WallClock(Palette.Ocean), new(3.6f, 7.2f, BackWallZ - .1f)).Add<WR_Clock>();
        Add(Toy.Abacus(), new(8.6f, 0, 3.7f), scale: 1.3f).Add<WR_Abacus>();
        AddTappableToy(Toy.PottedPlant(Palette.Lagoon), new(-10.4f, 0, 3.6f), sound: "sfx_leaves_rustle", scale: 1.6f);
        AddTappableToy(Toy.ToyChest(), new(11.4f, 0, 3.5f), sound: "sfx_wood_knock");
        AddPoster();
    }

    void AddPoster()
    {
        const float Width = 1.9f;
        const float Height = 2.2f;
        var poster = AddModel("Poster", static mesh => mesh.SetPaint(Palette.Sky)
            .AddBox(0, 0, 0, new(Width, Height, .12f), edgeRadius: .05f), new(-2.8f, 7, BackWallZ - .1f));
        poster.AddChild("Dog", new(0, 0, -.1f)).Add<SpriteRenderer>(static dog =>
        {
            dog.Texture = SvgPictures.Render(Toy.Animal("dog"));
            dog.Size = new(1.8f);
        });
        poster.WithBoxCollider(new(Width, Height, .3f)).Add<WR_TappablePoster>();
    }

    void AddSeats()
    {
        var places = Add<WaitingPlaces>();
        room.Places = places;
        places.StoolAttachPoints =
        [
            AddStool<AttachPoint>(new(-5.9f, 0, 2.7f), Palette.Plum, yaw: 170),
            AddStool<AttachPoint>(new(-7.9f, 0, 2.2f), Palette.Lagoon, yaw: 160),
        ];
        places.standPositions =
        [
            Add<StandingPlace>(new Vector3(-4.6f, 0, -.6f)),
            Add<StandingPlace>(new Vector3(-2.9f, 0, 1.6f)),
        ];
    }

    /// <summary>Adds the shelf for the book and the radio, and returns its position.</summary>
    Vector3 AddShelf()
    {
        Vector3 position = new(.3f, 5.2f, BackWallZ - .5f);
        AddModel("Shelf",
            static mesh => mesh.SetPaint(Palette.Milk).AddStandingBox(0, -.2f, 0, new(4, .2f, 1.1f), edgeRadius: .08f), position);
        return position;
    }
}
