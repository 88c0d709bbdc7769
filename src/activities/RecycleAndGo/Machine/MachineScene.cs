namespace Mobbi.RecycleAndGo;

/// <summary>Sub-scene of a workshop with a recycling machine, which makes gifts from bricks.</summary>
sealed class MachineScene : RecyclingSubScene
{
    /// <summary>Z coordinate of the loose bricks, in units.</summary>
    const float BrickZ = -1.9f;
    /// <summary>Z coordinate of the figures, in units.</summary>
    const float PeopleZ = -.7f;

    static readonly Vector3 machinePosition = new(.45f, 0, 1);

    MNSceneController controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByLamp, .4f);
        LookFrom(new(0, 4.7f, -12.2f), new(0, 2.6f, 0));
        SetSoundscape("tincans_works", ambience: "workshop");
        controller = AddController<MNSceneController>();
        controller.confettiController = AddConfettiCannons();
        AddWorkshop();
        AddMachine();
        AddBricks();
        AddPeople();
        AddGifts();
        controller.cameoTruck = AddLorry(controller, 4.6f, Bins.Green, seconds: 30);
    }

    void AddWorkshop()
    {
        Add(new RoomBackdrop(Pattern.Slabs(new(0xE2BFA0)), Pattern.Bricks(new(0xE6A88F))) { WallZ = 14, HasSkirting = false });
        AddGear(-5.3f, 4.6f, size: 1.5f, Palette.Honey);
        AddGear(-4.1f, 5.5f, size: 1, Palette.Lagoon);
        AddGear(5.2f, 5.1f, size: 1.4f, Palette.Carrot);
        Add(Toy.Workbench(), new(-5.4f, 0, 5.6f), scale: 1.1f).AddTapResponse(sound: "wood_knock");
        Add(Toy.ToolBox(), new(5.9f, 0, 5.3f), FacingCamera, scale: 1.3f).AddTapResponse(sound: "metal_knock");

        void AddGear(float x, float y, float size, Colour colour) =>
            Add(Toy.Gear(colour), new(x, y, 6.3f), scale: size).AddTapResponse(sound: "metal_knock");
    }

    void AddMachine()
    {
        var machineObject = AddToyRoot("Machine", machinePosition);
        var body = machineObject.AddPart("Body", MachineToys.Body);
        machineObject.WithBoxCollider(new(8.6f, 7.4f, 3.4f), new(0, 3.7f, 0));
        var machine = machineObject.Add<RecyclingMachine>(recycler =>
        {
            recycler.body = body.Transform;
            recycler.pupils = [AddPupil(-1), AddPupil(1)];
            recycler.steam = [AddSteam(-1), AddSteam(1)];
        });
        controller.attachpointController = machineObject.Add<MNBrickAttachpointController>(slots =>
            slots.attachpoints = [AddSlot(1, -MachineToys.SlotSpacing), AddSlot(2, 0), AddSlot(3, MachineToys.SlotSpacing)]);
        controller.giftRespawn = AddMarker("In the machine", machinePosition.Add(y: 1.6f));
        controller.giftFloorPoint = AddMarker("Below the hatch", machinePosition with { Z = PeopleZ });
        var hatchPosition = machinePosition.Add(y: MachineToys.HatchHeight / 2 - .15f);
        controller.giftRespawnAttPoint = AddSeat<AttachPoint>("Hatch", hatchPosition, triggersSit: false);
        AddPanel(machine);

        Transform AddPupil(int side)
        {
            Vector3 position = new(side * MachineToys.EyeOffset, MachineToys.EyesHeight - .08f, -2.02f);
            return body.AddPart("Pupil", MachineToys.Pupil, position).Transform;
        }

        ParticleSystem AddSteam(int side) =>
            AddBurst(ParticleEffect.Smoke, new(side * 5.25f, 7.5f, .3f), machineObject.Transform, scale: .8f, seconds: 2.2f);

        AttachPoint AddSlot(int number, float x)
        {
            var slot = machineObject.AddChild($"Slot {number}", new(x, MachineToys.TongueHeight, MachineToys.FrontZ));
            return slot.Add<AttachPoint>(static point => point.snapDistance = .1f);
        }
    }

    void AddPanel(RecyclingMachine machine)
    {
        var canvas = AddCanvas("Panel", new(1280, 720), distance: 10);
        var panel = canvas.Rect.AddChild("Buttons").FillParent();
        var button = panel.AddRoundButton("Recycle", PanelPictures.RecyclingSymbol, Palette.Poppy, size: 120, new(44, -155));
        controller.buttonPanelUI = canvas.Add<MNRecyclePanelUI>(component =>
        {
            component.panel = panel.Object;
            component.recycleButton = button;
        });
        var lamp = AddLamp(panel, new(44, 42));
        button.Clicked += () =>
        {
            controller.ClickedOnRecicleBtn();
            lamp.AnimateBlinkingLight();
            machine.AnimateChewing();
        };
    }

    static MNPanelLightEffect AddLamp(UiRect panel, Vector2 position)
    {
        var lamp = panel.AddImage("Lamp", UiTextures.Disc, new(46), position);
        lamp.ReceivesTouches = false;
        return lamp.Add<MNPanelLightEffect>(effect =>
        {
            effect.lightImage = lamp;
            effect.lightOn = PanelPictures.LampOn;
            effect.lightOff = PanelPictures.LampOff;
            var glow = panel.AddImage("Glow", PanelPictures.Glow, new(150), position);
            glow.ReceivesTouches = false;
            effect.lightEffect = glow.Object;
        });
    }

    void AddBricks()
    {
        controller.stackPrefab = AddStackPrefab();
        controller.stackRespawnPoint = AddMarker("Where bricks come from", new(-8, 0, PeopleZ));
        controller.dropStackPoint = AddMarker("Where bricks are dropped", new(-3.4f, 0, PeopleZ));
        controller.blueStackPosition = AddMarker("Blue bricks", new(-4.85f, 0, BrickZ), yaw: 0);
        controller.greenStackPosition = AddMarker("Green bricks", new(-4, 0, BrickZ), yaw: 0);
        controller.yellowStackPosition = AddMarker("Yellow bricks", new(-3.15f, 0, BrickZ), yaw: 0);
        AddDispenser(new(4.9f, 0, .6f));
    }

    MNBrickStack AddStackPrefab()
    {
        var stackObject = MakeTemplate(AddToyRoot("Stack"));
        var stack = stackObject.Add<MNBrickStack>(static stack =>
        {
            stack.holdPosition = HoldPosition.BothHands;
            stack.returnToOrigin = false;
        });
        (stack.blueBricksStack, stack.blueBricks) = AddPile(-1, Bins.Blue, MNSceneController.SlotType.Blue);
        (stack.greenBricksStack, stack.greenBricks) = AddPile(0, Bins.Green, MNSceneController.SlotType.Green);
        (stack.yellowBricksStack, stack.yellowBricks) = AddPile(1, Bins.Yellow, MNSceneController.SlotType.Yellow);
        return stack;

        (Transform Pile, List<MNBrick> Bricks) AddPile(int side, Colour colour, MNSceneController.SlotType type)
        {
            const int BricksPerPile = 3;
            var pile = AddToyRoot("Pile", parent: stackObject.Transform);
            pile.Transform.Sizing = Sizing.Toy;
            pile.Transform.LocalPosition = new(side * (MachineToys.Width + .08f), 0, 0);
            var layers = Enumerable.Range(0, BricksPerPile);
            return (pile.Transform, [.. layers.Select(layer => AddBrick(pile, layer * MachineToys.Height, colour, type))]);
        }
    }

    void AddDispenser(Vector3 position)
    {
        var stand = AddToyRoot("Stand", position);
        stand.AddRenderer(MachineToys.Stand);
        stand.AddChild("New brick", new(0, 1.6f, 0)).Add<MNBrickDispenser>(dispenser =>
            dispenser.brick = AddBrick(MakeTemplate(AddToyRoot("Spare")), 0, Bins.Green, MNSceneController.SlotType.Green));
    }

    MNBrick AddBrick(SceneObject parent, float y, Colour colour, MNSceneController.SlotType type)
    {
        var sceneObject = AddToyRoot($"{type} brick", parent: parent.Transform);
        sceneObject.Transform.LocalPosition = new(0, y, 0);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var renderer = sceneObject.AddPart("Look", MachineToys.Brick).Require<ModelRenderer>();
        renderer.Colour = colour;
        sceneObject.WithBoxCollider(new(MachineToys.Width, MachineToys.Height, MachineToys.Depth), new(0, MachineToys.Height / 2, 0));
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
        });
        return sceneObject.Add<MNBrick>(brick =>
        {
            brick.type = type;
            brick.visibilityRenderer = renderer;
            brick.holdPosition = HoldPosition.BothHands;
            brick.returnToOrigin = false;
            brick.draggingPlane = new(0, 0, BrickZ);
            brick.groundLevel = .02f;
            brick.abductionLines = AddBurst(MachineToys.Suction, default, sceneObject.Transform, seconds: 1);
        });
    }

    void AddPeople()
    {
        const float OffscreenX = 7;
        controller.zuby = AddPerson(Characters.Mechanic, new(-1.95f, 0, PeopleZ));
        controller.guy = AddPerson(Characters.Builder, new(-8, 0, PeopleZ));
        controller.guy.Object.DisableColliders();
        controller.kidRespawn = AddMarker("Way in", new(OffscreenX, 0, PeopleZ), yaw: -90);
        controller.kidIdlePosition = AddMarker("Beside the machine", new(2.7f, 0, PeopleZ));
        Appearance[] kids = [Characters.Leo, Characters.Mei, Characters.Noor, Characters.Tom, Characters.Zuri, Characters.Otto];
        foreach (var appearance in kids)
        {
            var kid = AddPerson(appearance, new(OffscreenX, 0, PeopleZ));
            kid.Object.IsActive = false;
            controller.kids.Add(kid);
        }
    }

    MNTottle AddPerson(Appearance appearance, Vector3 position)
    {
        var toy = Toy.Person(appearance);
        var body = Add(toy, position, FacingCamera, scale: 1.1f);
        float height = toy.Bounds.Max.Y;
        var hands = body.AddChild("Over the head", new(0, height, 0));
        foreach (var gift in RecycledGiftDefinition.All.DistinctBy(static gift => gift.Type))
        {
            var holdPoint = body.AddChild($"For a {gift.Type}", new(0, height + gift.Lift, 0));
            holdPoint.Add<MNGiftHoldPoint>(point =>
            {
                point.type = gift.Type;
                point.holdPosition = HoldPosition.BothHands;
            });
        }
        return body.AddFigure<MNTottle>(figure =>
            figure.stackHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands));
    }

    void AddGifts()
    {
        foreach (var gift in RecycledGiftDefinition.All)
        {
            var sceneObject = MakeTemplate(AddToyRoot($"{gift.Type}", new(0, -20, 0)));
            var toy = Add(gift.Prefab, yaw: FacingCamera, scale: gift.Scale, parent: sceneObject.Transform);
            toy.Transform.LocalEulerAngles = new(gift.Pitch, FacingCamera, 0);
            var prop = gift.Type == MNRecicledGift.GiftType.SparklyStar
                ? sceneObject.Add<MNSparklyStar>(star => star.star = toy.Require<Toybox.Toys.Household.FlashingStar>())
                : sceneObject.Add<MNRecicledGift>();
            controller.recicledGifts.Add(prop);
            prop.type = gift.Type;
            prop.slotsSequence = gift.Slots;
            prop.holdPosition = HoldPosition.BothHands;
            prop.returnToOrigin = false;
        }
    }
}
