namespace Mobbi.OnTheRoad;

/// <summary>Camp sub-scene at night, with a caravan and a campfire among dark trees.</summary>
sealed class CampScene : SubScene
{
    StopForTheNightSceneController camp = null!;

    public override float ToyScale => .58f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.5f, .52f, .8f), Vignette = .35f, Stars = 0 };
        LookFrom(new(-.1f, 3.6f, -8.5f), new(-.1f, 1.6f, 1));
        ViewSettings.ambientLoop = Sound.GetClip(SFX.or_night_forest_loop);
        camp = AddController<StopForTheNightSceneController>();
        AddLandscapes();
        new CampFireplace(this, camp).Build();
        var caravan = new CampVehicles(this, camp).Build();
        new CampProps(this, camp).Build(caravan);
        AddAnimals();
        new NightSky(this).Build();
    }

    /// <summary>
    /// Adds the three backgrounds of the camp. Only one is visible on each visit. Their skylines are low, so that they do
    /// not hide the moon.
    /// </summary>
    void AddLandscapes()
    {
        AddLandscape("Firs", new(0x3E5A6E), Skyline.Firs(new(0x24385C), new(0x34507C)) with { Height = .6f }, Toy.Fir());
        AddLandscape("Lake", new(0x4A5A78), Skyline.Mountains(new(0x3A4A7C), new(0x53649A)) with { Height = .6f }, Toy.BareTree());
        AddLandscape("Mesas", new(0x6A5070), Skyline.Mesas(new(0x54406C), new(0x6C5488)) with { Height = .35f }, Toy.Cactus());
    }

    void AddLandscape(string name, Colour groundColour, Skyline skyline, Toy tree)
    {
        var root = Add(name);
        camp.backgrounds.Add(root);
        Add(new LandBackdrop(Pattern.Plain(groundColour), skyline) { BackZ = 24 }, parent: root.Transform);
        AddTree(-6.4f, 5.4f, scale: 1.1f);
        AddTree(5.3f, 5, scale: 1);
        AddTree(6.9f, 6.6f, scale: 1.25f);
        AddTree(-7.6f, 7.4f, scale: 1.3f);

        void AddTree(float x, float z, float scale) =>
            Add(tree, new(x, 0, z), yaw: x * 20, scale, root.Transform).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddAnimals() => camp.animals = Add("Wild animals", new(0, 0, 1.9f)).Add<StopForTheNightAnimalController>(controller =>
    {
        controller.figs = [camp.dulva, camp.lorvo];
        controller.animals = [AddAnimal("bear", scale: 1.15f), AddAnimal("deer", scale: 1.1f), AddAnimal("fox", scale: 1.25f),
            AddAnimal("raccoon", scale: 1.2f)];
        foreach (var animal in controller.animals) animal.Object.IsActive = false;
    });

    StopForTheNightAnimal AddAnimal(string kind, float scale)
    {
        var body = Add(Toy.AnimalFigure(kind), scale: scale);
        var agent = body.AddSteering();
        return body.AddFigure<StopForTheNightAnimal>(animal => animal.agent = agent);
    }
}
