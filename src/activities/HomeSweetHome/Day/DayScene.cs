using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Day sub-scene: a family's house with solar panels, an electric car, and a large alarm clock that changes the time of day.
/// </summary>
sealed class DayScene : SubScene
{
    SceneController_ADAY home = null!;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.3f, -11.6f), new(0, 2.05f, 0));
        home = AddController<SceneController_ADAY>();
        home.stage = LightingZone;
        LightingZone.Lighting = LightingPresets.Morning;
        AddLand();
        AddPlants();
        AddSky();
        new HouseParts(this, home).Build();
        home.alarm = this.AddAlarmClock();
        home.transitionClock = this.AddTransitionClock();
        new CarParts(this, home).Build();
        new FamilyParts(this, home).Build();
        new PetParts(this, home).Build();
    }

    void AddLand()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { BackZ = 14 });
        var road = new FloorPanel(Pattern.Cobbles(new(0xD8CFC4))) { Width = 80, FrontZ = -2.4f, BackZ = .5f, IsSolid = false };
        Add(road, new(0, .02f, 0));
        var gardenPath = new FloorPanel(Pattern.Slabs(new(0xF0DDC0))) { Width = 2.8f, FrontZ = .5f, BackZ = 3.4f, IsSolid = false };
        Add(gardenPath, new(DayLayout.Door.X, .03f, 0));
    }

    void AddPlants()
    {
        Add(Toy.AppleTree(), new(4.7f, 0, 3.2f), scale: 1.15f).AddTapResponse(sound: "sfx_leaves_rustle");
        home.flowerSpot = AddMarker("Flower spawn point", new(-1.2f, 0, -2));
        var flowers = Add(new PotOfFlowers<SpinningFlowers>(Palette.Blossom, Palette.Honey), new(2.5f, 0, -1.95f));
        home.flower = flowers.WithBoxCollider(new(1.6f, 2.6f, 1), new(0, 1.3f, 0)).Transform;
    }

    void AddSky()
    {
        home.sun = Add(Toy.Sun(), new(3.3f, 4.1f, 7), scale: .95f);
        home.sun.AddTapResponse(sound: "sfx_default_harp_gliss_short");
        new NightSky(this, home).Build();
    }
}
