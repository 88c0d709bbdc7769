using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Photo sub-scene in the open sea, where a diver takes photos of visiting animals.</summary>
sealed class PhotosScene : SeaSubScene
{
    /// <summary>Y coordinate of the sea floor.</summary>
    public const float FloorHeight = -7.12f;

    /// <summary>Z coordinate of the whales and the bossy fish in open water, behind the diver.</summary>
    public const float VisitorDepth = 1.13f;

    public override float ToyScale => .75f;

    protected override void Build()
    {
        SetUpView();
        SeaBed.AddTo(this);

        var sea = AddController<SnapHappySeaController>();
        sea.aSource = sea.Add<SoundSource>();
        AddWaitingAndHidingPlaces(sea);
        sea.tropicalFishColours = SeaCreatures.FishColours;
        sea.tropicalFishSounds = SeaSounds.GetNotes(6);
        sea.water = AddWater();
        AddWaterTouch(sea.water);
        sea.splashEffect = MakeTemplate("Splashes").AddParticles(ParticleEffect.Splash);
        sea.splashEffect.Transform.LocalScale = new(2);
        sea.snapHappyDiver = PhotoDiverSetup.AddTo(this);
        sea.foodBlock = FoodBox.AddTo(this);
        sea.adultWhaleTemplate = CameoTemplates.CreateAdultWhale(this);
        sea.babyWhaleTemplate = CameoTemplates.CreateBabyWhale(this, sea.snapHappyDiver);
        sea.bossyFishTemplate = CameoTemplates.CreateBossyFish(this);
        sea.schoolOfFishCameo = TropicalSchool.AddTo(this);
        Leaving += sea.ResetCamera;
    }

    void SetUpView()
    {
        SetCamera(camera: new(0, -1.8f, -28), pivot: new(0, -3.35f, 0), ambience: "ocean");
        ViewSettings.overrideFOV = 18.5f;
        ViewSettings.fourToThreeScreenCamOffset = 5;
        LightingZone.Lighting = LightingPresets.OpenSea with
        {
            SunLight = new(.92f, .92f, .88f), SideLight = new(.32f, .42f, .6f), FogRange = new(5, 28),
        };
    }

    void AddWaitingAndHidingPlaces(SnapHappySeaController sea)
    {
        sea.babyWhalePositions =
        [
            AddMarker("Waiting position", new(-3, -2.7f, VisitorDepth)),
            AddMarker("Waiting position", new(3, -3, VisitorDepth)),
        ];
        sea.bossyFishHidingPoints =
        [
            AddPath(new(-3.4f, -4.4f, 3.6f), new(-5.3f, -5.1f, 4.2f)),
            AddPath(new(.9f, -4.4f, 3.2f), new(1.7f, -5.2f, 4.6f), new(2.2f, -5.6f, 4.6f)),
            AddPath(new(-2.4f, -4.6f, 3.4f), new(-1.2f, -5.6f, 4.6f)),
        ];
    }

    Transform AddPath(params Vector3[] points)
    {
        var path = Add("Hiding path");
        foreach (var point in points) path.AddChild("Point", point);
        return path.Transform;
    }

    ProceduralWater AddWater() => Add("Water", new(0, .1f, 3.5f)).AddWaterSection(new(30, 3.2f), """
        <stop offset='.02' stop-color='#fff'/><stop offset='.05' stop-color='#78dcf8'/><stop offset='.32' stop-color='#48b8f0'/>
        <stop offset='1' stop-color='#3098e8' stop-opacity='0'/>
        """);

    void AddWaterTouch(ProceduralWater water)
    {
        Add(SplashPrefabs.Splashes);
        var taps = water.Add<TapWaterSplasher>();
        var voice = Add<SoundSource>(name: "Water sounds");
        taps.aSource = voice;
        taps.proceduralWater = water;
        AddTouchArea("Water front", new(0, -1, 3.5f), new(30, 2.2f, .1f), pointer =>
        {
            taps.OnFacePointerDown(pointer);
            voice.PlayOneShot(SeaSounds.GetBubbleSound());
        });
    }
}
