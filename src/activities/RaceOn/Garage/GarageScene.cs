namespace Mobbi.RacingCars;

/// <summary>Sub-scene of the pit garage, in which the player's car stands on a turntable.</summary>
sealed class GarageScene : RacingSubScene
{
    const float WallZ = 4;
    const float DoorWidth = 14;
    const float DoorHeight = 6.6f;
    const float StreetZ = 9.2f;

    static readonly Colour red = new(0xD8443A);
    static readonly Colour cream = new(0xFFF0D2);

    SceneController_BYRC pit = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning) with { FogRange = new(30, 90) };
        LookFrom(new(0, 3.5f, -9.4f), new(0, 1.62f, 0));
        SetSoundscape("garage", ambience: "street");
        pit = AddController<SceneController_BYRC>();
        var carParts = new CarPartLibrary(this);
        AddRoom();
        AddStreet();
        AddScenery();
        AddWorkplace(carParts);
        AddToolbox();
        AddWrench();
        AddTrafficLight();
        AddTraffic(carParts);
        AddSelectionPanel();
    }

    void AddRoom()
    {
        Add(new FloorPanel(Pattern.Checks(new(0xE9DCC8), new(0xDCCBB4))) { Width = 64, BackZ = ToToyUnits(WallZ) });
        var wall = new WallPanel(Pattern.Plain(cream))
        {
            LowerPattern = Pattern.Plain(red),
            LowerHeight = 2.4f,
            HasSkirting = false,
            Windows = [new(0, DoorWidth, DoorHeight, SillHeight: 0) { Panes = (1, 1) }],
        };
        Add(wall, new(0, 0, WallZ));
        Add(PitModels.CreateDoorFrame(DoorWidth, DoorHeight), new(0, 0, WallZ - .05f));
    }

    /// <summary>Adds the street outside the garage, and hills behind it.</summary>
    void AddStreet()
    {
        const float StreetEndZ = StreetZ + 5;
        const float HillsZ = StreetZ + 10;
        var asphalt = new FloorPanel(Pattern.Plain(new(0x8E93A8)))
        {
            Width = 90,
            FrontZ = ToToyUnits(WallZ),
            BackZ = ToToyUnits(StreetEndZ),
            IsSolid = false,
        };
        var grass = new FloorPanel(Pattern.Grass())
        {
            Width = 110,
            FrontZ = ToToyUnits(StreetEndZ),
            BackZ = ToToyUnits(HillsZ),
            IsSolid = false,
        };
        Add(asphalt);
        Add(grass, new(0, .01f, 0));
        Add(Skyline.Hills(new(0xA9D69A), new(0xB9C8E8)) with { Height = .8f }, new(0, 0, HillsZ));
    }

    void AddScenery()
    {
        Add(PitModels.ToolWall, new(4.85f, 2.1f, WallZ - .12f), scale: .95f).AddTapResponse(sound: "sfx_rcrs_spanner_use_short");
        Add(Toy.Bunting(width: 12), new(-5, 3.9f, WallZ - .3f)).DisableColliders();
        Add(Toy.Bunting(width: 12), new(5, 3.9f, WallZ - .3f)).DisableColliders();
        Add(PitModels.CreateTyres(4, Palette.Honey), new(-4.85f, 0, 2.6f)).AddTapResponse(SFX.rcrs_boing);
        Add(PitModels.CreateTyres(2, Palette.Poppy), new(-3.95f, 0, 3.1f)).AddTapResponse(SFX.rcrs_boing);
        Add(HeadModels.Fans[1], new(-3.95f, .78f, 3.1f), yaw: -20).AddTapResponse(sound: "vo_character_laugh");
        Add(Toy.TrafficCone(Palette.Carrot), new(5.5f, 0, 1.5f), scale: 1.3f).AddTapResponse(sound: "cone");
    }

    /// <summary>Adds the turntable with the car, and the point at which the spanner repairs the car.</summary>
    void AddWorkplace(CarPartLibrary carParts)
    {
        // The turntable and the attach point of the spanner have the same parent, so that the spanner also attaches when the player drops
        // it
        // on the car.
        var place = Add("Workplace");
        var table = AddTurntable(place);
        AddDragPlane();
        AddCar(table, carParts);
        AddBrokenCar(table);
        var attachMarker = AddMarker("At work", new(.35f, 1.95f, -1.15f), yaw: 0, place.Transform);
        pit.wrenchAttachpoint = attachMarker.Add<AttachPoint>(static point => point.snapDistance = .2f);
    }

    SceneObject AddTurntable(SceneObject place)
    {
        var table = Add("Turntable", new(0, 0, .1f), parent: place.Transform);
        table.Transform.Sizing = Sizing.Toy;
        table.AddRenderer(PitModels.Table);
        table.AddTouchArea(new(2 * PitModels.TurntableRadius, PitModels.TurntableHeight, 2 * PitModels.TurntableRadius),
            new(0, PitModels.TurntableHeight / 2, 0));
        table.Transform.LocalEulerAngles = new(0, 215, 0);
        pit.turnTable = table.Add<TurnTable_BYRC>(turnTable => turnTable.aSource = table.AddSoundLoop(FindSound("turntable_loop")));
        return table;
    }

    /// <summary>Adds an invisible plane around the car, which catches drags next to the car.</summary>
    void AddDragPlane()
    {
        var plane = Add("Air around the car", new(0, 1.3f, 1.9f));
        plane.AddTouchArea(new(5.6f, 2.6f, .1f));
        plane.Add<TapDragPlane_BYRC>(dragPlane => dragPlane.turnTable = pit.turnTable);
    }

    void AddCar(SceneObject table, CarPartLibrary carParts)
    {
        var car = Add("Car", parent: table.Transform);
        car.Transform.Sizing = Sizing.Grid;
        car.Transform.LocalPosition = new(0, PitModels.TurntableHeight, 0);
        pit.carComponentBuilder = carParts.AddBuilder<CarComponentBuilder_BYRC>(car);
        pit.carComponentBuilder.turnTable = pit.turnTable;
        car.AddTouchArea(new(1.1f, .5f, 2.6f), new(0, .4f, 0));
        car.Add<Car_BYRC>(wholeCar => wholeCar.turnTable = pit.turnTable);
    }

    void AddBrokenCar(SceneObject table)
    {
        var car = Add("Broken car", parent: table.Transform);
        car.Transform.LocalPosition = new(0, PitModels.TurntableHeight, 0);
        car.WithBoxCollider(new(3.4f, 2.6f, 6), new(0, 1.3f, 0));
        pit.brokenCar = car.Add<BrokenCar_BYRC>(brokenCar =>
        {
            brokenCar.turnTable = pit.turnTable;
            brokenCar.bodies = [.. Enum.GetValues<CarSelector.BodyType>()[1..].Select(type => BrokenCarPrefabs.AddBody(car, type))];
            brokenCar.wheels = [.. Enum.GetValues<CarSelector.WheelType>()[1..].Select(type => BrokenCarPrefabs.AddWheels(car, type))];
        });
        car.IsActive = false;
    }

    void AddToolbox()
    {
        var toolbox = Add("Toolbox", new(3.65f, 0, .9f));
        var visual = Add(Toy.ToolBox(Palette.Ocean), yaw: 14, scale: 1.9f, parent: toolbox.Transform);
        visual.DisableColliders();
        toolbox.AddTouchArea(new(1.7f, 1.2f, 1), new(0, .6f, 0));
        toolbox.Add<Toolbox_BYRC>(component =>
        {
            component.group = visual.Transform;
            component.VFX = AddBurst(PitModels.FlyingToolsEffect, new(0, 1, 0), toolbox.Transform);
        });
    }

    /// <summary>Adds the spanner, which leans on a tyre until it is used.</summary>
    void AddWrench()
    {
        Add(PitModels.CreateTyres(1, Palette.Honey), new(2.75f, 0, -1.75f)).AddTapResponse(SFX.rcrs_boing);
        var wrench = Add("Wrench", new(2.75f, .48f, -1.85f));
        var visual = Add(Toy.Spanner(Palette.Poppy), scale: 2.1f, parent: wrench.Transform);
        visual.DisableColliders();
        wrench.AddTouchArea(new(1, 1.6f, .5f), new(0, .7f, 0));
        pit.wrench = wrench.Add<Wrench_BYRC>(component =>
        {
            component.animator = wrench.Add<Animator>(animator => animator.Controller = PitModels.WrenchController);
            component.draggingPlane = new(0, 0, -1.5f);
            component.attachPoints = [pit.wrenchAttachpoint];
        });
    }

    void AddTrafficLight()
    {
        var trafficLight = Add("Traffic light", new(-3.2f, 0, .9f), new(0, -12, 0));
        var post = trafficLight.AddChild("Post");
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(PitModels.LightPost);
        trafficLight.AddTouchArea(new(.9f, 2.4f, .7f), new(0, 1.2f, 0));
        pit.trafficLight = trafficLight.Add<TrafficLight_BYRC>(component =>
        {
            component.group = post.Transform;
            component.redLight = post.AddPart("Red", PitModels.CreateBulb(new(0xFF4538)), PitModels.RedLightPosition);
            component.greenLight = post.AddPart("Green", PitModels.CreateBulb(new(0x58E070)), PitModels.GreenLightPosition);
            component.VFX = AddBurst(ParticleEffect.Stars, new(0, 2.2f, -.3f), trafficLight.Transform);
        });
    }

    /// <summary>Adds the cars that drive past outside the garage.</summary>
    void AddTraffic(CarPartLibrary carParts)
    {
        var template = MakeTemplate("Background car").WithBoxCollider(new(1.8f, 1.7f, 3), new(0, .85f, 0));
        var builder = carParts.AddBuilder<CarComponentBuilder>(template);
        var car = template.Add<BackgroundCar_BYRC>(backgroundCar => backgroundCar.carComponentBuilder = builder);
        // Up to three cars pass together, and the last one starts 10 units further to the right.
        pit.backgroundCarSpawner = Add<BackgroundCarSpawner_BYRC>(new(-18, .02f, StreetZ), name: "Traffic");
        pit.backgroundCarSpawner.backgroundCar = car;
    }

    /// <summary>Adds the panel on which the player selects the parts of the car.</summary>
    void AddSelectionPanel()
    {
        const float ButtonSize = 148;
        const float ButtonDistance = 176;
        var canvas = AddCanvas("Buttons", new(1280, 720), distance: 5);
        var board = canvas.Rect.AddPanel("Parts", red, new(3 * ButtonDistance + 20, ButtonSize + 44), new(0, 16), new(.5f, 1));
        board.ReceivesTouches = false;
        pit.selectionPanel = board.Add<UITransitionController_BYRC>(panel =>
        {
            panel.container = board.Rect;
            panel.revealedPosition = new(0, 14);
        });
        pit.bodyOption = AddButton("Body", -1, new RacingBody(CarSelector.BodyType.Type_2), yaw: 318);
        pit.wheelsOption = AddButton("Wheels", 0, new Toy { Name = "Wheel", Model = WheelModels.All[1].Wheel }, yaw: 62);
        pit.characterOption = AddButton("Driver", 1, HeadModels.Drivers[0], yaw: 12);

        UIOption_BYRC AddButton(string name, int column, IPrefab subject, float yaw)
        {
            var plate = board.Rect.AddPanel(name, cream, new(ButtonSize), new(column * ButtonDistance, -4));
            var portrait = new Portrait(subject) { Width = 320, Yaw = yaw, Pitch = 14, Margin = .06f };
            if (subject is HeadPrefab) portrait = portrait with { Customise = HeadPrefab.ShowFace };
            var picture = plate.Rect.AddImage("Picture", portrait.CreateTexture(), new(ButtonSize));
            picture.ReceivesTouches = false;
            return plate.Add<UIOption_BYRC>(option => option.group = plate.Rect);
        }
    }
}
