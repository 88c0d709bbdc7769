using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Finds the recipe for a sound by the words in the sound's name. The first matching recipe is used. Therefore, recipes for actions
/// (splash, open, laugh) come before recipes for objects and characters (a duck, a door, a child).
/// </summary>
public static class RecipeBook
{
    static readonly SoundRecipe[] recipes =
    [
        new("silen* *silen*", -99, Nothing),
        new("mus+sting mus+1shot mus+celebration mus+intro+-loop mus+outro mus+strum", -24, Sting.Compose) { MatchesMusicKey = true },
        new("mus+messer", -23, Sting.ComposeSneaking),

        // Ambiences of places.
        new("ambience+*sea* underwater+loop", -38, Ambiences.Sea),
        new("ambience+beach atmos+beach island+ambient antarctica+ambient", -38, Ambiences.Beach),
        new("ambience+planet* ambience+space* ambience+dream* ambience+predream", -38, Ambiences.Space),
        new("ambience+night night+forest ambience+evening", -40, Ambiences.Night),
        new("ambience+grandprix ambience+fair", -36, Ambiences.Crowd),
        new("ambience+rooftop ambience+city* tsg+ambience+03 china+ambient", -38, Ambiences.City),
        new("ambience+*interior ambience+house kitchen+atmos bedroom+atmos", -42, Ambiences.Indoors),
        new("ambience+river", -39, Ambiences.River),
        new("ambience+jungle", -39, Ambiences.Jungle),
        new("ambience+forest", -40, Ambiences.Forest),
        new("ambience ambient atmos desert", -40, Ambiences.Country),

        // Voices, by action.
        new("santa *hohoho", -23, PeopleSounds.HoHoHo),
        new("story *story* reading", -27, PeopleSounds.Story),
        new("needs+pee need+pee", -24, PeopleSounds.NeedsToPee) { BackgroundVolume = .4f },
        new("snore snoring", -28, PeopleSounds.Snore) { BackgroundVolume = .4f },
        new("burp", -25, PeopleSounds.Burp),
        new("fart* putt checkup+raspberry", -26, WaterSounds.Fart),
        new("vomit naseous ew eww yuck bleh", -26, PeopleSounds.Yuck, PrefersAnimalVoice: true),
        new("sneeze achoo", -24, PeopleSounds.Sneeze),
        new("cough", -25, PeopleSounds.Cough) { BackgroundVolume = .4f },
        new("sniffing sniff sniffle smell", -28, PeopleSounds.Sniff) { BackgroundVolume = .4f },
        new("yawn snooze", -26, PeopleSounds.Yawn, PrefersAnimalVoice: true) { BackgroundVolume = .4f },
        new("crying cry sob weep wail whimper", -25, PeopleSounds.Cry, PrefersAnimalVoice: true),
        new("uh+oh oops", -24, PeopleSounds.UhOh, PrefersAnimalVoice: true),
        new("vo+no", -25, PeopleSounds.NoNo),
        new("gasp shocked", -24, PeopleSounds.Gasp),
        new("startled scared surprise* eek", -24, PeopleSounds.Startled),
        new("freak", -24, PeopleSounds.FreakOut),
        new("scream*", -25, PeopleSounds.Scream),
        new("laugh* giggle* chuckle tickle", -24, PeopleSounds.Laugh),
        new("crowd+ohh group+* crew+ooos", -24, PeopleSounds.CrowdOh),
        new("ohh ahh ooos wow amazed gazzle realization", -24, PeopleSounds.Wow),
        new("weee whee grandma+spin", -24, PeopleSounds.Whee),
        new("yoo hi hello greeting hey character+wave vo+wave bye goodbye", -24, PeopleSounds.Hello, PrefersAnimalVoice: true)
            { BackgroundVolume = .4f },
        new("tunnel+-train+-choochoo", -25, PeopleSounds.Echo),
        new("wooo whooo woohoo", -24, PeopleSounds.Woo),
        // The cheers of a crowd are effects, not voices. They have no cooldown, so they always play, and no voice interrupts them.
        new("kids+cheer crowd+* celebration+kids swing+cheer crew+cheer pairs+cheer collect+cheer", -23, PeopleSounds.Crowd)
            { Kind = SoundKind.Effect, Cooldown = 0 },
        new("cheer celebrate hurray hooray yay yeah bravo", -23, PeopleSounds.Cheer),
        new("character+triumph", -23, PeopleSounds.Triumph),
        new("calling* call+attention attention", -24, PeopleSounds.Calling) { BackgroundVolume = .4f },
        new("effort+-end", -25, PeopleSounds.Effort) { BackgroundVolume = .4f },
        new("character+impact knock+down ballance balance ouch oof", -25, PeopleSounds.Impact),
        new("relief phew sigh effort+end", -25, PeopleSounds.Relief) { BackgroundVolume = .4f },
        new("yum tasty", -25, PeopleSounds.Yum),
        new("applause", -27, PeopleSounds.Applause),
        new("clap clapping", -27, PeopleSounds.Clap),
        new("whistle+idle whistle+heartbeat", -28, PeopleSounds.Whistle),
        new("humming sing hum song+vo lalala", -26, PeopleSounds.Hum) { BackgroundVolume = .4f },
        new("disappointed customer+unhappy", -25, PeopleSounds.Sad),
        new("drink", -26, PeopleSounds.Drink),
        new("driver+reaction faces sticker+kid mischief", -25, PeopleSounds.React),

        // Food and drink.
        new("munch* chomp eat* treats dinner chew crunch bite nibble lick", -27, Food.Munch),
        new("egg+crack egg+ontap", -26, Food.Egg),
        new("squeeze", -27, Food.Squeeze),
        new("topping* ingredient deposit item+bin seed banana broccoli tomato pear plop", -26, Food.Plop),

        // Instruments that the player plays.
        new("musicalnotes", -24, NoteSounds.Key),
        new("heartbeat+healthy", -24, MachineSounds.Heartbeat),
        new("uke strum guitar", -26, NoteSounds.Strum),
        new("kickdrum drum drums", -26, NoteSounds.Drum),
        new("jingles", -28, NoteSounds.Jingle),
        new("tubebells chime*", -27, NoteSounds.Chimes),
        new("trumpet+-elephant fanfare horn+brass", -27, NoteSounds.Trumpet) { MatchesMusicKey = true },
        new("lullaby", -28, NoteSounds.Lullaby),

        // Impacts, by material.
        new("knock+door* door+knock* rattle+knock", -27, ImpactSounds.Door),
        new("knock+metal clank", -27, ImpactSounds.Metal),
        new("knock+stone", -27, ImpactSounds.Stone),
        new("knock+cup plate+clink", -28, ImpactSounds.Cup),
        new("knock+glass glass* clink", -28, ImpactSounds.Glass),
        new("knock+lid bin+ontap+-flag", -27, ImpactSounds.Lid),
        new("coin coins", -27, ImpactSounds.Coin),
        new("abacus", -27, ImpactSounds.Abacus),
        new("rockinghorse", -28, ImpactSounds.RockingHorse),
        new("gears clockwork", -28, ImpactSounds.Gears),
        new("knock blocks", -27, Bricks.Knocks),
        new("recordscratch", -29, MachineSounds.Scratch),
        new("skateboard", -27, MachineSounds.Skateboard),

        // Hints and rewards.
        new("timer+up", -29, RewardSounds.Timer),
        new("*hoover* vacuum", -28, MachineSounds.Vacuum),
        new("prompt", -27, RewardSounds.Prompt) { Cooldown = 30, IsInvitation = true },
        new("sticker", -26, Bricks.Sticker),
        new("rainbow", -25, RewardSounds.Rainbow),
        new("gliss harp", -26, RewardSounds.Harp),
        new("fireworks explosion blowup", -24, RewardSounds.Fireworks),
        new("confetti", -25, RewardSounds.Confetti),
        new("dream", -26, RewardSounds.Dream),
        new("teleportation hyperspace", -26, RewardSounds.Teleport),
        new("heart hearts", -26, RewardSounds.Heart),
        new("countdown", -25, RewardSounds.Countdown),
        new("wrong error incorrect blocked fail no", -27, RewardSounds.Wrong, PrefersAnimalVoice: true),
        new("celebration reward triumph round+complete star+sequence general+success win victory trophy", -24, RewardSounds.Triumph)
            { MatchesMusicKey = true },
        new("success sucess progress complete finished done match process fuel+max yes correct+answer", -25, RewardSounds.Success)
            { MatchesMusicKey = true },
        new("thought+out vanish disappear dissapear shrink", -28, RewardSounds.Vanish),
        new("sparkl* twinkle clean glow magic starlight fireflies sunlight spore flickers", -28, RewardSounds.Sparkle),
        new("star stars starfish collect*", -26, RewardSounds.Star),
        new("grow growing flower+springup", -26, RewardSounds.Grow),

        // Water, weather and fire.
        new("flush", -29, WaterSounds.Flush),
        new("pee peeing", -32, WaterSounds.Pee),
        new("bucket+ontap wateringcan+pick* can+pick*", -26, WaterSounds.Slosh),
        new("spraycar", -28, WaterSounds.Drumming),
        new("hose+stop+-loop", -31, WaterSounds.Dribble),
        new("balloon+squeak* balloon+ontap hose+appear hose+flex", -30, Springs.BalloonSqueak),
        new("hose+drag", -33, Springs.Drag),
        new("cable+connect", -25, Engines.PlugIn),
        new("tsg+screensplash mud+*splash*", -26, WaterSounds.Splat) { SharedSound = "splat" },
        new("splash* *splash puddle spout dive swim", -26, WaterSounds.Splash),
        new("splat *splat sloppy gloopy sauce mud poop slobber cream raspberry soap soup", -27, WaterSounds.Splat),
        new("lightsoundbutton+washing", -27, WaterSounds.Rinse) { SharedSound = "spraycar" },
        new("steam", -30, RailwaySounds.Hiss),
        new("bubble*+*loop", -32, WaterSounds.Bubbles) { SharedSound = "bubbles" },
        new("bubble* washing handwash+-*towel* balloon+pop fizz", -27, WaterSounds.Bubbles),
        new("tap+on tap+off sink+sequence", -29, WaterSounds.Tap),
        new("quenching extinguisher *hose* spray* shower waterjet sink wateringcan+loop can+loop pour rain filling water+loop river "
            + "fountain", -31, WaterSounds.Stream),
        new("campfire fire+blaze burning fireplace", -31, WaterSounds.Fire),
        new("wind howling whirlwind breeze storm", -34, WaterSounds.Wind),
        new("transition+cloud", -30, WaterSounds.Clouds) { SharedSound = "swish" },
        new("puff smoke cloud dust curtain", -28, WaterSounds.Puff),
        new("snow*", -29, WaterSounds.Snow),
        new("ice *skating icebag icecream frosted freeze icicle", -28, WaterSounds.Ice),
        new("dropper syringe medicine drip* drop+water", -29, MachineSounds.Drops),

        // Movements. They come before the objects that move.
        new("boing spring doink vine bounce+rabbit wobble mushroom wiggly crazyeyes", -27, Springs.Boing),
        new("skid", -30, Engines.Skid),
        new("drivingcontrols+out", -33, RailwaySounds.Lever),
        new("drivingcontrols", -27, RailwaySounds.Lever),
        new("doorbell", -27, MachineSounds.Doorbell),
        new("clock+spin", -28, MachineSounds.Clock),
        new("*turbine+spin", -29, Springs.Blades),
        new("dog+shake", -26, AnimalSounds.Shake),
        new("chicken+idle+loop", -31, AnimalSounds.HenYard),
        new("incidental+forest", -30, AnimalSounds.Forest),
        new("brush+loop+cleaning brushing toothbrush brush+ontap", -30, WaterSounds.Scrub),
        new("flutter+-butterfly+-bats flag+flap", -31, Springs.Cloth) { SharedSound = "cloth" },
        new("parasol+open umbrella+open", -28, Springs.Unfold),
        new("bin+bag", -30, Springs.Bag),
        new("paper+rustle", -31, Springs.Rustle),
        new("present+open", -28, Springs.Tear),
        new("barrier", -27, MachineSounds.Barrier),
        new("bridge+under", -28, Engines.Underpass),
        new("incidental+birds", -29, AnimalSounds.Flock),
        new("fridge*", -28, MachineSounds.Fridge),
        new("gate", -28, Bricks.Gate),
        new("treasurechest", -27, Bricks.Chest),
        new("lid+open lid+close box+open box+close bin+open bin+close", -28, Bricks.Lid),
        new("door* *door window hatch lid", -28, Bricks.Door),
        new("drawer register+drawer", -28, Bricks.Drawer),
        new("spin turbine umbrella parasol decoy+banana carousel flag+*+-snap", -28, Springs.Spin),

        // Vehicles and aircraft.
        new("conductor+whistle referee", -28, MachineSounds.PeaWhistle),
        new("kettle+whistle *pot+whistle", -28, Engines.Kettle),
        new("whistle choo *choochoo", -26, Engines.Whistle),
        new("siren", -30, Engines.Siren),
        new("ship+horn boat+horn ferry+horn foghorn", -27, Engines.ShipHorn),
        new("reverse+beep digger+*beep digger+horn", -28, Engines.Reversing),
        new("truck+horn truck+beep *truck+beep bus+beep *bus+beep fire+*beep tractor+horn tractor+honk*", -27, Engines.AirHorn)
            { Cooldown = 30 },
        new("cart+horn cart+honk* bike+horn", -27, Engines.BulbHorn) { Cooldown = 30 },
        new("robot", -28, MachineSounds.Robot),
        new("horn honk* beep", -27, Engines.Horn) { Cooldown = 30 },
        new("helicopter propeller", -29, Engines.Rotor),
        new("rocket shuttle+takeoff shuttle+landing shuttleengine shuttle+engine shuttle+burst meteor", -28, Engines.Rocket),
        new("electric charging charge power cpu fuel lowbattery zap", -30, Engines.Electric),
        new("train+harmony+loop", -38, RailwaySounds.Singing),
        new("train+loop", -31, RailwaySounds.Running),
        new("traintracks", -29, RailwaySounds.Joints),
        new("train+on train+off", -30, RailwaySounds.Boiler),
        new("engine+start truck+start *faststart schoolbus+start", -28, Engines.Start),
        new("rev", -28, Engines.Rev),
        new("engine+stop engine+stall schoolbus+stop truck+stop", -29, Engines.Stop),
        new("passby swoop boost *boost drive+in drive+out lane shuttle+-alarm+-crash flying+tires", -27, Engines.Pass),
        new("tractor vintage", -30, Engines.Tractor),
        new("plane", -31, Engines.Plane),
        new("truck *truck schoolbus *bus digger", -31, Engines.Diesel),
        new("engine driving cart van rover car+loop", -31, Engines.Run),

        // Machines.
        new("mixer mixing conveyor videogame", -32, MachineSounds.Mixer),
        new("winch+loop", -32, MachineSounds.Winch) { SharedSound = "winch" },
        new("car+alarm", -29, Engines.CarAlarm),
        new("alarm alarmclock", -29, MachineSounds.Alarm),
        new("clock tick timer+click timeout card+time", -30, MachineSounds.Clock),
        new("gong* bigben", -27, MachineSounds.Gong),
        new("phone", -29, MachineSounds.Phone),
        new("bell ding ring timer", -27, MachineSounds.Bell),
        new("register", -26, MachineSounds.Register),
        new("camera+click", -28, MachineSounds.Camera),
        new("keyboard typing", -32, MachineSounds.Typing),
        new("radio static noise boombox", -30, MachineSounds.Radio),
        new("tannoy", -27, RailwaySounds.Announcement) { Cooldown = 30 },
        new("radar satellite sonar", -29, MachineSounds.Radar),
        new("xray ray scan", -32, MachineSounds.Scan),
        new("wheelbarrow", -29, MachineSounds.Wheelbarrow),
        new("reel", -30, MachineSounds.Reel),
        new("crane winch", -29, MachineSounds.Winch),
        new("spanner wrench ratchet wheel pump ferris crank", -29, MachineSounds.Ratchet),
        new("rattle", -29, MachineSounds.Rattle),
        new("hammer toolbox construction", -28, MachineSounds.Hammer),
        new("saw", -29, MachineSounds.Saw),
        new("pen scribbling line", -33, MachineSounds.Pen),
        new("plaster* bandages *meds towel brush* treatit+*", -29, MachineSounds.Care),

        // Bricks, paper and springs.
        new("un+click unclick", -27, Bricks.Unclick),
        new("click+-crab clickselect connect snap", -27, Bricks.Click),
        new("brick+drop bricks *bricksdrop bins+drop", -27, Bricks.Drop),
        new("cloth+movement", -31, Springs.Cloth) { SharedSound = "cloth" },
        new("movement part+drag", -32, Bricks.Slide),
        new("switch traffic+-cone light lights", -27, Bricks.Switch),
        new("button press select panel", -27, Bricks.Press),
        new("footstep* walk run", -38, Bricks.Step) { BackgroundVolume = .4f },
        new("creak stool", -31, Bricks.Creak),
        new("rocks boulder stone ruler", -28, Bricks.Rocks),
        new("page", -30, Bricks.Page),
        new("card photo clipboard map jigsaw+solution paper", -30, Bricks.Card, PrefersAnimalVoice: true),
        new("bucket", -29, ImpactSounds.Bucket),
        new("pot tin", -29, ImpactSounds.Pot),
        new("cone", -28, ImpactSounds.Cone),
        new("slide *slide buttslide", -28, Springs.Slide),
        new("ball bounce lollipop", -27, Springs.Ball),
        new("swing seesaw", -30, Springs.Swing),
        new("squeak*+-bat squeaker", -30, Springs.Squeak),
        new("jump hop leap", -28, Springs.Jump),
        new("fall falling tumble float+down", -28, Springs.Fall),
        new("float balloons flyup", -28, Springs.Rise),
        new("inflate", -28, Springs.Inflate),
        new("shake", -31, AnimalSounds.Wings) { Cooldown = 0, SharedSound = "wings" },
        new("cloth towel raincoat hat boots", -31, Springs.Cloth),
        new("rustle leaves bush hay vegetables tree grass plants", -31, Springs.Rustle),
        new("bump collide colide hit doink crash bonk", -27, Bricks.Bump),
        new("land landing drop impact thud stomp", -27, Bricks.Land),
        new("swish swipe transition transistion *transition transtition throw update change pizza+new jigsaw+new sweep changing "
            + "incidental whoosh swoosh fly flying zoom", -30, Springs.Swish, PrefersAnimalVoice: true),
        new("open close shut bin bin1 bin2 bin3 dispenser", -28, Bricks.Door) { SharedSound = "door" },
        new("appear appears spawn reveal show pickup pick comein moon sun", -28, RewardSounds.Appear, PrefersAnimalVoice: true),
        new("flower flowers plant", -28, RewardSounds.Grow) { SharedSound = "grow" },
        new("tap ontap touch", -27, Springs.Tap, PrefersAnimalVoice: true),
        new("kiss", -28, PeopleSounds.Kiss),
        new("pop popout items slots mobbi", -27, Springs.Pop, PrefersAnimalVoice: true),

        new("metal", -27, ImpactSounds.Metal) { SharedSound = "metal_knock" },
        new("cup plate", -28, ImpactSounds.Cup) { SharedSound = "cup_knock" },

        // Fallbacks for names without an action: characters babble, and everything else plays a few notes.
        new("vo fvo mvo character customer kid", -25, PeopleSounds.Babble, PrefersAnimalVoice: true),
        new("*", -28, RewardSounds.Appear, PrefersAnimalVoice: true),
    ];

    /// <summary>
    /// Recipes for animal calls, by animal. They replace recipes with <see cref="SoundRecipe.PrefersAnimalVoice"/> if the name contains an
    /// animal.
    /// </summary>
    static readonly SoundRecipe[] animalRecipes =
    [
        new("cow moo calf", -25, AnimalSounds.Cow),
        new("sheep *baa lamb baa", -26, AnimalSounds.Sheep),
        new("goat", -26, AnimalSounds.Goat),
        new("horse+snort", -28, AnimalSounds.HorseSnort),
        new("pig piglet snort oink", -26, AnimalSounds.Pig),
        new("seal", -27, SeaAnimalSounds.Seal),
        new("dog pug bark* *bark puppy dalmatian *pug wolf", -25, AnimalSounds.Dog),
        new("cat kitten tabby meow* purring *cat", -26, AnimalSounds.Cat),
        new("goose", -26, BirdSounds.Goose),
        new("duck *duck quack ducky* duckling", -26, AnimalSounds.Duck),
        new("rooster", -26, AnimalSounds.Rooster),
        new("turkey", -26, BirdSounds.Turkey),
        new("chicken hen cluck* clucks", -26, AnimalSounds.Chicken),
        new("horse pony whinny foal", -26, AnimalSounds.Horse),
        new("donkey", -26, AnimalSounds.Donkey),
        new("zebra", -26, AnimalSounds.Zebra),
        new("unicorn", -26, AnimalSounds.Unicorn),

        new("wings flapping bats", -32, AnimalSounds.Wings) { Cooldown = 0 },
        new("bee bees bumblebee", -31, AnimalSounds.Bee),
        new("seagull gull *gull", -28, BirdSounds.Gull),
        new("crow", -28, BirdSounds.Crow),
        new("toucan *bird+*toucan", -28, BirdSounds.Toucan),
        new("parrot squawk", -28, BirdSounds.Parrot),
        new("ostrich", -27, BirdSounds.Ostrich),
        new("flamingo", -28, BirdSounds.Flamingo),
        new("pelican", -28, BirdSounds.Pelican),
        new("pterosaur", -27, BirdSounds.Pterosaur),
        new("chick", -31, BirdSounds.Chick),
        new("bird birds *bird birdsong chirp* songbird robin budgie", -30, BirdSounds.Song),
        new("owl hoot dove", -28, AnimalSounds.Owl),
        new("penguin", -27, AnimalSounds.Penguin),

        new("frog toad", -27, AnimalSounds.Frog),
        new("mouse bat", -31, AnimalSounds.Mouse),
        new("squirrel", -29, AnimalSounds.Squirrel),
        new("rabbit bunny", -28, AnimalSounds.Rabbit),
        new("hamster", -30, WildAnimalSounds.Hamster),
        new("hedgehog", -29, WildAnimalSounds.Hedgehog),
        new("beaver", -28, WildAnimalSounds.Beaver),
        new("mole", -29, WildAnimalSounds.Mole),
        new("badger", -28, WildAnimalSounds.Badger),
        new("skunk", -29, WildAnimalSounds.Skunk),
        new("raccoon", -28, WildAnimalSounds.Raccoon),
        new("fox", -27, AnimalSounds.Fox),
        new("deer *deer fawn", -28, WildAnimalSounds.Deer),
        new("moose stag", -26, WildAnimalSounds.Moose),

        new("dragon", -27, WildAnimalSounds.Dragon),
        new("lion lioness roar", -26, WildAnimalSounds.Lion),
        new("tiger jaguar", -26, WildAnimalSounds.Tiger),
        new("meerkat", -28, WildAnimalSounds.Meerkat),
        new("monkey ape", -26, WildAnimalSounds.Monkey),
        new("gorilla", -26, WildAnimalSounds.Gorilla),
        new("elephant mammoth", -26, AnimalSounds.Elephant),
        new("giraffe*", -27, WildAnimalSounds.Giraffe),
        new("hippo rhino", -26, AnimalSounds.Hippo),
        new("camel", -26, WildAnimalSounds.Camel),
        new("llama", -26, AnimalSounds.Llama),
        new("crocodile", -26, AnimalSounds.Crocodile),
        new("snake", -30, AnimalSounds.Snake),
        new("chameleon", -29, WildAnimalSounds.Chameleon),
        new("sloth", -27, WildAnimalSounds.Sloth),
        new("koala", -28, WildAnimalSounds.Koala),
        new("kangaroo", -27, WildAnimalSounds.Kangaroo),
        new("panda *panda", -27, WildAnimalSounds.Panda),
        new("bear growl", -26, WildAnimalSounds.Bear),
        new("teddy", -27, WildAnimalSounds.Teddy),

        new("walrus", -26, WildAnimalSounds.Walrus),
        new("dolphin", -28, SeaAnimalSounds.Dolphin),
        new("whale orca narwhal", -27, SeaAnimalSounds.Whale),
        new("shark", -28, SeaAnimalSounds.Shark),
        new("octopus", -28, SeaAnimalSounds.Octopus),
        new("seahorse", -28, SeaAnimalSounds.Seahorse),
        new("turtle", -29, SeaAnimalSounds.Turtle),
        new("crab", -28, SmallAnimalSounds.Crab),
        new("*fish", -28, SeaAnimalSounds.Fish),

        new("butterfly", -31, SmallAnimalSounds.Butterfly),
        new("snail", -30, SmallAnimalSounds.Snail),
        new("spider", -30, SmallAnimalSounds.Spider),
        new("ladybug ladybird", -30, SmallAnimalSounds.Ladybird),
        new("dragonfly", -31, SmallAnimalSounds.Dragonfly),
        new("ant", -31, SmallAnimalSounds.Ant),
        new("worm caterpillar", -29, SmallAnimalSounds.Worm),
        new("tortoise", -29, SmallAnimalSounds.Tortoise),
        new("firefly", -31, RewardSounds.Sparkle) { SharedSound = "sparkle" },

        new("alien", -26, AnimalSounds.Alien),
        new("ghost", -26, AnimalSounds.Ghost),
        new("yeti", -26, WildAnimalSounds.Yeti),
        new("rex dinosaur", -26, WildAnimalSounds.Dinosaur),
        new("triceratops *saurus longneck", -26, WildAnimalSounds.Longneck),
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
    public static SoundRecipe Find(SoundName name) => SoundBook.FindRecipe(name) ?? FindShared(name);

    internal static SoundRecipe FindShared(SoundName name)
    {
        // A name without any known word uses the last recipe.
        var found = Array.Find(recipes, recipe => recipe.Matches(name)) ?? recipes[^1];
        var animalRecipe = found.PrefersAnimalVoice ? Array.Find(animalRecipes, recipe => recipe.Matches(name)) : null;
        return animalRecipe ?? found;
    }

    /// <summary>Recipes of all sound books, with the book that contains them. The book is null for shared recipes.</summary>
    internal static IEnumerable<(SoundBook? Book, SoundRecipe Recipe)> All
    {
        get
        {
            foreach (var recipe in recipes) yield return (null, recipe);
            foreach (var recipe in animalRecipes) yield return (null, recipe);
            foreach (var book in SoundBook.Installed)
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

    /// <summary>Finishes a generated sound: removes very low and very high frequencies, trims the sound, and sets its loudness.</summary>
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
