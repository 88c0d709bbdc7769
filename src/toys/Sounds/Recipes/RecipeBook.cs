using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Finds the recipe for a sound by the words in the sound's name. The first matching recipe is used, so recipes for actions (splash, open,
/// laugh) come before recipes for objects and characters (a duck, a door, a child).
/// </summary>
public static class RecipeBook
{
    /// <summary>Minimum interval between two sounds of a horn while the player touches nothing, in seconds.</summary>
    const float HornCooldown = 30;

    // Silence and short pieces of music.
    static readonly SoundRecipe[] musicRecipes =
    [
        new("silen* *silen*", Loudness: -99, Nothing),
        new("mus+sting mus+1shot mus+celebration mus+intro+-loop mus+outro mus+strum",
            Loudness: -24, Sting.Compose) { MatchesMusicKey = true },
        new("mus+messer", Loudness: -23, Sting.ComposeSneaking),
    ];

    // Ambiences of places.
    static readonly SoundRecipe[] placeRecipes =
    [
        new("ambience+*sea* underwater+loop", Loudness: -38, Ambiences.Sea),
        new("ambience+beach atmos+beach island+ambient antarctica+ambient", Loudness: -38, Ambiences.Beach),
        new("ambience+planet* ambience+space* ambience+dream* ambience+predream", Loudness: -38, Ambiences.Space),
        new("ambience+night night+forest ambience+evening", Loudness: -40, Ambiences.Night),
        new("ambience+grandprix ambience+fair", Loudness: -36, Ambiences.Crowd),
        new("ambience+rooftop ambience+city* tsg+ambience+03 china+ambient", Loudness: -38, Ambiences.City),
        new("ambience+*interior ambience+house kitchen+atmos bedroom+atmos", Loudness: -42, Ambiences.Indoors),
        new("ambience+river", Loudness: -39, Ambiences.River),
        new("ambience+jungle", Loudness: -39, Ambiences.Jungle),
        new("ambience+forest", Loudness: -40, Ambiences.Forest),
        new("ambience ambient atmos desert", Loudness: -40, Ambiences.Country),
    ];

    // Voices, by action.
    static readonly SoundRecipe[] voiceRecipes =
    [
        new("santa *hohoho", Loudness: -23, PeopleSounds.HoHoHo),
        new("story *story* reading", Loudness: -27, PeopleSounds.Story),
        new("needs+pee need+pee", Loudness: -24, PeopleSounds.NeedsToPee) { BackgroundVolume = .4f },
        new("snore snoring", Loudness: -28, PeopleSounds.Snore) { BackgroundVolume = .4f },
        new("burp", Loudness: -25, PeopleSounds.Burp),
        new("fart* putt checkup+raspberry", Loudness: -26, AirSounds.Fart),
        new("vomit naseous ew eww yuck bleh", Loudness: -26, PeopleSounds.Yuck) { PrefersAnimalVoice = true },
        new("sneeze achoo", Loudness: -24, PeopleSounds.Sneeze),
        new("cough", Loudness: -25, PeopleSounds.Cough) { BackgroundVolume = .4f },
        new("sniffing sniff sniffle smell", Loudness: -28, PeopleSounds.Sniff) { BackgroundVolume = .4f },
        new("yawn snooze", Loudness: -26, PeopleSounds.Yawn) { PrefersAnimalVoice = true, BackgroundVolume = .4f },
        new("crying cry sob weep wail whimper", Loudness: -25, PeopleSounds.Cry) { PrefersAnimalVoice = true },
        new("uh+oh oops", Loudness: -24, PeopleSounds.UhOh) { PrefersAnimalVoice = true },
        new("vo+no", Loudness: -25, PeopleSounds.NoNo),
        new("gasp shocked", Loudness: -24, PeopleSounds.Gasp),
        new("startled scared surprise* eek", Loudness: -24, PeopleSounds.Startled),
        new("freak", Loudness: -24, PeopleSounds.FreakOut),
        new("scream*", Loudness: -25, PeopleSounds.Scream),
        new("laugh* giggle* chuckle tickle", Loudness: -24, PeopleSounds.Laugh),
        new("crowd+ohh group+* crew+ooos", Loudness: -24, PeopleSounds.CrowdOh),
        new("ohh ahh ooos wow amazed gazzle realization", Loudness: -24, PeopleSounds.Wow),
        new("weee whee grandma+spin", Loudness: -24, PeopleSounds.Whee),
        new("yoo hi hello greeting hey character+wave vo+wave bye goodbye",
            Loudness: -24, PeopleSounds.Hello) { PrefersAnimalVoice = true, BackgroundVolume = .4f },
        new("tunnel+-train+-choochoo", Loudness: -25, PeopleSounds.Echo),
        new("wooo whooo woohoo", Loudness: -24, PeopleSounds.Woo),
        // The cheers of a crowd are effects, not voices. They have no cooldown, so they always play, and no voice interrupts them.
        new("kids+cheer crowd+* celebration+kids swing+cheer crew+cheer pairs+cheer collect+cheer",
            Loudness: -23, PeopleSounds.Crowd) { Kind = SoundKind.Effect, Cooldown = 0 },
        new("cheer celebrate hurray hooray yay yeah bravo", Loudness: -23, PeopleSounds.Cheer),
        new("character+triumph", Loudness: -23, PeopleSounds.Triumph),
        new("calling* call+attention attention", Loudness: -24, PeopleSounds.Calling) { BackgroundVolume = .4f },
        new("effort+-end", Loudness: -25, PeopleSounds.Effort) { BackgroundVolume = .4f },
        new("character+impact knock+down ballance balance ouch oof", Loudness: -25, PeopleSounds.Impact),
        new("relief phew sigh effort+end", Loudness: -25, PeopleSounds.Relief) { BackgroundVolume = .4f },
        new("yum tasty", Loudness: -25, PeopleSounds.Yum),
        new("applause", Loudness: -27, PeopleSounds.Applause),
        new("clap clapping", Loudness: -27, PeopleSounds.Clap),
        new("whistle+idle whistle+heartbeat", Loudness: -28, PeopleSounds.Whistle),
        new("humming sing hum song+vo lalala", Loudness: -26, PeopleSounds.Hum) { BackgroundVolume = .4f },
        new("disappointed customer+unhappy", Loudness: -25, PeopleSounds.Sad),
        new("drink", Loudness: -26, PeopleSounds.Drink),
        new("driver+reaction faces sticker+kid mischief", Loudness: -25, PeopleSounds.React),
    ];

    // Food and drink.
    static readonly SoundRecipe[] foodRecipes =
    [
        new("munch* chomp eat* treats dinner chew crunch bite nibble lick", Loudness: -27, Food.Munch),
        new("egg+crack", Loudness: -26, Food.CrackEgg),
        new("egg+ontap", Loudness: -26, Food.KnockEgg),
        new("squeeze", Loudness: -27, Food.Squeeze),
        new("topping* ingredient deposit item+bin seed banana broccoli tomato pear plop", Loudness: -26, Food.Plop),
    ];

    // Instruments that the player plays.
    static readonly SoundRecipe[] instrumentRecipes =
    [
        new("musicalnotes", Loudness: -24, NoteSounds.Key),
        new("heartbeat+healthy", Loudness: -24, MachineSounds.Heartbeat),
        new("uke strum guitar", Loudness: -26, NoteSounds.Strum),
        new("kickdrum drum drums", Loudness: -26, NoteSounds.Drum),
        new("jingles", Loudness: -28, NoteSounds.Jingle),
        new("tubebells chime*", Loudness: -27, NoteSounds.Chimes),
        new("trumpet+-elephant fanfare horn+brass", Loudness: -27, NoteSounds.Trumpet) { MatchesMusicKey = true },
        new("lullaby", Loudness: -28, NoteSounds.Lullaby),
    ];

    // Impacts, by material.
    static readonly SoundRecipe[] impactRecipes =
    [
        new("knock+door* door+knock* rattle+knock", Loudness: -27, ImpactSounds.Door),
        new("knock+metal clank", Loudness: -27, ImpactSounds.Metal),
        new("knock+stone", Loudness: -27, ImpactSounds.Stone),
        new("knock+cup plate+clink", Loudness: -28, ImpactSounds.Cup),
        new("knock+glass glass* clink", Loudness: -28, ImpactSounds.Glass),
        new("knock+lid bin+ontap+-flag", Loudness: -27, ImpactSounds.Lid),
        new("coin coins", Loudness: -27, ImpactSounds.Coin),
        new("abacus", Loudness: -27, ImpactSounds.Abacus),
        new("rockinghorse", Loudness: -28, ImpactSounds.RockingHorse),
        new("gears clockwork", Loudness: -28, ImpactSounds.Gears),
        new("knock blocks", Loudness: -27, Bricks.Knocks),
        new("recordscratch", Loudness: -29, MachineSounds.Scratch),
        new("skateboard", Loudness: -27, MachineSounds.Skateboard),
    ];

    // Hints and rewards.
    static readonly SoundRecipe[] rewardRecipes =
    [
        new("timer+up", Loudness: -29, RewardSounds.Timer),
        new("*hoover* vacuum", Loudness: -28, MachineSounds.Vacuum),
        new("prompt", Loudness: -27, RewardSounds.Prompt) { Cooldown = 30, IsInvitation = true },
        new("sticker", Loudness: -26, Bricks.Sticker),
        new("rainbow", Loudness: -25, RewardSounds.Rainbow),
        new("gliss harp", Loudness: -26, RewardSounds.Harp),
        new("fireworks explosion blowup", Loudness: -24, RewardSounds.Fireworks),
        new("confetti", Loudness: -25, RewardSounds.Confetti),
        new("dream", Loudness: -26, RewardSounds.Dream),
        new("teleportation hyperspace", Loudness: -26, RewardSounds.Teleport),
        new("heart hearts", Loudness: -26, RewardSounds.Heart),
        new("countdown", Loudness: -25, RewardSounds.Countdown),
        new("wrong error incorrect blocked fail no", Loudness: -27, RewardSounds.Wrong) { PrefersAnimalVoice = true },
        new("celebration reward triumph round+complete star+sequence general+success win victory trophy",
            Loudness: -24, RewardSounds.Triumph) { MatchesMusicKey = true },
        new("success sucess progress complete finished done match process fuel+max yes correct+answer",
            Loudness: -25, RewardSounds.Success) { MatchesMusicKey = true },
        new("thought+out vanish disappear dissapear shrink", Loudness: -28, RewardSounds.Vanish),
        new("sparkl* twinkle clean glow magic starlight fireflies sunlight spore flickers", Loudness: -28, RewardSounds.Sparkle),
        new("star stars starfish collect*", Loudness: -26, RewardSounds.Star),
        new("grow growing flower+springup", Loudness: -26, RewardSounds.Grow),
    ];

    // Water, weather and fire.
    static readonly SoundRecipe[] waterRecipes =
    [
        new("flush", Loudness: -29, WaterSounds.Flush),
        new("pee peeing", Loudness: -32, WaterSounds.Pee),
        new("bucket+ontap wateringcan+pick* can+pick*", Loudness: -26, WaterSounds.Slosh),
        new("spraycar", Loudness: -28, WaterSounds.Drumming),
        new("hose+stop+-loop", Loudness: -31, WaterSounds.Dribble),
        new("balloon+squeak* balloon+ontap hose+appear hose+flex", Loudness: -30, Springs.BalloonSqueak),
        new("hose+drag", Loudness: -33, Springs.Drag),
        new("cable+connect", Loudness: -25, Engines.PlugIn),
        new("tsg+screensplash mud+*splash*", Loudness: -26, WaterSounds.Splat) { SharedSound = "splat" },
        new("splash* *splash puddle spout dive swim", Loudness: -26, WaterSounds.Splash),
        new("splat *splat sloppy gloopy sauce mud poop slobber cream raspberry soap soup", Loudness: -27, WaterSounds.Splat),
        new("lightsoundbutton+washing", Loudness: -27, WaterSounds.Rinse) { SharedSound = "spraycar" },
        new("steam", Loudness: -30, RailwaySounds.Hiss),
        new("bubble*+*loop", Loudness: -32, WaterSounds.Bubbles) { SharedSound = "bubbles" },
        new("bubble* washing handwash+-*towel* balloon+pop fizz", Loudness: -27, WaterSounds.Bubbles),
        new("tap+on tap+off sink+sequence", Loudness: -29, WaterSounds.Tap),
        new("quenching extinguisher *hose* spray* shower waterjet sink wateringcan+loop can+loop pour rain filling water+loop "
            + "river fountain",
            Loudness: -31, WaterSounds.Stream),
        new("campfire fire+blaze burning fireplace", Loudness: -31, AirSounds.Fire),
        new("wind howling whirlwind breeze storm", Loudness: -34, AirSounds.Wind),
        new("transition+cloud", Loudness: -30, AirSounds.Clouds) { SharedSound = "swish" },
        new("puff smoke cloud dust curtain", Loudness: -28, AirSounds.Puff),
        new("snow*", Loudness: -29, IceSounds.Snow),
        new("ice *skating icebag icecream frosted freeze icicle", Loudness: -28, IceSounds.Ice),
        new("dropper syringe medicine drip* drop+water", Loudness: -29, MachineSounds.Drops),
    ];

    // Movements. They come before the objects that move.
    static readonly SoundRecipe[] movementRecipes =
    [
        new("boing spring doink vine bounce+rabbit wobble mushroom wiggly crazyeyes", Loudness: -27, Springs.Boing),
        new("skid", Loudness: -30, Engines.Skid),
        new("drivingcontrols+out", Loudness: -33, RailwaySounds.Lever),
        new("drivingcontrols", Loudness: -27, RailwaySounds.Lever),
        new("doorbell", Loudness: -27, MachineSounds.Doorbell),
        new("clock+spin", Loudness: -28, MachineSounds.Clock),
        new("*turbine+spin", Loudness: -29, Springs.Blades),
        new("dog+shake", Loudness: -26, AnimalSounds.Shake),
        new("chicken+idle+loop", Loudness: -31, AnimalSounds.HenYard),
        new("incidental+forest", Loudness: -30, AnimalSounds.Forest),
        new("brush+loop+cleaning brushing toothbrush brush+ontap", Loudness: -30, WaterSounds.Scrub),
        new("flutter+-butterfly+-bats flag+flap", Loudness: -31, Springs.Cloth) { SharedSound = "cloth" },
        new("parasol+open umbrella+open", Loudness: -28, Springs.Unfold),
        new("bin+bag", Loudness: -30, Springs.Bag),
        new("paper+rustle", Loudness: -31, Springs.Rustle),
        new("present+open", Loudness: -28, Springs.Tear),
        new("barrier", Loudness: -27, MachineSounds.Barrier),
        new("bridge+under", Loudness: -28, Engines.Underpass),
        new("incidental+birds", Loudness: -29, AnimalSounds.Flock),
        new("fridge*", Loudness: -28, MachineSounds.Fridge),
        new("gate", Loudness: -28, Doors.Gate),
        new("treasurechest", Loudness: -27, Doors.Chest),
        new("lid+open lid+close box+open box+close bin+open bin+close", Loudness: -28, Doors.Lid),
        new("door* *door window hatch lid", Loudness: -28, Doors.Door),
        new("drawer register+drawer", Loudness: -28, Doors.Drawer),
        new("spin turbine umbrella parasol decoy+banana carousel flag+*+-snap", Loudness: -28, Springs.Spin),
    ];

    // Vehicles and aircraft.
    static readonly SoundRecipe[] vehicleRecipes =
    [
        new("conductor+whistle referee", Loudness: -28, MachineSounds.PeaWhistle),
        new("kettle+whistle *pot+whistle", Loudness: -28, Engines.Kettle),
        new("whistle choo *choochoo", Loudness: -26, Engines.Whistle),
        new("siren", Loudness: -30, Engines.Siren),
        new("ship+horn boat+horn ferry+horn foghorn", Loudness: -27, Engines.ShipHorn),
        new("reverse+beep digger+*beep digger+horn", Loudness: -28, Engines.Reversing),
        new("truck+horn truck+beep *truck+beep bus+beep *bus+beep fire+*beep tractor+horn tractor+honk*",
            Loudness: -27, Engines.AirHorn) { Cooldown = HornCooldown },
        new("cart+horn cart+honk* bike+horn", Loudness: -27, Engines.BulbHorn) { Cooldown = HornCooldown },
        new("robot", Loudness: -28, MachineSounds.Robot),
        new("horn honk* beep", Loudness: -27, Engines.Horn) { Cooldown = HornCooldown },
        new("helicopter propeller", Loudness: -29, Engines.Rotor),
        new("rocket shuttle+takeoff shuttle+landing shuttleengine shuttle+engine shuttle+burst meteor", Loudness: -28, Engines.Rocket),
        new("electric charging charge power cpu fuel lowbattery zap", Loudness: -30, Engines.Electric),
        new("train+harmony+loop", Loudness: -38, RailwaySounds.Singing),
        new("train+loop", Loudness: -31, RailwaySounds.Running),
        new("traintracks", Loudness: -29, RailwaySounds.Joints),
        new("train+on train+off", Loudness: -30, RailwaySounds.Boiler),
        new("engine+start truck+start *faststart schoolbus+start", Loudness: -28, Engines.Start),
        new("rev", Loudness: -28, Engines.Rev),
        new("engine+stop engine+stall schoolbus+stop truck+stop", Loudness: -29, Engines.Stop),
        new("passby swoop boost *boost drive+in drive+out lane shuttle+-alarm+-crash flying+tires", Loudness: -27, Engines.Pass),
        new("tractor vintage", Loudness: -30, Engines.Tractor),
        new("plane", Loudness: -31, Engines.Plane),
        new("truck *truck schoolbus *bus digger", Loudness: -31, Engines.Diesel),
        new("engine driving cart van rover car+loop", Loudness: -31, Engines.Run),
    ];

    // Machines.
    static readonly SoundRecipe[] machineRecipes =
    [
        new("mixer mixing conveyor videogame", Loudness: -32, MachineSounds.Mixer),
        new("winch+loop", Loudness: -32, MachineSounds.Winch) { SharedSound = "winch" },
        new("car+alarm", Loudness: -29, Engines.CarAlarm),
        new("alarm alarmclock", Loudness: -29, MachineSounds.Alarm),
        new("clock tick timer+click timeout card+time", Loudness: -30, MachineSounds.Clock),
        new("gong* bigben", Loudness: -27, MachineSounds.Gong),
        new("phone", Loudness: -29, MachineSounds.Phone),
        new("bell ding ring timer", Loudness: -27, MachineSounds.Bell),
        new("register", Loudness: -26, MachineSounds.CashRegister),
        new("camera+click", Loudness: -28, MachineSounds.Camera),
        new("keyboard typing", Loudness: -32, MachineSounds.Typing),
        new("radio static noise boombox", Loudness: -30, MachineSounds.Radio),
        new("tannoy", Loudness: -27, RailwaySounds.Announcement) { Cooldown = 30 },
        new("radar satellite sonar", Loudness: -29, MachineSounds.Radar),
        new("xray ray scan", Loudness: -32, MachineSounds.Scan),
        new("wheelbarrow", Loudness: -29, MachineSounds.Wheelbarrow),
        new("reel", Loudness: -30, MachineSounds.Reel),
        new("crane winch", Loudness: -29, MachineSounds.Winch),
        new("spanner wrench ratchet wheel pump ferris crank", Loudness: -29, MachineSounds.Ratchet),
        new("rattle", Loudness: -29, MachineSounds.Rattle),
        new("hammer toolbox construction", Loudness: -28, MachineSounds.Hammer),
        new("saw", Loudness: -29, MachineSounds.Saw),
        new("pen scribbling line", Loudness: -33, MachineSounds.Pen),
        new("plaster* bandages *meds towel brush* treatit+*", Loudness: -29, MachineSounds.Care),
    ];

    // Bricks, paper and springs.
    static readonly SoundRecipe[] materialRecipes =
    [
        new("un+click unclick", Loudness: -27, Bricks.Unclick),
        new("click+-crab clickselect connect snap", Loudness: -27, Bricks.Click),
        new("brick+drop bricks *bricksdrop bins+drop", Loudness: -27, Bricks.Drop),
        new("cloth+movement", Loudness: -31, Springs.Cloth) { SharedSound = "cloth" },
        new("movement part+drag", Loudness: -32, Bricks.Slide),
        new("switch traffic+-cone light lights", Loudness: -27, Bricks.Switch),
        new("button press select panel", Loudness: -27, Bricks.Press),
        new("footstep* walk run", Loudness: -38, Bricks.Step) { BackgroundVolume = .4f },
        new("creak stool", Loudness: -31, Doors.Creak),
        new("rocks boulder stone ruler", Loudness: -28, Bricks.Rocks),
        new("page", Loudness: -30, Bricks.Page),
        new("card photo clipboard map jigsaw+solution paper", Loudness: -30, Bricks.Card) { PrefersAnimalVoice = true },
        new("bucket", Loudness: -29, ImpactSounds.Bucket),
        new("pot tin", Loudness: -29, ImpactSounds.Pot),
        new("cone", Loudness: -28, ImpactSounds.Cone),
        new("slide *slide buttslide", Loudness: -28, Springs.Slide),
        new("ball bounce lollipop", Loudness: -27, Springs.Ball),
        new("swing seesaw", Loudness: -30, Springs.Swing),
        new("squeak*+-bat squeaker", Loudness: -30, Springs.Squeak),
        new("jump hop leap", Loudness: -28, Springs.Jump),
        new("fall falling tumble float+down", Loudness: -28, Springs.Fall),
        new("float balloons flyup", Loudness: -28, Springs.Rise),
        new("inflate", Loudness: -28, Springs.Inflate),
        new("shake", Loudness: -31, AnimalSounds.Wings) { Cooldown = 0, SharedSound = "wings" },
        new("cloth towel raincoat hat boots", Loudness: -31, Springs.Cloth),
        new("rustle leaves bush hay vegetables tree grass plants", Loudness: -31, Springs.Rustle),
        new("bump collide colide hit doink crash bonk", Loudness: -27, Bricks.Bump),
        new("land landing drop impact thud stomp", Loudness: -27, Bricks.Land),
        new("swish swipe transition transistion *transition transtition throw update change pizza+new jigsaw+new sweep changing "
            + "incidental whoosh swoosh fly flying zoom",
            Loudness: -30, Springs.Swish) { PrefersAnimalVoice = true },
        new("open close shut bin bin1 bin2 bin3 dispenser", Loudness: -28, Doors.Door) { SharedSound = "door" },
        new("appear appears spawn reveal show pickup pick comein moon sun",
            Loudness: -28, RewardSounds.Appear) { PrefersAnimalVoice = true },
        new("flower flowers plant", Loudness: -28, RewardSounds.Grow) { SharedSound = "grow" },
        new("tap ontap touch", Loudness: -27, Springs.Tap) { PrefersAnimalVoice = true },
        new("kiss", Loudness: -28, PeopleSounds.Kiss),
        new("pop popout items slots mobbi", Loudness: -27, Springs.Pop) { PrefersAnimalVoice = true },

        new("metal", Loudness: -27, ImpactSounds.Metal) { SharedSound = "metal_knock" },
        new("cup plate", Loudness: -28, ImpactSounds.Cup) { SharedSound = "cup_knock" },
    ];

    // Fallbacks for names without an action: characters babble, and everything else plays a few notes.
    static readonly SoundRecipe[] fallbackRecipes =
    [
        new("vo fvo mvo character customer kid", Loudness: -25, PeopleSounds.Babble) { PrefersAnimalVoice = true },
        new("*", Loudness: -28, RewardSounds.Appear) { PrefersAnimalVoice = true },
    ];

    // The first matching recipe is used, so the order of the groups decides between recipes that match the same name.
    static readonly SoundRecipe[] recipes =
    [
        .. musicRecipes, .. placeRecipes, .. voiceRecipes, .. foodRecipes, .. instrumentRecipes, .. impactRecipes,
        .. rewardRecipes, .. waterRecipes, .. movementRecipes, .. vehicleRecipes, .. machineRecipes, .. materialRecipes,
        .. fallbackRecipes,
    ];

    /// <summary>
    /// Recipes for animal calls, by animal. If a sound's name contains an animal, they are used instead of any recipe with <see
    /// cref="SoundRecipe.PrefersAnimalVoice"/>.
    /// </summary>
    static readonly SoundRecipe[] animalRecipes =
    [
        new("cow moo calf", Loudness: -25, AnimalSounds.Cow),
        new("sheep *baa lamb baa", Loudness: -26, AnimalSounds.Sheep),
        new("goat", Loudness: -26, AnimalSounds.Goat),
        new("horse+snort", Loudness: -28, AnimalSounds.HorseSnort),
        new("pig piglet snort oink", Loudness: -26, AnimalSounds.Pig),
        new("seal", Loudness: -27, SeaAnimalSounds.Seal),
        new("dog pug bark* *bark puppy dalmatian *pug wolf", Loudness: -25, AnimalSounds.Dog),
        new("cat kitten tabby meow* purring *cat", Loudness: -26, AnimalSounds.Cat),
        new("goose", Loudness: -26, BirdSounds.Goose),
        new("duck *duck quack ducky* duckling", Loudness: -26, AnimalSounds.Duck),
        new("rooster", Loudness: -26, AnimalSounds.Rooster),
        new("turkey", Loudness: -26, BirdSounds.Turkey),
        new("chicken hen cluck* clucks", Loudness: -26, AnimalSounds.Chicken),
        new("horse pony whinny foal", Loudness: -26, AnimalSounds.Horse),
        new("donkey", Loudness: -26, AnimalSounds.Donkey),
        new("zebra", Loudness: -26, AnimalSounds.Zebra),
        new("unicorn", Loudness: -26, AnimalSounds.Unicorn),

        new("wings flapping bats", Loudness: -32, AnimalSounds.Wings) { Cooldown = 0 },
        new("bee bees bumblebee", Loudness: -31, AnimalSounds.Bee),
        new("seagull gull *gull", Loudness: -28, BirdSounds.Gull),
        new("crow", Loudness: -28, BirdSounds.Crow),
        new("toucan *bird+*toucan", Loudness: -28, BirdSounds.Toucan),
        new("parrot squawk", Loudness: -28, BirdSounds.Parrot),
        new("ostrich", Loudness: -27, BirdSounds.Ostrich),
        new("flamingo", Loudness: -28, BirdSounds.Flamingo),
        new("pelican", Loudness: -28, BirdSounds.Pelican),
        new("pterosaur", Loudness: -27, BirdSounds.Pterosaur),
        new("chick", Loudness: -31, BirdSounds.Chick),
        new("bird birds *bird birdsong chirp* songbird robin budgie", Loudness: -30, BirdSounds.Song),
        new("owl hoot dove", Loudness: -28, AnimalSounds.Owl),
        new("penguin", Loudness: -27, AnimalSounds.Penguin),

        new("frog toad", Loudness: -27, AnimalSounds.Frog),
        new("mouse bat", Loudness: -31, AnimalSounds.Mouse),
        new("squirrel", Loudness: -29, AnimalSounds.Squirrel),
        new("rabbit bunny", Loudness: -28, AnimalSounds.Rabbit),
        new("hamster", Loudness: -30, WildAnimalSounds.Hamster),
        new("hedgehog", Loudness: -29, WildAnimalSounds.Hedgehog),
        new("beaver", Loudness: -28, WildAnimalSounds.Beaver),
        new("mole", Loudness: -29, WildAnimalSounds.Mole),
        new("badger", Loudness: -28, WildAnimalSounds.Badger),
        new("skunk", Loudness: -29, WildAnimalSounds.Skunk),
        new("raccoon", Loudness: -28, WildAnimalSounds.Raccoon),
        new("fox", Loudness: -27, AnimalSounds.Fox),
        new("deer *deer fawn", Loudness: -28, WildAnimalSounds.Deer),
        new("moose stag", Loudness: -26, WildAnimalSounds.Moose),

        new("dragon", Loudness: -27, WildAnimalSounds.Dragon),
        new("lion lioness roar", Loudness: -26, WildAnimalSounds.Lion),
        new("tiger jaguar", Loudness: -26, WildAnimalSounds.Tiger),
        new("meerkat", Loudness: -28, WildAnimalSounds.Meerkat),
        new("monkey ape", Loudness: -26, WildAnimalSounds.Monkey),
        new("gorilla", Loudness: -26, WildAnimalSounds.Gorilla),
        new("elephant mammoth", Loudness: -26, AnimalSounds.Elephant),
        new("giraffe*", Loudness: -27, WildAnimalSounds.Giraffe),
        new("hippo rhino", Loudness: -26, AnimalSounds.Hippo),
        new("camel", Loudness: -26, WildAnimalSounds.Camel),
        new("llama", Loudness: -26, AnimalSounds.Llama),
        new("crocodile", Loudness: -26, AnimalSounds.Crocodile),
        new("snake", Loudness: -30, AnimalSounds.Snake),
        new("chameleon", Loudness: -29, WildAnimalSounds.Chameleon),
        new("sloth", Loudness: -27, WildAnimalSounds.Sloth),
        new("koala", Loudness: -28, WildAnimalSounds.Koala),
        new("kangaroo", Loudness: -27, WildAnimalSounds.Kangaroo),
        new("panda *panda", Loudness: -27, WildAnimalSounds.Panda),
        new("bear growl", Loudness: -26, WildAnimalSounds.Bear),
        new("teddy", Loudness: -27, WildAnimalSounds.Teddy),

        new("walrus", Loudness: -26, WildAnimalSounds.Walrus),
        new("dolphin", Loudness: -28, SeaAnimalSounds.Dolphin),
        new("whale orca narwhal", Loudness: -27, SeaAnimalSounds.Whale),
        new("shark", Loudness: -28, SeaAnimalSounds.Shark),
        new("octopus", Loudness: -28, SeaAnimalSounds.Octopus),
        new("seahorse", Loudness: -28, SeaAnimalSounds.Seahorse),
        new("turtle", Loudness: -29, SeaAnimalSounds.Turtle),
        new("crab", Loudness: -28, SmallAnimalSounds.Crab),
        new("*fish", Loudness: -28, SeaAnimalSounds.Fish),

        new("butterfly", Loudness: -31, SmallAnimalSounds.Butterfly),
        new("snail", Loudness: -30, SmallAnimalSounds.Snail),
        new("spider", Loudness: -30, SmallAnimalSounds.Spider),
        new("ladybug ladybird", Loudness: -30, SmallAnimalSounds.Ladybird),
        new("dragonfly", Loudness: -31, SmallAnimalSounds.Dragonfly),
        new("ant", Loudness: -31, SmallAnimalSounds.Ant),
        new("worm caterpillar", Loudness: -29, SmallAnimalSounds.Worm),
        new("tortoise", Loudness: -29, SmallAnimalSounds.Tortoise),
        new("firefly", Loudness: -31, RewardSounds.Sparkle) { SharedSound = "sparkle" },

        new("alien", Loudness: -26, AnimalSounds.Alien),
        new("ghost", Loudness: -26, AnimalSounds.Ghost),
        new("yeti", Loudness: -26, WildAnimalSounds.Yeti),
        new("rex dinosaur", Loudness: -26, WildAnimalSounds.Dinosaur),
        new("triceratops *saurus longneck", Loudness: -26, WildAnimalSounds.Longneck),
    ];

    /// <summary>
    /// Generates a sound from its name. The takes of a sound differ slightly, so that repeated taps do not always sound the same.
    /// </summary>
    public static Audio Synthesise(string text, int take = 0)
    {
        var name = new SoundName(text, take);
        var recipe = Find(name);
        var sound = recipe.Generate(name);
        if (name.IsLoop)
        {
            if (!sound.Loops) sound = CreateLoop(recipe, text, take);
        }
        else if (take > 0 && animalRecipes.Contains(recipe))
        {
            // The takes of an animal's call have different pitches.
            sound = sound.SpeedUp(take == 1 ? 1.05 : .95);
        }
        return Master(sound, recipe.Loudness);
    }

    /// <summary>Returns the recipe for a sound. Recipes of the sound's activity have priority over shared ones.</summary>
    public static SoundRecipe Find(SoundName name) => InstalledBooks.FindRecipe(name) ?? FindShared(name);

    internal static SoundRecipe FindShared(SoundName name)
    {
        // A name without any known word uses the last recipe.
        var found = Array.Find(recipes, recipe => recipe.Matches(name)) ?? recipes[^1];
        var animalRecipe = found.PrefersAnimalVoice ? Array.Find(animalRecipes, recipe => recipe.Matches(name)) : null;
        return animalRecipe ?? found;
    }

    /// <summary>All sound recipes, each with the book that contains it, or null for shared recipes.</summary>
    internal static IEnumerable<(SoundBook? Book, SoundRecipe Recipe)> All
    {
        get
        {
            foreach (var recipe in recipes) yield return (null, recipe);
            foreach (var recipe in animalRecipes) yield return (null, recipe);
            foreach (var book in InstalledBooks.All)
                foreach (var recipe in book.Recipes) yield return (book, recipe);
        }
    }

    static Audio Nothing(SoundName name) => Audio.Silence(.05);

    /// <summary>Generates a looping sound that consists of three takes with pauses between them.</summary>
    static Audio CreateLoop(SoundRecipe recipe, string text, int firstTake)
    {
        const double Pause = .35;
        var first = Generate(firstTake);
        var second = Generate(firstTake + 1);
        var third = Generate(firstTake + 2);
        return (first.FollowedBy(second, Pause).FollowedBy(third, Pause) + Audio.Silence(.1)).MakeLoop(fadeSeconds: .05);

        Audio Generate(int take) => recipe.Generate(new(text, take));
    }

    /// <summary>Masters a generated sound: removes very low and very high frequencies, trims the sound, and sets its loudness.</summary>
    static Audio Master(Audio sound, double loudness)
    {
        if (!sound.Loops)
        {
            var trimmed = RemoveExtremes(sound).Trim() * Curve.FadeInOut(.0005, 0);
            return new(Loudness.Normalize(trimmed, loudness).Samples);
        }
        // Loops are filtered twice in a row, and only the second pass is kept, because the filters need time to settle.
        var filtered = RemoveExtremes(sound.FollowedBy(sound));
        var secondPass = new Audio(filtered.Samples[sound.Samples.Length..]);
        return new(Loudness.Normalize(secondPass, loudness).Samples) { Loops = true };

        static Audio RemoveExtremes(Audio audio) => audio.HighPass(150).LowPass(8000).LowPass(10000);
    }
}
