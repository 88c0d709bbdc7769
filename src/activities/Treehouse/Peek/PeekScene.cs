using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>Hide-and-seek sub-scene at dusk: a tall, crooked house with colourful shutters, lit by a torch.</summary>
sealed class PeekScene : TreehouseSubScene
{
    /// <summary>Maximum height of a hidden animal or figure, in toy units.</summary>
    const float Height = 2.75f;

    static readonly Appearance[] children = [Characters.Niva, Characters.Otto, Characters.Mei];

    static readonly Toy cake = Toy.Cake();
    static readonly Toy pumpkin = new() { Name = "Pumpkin", Model = CampsiteToys.Pumpkin };
    static readonly Toy skateboard = Toy.Skateboard(Palette.Poppy, Palette.Milk);

    Controller_PEEK game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour;
        LookFrom(new(0, 3.9f, -12.2f), new(0, 3.25f, .6f));
        SetSoundscape(tune: null, ambience: "peekaboo");
        game = AddController<Controller_PEEK>();
        Add(new LandBackdrop(Pattern.Plain(new(0x5C7F9E)), Skyline.Trees(new(0x4F6C9C), new(0x7C8FC4))));
        AddToyRoot("House").AddRenderer(PeekToys.House);
        // Lights the hidden animals, objects and figures from the front.
        Add("Lantern", new(-1.2f, 3.6f, -3.4f)).Add<Glow>(static lantern =>
        {
            lantern.Colour = new(0xFFF0D8);
            lantern.Radius = .01f;
            lantern.Range = 11;
        });
        AddWindows();
        AddBingoCard();
        AddBasket();
        AddSearchers();
        AddTorch();
        game.confetti = AddConfettiCannons();
    }

    void AddWindows()
    {
        List<SceneObject> hiddenOptions = [.. AddHiddenOptions()];
        for (int i = 0; i < PeekToys.Windows.Length; i++) game.bingoItems.Add(AddWindow(i, hiddenOptions));
    }

    BingoItem AddWindow(int index, List<SceneObject> hiddenOptions)
    {
        const float TouchMargin = .2f;
        const float TouchSize = PeekToys.Side + 2 * TouchMargin;
        var (x, y, tilt) = PeekToys.Windows[index];
        var window = AddToyRoot("Window", new Vector3(x, y, 0) * ToyScale);
        window.Transform.LocalEulerAngles = new(0, 0, tilt);
        var shutter = window.AddPart("Shutter", PeekToys.CreateShutter(PeekToys.Shutters[index]), new(0, PeekToys.Side / 2, -.25f));
        window.AddTouchArea(new Vector3(TouchSize, TouchSize, .5f), new(0, 0, -.3f));
        var light = AddBacklight(window, x, y);
        var flap = AddFlap(window, shutter, light);
        var stage = window.AddChild("Stage", new(0, -PeekToys.Side / 2 + .1f, PeekToys.HidingDepth - .05f));
        window.Add<MobbiTouchInput>();
        return window.Add<BingoItem>(item =>
        {
            item.flap = flap;
            item.stage = stage.Transform;
            item.options = hiddenOptions;
        });
    }

    Flap AddFlap(SceneObject window, SceneObject shutter, SceneObject light) => window.Add<Flap>(flap =>
    {
        flap.hinged = shutter.Transform;
        flap.open = new(Rotation: new(102, 0, 0), Seconds: .35f, Ease.OutBack);
        flap.backlight = light;
        flap.shutEffect = AddBurst(BurstEffects.Glitter, new(0, -1.5f, -.5f), window.Transform);
    });

    /// <summary>Adds a bright panel behind a window, which lights the hidden object there.</summary>
    static SceneObject AddBacklight(SceneObject window, float windowX, float windowY)
    {
        // Offset that makes the panel fill the window from the camera's perspective. The camera is in front of the middle of the house.
        var offset = .135f * new Vector2(windowX, windowY - 7.8f);
        var light = window.AddPart("Light", PeekToys.BacklightPanel, new(offset.X, offset.Y, 2 * PeekToys.HidingDepth - .1f));
        light.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFCF6E);
            glow.Radius = 2.4f;
        });
        return light;
    }

    /// <summary>Adds the animals, objects and figures that hide behind the windows.</summary>
    IEnumerable<SceneObject> AddHiddenOptions()
    {
        yield return AddHiddenAnimal(HiddenCast.Dog, "pug");
        yield return AddHiddenAnimal(HiddenCast.Bird, "parrot");
        yield return AddHiddenAnimal(HiddenCast.Cat, "cat");
        yield return AddHiddenAnimal(HiddenCast.Squirrel, "squirrel");
        yield return AddHiddenObject(HiddenCast.Cake, cake);
        yield return AddHiddenObject(HiddenCast.Pumpkin, pumpkin);
        yield return AddHiddenObject(HiddenCast.Skate, skateboard, scale: .8f);
        foreach (var appearance in children) yield return AddHiddenChild(appearance);
    }

    SceneObject AddHiddenAnimal(string name, string species)
    {
        // The animal is scaled to fit behind the closed shutter.
        var bounds = AnimalCatalogue.GetModel(species).RestBounds;
        float length = MathF.Max(-bounds.Min.Z, bounds.Max.Z);
        float scale = MathF.Min(Height / bounds.Max.Y, PeekToys.HidingDepth / length);
        var animal = Add(Toy.Animal(species), scale: scale, name: name);
        animal.Require<Animator>().Controller = HiddenCast.Animal;
        return MakeTemplate(animal.DisableColliders());
    }

    SceneObject AddHiddenObject(string name, IPrefab prefab, float scale = 1)
    {
        var sceneObject = Add(prefab, scale: scale, name: name);
        var animator = sceneObject.Get<Animator>() ?? sceneObject.Add<Animator>();
        animator.Controller = HiddenCast.Controller;
        return MakeTemplate(sceneObject.DisableColliders());
    }

    SceneObject AddHiddenChild(Appearance appearance)
    {
        var child = Add(Toy.Person(appearance), scale: Height / 3.2f, name: appearance.Name);
        child.Require<Animator>().Controller = HiddenCast.Child;
        child.AddFigure<Tottle_TH>();
        return MakeTemplate(child.DisableColliders());
    }

    void AddBingoCard()
    {
        // Pictures for the bingo card, in the order of the hidden animals, objects and figures.
        Texture[] pictures =
        [
            CreateCloseUp(Toy.Animal("pug")),
            CreateCloseUp(Toy.Animal("parrot")),
            CreateCloseUp(Toy.Animal("cat")),
            CreateCloseUp(Toy.Animal("squirrel")),
            new Portrait(cake).CreateTexture(),
            new Portrait(pumpkin).CreateTexture(),
            new Portrait(skateboard) { Pitch = 32, Margin = .02f }.CreateTexture(),
            .. children.Select(static appearance => CreateCloseUp(Toy.Person(appearance))),
        ];
        var canvas = AddCanvas("Card", new(1280, 720), distance: 3.2f);
        game.bingoCard = canvas.Rect.AddBingoCard<BingoCard>(pictures, 3, new(0xF2A93B), squareSize: 128, new(-160, 6), new(.5f, 0));
        game.bingoCard.items = [.. game.bingoItems];

        static Texture CreateCloseUp(Toy toy) => new Portrait(toy) { CloseUpJoint = Joint.Head, Margin = .1f }.CreateTexture();
    }

    void AddSearchers()
    {
        foreach (var appearance in children)
        {
            var child = AddFigure<Tottle_TH>(appearance, configure: static child => child.mugHoldPoint = AddTorchGrip(child.Object));
            child.Object.Name = appearance.Name;
            child.Add<MobbiTouchInput>().isDraggable = false;
            game.searchers.Add(child);
        }
    }

    void AddBasket()
    {
        Vector3 top = new(3.75f, 2.9f, -.1f);
        var basket = AddToyRoot("Basket", top);
        basket.AddRenderer(CampsiteToys.Basket);
        basket.Transform.LocalScale = new(1.15f);
        basket.AddTouchArea(new Vector3(2.4f, 1.3f, 2.2f), new(0, .5f, 0));
        game.winch = basket.Add<WinchSystem_TH>(winch =>
        {
            winch.topPos = AddMarker("Basket up", top, yaw: 0);
            winch.bottomPos = AddMarker("Basket down", top with { Y = -2.6f }, yaw: 0);
            winch.winchAttachPoint = AddSeat<AttachPoint>("Place in the basket", new(0, .62f, .1f), yaw: 205, triggersSit: false,
                parent: basket.Transform);
            winch.lineRenderer = AddRope(basket);
            winch.stringStart = AddMarker("Branch", new(3.75f, 6.65f, .1f));
            winch.hookTop = basket.AddChild("Handle", new(0, 2.9f, 0)).Transform;
        });
    }

    // Adds an attach point for the torch to the hand nearer to the house. The torch points towards the house.
    static PropHoldPoint AddTorchGrip(SceneObject person)
    {
        var grip = person.Require(HoldSockets.RightHand).AddChild("Torch", new Vector3(.1f, -.24f, 0));
        grip.Transform.LocalRotation = Angle.Euler(0, 180, 0);
        return grip.Add<PropHoldPoint>(static hand => hand.holdPosition = HoldPosition.RightHand);
    }

    void AddTorch()
    {
        var torch = Add(Toy.Torch(Palette.Poppy), scale: 1.2f).DisableColliders();
        game.torchProp = torch.Add<BaseProp>(static prop => prop.holdPosition = HoldPosition.RightHand);
        game.attachPoint = torch.AddChild("Lamp", new(-.6f, .24f, 0)).Transform;
        game.torch = AddTorchLight();
    }

    /// <summary>Adds the light spot of the torch, and the beam from the torch to the spot.</summary>
    Torch_PEEK AddTorchLight()
    {
        var spot = Add("Spot", new(0, 3, -.75f));
        spot.AddRenderer(ParticleArt.Glow, new Vector2(3.4f), order: 2).Colour = new(1, .9f, .5f, Alpha: .34f);
        spot.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFE9A8);
            glow.Radius = .1f;
            glow.Range = 4;
        });
        var beam = Add("Beam", new(3.5f, 3.6f, -.7f));
        beam.AddRenderer(PeekToys.Beam, new Vector2(PeekToys.BeamLength, 1.3f), order: 1).Pivot = new(0, .5f);
        var light = Add<Torch_PEEK>(name: "Light of the torch");
        light.spot = spot.Transform;
        light.flashlight = beam.Add<Flashlight_PEEK>(flashlight =>
        {
            flashlight.spot = spot.Transform;
            flashlight.divider = PeekToys.BeamLength;
        });
        return light;
    }
}
