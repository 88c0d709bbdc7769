using Toybox.Toys.Prizes;
using Toybox.Toys.Thoughts;
using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Sub-scene in which the player builds cars for customers, on the forecourt of a red workshop in the morning.</summary>
sealed class BuildScene : SubScene
{
    static readonly Vector3 padPosition = new(-.15f, .06f, .3f);
    static readonly Vector3 waitingPosition = new(-2.35f, 0, -.35f);
    static readonly Vector3 workshopPosition = new(.6f, 0, 3.6f);

    /// <summary>Rotation of cars and car parts in pictures, in degrees.</summary>
    const float PictureYaw = 132;

    /// <summary>Size of a slot in the selection panel with the car parts, in canvas units.</summary>
    const float SlotSize = 152;

    /// <summary>Distance between two slots of the selection panel, in canvas units.</summary>
    const float SlotGap = 10;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        ViewSettings.cameraRef.Position = new(0, 3.1f, -10);
        ViewSettings.gyroPivotRef.Position = new(0, 1.5f, 2);
        // In a narrow view, the camera is farther away, so that the tree and the panel stay visible.
        ViewSettings.fourToThreeScreenCamOffset = 3.6f;
        ViewSettings.musicLoop = CarsSounds.GetMusic("build");
        ViewSettings.ambientLoop = Sound.GetClip("ambience_city");
        AddYard();

        var controller = AddController<BuildACarController>();
        controller.carBuildingPosition = Add("Building spot", padPosition, new(0, 90, 0)).Transform;
        controller.characterWaitingDestination = Add("Waiting spot", waitingPosition).Transform;
        controller.characterRunOffDestination = Add("Way out", new(9, 0, -1.2f)).Transform;
        controller.outBounceCurve = new((0, 0), (.25f, 1), (.5f, 0), (.7f, .35f), (.88f, 0), (1, 0));
        controller.outBounceRotationCurve = new((0, 0), (.2f, 1), (.5f, -.6f), (.8f, .2f), (1, 0));
        controller.treeSnapPeg = AddTree();
        controller.customerSnapPegs = [controller.treeSnapPeg];
        controller.buildACarThoughtBubble = AddBubble();
        controller.invitationPlayCar = AddPassingCar();
        var panel = AddPanel();
        panel.controller = controller;
        controller.buildACarSelectionPanel = panel;
        controller.customers =
        [
            AddCustomer(panel, DriverType.RedRacer, BaseType.Big_1_White, TopType.RaceCar_Red),
            AddCustomer(panel, DriverType.BlueRacer, BaseType.Big_1_Aqua, TopType.RaceCar_White),
            AddCustomer(panel, DriverType.GroovyGranny, BaseType.Big_3_White, TopType.Vintage),
            AddCustomer(panel, DriverType.HipsterDad, BaseType.Big_3_White, TopType.Van_Surf),
            AddCustomer(panel, DriverType.BlueJacketMan, BaseType.Big_1_Aqua, TopType.SportsCar),
        ];
        controller.celebrationConfetti = AddConfettiCannons(scale: 1.4f);
        controller.collectableObject = this.AddStarRow(3, ViewSettings, distance: 8);
    }

    void AddYard()
    {
        Add(new LandBackdrop(Pattern.Slabs(new(0xF5DDB4)), Skyline.Town(new(0xA9B6E6), new(0xC6C8F2))) { BackZ = 22 });
        Add(BuildModels.Pad, padPosition with { Y = 0 });
        AddWorkshop();
        Add(BuildModels.Bunting, workshopPosition);
        Add(BuildModels.TyreStack, new(-1.05f, 0, 2.6f)).AddTapResponse(sound: "boing");
        Add(Toy.Animal("puppy"), new(-1.05f, .9f, 2.45f), yaw: 200, scale: 1.1f).AddTapResponse(sound: "vo_puppy");
        AddMechanic();
        Add(Toy.ToolBox(Palette.Ocean), new(1.95f, 0, 2.6f), yaw: 10, scale: 1.2f).AddTapResponse(sound: "toolbox");
        Add(Toy.TrafficCone(Palette.Carrot), new(-3.6f, 0, -.4f), scale: 1.2f).AddTapResponse(sound: "cone");
    }

    /// <summary>Adds the workshop, with a wheel above its gate that spins when tapped.</summary>
    void AddWorkshop()
    {
        var workshop = Add(BuildModels.Workshop, workshopPosition);
        workshop.AddTapResponse(sound: "wood_knock", movement: "Shake");
        var sign = workshop.AddChild("Sign", BuildModels.SignPosition);
        Add(BuildModels.SignWheel, parent: sign.Transform).Transform.LocalEulerAngles = new(-90, 0, 0);
        sign.Add<SphereCollider>().Radius = 1.2f;
        var spin = sign.Add<SceneObjectClickSpin>(static spin => spin.aClip = [Sound.GetClip("ratchet"), Sound.GetClip("boing")]);
        spin.aSource = sign.Add<SoundSource>();
    }

    /// <summary>Adds a mechanic who hammers in the workshop, and waves when tapped.</summary>
    void AddMechanic()
    {
        var mechanic = Add(Toy.RoundPerson(Characters.Mechanic with { HatColour = Palette.Honey }), new(1.2f, 0, 2.85f), yaw: 120);
        mechanic.Require<Animator>().Controller = BuildingSiteAnimators.Mechanic;
        Add(Toy.Hammer(), new(0, -.5f, 0), scale: .8f, parent: mechanic.Require(HoldSockets.RightHand).Transform);
        mechanic.AddTapResponse(sound: "vo_character_dad_hello");
    }

    BaseSnapPeg AddTree()
    {
        var tree = Add(BuildModels.Tree, new(-3.45f, 0, 1.4f));
        tree.AddTapResponse(sound: "leaves_rustle");
        return tree.AddChild("Seat in the tree", BuildModels.TreeSeatPosition, new(0, 180, 0))
            .Add<BaseSnapPeg>(static peg => peg.IsSitPegForHuman = true);
    }

    BuildACarThoughtBubble AddBubble()
    {
        var bubble = Add("Thought bubble").AddThoughtBubble<BuildACarThoughtBubble>(width: 2.5f, puffCount: 3);
        bubble.bubbleOffset = new(.55f, 1.55f);
        bubble.bubbleOffsetInTree = new(1.75f, -.1f);
        bubble.puffInterval = .35f;
        bubble.growSeconds = .25f;
        bubble.puffSound = "mobbi_pop";
        bubble.cloudSound = "mobbi_pop";
        bubble.popSound = "mobbi_pop";
        var large = bubble.AddLargeCopy<LargeBubble>();
        large.openSound = BuildACarController.AudioId.Mobbi_transition;
        large.arc = 275;
        return bubble;
    }

    BuildACarInvitationPlayCar AddPassingCar()
    {
        var car = Add<BuildACarInvitationPlayCar>(new(-12, 0, -1.5f), name: "Passing car");
        car.Transform.LocalEulerAngles = new(0, 90, 0);
        car.speed = 7;
        car.carGroup = Add(new Car(BaseType.Small, TopType.SmallCar_Yellow), parent: car.Transform);
        var seat = car.carGroup.RequireInChildren<ComponentType_Top>().Seat;
        var driver = Add(Toy.RoundPerson(CarDrivers.All[DriverType.YellowJacketKid]), parent: seat.Transform);
        driver.AddHeadController<MobbiCharacterHead>();
        driver.AddFaceController<MobbiHumanFace>();
        driver.Add<PersonSounds>();
        car.carGroup.Add<BuldACarDriver>();
        car.objectOfInterstTarget = driver.Transform;
        car.impressedTriggerPosition = Add("Impressed from here", new(waitingPosition.X - .6f, 0, 0)).Transform;
        car.dustParticles = Add(BuildModels.Dust, new(0, .1f, -1), parent: car.Transform).Require<ParticleSystem>();
        return car;
    }

    BuildACarSelectionPanel AddPanel()
    {
        const int SlotCount = 3;
        const float Border = 15;
        const float Width = SlotSize + 2 * Border;
        const float Height = SlotCount * SlotSize + 2 * (SlotGap + Border);
        var canvas = AddCanvas("Parts", new(1280, 720), distance: 7);
        var panel = canvas.Object.Add<BuildACarSelectionPanel>();
        var board = canvas.Rect.AddPanel("Board", Palette.Ocean, new(Width, Height), anchor: new(1, .5f));
        panel.selectionPanelGroup = board.Rect;
        // The panel is low and close to the edge, so that even a drag from the top slot to the pad goes more to the left than down.
        panel.revealedPositon = new(-138, -88);
        panel.hiddenPositon = new(300, -88);
        panel.movementCurve = new((0, 0), (.5f, .12f), (.8f, .05f), (1, 0));
        panel.wobbleCurve = new((0, 0), (.15f, .6f), (.35f, -.5f), (.55f, .3f), (.8f, -.1f), (1, 0));
        panel.menuOptions = [.. Enumerable.Range(0, SlotCount).Select(index => AddSlot(canvas, panel, board.Rect, index))];
        AddParts(panel);
        return panel;
    }

    /// <summary>Adds a slot for a car part to the selection panel.</summary>
    /// <param name="index">Zero-based index of the slot, from top to bottom.</param>
    static BuildACarUIElement AddSlot(UiRoot canvas, BuildACarSelectionPanel panel, UiRect board, int index)
    {
        var position = new Vector2(0, (1 - index) * (SlotSize + SlotGap));
        var plate = board.AddPanel($"Slot {index + 1}", Palette.Milk, new(SlotSize), position);
        var slot = plate.Object.Add<BuildACarUIElement>();
        slot.optionImage = plate.Rect.AddImage("Part", BubbleArt.Cloud, new(SlotSize + 20));
        slot.optionImage.ReceivesTouches = false;
        slot.canvas = canvas;
        slot.buildACarSelectionPanel = panel;
        slot.dragOutDir = BuildACarUIElement.DragOutDir.Left;
        return slot;
    }

    void AddParts(BuildACarSelectionPanel panel)
    {
        var basesByType = CarBases.All.Values.ToDictionary(static carBase => carBase.Type, AddBase);
        panel.smallCarBases = [basesByType[BaseType.Small]];
        panel.carBases = [.. basesByType.Values.Except(panel.smallCarBases)];
        panel.smallCarTops = AddTops(static top => top.IsSmall);
        panel.carTops = AddTops(static top => !top.IsSmall && !top.IsTall);
        panel.vanTops = AddTops(static top => top.Type is TopType.Van_Surf or TopType.Van_Camper or TopType.Van_Bakery);
        panel.truckTops = AddTops(static top => top.Type is TopType.Truck_Excavator or TopType.Truck_Fire or TopType.Truck_Garbage);
    }

    List<BuildACarCarComponent> AddTops(Func<CarTop, bool> filter) => [.. CarTops.All.Values.Where(filter).Select(AddTop)];

    BuildACarCarComponent AddBase(CarBase design)
    {
        var carBase = AddPart<BuildACarCarComponentBase>(design);
        carBase.componentTypeBase = carBase.Require<ComponentType_Base>();
        carBase.dustParticleGroup = Add(BuildModels.Dust, new(0, .1f, -2), parent: carBase.Transform);
        carBase.dustParticleGroup.Require<ParticleSystem>().PlaysOnStart = true;
        return carBase;
    }

    BuildACarCarComponent AddTop(CarTop design)
    {
        var carTop = AddPart<BuildACarCarComponentTop>(design);
        carTop.componentTypeTop = carTop.Require<ComponentType_Top>();
        return carTop;
    }

    T AddPart<T>(IPrefab prefab) where T : BuildACarCarComponent, new()
    {
        var sceneObject = Add(prefab);
        sceneObject.IsActive = false;
        var item = sceneObject.Add<DraggableItem>();
        item.dragRotation = new(0, 90, 0);
        item.snapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        var part = sceneObject.Add<T>();
        part.SnapHole = item.snapHole;
        part.componentImage = new Portrait(prefab) { Width = 256, Yaw = PictureYaw }.CreateTexture();
        return part;
    }

    BuildACarCustomer AddCustomer(BuildACarSelectionPanel panel, DriverType type, BaseType dreamBase, TopType dreamTop)
    {
        var person = Add(Toy.RoundPerson(CarDrivers.All[type]), name: $"Customer {type}");
        person.IsActive = false;
        person.Require<Animator>().Controller = BuildingSiteAnimators.Customer;
        person.AddHeadController<MobbiCharacterHead>();
        person.AddFaceController<MobbiHumanFace>();
        person.Add<PersonSounds>();
        var item = person.Add<DraggableItem>();
        item.snapHole = person.AddChild("Hole").Add<BaseSnapHole>();
        // The player drags a person by the middle of the body, but the part that snaps to pegs is at the feet.
        item.snappingDistance = .2f;
        item.dragRotation = new(0, 180, 0);
        var customer = person.Add<BuildACarCustomer>();
        customer.SnapHole = item.snapHole;
        customer.driverType = type;
        customer.thoughtBubblePosition = person.AddChild("Above the head", new(0, 3.3f, 0)).Transform;
        var bases = panel.carBases.Cast<BuildACarCarComponentBase>();
        var tops = panel.carTops.Concat(panel.vanTops).Cast<BuildACarCarComponentTop>();
        customer.carBaseDreamComponent = bases.First(part => part.componentTypeBase.baseType == dreamBase);
        customer.carTopDreamComponent = tops.First(part => part.componentTypeTop.topType == dreamTop);
        customer.dreamCarSprite = new Portrait(new Car(dreamBase, dreamTop)) { Width = 512, Yaw = PictureYaw }.CreateTexture();
        return customer;
    }
}
