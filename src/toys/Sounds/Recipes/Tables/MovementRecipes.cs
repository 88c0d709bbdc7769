using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for movements. They take precedence over the recipes for the moving objects.</summary>
static class MovementRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("boing spring doink vine bounce+rabbit wobble mushroom wiggly crazyeyes", Loudness: -27, BounceSounds.Boing),
        new("skid", Loudness: -30, WheelSounds.Skid),
        new("drivingcontrols+red", Loudness: -27, SteamEngineSounds.BrakeLever),
        new("drivingcontrols+out", Loudness: -33, SteamEngineSounds.LeverReleased),
        new("drivingcontrols", Loudness: -27, SteamEngineSounds.Lever),
        new("doorbell", Loudness: -27, BellSounds.Doorbell),
        new("clock+spin", Loudness: -28, ClockSounds.FastForward) { SharedSound = "clock_fastforward" },
        new("*turbine+spin", Loudness: -29, SpinSounds.Blades),
        AnimalSound("dog+shake", loudness: -26, DogSounds.Shake),
        AnimalSound("chicken+idle+loop", loudness: -31, ChickenSounds.HenYard),
        AnimalSound("incidental+forest", loudness: -30, FlockSounds.Forest),
        new("brush+loop+cleaning brushing toothbrush brush+ontap", Loudness: -30, BathroomSounds.Scrub),
        new("flutter+-butterfly+-bats flag+flap", Loudness: -31, ClothSounds.Cloth) { SharedSound = "cloth" },
        new("parasol+open umbrella+open", Loudness: -28, ClothSounds.Unfold),
        new("bin+bag", Loudness: -30, RustleSounds.Bag),
        new("paper+rustle", Loudness: -31, RustleSounds.Rustle),
        new("present+open", Loudness: -28, RustleSounds.Tear),
        new("barrier", Loudness: -27, BellSounds.Barrier),
        new("bridge+under", Loudness: -28, RailSounds.Underpass),
        AnimalSound("incidental+birds", loudness: -29, FlockSounds.Flock),
        new("fridge*", Loudness: -28, ApplianceSounds.Fridge),
        new("gate", Loudness: -28, DoorSounds.Gate),
        new("treasurechest", Loudness: -27, LidSounds.Chest),
        new("lid+open lid+close box+open box+close bin+open bin+close", Loudness: -28, LidSounds.Lid),
        new("door* *door window hatch lid", Loudness: -28, DoorSounds.Door),
        new("drawer register+drawer", Loudness: -28, LidSounds.Drawer),
        new("spin turbine umbrella parasol decoy+banana carousel flag+*+-snap", Loudness: -28, SpinSounds.Spin),
    ];
}
