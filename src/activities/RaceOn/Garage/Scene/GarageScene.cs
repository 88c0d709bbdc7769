namespace Mobbi.RacingCars;

/// <summary>Pit garage sub-scene, with the player's car on a turntable.</summary>
sealed class GarageScene : RacingSubScene
{
    SceneController_BYRC garage = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning) with { FogRange = new(30, 90) };
        LookFrom(new(0, 3.5f, -9.4f), new(0, 1.62f, 0));
        SetSoundscape("garage", ambience: "street");
        garage = AddController<SceneController_BYRC>();
        var carParts = new CarPartLibrary(this);
        this.AddRoom();
        this.AddStreet();
        this.AddScenery();
        new TurntableSetup(this, garage).Build(carParts, turntableLoop: FindSound("turntable_loop"));
        AddToolbox();
        AddWrench();
        AddTrafficLight();
        AddTraffic(carParts);
        AddCanvas("Buttons", new(1280, 720), distance: 5).AddSelectionPanel(garage);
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
            component.VFX = AddBurst(RepairMotion.FlyingToolsEffect, new(0, 1, 0), toolbox.Transform);
        });
    }

    /// <summary>Adds the spanner, which leans against a tyre until used.</summary>
    void AddWrench()
    {
        Add(TyreStack.Create(1, Palette.Honey), new(2.75f, 0, -1.75f)).AddTapResponse(SFX.rcrs_boing);
        var wrench = Add("Wrench", new(2.75f, .48f, -1.85f));
        var visual = Add(Toy.Spanner(Palette.Poppy), scale: 2.1f, parent: wrench.Transform);
        visual.DisableColliders();
        wrench.AddTouchArea(new(1, 1.6f, .5f), new(0, .7f, 0));
        garage.wrench = wrench.Add<Wrench_BYRC>(component =>
        {
            component.animator = wrench.Add<Animator>(animator => animator.Controller = RepairMotion.WrenchController);
            component.draggingPlane = new(0, 0, -1.5f);
            component.attachPoints = [garage.wrenchAttachpoint];
        });
    }

    void AddTrafficLight()
    {
        var trafficLight = Add("Traffic light", new(-3.2f, 0, .9f), new(0, -12, 0));
        var post = trafficLight.AddChild("Post");
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(TrafficLightPost.Model);
        trafficLight.AddTouchArea(new(.9f, 2.4f, .7f), new(0, 1.2f, 0));
        garage.trafficLight = trafficLight.Add<TrafficLight_BYRC>(component =>
        {
            component.group = post.Transform;
            component.redLight = post.AddPart("Red", TrafficLightPost.CreateBulb(new(0xFF4538)), TrafficLightPost.RedLightPosition);
            component.greenLight = post.AddPart("Green", TrafficLightPost.CreateBulb(new(0x58E070)), TrafficLightPost.GreenLightPosition);
            component.VFX = AddBurst(ParticleEffect.Stars, new(0, 2.2f, -.3f), trafficLight.Transform);
        });
    }

    /// <summary>Adds the cars that drive past the garage.</summary>
    void AddTraffic(CarPartLibrary carParts)
    {
        var template = MakeTemplate("Background car").WithBoxCollider(new(1.8f, 1.7f, 3), new(0, .85f, 0));
        var builder = carParts.AddBuilder<CarComponentBuilder>(template);
        var car = template.Add<BackgroundCar_BYRC>(backgroundCar => backgroundCar.carComponentBuilder = builder);
        // Up to three cars pass together, and the last one starts 10 units further to the right.
        garage.backgroundCarSpawner = Add<BackgroundCarSpawner_BYRC>(new(-18, .02f, GarageRoom.StreetZ), name: "Traffic");
        garage.backgroundCarSpawner.backgroundCar = car;
    }
}
