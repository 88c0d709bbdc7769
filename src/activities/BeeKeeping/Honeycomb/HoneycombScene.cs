using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Sub-scene inside the beehive: a wall of amber honeycomb cells, backlit by the sun. Cards cover some of the cells, and the queen bee
/// lives in another one.
/// </summary>
sealed class HoneycombScene : SubScene
{
    const float Height = 3.5f;

    SceneController_PAIR controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByDay, .55f) with { Vignette = .5f };
        LookFrom(new(0, Height, -12), new(0, Height, 0));
        SetSoundscape("amber", ambience: "hive");
        controller = AddController<SceneController_PAIR>();
        controller.confetti = AddConfettiCannons();
        controller.grid = Add<HoneycombHexGridMaker>(name: "Board");
        AddCells();
        AddHoney();
        AddQueen();
        controller.grid.table = AddCanvas("Card table", new(1280, 720)).Rect.Add<CardTable>();
        controller.grid.sprites = [.. CreatePictures()];
    }

    // Adds enough honeycomb cells for the widest and the tallest screen.
    void AddCells()
    {
        const float Radius = CombModels.CellRadius;
        float width = Radius * MathF.Sqrt(3);
        List<Vector2> cells = [];
        for (int row = -4; row <= 4; row++)
            for (int column = -6; column <= 6; column++)
            {
                float rowOffset = row % 2 == 0 ? 0 : .5f;
                cells.Add(new((column + rowOffset) * width, row * Radius * 1.5f));
            }
        // Centre of the cells. Leaves room for four rows between the buttons and the lower edge of the screen.
        var centre = new Vector3(0, Height - .95f, 0);
        var board = Add(CombModels.CreateComb(cells), centre);
        board.AddTouchArea(new Vector3(60, 40, .2f), new(0, 0, 1));
        board.Add<PlayingField>();
        AddSplashes(board);
        controller.grid.cellRadius = Radius * ToyScale;
        controller.grid.tiles = cells.ConvertAll(position => centre + new Vector3(position, 0) * ToyScale);
    }

    /// <summary>Makes honey splash out of the honeycomb where the player taps it.</summary>
    void AddSplashes(SceneObject board)
    {
        var splash = AddBurst(ParticleEffect.Stars, new(0, 0, -1), board.Transform, seconds: .1f);
        splash.Model = ParticleArt.Drop;
        splash.Size = (.4f, .7f);
        splash.StartColourChoices = [Palette.Honey];
        board.Add<PointerRelay>().Down = pointer =>
        {
            var plane = DragPlane.CreateThrough(splash.Transform.Position);
            if (plane.GetPointUnder(pointer, Camera.Main) is not { } position) return;
            splash.Transform.Position = position;
            splash.Play();
            Sound.PlayIfIdle(SFX.beee_gloopy_honey, splash.Transform);
        };
    }

    void AddHoney()
    {
        (float X, float Length)[] drips = [(-2.9f, 1.1f), (-2.1f, .5f), (1.7f, .8f), (4.6f, 1.3f), (5.4f, .6f)];
        foreach (var (x, length) in drips)
            Add(CombModels.CreateDrip(length), new(x, Height + 3.35f, -.3f)).AddTapResponse(SFX.beee_gloopy_honey);
    }

    void AddQueen()
    {
        var place = AddMarker("Queen's place", new(0, 0, -.1f), yaw: 0);
        var queen = Add(Toy.Animal("bee"), yaw: FacingCamera, scale: 1.8f, parent: place, name: "Queen");
        queen.Require<Animator>().Controller = BeeAnimators.Bee;
        var head = queen.Require<RiggedModelRenderer>()[Joint.Head];
        Add(Toy.Crown(Palette.Poppy), new(0, .62f, -.05f), scale: .42f, parent: head).DisableColliders();
        queen.AddTapResponse(SFX.beee_bee_on_tap, BeeAnimators.Bounce);
        controller.grid.queen = place;
        place.Object.IsActive = false;
    }

    /// <summary>Renders the card pictures, in the order of <see cref="CardType"/>.</summary>
    static IEnumerable<Texture> CreatePictures()
    {
        const float FromAbove = 78;
        const float WideMargin = .14f;
        var youngBeekeeper = Characters.Mei with { Hat = FullHelmets.Beekeeper, HatColour = Palette.Blossom };
        (CardType Type, Portrait Picture)[] pictures =
        [
            (CardType.Bees, new(Toy.Animal("bee")) { Yaw = 145 }),
            (CardType.Clouds, new(Toy.Cloud(kind: 1))),
            (CardType.CloudRain, new(Wrap(CombModels.RainCloud)) { Yaw = 0 }),
            (CardType.Flower, new(Wrap(FlowerModels.Poppy, Palette.Poppy)) { Pitch = FromAbove }),
            (CardType.FlowerWhite, new(Wrap(FlowerModels.Cornflower)) { Pitch = FromAbove }),
            (CardType.FlowerPink, new(Toy.Tulip(Palette.Blossom))),
            (CardType.HoneyComb, new(Wrap(CombModels.CombPiece)) { Yaw = 0 }),
            (CardType.Jar, new(Toy.Jar(Palette.Honey, Palette.Poppy)) { Yaw = 0, Margin = WideMargin }),
            (CardType.JarPink, new(Toy.Jar(Palette.Blossom, Palette.Plum)) { Yaw = 0, Margin = WideMargin }),
            (CardType.Rainbow, new(Toy.Rainbow(radius: 3))),
            (CardType.Sun, new(Toy.Sun())),
            (CardType.BeeKeeper, new(Toy.Person(Characters.Beekeeper)) { CloseUpJoint = Joint.Head }),
            (CardType.BeeKeeperKid, new(Toy.Person(youngBeekeeper)) { CloseUpJoint = Joint.Head }),
            (CardType.WateringCan, new(Toy.WateringCan(Palette.Lagoon))),
            (CardType.Truck, new(Toy.Lorry(Palette.Poppy, Palette.Straw)) { Yaw = 110 }),
        ];
        return pictures.OrderBy(static entry => entry.Type).Select(static entry => entry.Picture.CreateTexture());

        static IPrefab Wrap(Model model, Colour? colour = null) =>
            new InteractiveToy("Picture", sceneObject => sceneObject.WithModel(model, colour ?? Palette.Milk));
    }
}
