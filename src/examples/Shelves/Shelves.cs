namespace Toybox.Examples.Shelves;

/// <summary>Registers the gallery pages with furniture, food, tools and other small models, by theme.</summary>
static class Shelves
{
    public static void Register()
    {
        Scenes.Register("Examples/Shelves/Breakfast", () => new Breakfast());
        Scenes.Register("Examples/Shelves/Birthday", () => new Birthday());
        AddBricksAndFurniture();
        AddKitchen();
        AddFood();
        AddHousehold();
        AddMusicAndParty();
        AddOutdoors();
        AddSpecialPages();
        AddPlaythings();
    }

    static void AddBricksAndFurniture()
    {
        AddPage("Bricks", columns: 6, () =>
        [
            Toy.Brick(), Toy.Brick(Palette.Honey, width: 2, depth: 2), Toy.Brick(Palette.Ocean, width: 4, depth: 2), Toy.FlatBrick(),
            Toy.SmoothBrick(), Toy.BuildingBoard(),
            Toy.Slope(), Toy.RoofBrick(), Toy.BowBrick(), Toy.Arch(), Toy.RoundBrick(), Toy.ConeBrick(),
            Toy.DomeBrick(), Toy.Pillar(), Toy.StairBrick(), Toy.FenceBrick(), Toy.LadderBrick(), Toy.WindowBrick(),
            Toy.DoorBrick(), Toy.EyeBrick(), Toy.LampBrick(), Toy.FlowerBrick(), Toy.FlagBrick(), Toy.WheelBrick(),
            Toy.PropellerBrick(),
        ]);
        AddPage("To sit and to sleep", columns: 4, () =>
        [
            Toy.Bed(), Toy.Cot(), Toy.BunkBed(), Toy.Cradle(),
            Toy.Chair(), Toy.HighChair(), Toy.Stool(), Toy.RockingChair(),
            Toy.Armchair(), Toy.Sofa(), Toy.BeanBag(), Toy.Cushion(),
        ]);
        AddPage("To keep things in", columns: 4, () =>
        [
            Toy.Table(), Toy.RoundTable(), Toy.Desk(), Toy.BedsideTable(),
            Toy.ChestOfDrawers(), Toy.Wardrobe(), Toy.ToyChest(), Toy.Bookcase(),
            Toy.BookShelf(), Toy.CoatStand(),
        ]);
        AddPage("Light and time", columns: 6, () =>
        [
            Toy.TableLamp(), Toy.FloorLamp(), Toy.CeilingLamp(), Toy.Fireplace(), Toy.WallClock(), Toy.GrandfatherClock(),
            Toy.AlarmClock(), Toy.Mirror(), Toy.StandingMirror(), Toy.Picture(), Toy.Picture(motif: 1), Toy.Picture(motif: 2),
            Toy.Curtains(), Toy.Rug(), Toy.RoundRug(), Toy.Television(), Toy.Radio(), Toy.Telephone(),
            Toy.Vase(), Toy.Book(), Toy.Book(Palette.Poppy, open: true),
        ]);
    }

    static void AddKitchen()
    {
        AddPage("Kitchen", columns: 6, () =>
        [
            Toy.Cooker(), Toy.Fridge(), Toy.Sink(), Toy.KitchenCupboard(), Toy.WallCupboard(), Toy.Microwave(),
            Toy.Toaster(), Toy.Mixer(), Toy.Kettle(), Toy.KitchenScales(), Toy.Pot(), Toy.Pan(),
            Toy.WoodenSpoon(), Toy.Spatula(), Toy.Whisk(), Toy.RollingPin(), Toy.ChoppingBoard(), Toy.Colander(),
        ]);
        AddPage("On the table", columns: 6, () =>
        [
            Toy.Plate(), Toy.Bowl(), Toy.MixingBowl(), Toy.Mug(), Toy.Teacup(), Toy.Teapot(),
            Toy.Jug(), Toy.Spoon(), Toy.Fork(), Toy.Knife(), Toy.Tray(), Toy.CakeStand(),
            Toy.BakingTray(), Toy.OvenGlove(), Toy.Jar(), Toy.Jar(Palette.Honey, Palette.Poppy),
        ]);
    }

    static void AddFood()
    {
        AddPage("Fruit", columns: 6, () =>
        [
            Toy.Apple(), Toy.Apple(Palette.Lime, bites: 1), Toy.Apple(bites: 3), Toy.Pear(), Toy.Banana(), Toy.Banana(bites: 1),
            Toy.Orange(), Toy.Lemon(), Toy.FruitSlice(), Toy.Strawberry(), Toy.Strawberry(bites: 1), Toy.Cherries(),
            Toy.Grapes(), Toy.Watermelon(), Toy.WatermelonSlice(), Toy.WatermelonSlice(bites: 2), Toy.Pineapple(), Toy.Kiwi(),
            Toy.Coconut(), Toy.Peach(), Toy.Peach(bites: 1), Toy.Plum(), Toy.Raspberry(), Toy.Blueberry(),
        ]);
        AddPage("Vegetables and bread", columns: 6, () =>
        [
            Toy.Carrot(), Toy.Carrot(bites: 2), Toy.Tomato(), Toy.Cucumber(), Toy.Potato(), Toy.Onion(),
            Toy.Pepper(), Toy.Broccoli(), Toy.Corn(), Toy.Peas(), Toy.Aubergine(), Toy.Radish(),
            Toy.Lettuce(), Toy.Leek(), Toy.Chilli(), Toy.Bread(), Toy.Toast(), Toy.Toast(Palette.Poppy, bites: 2),
            Toy.Baguette(), Toy.BreadRoll(), Toy.BreadRoll(bites: 1), Toy.Croissant(), Toy.Pretzel(), Toy.Bagel(),
        ]);
        AddPage("Meals", columns: 6, () =>
        [
            Toy.Egg(), Toy.BoiledEgg(), Toy.FriedEgg(), Toy.Cheese(), Toy.Butter(), Toy.Pancakes(),
            Toy.Waffle(), Toy.Cereal(), Toy.Sandwich(), Toy.Sandwich(bites: 2), Toy.Burger(), Toy.Burger(bites: 1),
            Toy.HotDog(), Toy.HotDog(bites: 2), Toy.Chips(), Toy.Taco(), Toy.ChickenLeg(), Toy.Sausage(),
            Toy.Soup(), Toy.Noodles(), Toy.Salad(), Toy.Spaghetti(), Toy.FishDish(), Toy.Sushi(),
        ]);
        AddPage("Pizza and cake", columns: 6, () =>
        [
            Toy.Pizza(), Toy.Pizza(Topping.Mushroom), Toy.PizzaDough(), Toy.PizzaDough(sauce: true), Toy.PizzaSlice(),
            Toy.PizzaSlice(bites: 1),
            Toy.Cake(), Toy.Cake(Palette.Cocoa, Palette.Honey, layers: 3, candles: 1), Toy.CakeLayer(), Toy.CakeIcing(), Toy.Candle(),
            Toy.CakeSlice(),
            Toy.CakeSlice(bites: 2), Toy.Cupcake(), Toy.Cupcake(Palette.Honey, Palette.Poppy, bites: 1), Toy.Muffin(), Toy.Doughnut(),
            Toy.Doughnut(Palette.Sky, bites: 2),
            Toy.Biscuit(), Toy.Biscuit(bites: 1), Toy.ShapedBiscuit(), Toy.ShapedBiscuit(shape: 1, Palette.Blossom), Toy.Gingerbread(),
            Toy.Pie(),
        ]);
        AddPage("Toppings", columns: 4, static () => [.. Enum.GetValues<Topping>().Select(static topping => Toy.PizzaTopping(topping))]);
        AddPage("Sweets and drinks", columns: 7, () =>
        [
            Toy.IceCream(), Toy.IceCream(Palette.Lime, Palette.Honey, Palette.Poppy), Toy.Cone(), Toy.Scoop(), Toy.IceLolly(),
            Toy.IceLolly(Palette.Berry, Palette.Lime, bites: 2), Toy.Sundae(),
            Toy.Lollipop(), Toy.Sweet(), Toy.Chocolate(), Toy.Chocolate(bites: 2), Toy.CandyFloss(), Toy.Popcorn(), Toy.Juice(),
            Toy.Juice(Palette.Lime, Palette.Honey), Toy.JuiceCarton(), Toy.MilkCarton(), Toy.MilkBottle(), Toy.WaterBottle(),
            Toy.Milkshake(), Toy.BabyBottle(),
            Toy.PicnicBasket(), Toy.PicnicBlanket(), Toy.LunchBox(), Toy.Flask(), Toy.PetFood(), Toy.Bone(), Toy.BirdFood(),
        ]);
    }

    static void AddHousehold()
    {
        AddPage("Bathroom", columns: 7, () =>
        [
            Toy.Bath(), Toy.Bath(Palette.Blossom, full: false), Toy.Shower(), Toy.WashBasin(), Toy.Toilet(), Toy.Potty(),
            Toy.WashingMachine(),
            Toy.BathroomCabinet(), Toy.Soap(), Toy.SoapBottle(), Toy.Shampoo(), Toy.Foam(), Toy.Sponge(), Toy.RubberDuck(),
            Toy.Towels(), Toy.HungTowel(), Toy.BathMat(), Toy.Toothbrush(), Toy.Toothpaste(), Toy.ToothMug(), Toy.Hairdryer(),
            Toy.Comb(), Toy.Hairbrush(), Toy.ToiletPaper(), Toy.LaundryBasket(), Toy.BathroomScales(),
        ]);
        AddPage("To clean and to dig", columns: 7, () =>
        [
            Toy.Broom(), Toy.Mop(), Toy.MopBucket(), Toy.Dustpan(), Toy.Duster(), Toy.SprayBottle(), Toy.Hoover(),
            Toy.Bin(), Toy.RecyclingBin(), Toy.WateringCan(), Toy.Rake(), Toy.GardenFork(), Toy.Shovel(), Toy.Trowel(),
            Toy.Shears(), Toy.Wheelbarrow(), Toy.GardenHose(), Toy.TrafficCone(), Toy.RoadBarrier(), Toy.FireExtinguisher(), Toy.Hydrant(),
            Toy.HardHat(),
        ]);
        AddPage("Doctor and vet", columns: 7, () =>
        [
            Toy.Stethoscope(), Toy.Thermometer(), Toy.Plaster(), Toy.Bandage(), Toy.Syringe(), Toy.Medicine(), Toy.Otoscope(),
            Toy.KneeHammer(), Toy.HeightMeasure(), Toy.EyeChart(), Toy.XRay(), Toy.DoctorsBag(), Toy.Clipboard(), Toy.ExaminationCouch(),
            Toy.Germ(), Toy.PetBasket(), Toy.PetCarrier(), Toy.PetBrush(), Toy.PetCollar(),
        ]);
    }

    static void AddMusicAndParty()
    {
        AddPage("Instruments", columns: 7, () =>
        [
            Toy.Drum(), Toy.DrumKit(), Toy.Guitar(), Toy.Violin(), Toy.Piano(), Toy.Keyboard(), Toy.Xylophone(),
            Toy.Trumpet(), Toy.Saxophone(), Toy.Tambourine(), Toy.Maracas(), Toy.Triangle(), Toy.Recorder(), Toy.Accordion(),
            Toy.Bell(), Toy.Harp(), Toy.MusicBox(), Toy.Microphone(), Toy.MicrophoneStand(), Toy.Speaker(),
        ]);
        AddPage("Treasure", columns: 6, () =>
        [
            Toy.TreasureChest(), Toy.Coin(), Toy.Gem(), Toy.Key(), Toy.Padlock(), Toy.Crown(),
            Toy.TreasureMap(), Toy.Compass(), Toy.Telescope(), Toy.Trophy(), Toy.Medal(), Toy.Rosette(),
            Toy.GoldStar(), Toy.Heart(), Toy.Flag(),
        ]);
        AddPage("Party", columns: 7, () =>
        [
            Toy.Balloon(), Toy.LongBalloon(), Toy.HeartBalloon(), Toy.StarBalloon(), Toy.NumberBalloon(), Toy.BalloonDog(), Toy.Balloons(),
            Toy.Present(), Toy.GiftBag(), Toy.Bunting(), Toy.PaperChain(), Toy.FairyLights(), Toy.DiscoBall(), Toy.PaperLantern(),
            Toy.PartyHat(), Toy.PartyBlower(), Toy.PartyPopper(), Toy.Kite(), Toy.PaintedEgg(), Toy.PumpkinLantern(), Toy.FestiveTree(),
            Toy.Bauble(), Toy.Stocking(), Toy.CandyCane(), Toy.SnowGlobe(),
        ]);
    }

    static void AddOutdoors()
    {
        AddPage("Garden", columns: 7, () =>
        [
            Toy.ClimbingFrame(), Toy.Trampoline(), Toy.PaddlingPool(), Toy.Hammock(), Toy.DeckChair(), Toy.PicnicTable(), Toy.Barbecue(),
            Toy.Daisy(), Toy.Rose(), Toy.Daffodil(), Toy.Lavender(), Toy.Bluebell(), Toy.Seedling(), Toy.SeedPacket(),
            Toy.FlowerPot(), Toy.BirdHouse(), Toy.BirdTable(), Toy.Nest(), Toy.Gnome(), Toy.Pinwheel(), Toy.Seedling(stage: 1),
            Toy.Seedling(stage: 3),
        ]);
        AddPage("Beach and woods", columns: 7, () =>
        [
            Toy.RubberRing(), Toy.AirBed(), Toy.Surfboard(), Toy.DivingMask(), Toy.Flippers(), Toy.Anchor(), Toy.SeaShell(),
            Toy.FishingRod(), Toy.Campfire(), Toy.Lantern(), Toy.Rucksack(), Toy.SleepingBag(), Toy.Binoculars(), Toy.ButterflyNet(),
            Toy.Suitcase(), Toy.SeaShell(kind: 1),
        ]);
    }

    static void AddSpecialPages()
    {
        AddActivePage("At work", columns: 8, () =>
        [
            Toy.Wardrobe(), Toy.ChestOfDrawers(), Toy.BedsideTable(), Toy.ToyChest(),
            Toy.Cooker(), Toy.Fridge(), Toy.Sink(), Toy.KitchenCupboard(),
            Toy.WallCupboard(), Toy.Microwave(), Toy.Toaster(), Toy.Mixer(),
            Toy.Kettle(), Toy.KitchenScales(), Toy.Pot(), Toy.Bath(),
            Toy.Shower(), Toy.WashBasin(), Toy.Toilet(), Toy.WashingMachine(),
            Toy.BathroomCabinet(), Toy.PicnicBasket(), Toy.LunchBox(), Toy.DoorBrick(),
            Toy.ToolBox(), Toy.Drill(), Toy.Hoover(), Toy.Bin(),
            Toy.GardenHose(), Toy.DoctorsBag(), Toy.PetCarrier(), Toy.Piano(),
            Toy.MusicBox(), Toy.Accordion(), Toy.Bell(), Toy.Drum(),
            Toy.JackInTheBox(), Toy.Pram(), Toy.TreasureChest(), Toy.Padlock(),
            Toy.Present(), Toy.PartyBlower(), Toy.PartyPopper(), Toy.Robot(),
            Toy.Trampoline(), Toy.SpinningTop(),
        ]);
        AddPage("Letters", columns: 12, static () => [.. "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789".Select(CreateLetter)]);
        AddDarkPage("After dark", columns: 7, static () =>
        [
            Toy.TableLamp(), Toy.FloorLamp(), Toy.CeilingLamp(), Toy.Fireplace(), Toy.Television(), Toy.Torch(), Toy.Campfire(),
            Toy.Lantern(), Toy.PaperLantern(), Toy.FairyLights(), Toy.DiscoBall(), Toy.PumpkinLantern(), Toy.FestiveTree(), Toy.Candle(),
            Toy.Cake(), Toy.LampBrick(), Toy.XRay(), Toy.RoadBarrier(), Toy.Robot(), Toy.Barbecue(), Toy.Cooker(),
        ]);

        // All distinct colours but the first, which is hard to see.
        static Toy CreateLetter(char letter, int i)
        {
            const int ColourCount = 7;
            return Toy.Sign(letter, Palette.Distinct[1 + i % ColourCount]);
        }
    }

    static void AddPlaythings()
    {
        AddPage("Tools", columns: 7, () =>
        [
            Toy.Hammer(), Toy.Spanner(), Toy.Screwdriver(), Toy.Saw(), Toy.Drill(), Toy.Pliers(), Toy.Paintbrush(),
            Toy.PaintRoller(), Toy.PaintPot(), Toy.Ladder(), Toy.StepLadder(), Toy.Torch(), Toy.Rope(), Toy.ToolBox(),
            Toy.Workbench(), Toy.Magnet(), Toy.MagnifyingGlass(), Toy.TapeMeasure(), Toy.Screw(), Toy.Nut(), Toy.Gear(),
            Toy.Battery(), Toy.PushButton(), Toy.Lever(), Toy.ConveyorBelt(), Toy.Parcel(),
        ]);
        AddPage("Sport", columns: 7, () =>
        [
            Toy.Football(), Toy.Basketball(), Toy.Volleyball(), Toy.TennisBall(), Toy.Baseball(), Toy.RugbyBall(), Toy.BowlingBall(),
            Toy.Skittle(), Toy.TennisRacket(), Toy.BaseballBat(), Toy.HockeyStick(), Toy.GolfClub(), Toy.Goal(), Toy.BasketballHoop(),
            Toy.Net(), Toy.RollerSkate(), Toy.IceSkate(), Toy.Sledge(), Toy.Frisbee(), Toy.HulaHoop(), Toy.SkippingRope(),
        ]);
        AddPage("Games", columns: 7, () =>
        [
            Toy.Sign(), Toy.LetterBlock(), Toy.NumberBlock(), Toy.JigsawPiece(), Toy.Card(), Toy.Domino(), Toy.Dice(),
            Toy.Stickers(), Toy.SpinningTop(), Toy.Yoyo(), Toy.StackingRings(), Toy.ShapeSorter(), Toy.Abacus(), Toy.Crayon(),
            Toy.Pencil(), Toy.PaintBox(), Toy.Easel(), Toy.Blackboard(), Toy.PhotoCamera(), Toy.BubbleWand(), Toy.Umbrella(),
        ]);
        AddPage("To hug and to pull", columns: 6, () =>
        [
            Toy.TeddyBear(), Toy.SoftRabbit(), Toy.Doll(), Toy.RockingHorse(), Toy.JackInTheBox(), Toy.PullDuck(),
            Toy.ToyTrain(), Toy.Cart(), Toy.DollsHouse(), Toy.Pram(), Toy.Robot(), Toy.RobotBody(),
            Toy.RobotHead(), Toy.RobotHead(kind: 1), Toy.RobotHead(kind: 2), Toy.RobotArm(), Toy.RobotArm(kind: 1), Toy.RobotArm(kind: 2),
            Toy.RobotLegs(), Toy.RobotLegs(kind: 1), Toy.RobotLegs(kind: 2),
        ]);
    }

    static void AddPage(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys));

    static void AddActivePage(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys) { AreToysActive = true });

    static void AddDarkPage(string theme, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, createToys) { IsDark = true });
}
