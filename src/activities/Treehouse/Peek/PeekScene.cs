using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>Hide-and-seek sub-scene at dusk: a tall, crooked house with colourful shutters, in torchlight.</summary>
sealed class PeekScene : TreehouseSubScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour;
        LookFrom(new(0, 3.9f, -12.2f), new(0, 3.25f, .6f));
        SetSoundscape(tune: null, ambience: "peekaboo");
        var game = AddController<Controller_PEEK>();
        AddHouse();
        List<SceneObject> hiddenOptions = [.. new HiddenCharacterPrefabs(this).AddAll()];
        for (int i = 0; i < PeekModels.Windows.Length; i++) game.bingoItems.Add(PeekWindow.AddTo(this, i, hiddenOptions));
        game.bingoCard = AddBingoCard(game.bingoItems);
        game.winch = AddBasket();
        AddSearchers(game);
        PeekTorch.AddTo(this, game);
        game.confetti = AddConfettiCannons();
    }

    void AddHouse()
    {
        Add(new LandBackdrop(Pattern.Plain(new(0x5C7F9E)), Skyline.Trees(new(0x4F6C9C), new(0x7C8FC4))));
        AddToyRoot("House").AddRenderer(PeekModels.House);
        // Lights the hidden animals, objects and figures from the front.
        Add("Lantern", new(-1.2f, 3.6f, -3.4f)).Add<Glow>(static lantern =>
        {
            lantern.Colour = new(0xFFF0D8);
            lantern.Radius = .01f;
            lantern.Range = 11;
        });
    }

    BingoCard AddBingoCard(List<BingoItem> items)
    {
        var canvas = AddCanvas("Card", new(1280, 720), distance: 3.2f);
        var pictures = HiddenCharacterPrefabs.CreatePictures();
        var card = canvas.Rect.AddBingoCard<BingoCard>(pictures, 3, new(0xF2A93B), squareSize: 128, new(-160, 6), new(.5f, 0));
        card.items = [.. items];
        return card;
    }

    WinchSystem_TH AddBasket()
    {
        Vector3 top = new(3.75f, 2.9f, -.1f);
        var basket = AddToyRoot("Basket", top);
        basket.AddRenderer(CampsiteModels.Basket);
        basket.Transform.LocalScale = new(1.15f);
        basket.AddTouchArea(new Vector3(2.4f, 1.3f, 2.2f), new(0, .5f, 0));
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.topPos = AddMarker("Basket up", top, yaw: 0);
            winch.bottomPos = AddMarker("Basket down", top with { Y = -2.6f }, yaw: 0);
            winch.winchAttachPoint = AddAttachPoint<AttachPoint>("Basket attach point", new(0, .62f, .1f), yaw: 205, isSeat: false,
                parent: basket.Transform);
            winch.lineRenderer = AddRope(basket);
            winch.stringStart = AddMarker("Branch", new(3.75f, 6.65f, .1f));
            winch.hookTop = basket.AddChild("Handle", new(0, 2.9f, 0)).Transform;
        });
    }

    void AddSearchers(Controller_PEEK game)
    {
        foreach (var appearance in HiddenCharacterPrefabs.Children)
        {
            var child = AddFigure<Tottle_TH>(appearance, configure: static child => child.mugHoldPoint = PeekTorch.AddGrip(child.Object));
            child.Object.Name = appearance.Name;
            child.Add<MobbiTouchInput>().isDraggable = false;
            game.searchers.Add(child);
        }
    }
}
