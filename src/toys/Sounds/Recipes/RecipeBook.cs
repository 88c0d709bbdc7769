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
        new("mus+sting mus+1shot mus+celebration mus+intro+-loop mus+outro mus+strum", -24, Sting.Play) { EndsOnChord = true },
        new("mus+messer", -23, Sting.Sneak),

        // Places
        new("ambience+*sea* underwater+loop", -38, Ambiences.Sea),
        new("ambience+beach atmos+beach island+ambient antarctica+ambient", -38, Ambiences.Beach),
        new("ambience+planet* ambience+space* ambience+dream* ambience+predream", -38, Ambiences.Space),
        new("ambience+night night+forest ambience+evening", -40, Ambiences.Night),
        new("ambience+grandprix ambience+fair", -36, Ambiences.Crowd),
        new("ambience+rooftop ambience+city* tsg+ambience+03 china+ambient", -38, Ambiences.City),
        new("ambience+*interior ambience+house kitchen+atmos bedroom+atmos", -42, Ambiences.Indoors),
        new("ambience+river", -39, Ambiences.River), new("ambience+jungle", -39, Ambiences.Jungle),
        new("ambience+forest", -40, Ambiences.Forest), new("ambience ambient atmos desert", -40, Ambiences.Country),

        // Voices: what they do
        new("santa *hohoho", -23, People.HoHoHo),
        new("story *story* reading", -27, People.Story),
        new("needs+pee need+pee", -24, People.NeedsToPee) { BackgroundVolume = .4f },
        new("snore snoring", -28, People.Snore) { BackgroundVolume = .4f },
        new("burp", -25, People.Burp),
        new("fart* putt checkup+raspberry", -26, Water.Fart),
        new("vomit naseous ew eww yuck bleh", -26, People.Yuck, PrefersAnimalVoice: true),
        new("sneeze achoo", -24, People.Sneeze),
        new("cough", -25, People.Cough) { BackgroundVolume = .4f },
        new("sniffing sniff sniffle smell", -28, People.Sniff) { BackgroundVolume = .4f },
        new("yawn snooze", -26, People.Yawn, PrefersAnimalVoice: true) { BackgroundVolume = .4f },
        new("crying cry sob weep wail whimper", -25, People.Cry, PrefersAnimalVoice: true),
        new("uh+oh oops", -24, People.UhOh, PrefersAnimalVoice: true), new("vo+no", -25, People.NoNo),
        new("gasp shocked", -24, People.Gasp),
        new("startled scared surprise* eek", -24, People.Startled),
        new("freak", -24, People.FreakOut),
        new("scream*", -25, People.Scream),
        new("laugh* giggle* chuckle tickle", -24, People.Laugh),
        new("crowd+ohh group+* crew+ooos", -24, People.CrowdOh),
        new("ohh ahh ooos wow amazed gazzle realization", -24, People.Wow),
        new("weee whee grandma+spin", -24, People.Whee),
        new("yoo hi hello greeting hey character+wave vo+wave bye goodbye", -24, People.Hello, PrefersAnimalVoice: true)
            { BackgroundVolume = .4f },
        new("tunnel+-train+-choochoo", -25, People.Echo),
        new("wooo whooo woohoo", -24, People.Woo),
        // The cheers of a crowd are effects, not voices. They have no cooldown, so they always play, and no voice interrupts them.
        new("kids+cheer crowd+* celebration+kids swing+cheer crew+cheer pairs+cheer collect+cheer", -23, People.Crowd)
            { Kind = SoundKind.Effect, Cooldown = 0 },
        new("cheer celebrate hurray hooray yay yeah bravo", -23, People.Cheer),
        new("character+triumph", -23, People.Triumph),
        new("calling* call+attention attention", -24, People.Calling) { BackgroundVolume = .4f },
        new("effort+-end", -25, People.Effort) { BackgroundVolume = .4f },
        new("character+impact knock+down ballance balance ouch oof", -25, People.Impact),
        new("relief phew sigh effort+end", -25, People.Relief) { BackgroundVolume = .4f },
        new("yum tasty", -25, People.Yum),
        new("applause", -27, People.Applause),
        new("clap clapping", -27, People.Clap),
        new("whistle+idle whistle+heartbeat", -28, People.Whistle),
        new("humming sing hum song+vo lalala", -26, People.Hum) { BackgroundVolume = .4f },
        new("disappointed customer+unhappy", -25, People.Sad),
        new("drink", -26, People.Drink),
        new("driver+reaction faces sticker+kid mischief", -25, People.React),

        // Food
        new("munch* chomp eat* treats dinner chew crunch bite nibble lick", -27, Food.Munch),
        new("egg+crack egg+ontap", -26, Food.Egg),
        new("squeeze", -27, Food.Squeeze),
        new("topping* ingredient deposit item+bin seed banana broccoli tomato pear plop", -26, Food.Plop),

        // Played by hand
        new("musicalnotes", -24, Notes.Key),
        new("heartbeat+healthy", -24, Machines.Heartbeat),
        new("uke strum guitar", -26, Notes.Strum),
        new("kickdrum drum drums", -26, Notes.Drum),
        new("jingles", -28, Notes.Jingle),
        new("tubebells chime*", -27, Notes.Chimes),
        new("trumpet+-elephant fanfare horn+brass", -27, Notes.Trumpet) { EndsOnChord = true },
        new("lullaby", -28, Notes.Lullaby),

        // Knocked at
        new("knock+door* door+knock* rattle+knock", -27, ImpactSounds.Door), new("knock+metal clank", -27, ImpactSounds.Metal),
        new("knock+stone", -27, ImpactSounds.Stone),
        new("knock+cup plate+clink", -28, ImpactSounds.Cup), new("knock+glass glass* clink", -28, ImpactSounds.Glass),
        new("knock+lid bin+ontap+-flag", -27, ImpactSounds.Lid),
        new("coin coins", -27, ImpactSounds.Coin), new("abacus", -27, ImpactSounds.Abacus),
        new("rockinghorse", -28, ImpactSounds.RockingHorse), new("gears clockwork", -28, ImpactSounds.Gears),
        new("knock blocks", -27, Bricks.Knocks),
        new("recordscratch", -29, Machines.Scratch),
        new("skateboard", -27, Machines.Skateboard),

        // Hints and rewards
        new("timer+up", -29, RewardSounds.Timer),
        new("*hoover* vacuum", -28, Machines.Vacuum),
        new("prompt", -27, RewardSounds.Prompt) { Cooldown = 30, Invites = true },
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
            { EndsOnChord = true },
        new("success sucess progress complete finished done match process fuel+max yes correct+answer", -25, RewardSounds.Success)
            { EndsOnChord = true },
        new("thought+out vanish disappear dissapear shrink", -28, RewardSounds.Vanish),
        new("sparkl* twinkle clean glow magic starlight fireflies sunlight spore flickers", -28, RewardSounds.Sparkle),
        new("star stars starfish collect*", -26, RewardSounds.Star),
        new("grow growing flower+springup", -26, RewardSounds.Grow),

        // Water, weather, fire
        new("flush", -29, Water.Flush),
        new("pee peeing", -32, Water.Pee),
        new("bucket+ontap wateringcan+pick* can+pick*", -26, Water.Slosh),
        new("spraycar", -28, Water.Drumming),
        new("hose+stop+-loop", -31, Water.Dribble),
        new("balloon+squeak* balloon+ontap hose+appear hose+flex", -30, Springs.Rubber), new("hose+drag", -33, Springs.Drag),
        new("cable+connect", -25, Engines.PlugIn),
        new("tsg+screensplash mud+*splash*", -26, Water.Splat) { Meaning = "splat" },
        new("splash* *splash puddle spout dive swim", -26, Water.Splash),
        new("splat *splat sloppy gloopy sauce mud poop slobber cream raspberry soap soup", -27, Water.Splat),
        new("lightsoundbutton+washing", -27, Water.Rinse) { Meaning = "spraycar" },
        new("steam", -30, Railway.Hiss),
        new("bubble*+*loop", -32, Water.Bubbles) { Meaning = "bubbles" },
        new("bubble* washing handwash+-*towel* balloon+pop fizz", -27, Water.Bubbles),
        new("tap+on tap+off sink+sequence", -29, Water.Tap),
        new("quenching extinguisher *hose* spray* shower waterjet sink wateringcan+loop can+loop pour rain filling water+loop river "
            + "fountain", -31, Water.Stream),
        new("campfire fire+blaze burning fireplace", -31, Water.Fire),
        new("wind howling whirlwind breeze storm", -34, Water.Wind),
        new("transition+cloud", -30, Water.Clouds) { Meaning = "swish" },
        new("puff smoke cloud dust curtain", -28, Water.Puff),
        new("snow*", -29, Water.Snow), new("ice *skating icebag icecream frosted freeze icicle", -28, Water.Ice),
        new("dropper syringe medicine drip* drop+water", -29, Machines.Drops),

        // Movements, before the things that move
        new("boing spring doink vine bounce+rabbit wobble mushroom wiggly crazyeyes", -27, Springs.Boing),
        new("skid", -30, Engines.Skid),
        new("drivingcontrols+out", -33, Railway.Lever),
        new("drivingcontrols", -27, Railway.Lever),
        new("doorbell", -27, Machines.Doorbell),
        new("clock+spin", -28, Machines.Clock),
        new("*turbine+spin", -29, Springs.Blades),
        new("dog+shake", -26, Animals.Shake),
        new("chicken+idle+loop", -31, Animals.HenYard),
        new("incidental+forest", -30, Animals.Forest),
        new("brush+loop+cleaning brushing toothbrush brush+ontap", -30, Water.Scrub),
        new("flutter+-butterfly+-bats flag+flap", -31, Springs.Cloth) { Meaning = "cloth" },
        new("parasol+open umbrella+open", -28, Springs.Unfold),
        new("bin+bag", -30, Springs.Bag), new("paper+rustle", -31, Springs.Rustle), new("present+open", -28, Springs.Tear),
        new("barrier", -27, Machines.Barrier),
        new("bridge+under", -28, Engines.Underpass),
        new("incidental+birds", -29, Animals.Flock),
        new("fridge*", -28, Machines.Fridge), new("gate", -28, Bricks.Gate), new("treasurechest", -27, Bricks.Chest),
        new("lid+open lid+close box+open box+close bin+open bin+close", -28, Bricks.Lid),
        new("door* *door window hatch lid", -28, Bricks.Door),
        new("drawer register+drawer", -28, Bricks.Drawer),
        new("spin turbine umbrella parasol decoy+banana carousel flag+*+-snap", -28, Springs.Spin),

        // Wheels and wings
        new("conductor+whistle referee", -28, Machines.PeaWhistle),
        new("kettle+whistle *pot+whistle", -28, Engines.Kettle),
        new("whistle choo *choochoo", -26, Engines.Whistle),
        new("siren", -30, Engines.Siren),
        new("ship+horn boat+horn ferry+horn foghorn", -27, Engines.ShipHorn),
        new("reverse+beep digger+*beep digger+horn", -28, Engines.Reversing),
        new("truck+horn truck+beep *truck+beep bus+beep *bus+beep fire+*beep tractor+horn tractor+honk*", -27, Engines.AirHorn)
            { Cooldown = 30 },
        new("cart+horn cart+honk* bike+horn", -27, Engines.Bulb) { Cooldown = 30 },
        new("robot", -28, Machines.Robot),
        new("horn honk* beep", -27, Engines.Horn) { Cooldown = 30 },
        new("helicopter propeller", -29, Engines.Rotor),
        new("rocket shuttle+takeoff shuttle+landing shuttleengine shuttle+engine shuttle+burst meteor", -28, Engines.Rocket),
        new("electric charging charge power cpu fuel lowbattery zap", -30, Engines.Electric),
        new("train+harmony+loop", -38, Railway.Singing),
        new("train+loop", -31, Railway.Running),
        new("traintracks", -29, Railway.Joints),
        new("train+on train+off", -30, Railway.Boiler),
        new("engine+start truck+start *faststart schoolbus+start", -28, Engines.Start),
        new("rev", -28, Engines.Rev),
        new("engine+stop engine+stall schoolbus+stop truck+stop", -29, Engines.Stop),
        new("passby swoop boost *boost drive+in drive+out lane shuttle+-alarm+-crash flying+tires", -27, Engines.Pass),
        new("tractor vintage", -30, Engines.Tractor), new("plane", -31, Engines.Plane),
        new("truck *truck schoolbus *bus digger", -31, Engines.Diesel),
        new("engine driving cart van rover car+loop", -31, Engines.Run),

        // Machines
        new("mixer mixing conveyor videogame", -32, Machines.Mixer), new("winch+loop", -32, Machines.Winch) { Meaning = "winch" },
        new("car+alarm", -29, Engines.CarAlarm), new("alarm alarmclock", -29, Machines.Alarm),
        new("clock tick timer+click timeout card+time", -30, Machines.Clock),
        new("gong* bigben", -27, Machines.Gong), new("phone", -29, Machines.Phone), new("bell ding ring timer", -27, Machines.Bell),
        new("register", -26, Machines.Register),
        new("camera+click", -28, Machines.Camera),
        new("keyboard typing", -32, Machines.Typing),
        new("radio static noise boombox", -30, Machines.Radio),
        new("tannoy", -27, Railway.Announcement) { Cooldown = 30 },
        new("radar satellite sonar", -29, Machines.Radar),
        new("xray ray scan", -32, Machines.Scan),
        new("wheelbarrow", -29, Machines.Wheelbarrow), new("reel", -30, Machines.Reel), new("crane winch", -29, Machines.Winch),
        new("spanner wrench ratchet wheel pump ferris crank", -29, Machines.Ratchet), new("rattle", -29, Machines.Rattle),
        new("hammer toolbox construction", -28, Machines.Hammer), new("saw", -29, Machines.Saw),
        new("pen scribbling line", -33, Machines.Pen),
        new("plaster* bandages *meds towel brush* treatit+*", -29, Machines.Care),

        // Bricks, paper, springs
        new("un+click unclick", -27, Bricks.Unclick),
        new("click+-crab clickselect connect snap", -27, Bricks.Click),
        new("brick+drop bricks *bricksdrop bins+drop", -27, Bricks.Drop),
        new("cloth+movement", -31, Springs.Cloth) { Meaning = "cloth" },
        new("movement part+drag", -32, Bricks.Slide),
        new("switch traffic+-cone light lights", -27, Bricks.Switch),
        new("button press select panel", -27, Bricks.Press),
        new("footstep* walk run", -38, Bricks.Step) { BackgroundVolume = .4f },
        new("creak stool", -31, Bricks.Creak),
        new("rocks boulder stone ruler", -28, Bricks.Rocks),
        new("page", -30, Bricks.Page), new("card photo clipboard map jigsaw+solution paper", -30, Bricks.Card, PrefersAnimalVoice: true),
        new("bucket", -29, ImpactSounds.Bucket), new("pot tin", -29, ImpactSounds.Pot), new("cone", -28, ImpactSounds.Cone),
        new("slide *slide buttslide", -28, Springs.Slide),
        new("ball bounce lollipop", -27, Springs.Ball),
        new("swing seesaw", -30, Springs.Swing),
        new("squeak*+-bat squeaker", -30, Springs.Squeak),
        new("jump hop leap", -28, Springs.Jump),
        new("fall falling tumble float+down", -28, Springs.Fall),
        new("float balloons flyup", -28, Springs.Rise),
        new("inflate", -28, Springs.Inflate),
        new("shake", -31, Animals.Wings) { Cooldown = 0, Meaning = "wings" },
        new("cloth towel raincoat hat boots", -31, Springs.Cloth),
        new("rustle leaves bush hay vegetables tree grass plants", -31, Springs.Rustle),
        new("bump collide colide hit doink crash bonk", -27, Bricks.Bump),
        new("land landing drop impact thud stomp", -27, Bricks.Land),
        new("swish swipe transition transistion *transition transtition throw update change pizza+new jigsaw+new sweep changing "
            + "incidental whoosh swoosh fly flying zoom", -30, Springs.Swish, PrefersAnimalVoice: true),
        new("open close shut bin bin1 bin2 bin3 dispenser", -28, Bricks.Door) { Meaning = "door" },
        new("appear appears spawn reveal show pickup pick comein moon sun", -28, RewardSounds.Appear, PrefersAnimalVoice: true),
        new("flower flowers plant", -28, RewardSounds.Grow) { Meaning = "grow" },
        new("tap ontap touch", -27, Springs.Tap, PrefersAnimalVoice: true),
        new("kiss", -28, People.Kiss),
        new("pop popout items slots mobbi", -27, Springs.Pop, PrefersAnimalVoice: true),

        new("metal", -27, ImpactSounds.Metal) { Meaning = "metal_knock" },
        new("cup plate", -28, ImpactSounds.Cup) { Meaning = "cup_knock" },

        // Names without an action: characters babble, and everything else plays a few notes
        new("vo fvo mvo character customer kid", -25, People.Babble, PrefersAnimalVoice: true),
        new("*", -28, RewardSounds.Appear, PrefersAnimalVoice: true),
    ];

    /// <summary>Recipes for animals by name. They are used if the recipe for an action prefers the animal's own voice.</summary>
    static readonly SoundRecipe[] animalRecipes =
    [
        new("cow moo calf", -25, Animals.Cow), new("sheep *baa lamb baa", -26, Animals.Sheep), new("goat", -26, Animals.Goat),
        new("horse+snort", -28, Animals.HorseSnort), new("pig piglet snort oink", -26, Animals.Pig),
        new("seal", -27, SeaAnimals.Seal), new("dog pug bark* *bark puppy dalmatian *pug wolf", -25, Animals.Dog),
        new("cat kitten tabby meow* purring *cat", -26, Animals.Cat), new("goose", -26, Birds.Goose),
        new("duck *duck quack ducky* duckling", -26, Animals.Duck), new("rooster", -26, Animals.Rooster), new("turkey", -26, Birds.Turkey),
        new("chicken hen cluck* clucks", -26, Animals.Chicken), new("horse pony whinny foal", -26, Animals.Horse),
        new("donkey", -26, Animals.Donkey), new("zebra", -26, Animals.Zebra), new("unicorn", -26, Animals.Unicorn),

        new("wings flapping bats", -32, Animals.Wings) { Cooldown = 0 }, new("bee bees bumblebee", -31, Animals.Bee),
        new("seagull gull *gull", -28, Birds.Gull), new("crow", -28, Birds.Crow), new("toucan *bird+*toucan", -28, Birds.Toucan),
        new("parrot squawk", -28, Birds.Parrot), new("ostrich", -27, Birds.Ostrich), new("flamingo", -28, Birds.Flamingo),
        new("pelican", -28, Birds.Pelican), new("pterosaur", -27, Birds.Pterosaur), new("chick", -31, Birds.Chick),
        new("bird birds *bird birdsong chirp* songbird robin budgie", -30, Birds.Song), new("owl hoot dove", -28, Animals.Owl),
        new("penguin", -27, Animals.Penguin),

        new("frog toad", -27, Animals.Frog), new("mouse bat", -31, Animals.Mouse), new("squirrel", -29, Animals.Squirrel),
        new("rabbit bunny", -28, Animals.Rabbit), new("hamster", -30, WildAnimals.Hamster), new("hedgehog", -29, WildAnimals.Hedgehog),
        new("beaver", -28, WildAnimals.Beaver), new("mole", -29, WildAnimals.Mole), new("badger", -28, WildAnimals.Badger),
        new("skunk", -29, WildAnimals.Skunk), new("raccoon", -28, WildAnimals.Raccoon), new("fox", -27, Animals.Fox),
        new("deer *deer fawn", -28, WildAnimals.Deer), new("moose stag", -26, WildAnimals.Moose),

        new("dragon", -27, WildAnimals.Dragon), new("lion lioness roar", -26, WildAnimals.Lion),
        new("tiger jaguar", -26, WildAnimals.Tiger), new("meerkat", -28, WildAnimals.Meerkat),
        new("monkey ape", -26, WildAnimals.Monkey), new("gorilla", -26, WildAnimals.Gorilla),
        new("elephant mammoth", -26, Animals.Elephant),
        new("giraffe*", -27, WildAnimals.Giraffe), new("hippo rhino", -26, Animals.Hippo), new("camel", -26, WildAnimals.Camel),
        new("llama", -26, Animals.Llama), new("crocodile", -26, Animals.Crocodile), new("snake", -30, Animals.Snake),
        new("chameleon", -29, WildAnimals.Chameleon), new("sloth", -27, WildAnimals.Sloth), new("koala", -28, WildAnimals.Koala),
        new("kangaroo", -27, WildAnimals.Kangaroo), new("panda *panda", -27, WildAnimals.Panda), new("bear growl", -26, WildAnimals.Bear),
        new("teddy", -27, WildAnimals.Teddy),

        new("walrus", -26, WildAnimals.Walrus), new("dolphin", -28, SeaAnimals.Dolphin),
        new("whale orca narwhal", -27, SeaAnimals.Whale), new("shark", -28, SeaAnimals.Shark), new("octopus", -28, SeaAnimals.Octopus),
        new("seahorse", -28, SeaAnimals.Seahorse), new("turtle", -29, SeaAnimals.Turtle), new("crab", -28, SmallAnimals.Crab),
        new("*fish", -28, SeaAnimals.Fish),

        new("butterfly", -31, SmallAnimals.Butterfly), new("snail", -30, SmallAnimals.Snail), new("spider", -30, SmallAnimals.Spider),
        new("ladybug ladybird", -30, SmallAnimals.Ladybird), new("dragonfly", -31, SmallAnimals.Dragonfly),
        new("ant", -31, SmallAnimals.Ant),
        new("worm caterpillar", -29, SmallAnimals.Worm), new("tortoise", -29, SmallAnimals.Tortoise),
        new("firefly", -31, RewardSounds.Sparkle) { Meaning = "sparkle" },

        new("alien", -26, Animals.Alien), new("ghost", -26, Animals.Ghost), new("yeti", -26, WildAnimals.Yeti),
        new("rex dinosaur", -26, WildAnimals.Dinosaur), new("triceratops *saurus longneck", -26, WildAnimals.Longneck),
    ];

    /// <summary>
    /// Generates a sound by its name. The takes of a sound differ slightly, so that repeated taps do not always sound the same.
    /// </summary>
    public static Audio Synthesise(string text, int take = 0)
    {
        var name = new SoundName(text, take);
        var recipe = Find(name);
        var sound = recipe.Generate(name);
        if (name.Loops && !sound.Loops) sound = Repeat(recipe, text, take);
        // The takes of an animal's call have different pitches.
        else if (take > 0 && !name.Loops && animalRecipes.Contains(recipe)) sound = sound.Faster(take == 1 ? 1.05 : .95);
        return Master(sound, recipe.Loudness);
    }

    /// <summary>Returns the recipe for a sound. Recipes of the sound's activity have priority over shared ones.</summary>
    public static SoundRecipe Find(SoundName name) => SoundBook.RecipeFor(name) ?? FindShared(name);

    internal static SoundRecipe FindShared(SoundName name)
    {
        // A name without any known word gets the last recipe.
        var found = Array.Find(recipes, recipe => recipe.Matches(name)) ?? recipes[^1];
        var animalRecipe = found.PrefersAnimalVoice ? Array.Find(animalRecipes, recipe => recipe.Matches(name)) : null;
        return animalRecipe ?? found;
    }

    /// <summary>Recipes of all sound books, with the book that contains them. The book is null for shared recipes.</summary>
    internal static IEnumerable<(SoundBook? Book, SoundRecipe Recipe)> All => recipes.Concat(animalRecipes)
        .Select(recipe => ((SoundBook?)null, recipe))
        .Concat(SoundBook.Installed.SelectMany(book => book.Recipes.Select(recipe => ((SoundBook?)book, recipe))));

    static Audio Nothing(SoundName name) => Audio.Silence(.05);

    /// <summary>Generates a loop of three takes with pauses between them.</summary>
    static Audio Repeat(SoundRecipe recipe, string text, int take) =>
        (Enumerable.Range(0, 3).Select(i => recipe.Generate(new(text, take + i))).Aggregate((all, next) => all.Then(next, .35))
            + Audio.Silence(.1)).Loop(.05);

    /// <summary>Removes very low and very high frequencies, trims the sound, and sets its loudness in LUFS.</summary>
    static Audio Master(Audio sound, double loudness)
    {
        bool loops = sound.Loops;
        int length = sound.Samples.Length;
        // Loops are filtered twice in a row, and only the second pass is kept, because the filters need time to settle.
        if (loops) sound = sound.Then(sound);
        sound = sound.HighPass(150).LowPass(8000).LowPass(10000);
        sound = loops ? new(sound.Samples[length..]) : sound.Trim() * Curve.Swell(.0005, 0);
        return new(Loudness.Normalize(sound, loudness).Samples) { Loops = loops };
    }
}
