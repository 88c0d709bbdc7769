namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for vehicles and aircraft.</summary>
static class VehicleRecipes
{
    /// <summary>Cooldown for horns that the player does not trigger, in seconds. See <see cref="SoundRecipe.Cooldown"/>.</summary>
    const float HornCooldown = 30;

    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("conductor+whistle referee", Loudness: -28, WhistleSounds.PeaWhistle),
        new("kettle+whistle *pot+whistle", Loudness: -28, WhistleSounds.Kettle),
        new("whistle choo *choochoo", Loudness: -26, WhistleSounds.Whistle),
        new("siren", Loudness: -30, SirenSounds.Siren),
        new("ship+horn boat+horn ferry+horn foghorn", Loudness: -27, HornSounds.ShipHorn),
        new("reverse+beep digger+*beep digger+horn", Loudness: -28, HornSounds.Reversing),
        new("truck+horn truck+beep *truck+beep bus+beep *bus+beep fire+*beep tractor+horn tractor+honk*",
            Loudness: -27, HornSounds.AirHorn) { Cooldown = HornCooldown },
        new("cart+horn cart+honk* bike+horn", Loudness: -27, HornSounds.BulbHorn) { Cooldown = HornCooldown },
        new("robot", Loudness: -28, SignalSounds.Robot),
        new("horn honk* beep", Loudness: -27, HornSounds.Horn) { Cooldown = HornCooldown },
        new("helicopter propeller", Loudness: -29, AircraftSounds.Rotor),
        new("rocket shuttle+takeoff shuttle+landing shuttleengine shuttle+engine shuttle+burst meteor",
            Loudness: -28, AircraftSounds.Rocket),
        new("electric charging charge power cpu fuel lowbattery zap", Loudness: -30, ElectricSounds.Electric),
        new("train+harmony+loop", Loudness: -38, RailSounds.Singing),
        new("train+loop", Loudness: -31, SteamEngineSounds.Running),
        new("traintracks", Loudness: -29, RailSounds.Joints),
        new("train+off", Loudness: -30, SteamEngineSounds.Stop),
        new("train+on", Loudness: -30, SteamEngineSounds.Start),
        new("engine+start truck+start *faststart schoolbus+start", Loudness: -28, EngineSounds.Start),
        new("rev", Loudness: -28, EngineSounds.Rev),
        new("engine+stop engine+stall schoolbus+stop truck+stop", Loudness: -29, EngineSounds.Stop),
        new("passby swoop boost *boost drive+in drive+out lane shuttle+-alarm+-crash flying+tires", Loudness: -27, EngineSounds.Pass),
        new("tractor vintage", Loudness: -30, DieselSounds.Tractor),
        new("plane", Loudness: -31, AircraftSounds.Plane),
        new("truck *truck schoolbus *bus digger", Loudness: -31, DieselSounds.Diesel),
        new("engine driving cart van rover car+loop", Loudness: -31, EngineSounds.Run),
    ];
}
