using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>Vegetable garden sub-scene, with beds to build on, a menu of bricks and seeds, and a watering can.</summary>
sealed class GardenScene : SubScene
{
    /// <summary>Z coordinate of the path in front of the beds.</summary>
    internal const float PathZ = -2.1f;

    /// <summary>Z coordinate of the garden wall behind the beds.</summary>
    const float WallZ = 3.6f;

    // Z coordinate of the watering can while it is above the beds: in front of the bricks, but still above the soil.
    const float WateringZ = -1.4f;

    ZIRO_SceneController garden = null!;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -13), new(0, 2.45f, 0));
        LightingZone.Lighting = LightingPresets.AfterRain;
        ViewSettings.musicLoop = FindSound(SFX.hh_gardentime_loop);
        ViewSettings.ambientLoop = FindSound(SFX.hh_ambience_gardentime_loop);
        garden = AddController<ZIRO_SceneController>();
        AddLand();
        new GardenBuilding(this, garden).Build();
        AddWateringCan();
        AddGardeners();
    }

    void AddLand()
    {
        var trees = Skyline.Trees(new(0x8CC98A), new(0xB5DDC0)) with { Height = 1.25f };
        Add(new LandBackdrop(Pattern.Slabs(new(0xD9C3A4)), trees) { BackZ = 12 });
        Add(new WallPanel(Pattern.Bricks(new(0xEBC0A4))) { Height = 6.6f, HasSkirting = false }, new(0, 0, WallZ));
        Add(Toy.Rainbow(radius: 11), new(-.5f, .6f, WallZ + 4)).AddTapResponse(sound: "sfx_default_rainbow_01");
        Add("Coping", new(0, 3.3f, WallZ)).AddRenderer(GardenBeds.Coping).Transform.Sizing = Sizing.Toy;
        AddSunflower(-5.3f, scale: 1.35f);
        AddSunflower(5.5f, scale: 1.2f);
        Scatter(Toy.Lavender(), sound: "sfx_leaves_rustle", scale: 1.3f, (-4.1f, WallZ - .6f), (-2.9f, WallZ - .7f), (4.4f, WallZ - .6f));

        void AddSunflower(float x, float scale)
        {
            var sunflower = Add(Toy.Sunflower(), new(x, 0, WallZ - .7f), scale: scale);
            var leaves = sunflower.AddTappableEffect<TappableEffect>(
                SFX.hh_vine_shake_particles, new(0, 3.4f, -.5f), BurstEffects.Leaves);
            leaves.restartVFXTime = 3;
        }
    }

    void AddWateringCan()
    {
        var can = Add(Toy.WateringCan(Palette.Lagoon), new(4, 0, PathZ), yaw: 8, scale: 1.75f).AddWateringCan<WateringCan>();
        can.pickUpSound = SFX.hh_mobbi_wateringCan_pickUp;
        can.wateringSound = SFX.hh_mobbi_wateringCan_loop;
        can.promptSound = SFX.default_prompt_01;
        // Keeps the spout at the pointer, even if the player drags the can by its other end.
        can.useDragOffset = false;
        // Moves the can further back when it is above the beds.
        can.depthOffset = WateringZ - PathZ;
        can.depthOffsetRange = new(-5.5f, 5);
        // The spout is to the left of the can. Further left, the water would miss the beds.
        can.autoWaterPath = [.. new[] { 2.6f, .4f, -1.7f }.Select((x, i) =>
            Add($"Watering waypoint {i + 1}", new(x, 2.6f, WateringZ), new(0, 0, 62)).Transform)];
        garden.wateringCan = can;
    }

    void AddGardeners()
    {
        garden.adults = [AddGuest(Family.Mom, -4.5f), AddGuest(Family.Dad, -4.5f)];
        garden.kids = [AddGuest(Family.Daughter, 1.6f), AddGuest(Family.Son, 1.6f)];

        Tottle_HH AddGuest(Appearance appearance, float x)
        {
            var figure = AddFigure<Tottle_HH>(appearance, new(x, 0, PathZ));
            figure.Object.MakeCollidersTriggers();
            figure.Add<TottleBrick>();
            return figure;
        }
    }
}
