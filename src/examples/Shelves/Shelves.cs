namespace Toybox.Examples.Shelves;

/// <summary>What fits into a house, a hand or a mouth, on shelves by theme.</summary>
static class Shelves
{
    public static void Open()
    {
        Page("Bricks", 6, () => Toy.Brick(), () => Toy.Brick(Palette.Honey, 2, 2), () => Toy.Brick(Palette.Ocean, 4, 2), () => Toy.FlatBrick(),
            () => Toy.SmoothBrick(), () => Toy.BuildingBoard(), () => Toy.Slope(), () => Toy.RoofBrick(), () => Toy.BowBrick(), () => Toy.Arch(),
            () => Toy.RoundBrick(), () => Toy.ConeBrick(), () => Toy.DomeBrick(), () => Toy.Pillar(), () => Toy.StairBrick(), () => Toy.FenceBrick(),
            () => Toy.LadderBrick(), () => Toy.WindowBrick(), () => Toy.DoorBrick(), () => Toy.EyeBrick(), () => Toy.LampBrick(), () => Toy.FlowerBrick(),
            () => Toy.FlagBrick(), () => Toy.WheelBrick(), () => Toy.PropellerBrick());
        Page("To sit and to sleep", 4, () => Toy.Bed(), () => Toy.Cot(), () => Toy.BunkBed(), () => Toy.Cradle(), () => Toy.Chair(), () => Toy.HighChair(),
            () => Toy.Stool(), () => Toy.RockingChair(), () => Toy.Armchair(), () => Toy.Sofa(), () => Toy.BeanBag(), () => Toy.Cushion());
        Page("To keep things in", 4, () => Toy.Table(), () => Toy.RoundTable(), () => Toy.Desk(), () => Toy.BedsideTable(), () => Toy.ChestOfDrawers(),
            () => Toy.Wardrobe(), () => Toy.ToyChest(), () => Toy.Bookcase(), () => Toy.BookShelf(), () => Toy.CoatStand());
        Page("Light and time", 6, () => Toy.TableLamp(), () => Toy.FloorLamp(), () => Toy.CeilingLamp(), () => Toy.Fireplace(), () => Toy.WallClock(),
            () => Toy.GrandfatherClock(), () => Toy.AlarmClock(), () => Toy.Mirror(), () => Toy.StandingMirror(), () => Toy.Picture(), () => Toy.Picture(1),
            () => Toy.Picture(2), () => Toy.Curtains(), () => Toy.Rug(), () => Toy.RoundRug(), () => Toy.Television(), () => Toy.Radio(), () => Toy.Telephone(),
            () => Toy.Vase(), () => Toy.Book(), () => Toy.Book(Palette.Poppy, open: true));
        Page("Kitchen", 6, () => Toy.Cooker(), () => Toy.Fridge(), () => Toy.Sink(), () => Toy.KitchenCupboard(), () => Toy.WallCupboard(), () => Toy.Microwave(),
            () => Toy.Toaster(), () => Toy.Mixer(), () => Toy.Kettle(), () => Toy.KitchenScales(), () => Toy.Pot(), () => Toy.Pan(), () => Toy.WoodenSpoon(),
            () => Toy.Spatula(), () => Toy.Whisk(), () => Toy.RollingPin(), () => Toy.ChoppingBoard(), () => Toy.Colander());
        Page("On the table", 6, () => Toy.Plate(), () => Toy.Bowl(), () => Toy.MixingBowl(), () => Toy.Mug(), () => Toy.Teacup(), () => Toy.Teapot(),
            () => Toy.Jug(), () => Toy.Spoon(), () => Toy.Fork(), () => Toy.Knife(), () => Toy.Tray(), () => Toy.CakeStand(), () => Toy.BakingTray(),
            () => Toy.OvenGlove(), () => Toy.Jar(), () => Toy.Jar(Palette.Honey, Palette.Poppy));
        Page("Fruit", 6, () => Toy.Apple(), () => Toy.Apple(Palette.Lime, 1), () => Toy.Apple(bites: 3), () => Toy.Pear(), () => Toy.Banana(), () => Toy.Banana(1), () => Toy.Orange(), () => Toy.Lemon(), () => Toy.FruitSlice(),
            () => Toy.Strawberry(), () => Toy.Strawberry(1), () => Toy.Cherries(), () => Toy.Grapes(), () => Toy.Watermelon(), () => Toy.WatermelonSlice(), () => Toy.WatermelonSlice(2),
            () => Toy.Pineapple(), () => Toy.Kiwi(), () => Toy.Coconut(), () => Toy.Peach(), () => Toy.Peach(1), () => Toy.Plum(), () => Toy.Raspberry(), () => Toy.Blueberry());
        Page("Vegetables and bread", 6, () => Toy.Carrot(), () => Toy.Carrot(2), () => Toy.Tomato(), () => Toy.Cucumber(), () => Toy.Potato(), () => Toy.Onion(), () => Toy.Pepper(), () => Toy.Broccoli(),
            () => Toy.Corn(), () => Toy.Peas(), () => Toy.Aubergine(), () => Toy.Radish(), () => Toy.Lettuce(), () => Toy.Leek(), () => Toy.Chilli(), () => Toy.Bread(), () => Toy.Toast(), () => Toy.Toast(Palette.Poppy, 2),
            () => Toy.Baguette(), () => Toy.BreadRoll(), () => Toy.BreadRoll(1), () => Toy.Croissant(), () => Toy.Pretzel(), () => Toy.Bagel());
        Page("Meals", 6, () => Toy.Egg(), () => Toy.BoiledEgg(), Toy.FriedEgg, Toy.Cheese, () => Toy.Butter(), () => Toy.Pancakes(), () => Toy.Waffle(), () => Toy.Cereal(), () => Toy.Sandwich(), () => Toy.Sandwich(2), () => Toy.Burger(), () => Toy.Burger(1),
            () => Toy.HotDog(), () => Toy.HotDog(2), () => Toy.Chips(), Toy.Taco, Toy.ChickenLeg, Toy.Sausage, () => Toy.Soup(), () => Toy.Noodles(), () => Toy.Salad(), Toy.Spaghetti, Toy.FishDish, Toy.Sushi);
        Page("Pizza and cake", 6, () => Toy.Pizza(), () => Toy.Pizza(Topping.Mushroom), () => Toy.PizzaDough(), () => Toy.PizzaDough(true), () => Toy.PizzaSlice(), () => Toy.PizzaSlice(bites: 1),
            () => Toy.Cake(), () => Toy.Cake(Palette.Cocoa, Palette.Honey, 3, 1), () => Toy.CakeLayer(), () => Toy.CakeIcing(), () => Toy.Candle(), () => Toy.CakeSlice(), () => Toy.CakeSlice(bites: 2), () => Toy.Cupcake(), () => Toy.Cupcake(Palette.Honey, Palette.Poppy, 1), () => Toy.Muffin(), () => Toy.Doughnut(), () => Toy.Doughnut(Palette.Sky, 2),
            () => Toy.Biscuit(), () => Toy.Biscuit(1), () => Toy.ShapedBiscuit(), () => Toy.ShapedBiscuit(1, Palette.Blossom), Toy.Gingerbread, () => Toy.Pie());
        Page("Toppings", 4, [.. Enum.GetValues<Topping>().Select<Topping, Func<Toy>>(topping => () => Toy.PizzaTopping(topping))]);
        Page("Sweets and drinks", 7, () => Toy.IceCream(), () => Toy.IceCream(Palette.Lime, Palette.Honey, Palette.Poppy), Toy.Cone, () => Toy.Scoop(), () => Toy.IceLolly(), () => Toy.IceLolly(Palette.Berry, Palette.Lime, 2), () => Toy.Sundae(), () => Toy.Lollipop(), () => Toy.Sweet(),
            () => Toy.Chocolate(), () => Toy.Chocolate(bites: 2), () => Toy.CandyFloss(), () => Toy.Popcorn(), () => Toy.Juice(), () => Toy.Juice(Palette.Lime, Palette.Honey), () => Toy.JuiceCarton(), () => Toy.MilkCarton(), () => Toy.MilkBottle(), () => Toy.WaterBottle(), () => Toy.Milkshake(), () => Toy.BabyBottle(),
            () => Toy.PicnicBasket(), () => Toy.PicnicBlanket(), () => Toy.LunchBox(), () => Toy.Flask(), () => Toy.PetFood(), () => Toy.Bone(), Toy.BirdFood);
        Page("Bathroom", 7, () => Toy.Bath(), () => Toy.Bath(Palette.Blossom, full: false), () => Toy.Shower(), () => Toy.WashBasin(), () => Toy.Toilet(), () => Toy.Potty(), () => Toy.WashingMachine(), () => Toy.BathroomCabinet(),
            () => Toy.Soap(), () => Toy.SoapBottle(), () => Toy.Shampoo(), () => Toy.Foam(), () => Toy.Sponge(), () => Toy.RubberDuck(), () => Toy.Towels(), () => Toy.HungTowel(), () => Toy.BathMat(), () => Toy.Toothbrush(), () => Toy.Toothpaste(),
            () => Toy.ToothMug(), () => Toy.Hairdryer(), () => Toy.Comb(), () => Toy.Hairbrush(), Toy.ToiletPaper, () => Toy.LaundryBasket(), () => Toy.BathroomScales());
        Page("Tools", 7, () => Toy.Hammer(), () => Toy.Spanner(), () => Toy.Screwdriver(), () => Toy.Saw(), () => Toy.Drill(), () => Toy.Pliers(), () => Toy.Paintbrush(), () => Toy.PaintRoller(), () => Toy.PaintPot(), () => Toy.Ladder(), () => Toy.StepLadder(), () => Toy.Torch(), () => Toy.Rope(), () => Toy.ToolBox(), () => Toy.Workbench(), () => Toy.Magnet(), () => Toy.MagnifyingGlass(), () => Toy.TapeMeasure(), () => Toy.Screw(), () => Toy.Nut(), () => Toy.Gear(), () => Toy.Battery());
        Page("To clean and to dig", 7, () => Toy.Broom(), () => Toy.Mop(), () => Toy.MopBucket(), () => Toy.Dustpan(), () => Toy.Duster(), () => Toy.SprayBottle(), () => Toy.Hoover(), () => Toy.Bin(), () => Toy.RecyclingBin(), () => Toy.WateringCan(), () => Toy.Rake(), () => Toy.GardenFork(), () => Toy.Shovel(), () => Toy.Trowel(), () => Toy.Shears(), () => Toy.Wheelbarrow(), () => Toy.GardenHose(), () => Toy.TrafficCone(), () => Toy.RoadBarrier(), () => Toy.FireExtinguisher(), () => Toy.Hydrant(), () => Toy.HardHat());
        Page("Doctor and vet", 7, () => Toy.Stethoscope(), () => Toy.Thermometer(), () => Toy.Plaster(), () => Toy.Bandage(), () => Toy.Syringe(), () => Toy.Medicine(), () => Toy.Otoscope(), () => Toy.KneeHammer(), () => Toy.HeightMeasure(), () => Toy.EyeChart(), () => Toy.XRay(), () => Toy.DoctorsBag(), () => Toy.Clipboard(), () => Toy.ExaminationCouch(), () => Toy.Germ(), () => Toy.PetBasket(), () => Toy.PetCarrier(), () => Toy.PetBrush(), () => Toy.PetCollar());
    }

    static void Page(string theme, int columns, params Func<Toy>[] toys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, toys));
}
