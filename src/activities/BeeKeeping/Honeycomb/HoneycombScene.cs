using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Inside the hive: amber cells from edge to edge, with the sun behind them. Some have a lid, and in one lives the queen.
/// </summary>
sealed class HoneycombScene : SubScene
{
    const float Height = 3.5f;

    SceneController_PAIR comb = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByDay, .55f) with { Vignette = .5f };
        LookFrom(new(0, Height, -12), new(0, Height, 0));
        SetSoundscape("amber", around: "hive");
        comb = AddController<SceneController_PAIR>();
        comb.confetti = Confetti();
        comb.grid = Add<HoneycombHexGridMaker>(name: "Board");
        Wall();
        AddHoney();
        AddQueen();
        comb.grid.table = AddCanvas("Card table", new(1280, 720)).Rect.Add<CardTable>();
        comb.grid.sprites = [.. CreatePictures()];
    }

    // As far as the widest and the highest window see.
    void Wall()
    {
        const float Radius = CombToys.Cell;
        float width = Radius * MathF.Sqrt(3);
        List<Vector2> cells = [];
        for (int row = -4; row <= 4; row++)
            for (int column = -6; column <= 6; column++)
                cells.Add(new((column + (row % 2 == 0 ? 0 : .5f)) * width, row * Radius * 1.5f));
        // Four rows lie between the buttons and the lower edge.
        var centre = new Vector3(0, Height - .95f, 0);
        var board = Add(CombToys.Comb(cells), centre);
        board.Touchable(new Vector3(60, 40, .2f), new(0, 0, 1));
        board.Add<PlayingField>();
        comb.grid.cellRadius = Radius * ToySize;
        comb.grid.tiles = cells.ConvertAll(position => centre + new Vector3(position, 0) * ToySize);
    }

    void AddHoney()
    {
        foreach (var (x, far) in new[] { (-2.9f, 1.1f), (-2.1f, .5f), (1.7f, .8f), (4.6f, 1.3f), (5.4f, .6f) })
            Add(CombToys.Drip(far), new(x, Height + 3.35f, -.3f)).WithTapResponse(SFX.beee_gloopy_honey);
    }

    void AddQueen()
    {
        var queen = Add(Toy.Animal("bee"), new(0, 0, -.1f), FacingCamera, 1.8f, name: "Queen");
        queen.Require<Animator>().Controller = BeeMoves.Bee;
        Add(Toy.Crown(Palette.Poppy), new(0, .62f, -.05f), scale: .42f, parent: queen.Require<RiggedModelRenderer>()[Joint.Head])
            .Untouchable();
        queen.WithTapResponse(SFX.beee_bee_on_tap, BeeMoves.Bounce);
        comb.grid.queen = queen.Transform;
        queen.IsActive = false;
    }

    /// <summary>One for each <see cref="CardType"/>.</summary>
    static IEnumerable<Texture> CreatePictures()
    {
        IPrefab[] things =
        [
            Toy.Animal("bee"), Toy.Cloud(1), Of(CombToys.RainCloud),
            Flower(MeadowToys.Poppy, Palette.Poppy), Flower(MeadowToys.Cornflower, Palette.Milk), Toy.Tulip(Palette.Blossom),
            Of(CombToys.PieceOfComb), Toy.Jar(Palette.Honey, Palette.Poppy), Toy.Jar(Palette.Blossom, Palette.Plum),
            Toy.Rainbow(3), Toy.Sun(),
            Toy.Person(Characters.Beekeeper), Toy.Person(Characters.Mei with { Hat = Hat.Beekeeper, HatColour = Palette.Blossom }),
            Toy.WateringCan(Palette.Lagoon), Toy.Lorry(Palette.Poppy, Palette.Straw),
        ];
        return things.Select(static (prefab, type) => new Portrait(prefab)
        {
            CloseUp = (CardType)type is CardType.BeeKeeper or CardType.BeeKeeperKid ? Joint.Head : null,
            Yaw = (CardType)type switch
            {
                CardType.Bees => 145, CardType.Truck => 110,
                CardType.HoneyComb or CardType.CloudRain or CardType.Jar or CardType.JarPink => 0, _ => null,
            },
            Margin = (CardType)type is CardType.Jar or CardType.JarPink ? .14f : .04f,
            Pitch = (CardType)type is CardType.Flower or CardType.FlowerWhite ? 78 : 10,
        }.Take());

        static IPrefab Of(Model model) => Flower(model, Palette.Milk);

        static IPrefab Flower(Model model, Colour colour) =>
            new InteractiveToy("Picture", sceneObject => sceneObject.WithModel(model, colour));
    }
}
