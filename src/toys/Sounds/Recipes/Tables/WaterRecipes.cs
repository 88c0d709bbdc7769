namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for water, weather and fire.</summary>
static class WaterRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("flush", Loudness: -29, BathroomSounds.Flush),
        new("pee peeing", Loudness: -32, BathroomSounds.Pee),
        new("bucket+ontap wateringcan+pick* can+pick*", Loudness: -26, SplashSounds.Slosh),
        new("spraycar", Loudness: -28, StreamSounds.Drumming),
        new("hose+stop+-loop", Loudness: -31, StreamSounds.Dribble),
        new("balloon+squeak* balloon+ontap hose+appear hose+flex", Loudness: -30, BalloonSounds.BalloonSqueak),
        new("hose+drag", Loudness: -33, SlideSounds.Drag),
        new("cable+connect", Loudness: -25, ElectricSounds.PlugIn),
        new("tsg+screensplash mud+*splash*", Loudness: -26, SplashSounds.Splat) { SharedSound = "splat" },
        new("splash* *splash puddle spout dive swim", Loudness: -26, SplashSounds.Splash),
        new("splat *splat sloppy gloopy sauce mud poop slobber cream raspberry soap soup", Loudness: -27, SplashSounds.Splat),
        new("lightsoundbutton+washing", Loudness: -27, BathroomSounds.Rinse) { SharedSound = "spraycar" },
        new("steam", Loudness: -30, SteamEngineSounds.Hiss),
        new("bubble*+*loop", Loudness: -32, BubbleSounds.Bubbles) { SharedSound = "bubbles" },
        new("bubble* washing handwash+-*towel* balloon+pop fizz", Loudness: -27, BubbleSounds.Bubbles),
        new("tap+off", Loudness: -29, StreamSounds.CloseTap),
        new("tap+on sink+sequence", Loudness: -29, StreamSounds.OpenTap),
        new("quenching extinguisher *hose* spray* shower waterjet sink wateringcan+loop can+loop pour rain filling water+loop "
            + "river fountain",
            Loudness: -31, StreamSounds.Stream),
        new("campfire fire+blaze burning fireplace", Loudness: -31, AirSounds.Fire),
        new("wind howling whirlwind breeze storm", Loudness: -34, AirSounds.Wind),
        new("transition+cloud", Loudness: -30, AirSounds.Clouds) { SharedSound = "swish" },
        new("puff smoke cloud dust curtain", Loudness: -28, AirSounds.Puff),
        new("snow*", Loudness: -29, IceSounds.Snow),
        new("ice *skating icebag icecream frosted freeze icicle", Loudness: -28, IceSounds.Ice),
        new("dropper syringe medicine drip* drop+water", Loudness: -29, MedicalSounds.Drops),
    ];
}
