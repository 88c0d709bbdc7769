namespace Mobbi.RecycleAndGo;

/// <summary>Sub-scene of a sorting hall with two conveyor belts, three bins and three helpers.</summary>
sealed class SortingScene : RecyclingSubScene
{
    /// <summary>Z coordinate of the bins and the helpers, in units.</summary>
    const float BinZ = -1.1f;
    /// <summary>Z coordinate of the plane in which the player drags bags, in units.</summary>
    const float DragZ = -2.2f;

    const float BinSpacing = 3;
    const float BinSize = 1.1f;
    const float BagSize = 1.35f;

    SO_SceneController controller = null!;
    Transform bagStore = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 4.7f, -12.2f), new(0, 2.6f, 0));
        SetSoundscape("tincans_belt", ambience: "hall");
        controller = AddController<SO_SceneController>();
        controller.level1Colour = Bins.Green;
        controller.level2Colour = Bins.Blue;
        controller.level3Colour = Bins.Yellow;
        controller.distractorColours = [Palette.Poppy, Palette.Milk];
        controller.spawnRate = 2.5f;
        controller.confetti = AddConfettiCannons();
        controller.emptyPoint = AddMarker("Above the picture", new(0, 10, -2));
        bagStore = AddMarker("Out of sight", new(0, -12, 4));
        AddHall();
        controller.conveyers =
        [
            AddBelt("Lower belt", new(0, 3.37f, 1.5f), moveRight: true),
            AddBelt("Upper belt", new(0, 4.74f, 2.8f), moveRight: false),
        ];
        controller.bins =
        [
            AddBin("Blue bin", side: -1, Bins.Blue),
            AddBin("Green bin", side: 0, Bins.Green),
            AddBin("Yellow bin", side: 1, Bins.Yellow),
        ];
        controller.bags = [.. Enumerable.Range(1, 20).Select(AddBag)];
        AddPeople();
        AddLorry(controller, 5.2f, Palette.Carrot, seconds: 20);
    }

    void AddHall()
    {
        Add(new RoomBackdrop(Pattern.Plain(new(0xCDBFE6)), Pattern.Folds(new(0xE9DFFA), new(0xE0D4F6)))
        {
            WallZ = 15,
            HasSkirting = false,
            Windows =
            [
                new(-13, Width: 7, Height: 4, SillHeight: 9),
                new(0, Width: 7, Height: 4, SillHeight: 9),
                new(13, Width: 7, Height: 4, SillHeight: 9),
            ],
            View = Skyline.Hills(new(0xD7DEE6), new(0xE4E9EF)),
        });
        Add(new FloorPanel(Pattern.Stripes(new(0xF2A04A), new(0xF3ECFB))) { Width = 64, FrontZ = -.6f, BackZ = .3f, IsSolid = false },
            new(0, .01f, 0));
        foreach (float x in stackalloc[] { -6.4f, -5.5f, 6.6f })
            Add(Toy.TrafficCone(Palette.Carrot), new(x, 0, .5f), scale: 1.1f).AddTapResponse(sound: "cone");
        Add(Toy.WallClock(), new(-3.25f, 5.6f, 7.3f), scale: 1.3f).AddTapResponse(sound: "clock");
        Add(Toy.Gear(Palette.Carrot), new(3.25f, 5.6f, 7.3f), scale: 1.2f).AddTapResponse(sound: "metal_knock");
    }

    SO_Conveyer AddBelt(string name, Vector3 position, bool moveRight)
    {
        var beltObject = AddToyRoot(name, position);
        beltObject.AddRenderer(ConveyorBeltModels.Rails);
        return beltObject.Add<SO_Conveyer>(belt =>
        {
            belt.moveRight = moveRight;
            belt.sectionLength = ConveyorBeltModels.SectionLength;
            belt.beltSpeed = 2;
            for (int i = 0; i < 11; i++)
            {
                var section = beltObject.AddPart($"Section {i + 1}", ConveyorBeltModels.Slats);
                belt.beltSections.Add(section.Transform);
                belt.points.Add(AddSlot(section, ConveyorBeltModels.SectionLength / 4));
                belt.points.Add(AddSlot(section, -ConveyorBeltModels.SectionLength / 4));
            }
        });

        static BeltSlot AddSlot(SceneObject section, float x)
        {
            var slotObject = section.AddChild("Place", new(x, .02f, 0), new(0, FacingCamera, 0));
            return slotObject.Add<BeltSlot>(static slot => slot.snapDistance = .07f);
        }
    }

    SO_Bin AddBin(string name, int side, Colour colour)
    {
        var sceneObject = Add(HungryBin.Create(colour), new(side * BinSpacing, 0, BinZ), scale: BinSize);
        sceneObject.Name = name;
        var body = sceneObject.Require("Body");
        var lid = sceneObject.Require("Lid");
        var flag = sceneObject.Require("Flag");
        flag.AddTouchArea(new Vector3(1.6f, 2.2f, .6f), new(.6f, 1.1f, 0));
        int index = side + 1;
        flag.Add<PointerRelay>().Down = _ => controller.HandleTapFlag(index);
        body.AddTouchArea(new Vector3(3.2f, HungryBin.RimHeight, 2.7f), new(0, HungryBin.RimHeight / 2, 0));
        return sceneObject.Add<SO_Bin>(bin =>
        {
            bin.body = body.Transform;
            bin.lid = lid.Transform;
            bin.flag = flag.Transform;
            bin.colour = colour;
            Vector3 opening = new(0, HungryBin.RimHeight - .5f, 0);
            bin.putInBinPoint = AddSeat<AttachPoint>("Opening", opening, yaw: 0, triggersSit: false, parent: sceneObject.Transform);
            bin.putInBinPoint.snapDistance = .14f;
            bin.abductionLines = AddBurst(MachineToys.Suction, default, body.Transform, scale: 1.8f, seconds: 1);
        });
    }

    // Adds a bag to sort. Every fifth object is a brick instead.
    SO_Bag AddBag(int number)
    {
        bool isBrick = number % 5 == 0;
        var sceneObject = AddToyRoot($"{(isBrick ? "Brick" : "Bag")} {number}", new(0, -12, 4));
        var look = sceneObject.AddChild("Size", scale: BagSize).AddPart("Look", isBrick ? MachineToys.Brick : RubbishBag.Model);
        sceneObject.AddTouchArea(BagSize * new Vector3(RubbishBag.Width, RubbishBag.Height, RubbishBag.Width),
            new(0, BagSize * RubbishBag.Height / 2, 0));
        return sceneObject.Add<SO_Bag>(bag =>
        {
            bag.isBrick = isBrick;
            bag.onCameraRenderer = look.Require<ModelRenderer>();
            bag.emptyPoint = bagStore;
            bag.holdPosition = HoldPosition.BothHands;
            bag.draggingPlane = new(0, 0, DragZ);
            bag.groundLevel = .05f;
        });
    }

    void AddPeople()
    {
        controller.plimsa = AddHelper(Toy.AnimalFigure("cat"), new(4.9f, 0, BinZ), size: 1.1f);
        var bexter = Characters.Bexter with { ClothColour = Palette.Carrot, TrouserColour = new(0x5A6175) };
        controller.bexter = AddHelper(Toy.Person(bexter), new(BinSpacing / 2, 0, BinZ), size: 1);
        var varno = Characters.Builder with { HatColour = Palette.Milk };
        controller.varno = AddHelper(Toy.Person(varno), new(-BinSpacing / 2, 0, BinZ), size: 1);
        controller.figs = [controller.plimsa, controller.bexter, controller.varno];
    }

    SO_Fig AddHelper(Toy toy, Vector3 home, float size)
    {
        var body = Add(toy, home, FacingCamera, size);
        var hands = body.AddChild("Over the head", new(0, toy.Bounds.Max.Y, 0));
        return body.AddFigure<SO_Fig>(figure =>
        {
            figure.bagHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
            figure.pointA = AddSeat<AttachPoint>("Way in", home, triggersSit: false);
            figure.pointB = AddSeat<AttachPoint>("Home", home, triggersSit: false);
        });
    }
}
