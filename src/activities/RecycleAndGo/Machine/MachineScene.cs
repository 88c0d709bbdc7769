namespace Mobbi.RecycleAndGo;

/// <summary>A warm workshop of red brick, and in it a huge purple machine that is hungry.</summary>
sealed class MachineScene : RecyclingSubScene
{
    /// <summary>The row in which bricks lie, and that of the people.⧉2</summary>
    const float BrickZ = -1.9f;
    const float PeopleZ = -.7f;

    static readonly Vector3 place = new(.45f, 0, 1);

    MNSceneController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByLamp, .4f);
        LookFrom(new(0, 4.7f, -12.2f), new(0, 2.6f, 0));
        SetSoundscape("tincans_works", around: "workshop");
        game = AddController<MNSceneController>();
        game.confettiController = Confetti();
        AddWorkshop();
        AddMachine();
        Bricks();
        AddPeople();
        AddPresents();
        game.cameoTruck = AddLorry(game, 4.6f, Bins.Green, seconds: 30);
    }

    void AddWorkshop()
    {
        Add(new RoomBackdrop(Pattern.Slabs(new(0xE2BFA0)), Pattern.Bricks(new(0xE6A88F))) { Back = 14, HasSkirting = false });
        foreach (var (x, y, size, colour) in new[]
        {
            (-5.3f, 4.6f, 1.5f, Palette.Honey), (-4.1f, 5.5f, 1f, Palette.Lagoon), (5.2f, 5.1f, 1.4f, Palette.Carrot),
        }) Add(Toy.Gear(colour), new(x, y, 6.3f), scale: size).WithTapResponse("metal_knock");
        Add(Toy.Workbench(), new(-5.4f, 0, 5.6f), scale: 1.1f).WithTapResponse("wood_knock");
        Add(Toy.ToolBox(), new(5.9f, 0, 5.3f), FacingCamera, 1.3f).WithTapResponse("metal_knock");
    }

    void AddMachine()
    {
        var whole = AddCustom("Machine", place);
        var body = whole.AddPart("Body", MachineToys.Body);
        whole.WithBox(new(8.6f, 7.4f, 3.4f), new(0, 3.7f, 0));
        var machine = whole.Add<RecyclingMachine>(it =>
        {
            it.body = body.Transform;
            it.pupils = [.. new[] { -1, 1 }.Select(side =>
                body.AddPart("Pupil", MachineToys.Pupil, new(side * MachineToys.EyeOffset, MachineToys.Eyes - .08f, -2.02f)).Transform)];
            it.steam = [.. new[] { -1, 1 }.Select(side =>
                Burst(ParticleEffect.Smoke, new(side * 5.25f, 7.5f, .3f), whole.Transform, .8f, seconds: 2.2f))];
        });
        game.attachpointController = whole.Add<MNBrickAttachpointController>(it => it.attachpoints =
            [.. new[] { -2.1f, 0,
            2.1f }.Select((x, i) => whole.AddChild($"Slot {i + 1}", new(x, MachineToys.TongueHeight, MachineToys.FrontZ))
                .Add<AttachPoint>(static slot => slot.snapDistance = .1f))]);
        game.giftRespawn = Mark("In the machine", place.Add(y: 1.6f));
        game.giftFloorPoint = Mark("Below the hatch", place with { Z = PeopleZ });
        game.giftRespawnAttPoint = Seat<AttachPoint>("Hatch", place.Add(y: MachineToys.HatchHeight / 2 - .15f), isSeat: false);

        var canvas = AddCanvas("Panel", new(1280, 720), distance: 10);
        var panel = canvas.Rect.Add("Buttons").Fill();
        var button = panel.AddRoundButton("Recycle", PanelPictures.Again, Palette.Poppy, 120, new(44, -155));
        game.buttonPanelUI = canvas.Add<MNRecyclePanelUI>(it => (it.panel, it.recycleButton) = (panel.Object, button));
        var lamp = panel.AddImage("Lamp", UiTextures.Disc, new(46), new(44, 42));
        lamp.ReceivesTouches = false;
        var light = lamp.Add<MNPanelLightEffect>(it =>
        {
            it.lightImage = lamp;
            (it.lightOn, it.lightOff) = (PanelPictures.LampOn, PanelPictures.LampOff);
            var glow = panel.AddImage("Glow", PanelPictures.Glow, new(150), new(44, 42));
            glow.ReceivesTouches = false;
            it.lightEffect = glow.Object;
        });
        button.Clicked += () =>
        {
            game.ClickedOnRecicleBtn();
            light.AnimateBlinkingLight();
            machine.Chew();
        };
    }

    void Bricks()
    {
        var stack = AddTemplate(AddCustom("Stack"));
        var whole = stack.Add<MNBrickStack>(static it => (it.holdPosition, it.returnToOrigin) = (HoldPosition.BothHands, false));
        (whole.blueBricksStack, whole.blueBricks) = Pile(-1, Bins.Blue, MNSceneController.SlotType.Blue);
        (whole.greenBricksStack, whole.greenBricks) = Pile(0, Bins.Green, MNSceneController.SlotType.Green);
        (whole.yellowBricksStack, whole.yellowBricks) = Pile(1, Bins.Yellow, MNSceneController.SlotType.Yellow);
        game.stackPrefab = whole;
        game.stackRespawnPoint = Mark("Where bricks come from", new(-8, 0, PeopleZ));
        game.dropStackPoint = Mark("Where bricks are dropped", new(-3.4f, 0, PeopleZ));
        game.blueStackPosition = Mark("Blue bricks", new(-4.85f, 0, BrickZ), 0);
        game.greenStackPosition = Mark("Green bricks", new(-4, 0, BrickZ), 0);
        game.yellowStackPosition = Mark("Yellow bricks", new(-3.15f, 0, BrickZ), 0);

        var stand = AddCustom("Stand", new(4.9f, 0, .6f));
        stand.AddRenderer(MachineToys.Stand);
        stand.AddChild("New brick", new(0, 1.6f, 0)).Add<MNBrickDispenser>(it =>
            it.brick = Brick(AddTemplate(AddCustom("Spare")), 0, Bins.Green, MNSceneController.SlotType.Green));

        (Transform, List<MNBrick>) Pile(int side, Colour colour, MNSceneController.SlotType type)
        {
            var pile = AddCustom("Pile", parent: stack.Transform);
            pile.Transform.Sizing = Sizing.Toy;
            pile.Transform.LocalPosition = new(side * (MachineToys.Width + .08f), 0, 0);
            return (pile.Transform, [.. Enumerable.Range(0, 3).Select(i => Brick(pile, i * MachineToys.Height, colour, type))]);
        }
    }

    MNBrick Brick(SceneObject parent, float y, Colour colour, MNSceneController.SlotType type)
    {
        var sceneObject = AddCustom($"{type} brick", parent: parent.Transform);
        sceneObject.Transform.LocalPosition = new(0, y, 0);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var renderer = sceneObject.AddPart("Look", MachineToys.Brick).Require<ModelRenderer>();
        renderer.Colour = colour;
        sceneObject.WithBox(new(MachineToys.Width, MachineToys.Height, MachineToys.Depth), new(0, MachineToys.Height / 2, 0));
        sceneObject.Add<PhysicsBody>(static body => (body.IsDynamic, body.FrozenAxes) = (false, Axes.Depth | Axes.TurnZ));
        return sceneObject.Add<MNBrick>(it =>
        {
            it.type = type;
            it.visibilityRenderer = renderer;
            it.holdPosition = HoldPosition.BothHands;
            it.returnToOrigin = false;
            it.draggingPlane = new(0, 0, BrickZ);
            it.groundLevel = .02f;
            it.abductionLines = Burst(MachineToys.Suction, default, sceneObject.Transform, seconds: 1);
        });
    }

    void AddPeople()
    {
        game.zuby = Worker(Characters.Mechanic, new(-1.95f, 0, PeopleZ));
        game.guy = Worker(Characters.Builder, new(-8, 0, PeopleZ));
        game.guy.Object.Untouchable();
        game.kidRespawn = Mark("Way in", new(7, 0, PeopleZ), -90);
        game.kidIdlePosition = Mark("Beside the machine", new(2.7f, 0, PeopleZ));
        foreach (var appearance in (Appearance[])[Characters.Leo, Characters.Mei, Characters.Noor,
                Characters.Tom, Characters.Zuri, Characters.Otto])
        {
            var kid = Worker(appearance, new(7, 0, PeopleZ));
            kid.Object.IsActive = false;
            game.kids.Add(kid);
        }
    }

    MNTottle Worker(Appearance appearance, Vector3 position)
    {
        var toy = Toy.Person(appearance);
        var body = Add(toy, position, FacingCamera, 1.1f);
        float height = toy.Bounds.Max.Y;
        var hands = body.AddChild("Over the head", new(0, height, 0));
        foreach (var gift in Gift.All.DistinctBy(static gift => gift.Type))
            body.AddChild($"For a {gift.Type}", new(0, height + gift.Lift, 0))
                .Add<MNGiftHoldPoint>(hand => (hand.type, hand.holdPosition) = (gift.Type, HoldPosition.BothHands));
        return body.WithFigure<MNTottle>(it =>
            it.stackHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands));
    }

    void AddPresents()
    {
        foreach (var gift in Gift.All)
        {
            var sceneObject = AddTemplate(AddCustom($"{gift.Type}", new(0, -20, 0)));
            var toy = Add(gift.Toy, yaw: FacingCamera, scale: gift.Scale, parent: sceneObject.Transform);
            toy.Transform.LocalAngles = new(gift.Pitch, FacingCamera, 0);
            game.recicledGifts.Add(gift.Type == MNRecicledGift.GiftType.SparklyStar
                ? sceneObject.Add<MNSparklyStar>(it => it.star = toy.Require<Toybox.Toys.Household.FlashingStar>())
                : sceneObject.Add<MNRecicledGift>());
            var made = game.recicledGifts[^1];
            made.type = gift.Type;
            made.slotsSequence = gift.Slots;
            made.holdPosition = HoldPosition.BothHands;
            made.returnToOrigin = false;
        }
    }
}
