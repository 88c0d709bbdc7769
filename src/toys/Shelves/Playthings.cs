namespace Toybox.Toys;

// Toys for figures, from balls to treasure. Toys with moving parts move while the animator parameter "IsWorking" is set.
public partial class Toy
{
    // Balls and other sports equipment

    public static Toy Football(Colour? fields = null) =>
        GetOrBuild(fields, () => CreateBall("Football", FootballModel.Create(fields ?? Palette.Night), radius: .45f));

    public static Toy Basketball(Colour? skin = null) =>
        GetOrBuild(skin, () => CreateBall("Basketball", BallModels.CreateBasketball(skin ?? Palette.Carrot), radius: .48f));

    public static Toy Volleyball(Colour? colour = null, Colour? secondColour = null) => GetOrBuild((colour, secondColour),
        () => CreateBall("Volleyball", VolleyballModel.Create(colour ?? Palette.Honey, secondColour ?? Palette.Ocean), radius: .45f));

    public static Toy TennisBall(Colour? skin = null, Colour? seam = null) => GetOrBuild((skin, seam),
        () => CreateBall("Tennis ball", BallModels.CreateTennisBall(skin ?? Palette.Lime, seam ?? Palette.Milk), radius: .17f));

    public static Toy Baseball() =>
        GetOrBuild(() => CreateBall("Baseball", BallModels.CreateTennisBall(Palette.Milk, Palette.Poppy), radius: .19f));

    public static Toy RugbyBall(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Rugby ball", mesh => RugbyBallModel.Draw(mesh, skin ?? Palette.Cocoa.Mix(Palette.Carrot, .4f)));

    public static Toy BowlingBall(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Bowling ball", mesh => BowlingBallModel.Draw(mesh, colour ?? Palette.Plum));

    public static Toy Skittle(Colour? stripe = null) =>
        GetOrBuildStatic(stripe, "Skittle", mesh => SkittleModel.Draw(mesh, stripe ?? Palette.Poppy));

    public static Toy TennisRacket(Colour? rim = null, Colour? grip = null) =>
        GetOrBuildStatic((rim, grip), "Tennis racket", mesh => TennisRacketModel.Draw(mesh, rim ?? Palette.Ocean, grip ?? Palette.Night));

    public static Toy BaseballBat(Colour? grip = null) =>
        GetOrBuildStatic(grip, "Baseball bat", mesh => BatsAndClubs.DrawBaseballBat(mesh, grip ?? Palette.Poppy));

    public static Toy HockeyStick(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hockey stick", mesh => BatsAndClubs.DrawHockeyStick(mesh, colour ?? Palette.Leaf));

    public static Toy GolfClub(Colour? grip = null) =>
        GetOrBuildStatic(grip, "Golf club", mesh => BatsAndClubs.DrawGolfClub(mesh, grip ?? Palette.Ocean));

    public static Toy Goal(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Goal", mesh => GoalModel.Draw(mesh, frame ?? Palette.Milk));

    public static Toy BasketballHoop(Colour? post = null, Colour? board = null) => GetOrBuild((post, board),
        () => CreateStaticToy("Basketball hoop", mesh => BasketballHoopModel.Draw(mesh, post ?? Palette.Ocean, board ?? Palette.Poppy))
        .WithSockets(CreateHoldSocket("Ring", 0, height: 2.98f, -.32f)));

    /// <summary>Returns a net between two posts. Use a high net for volleyball and a low one for tennis.</summary>
    public static Toy Net(Colour? posts = null, float height = 2.6f) =>
        GetOrBuildStatic((posts, height), "Net", mesh => BallGameNetModel.Draw(mesh, posts ?? Palette.Ocean, height));

    // Skates, sledges and hoops

    public static Toy RollerSkate(Colour? boot = null, Colour? wheels = null) =>
        GetOrBuild((boot, wheels), () => Skates.CreateRollerSkate(boot ?? Palette.Blossom, wheels ?? Palette.Honey));

    public static Toy IceSkate(Colour? boot = null) =>
        GetOrBuildStatic(boot, "Ice skate", mesh => Skates.DrawIceSkate(mesh, boot ?? Palette.Sky));

    /// <summary>Returns a sledge that faces the positive z axis.</summary>
    public static Toy Sledge(Colour? cushion = null) =>
        GetOrBuild(cushion, () =>
            CreateStaticToy("Sledge", mesh => SledgeModel.Draw(mesh, cushion ?? Palette.Ocean))
                .WithSockets(
                    new Socket(SocketKind.Seat, new(0, .7f, .25f)),
                    new Socket(SocketKind.Seat, new(0, .7f, -.85f), CustomName: "Back seat")));

    public static Toy Frisbee(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Frisbee",
            mesh => FrisbeeModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    public static Toy HulaHoop(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Hula hoop",
            mesh => HulaHoopModel.Draw(mesh, colour ?? Palette.Blossom, secondColour ?? Palette.Honey));

    public static Toy SkippingRope(Colour? grips = null) =>
        GetOrBuildStatic(grips, "Skipping rope", mesh => SkippingRopeModel.Draw(mesh, grips ?? Palette.Poppy));

    // Letters, numbers and board games

    /// <summary>Returns a letter or digit that faces the camera. It consists of round bars.</summary>
    public static Toy Sign(char sign = 'A', Colour? colour = null) =>
        GetOrBuildStatic((sign, colour), char.ToUpperInvariant(sign).ToString(),
            mesh => mesh.SetPaint(colour ?? Palette.Poppy).AddGlyph(sign, height: 1.1f, thickness: .11f));

    public static Toy LetterBlock(char letter = 'A', Colour? colour = null) =>
        GetOrBuildStatic((letter, colour), "Letter block",
            mesh => ToyBlockModel.Draw(mesh, colour ?? Palette.Poppy, letter));

    public static Toy NumberBlock(int number = 1, Colour? colour = null) =>
        GetOrBuildStatic((number, colour), "Number block",
            mesh => ToyBlockModel.Draw(mesh, colour ?? Palette.Ocean, (char)('0' + number % 10)));

    /// <summary>
    /// Returns a piece of a jigsaw puzzle with four by four pieces. The values are 1 for a side with a knob, -1 for a side with a hole, and
    /// 0 for a straight edge.
    /// </summary>
    public static Toy JigsawPiece(Colour? colour = null, int left = -1, int right = 1, int bottom = -1, int top = 1) =>
        GetOrBuildStatic((colour, left, right, bottom, top), "Jigsaw piece",
            mesh => JigsawPieceModel.Draw(mesh.SetPaint(colour ?? Palette.Sky), left, right, bottom, top));

    /// <summary>Returns a playing card.</summary>
    /// <param name="motif">0 for a heart, 1 for a star, 2 for a flower, 3 for a moon, 4 for a drop, and 5 for a sun.</param>
    public static Toy Card(int motif = 0, Colour? colour = null) =>
        GetOrBuildStatic((motif, colour), "Card", mesh => PlayingCardModel.Draw(mesh, colour ?? Palette.Ocean, motif));

    public static Toy Domino(int left = 3, int right = 2, Colour? colour = null) =>
        GetOrBuildStatic((left, right, colour), "Domino", mesh => DominoModel.Draw(mesh, left, right, colour ?? Palette.Leaf));

    public static Toy Dice(Colour? colour = null, Colour? dots = null) =>
        GetOrBuildStatic((colour, dots), "Dice", mesh => DiceModel.Draw(mesh, colour ?? Palette.Poppy, dots ?? Palette.Milk));

    public static Toy Stickers() =>
        GetOrBuildStatic("Stickers", StickerSheetModel.Draw);

    public static Toy SpinningTop(Colour? colour = null, Colour? bandColour = null, Colour? lidColour = null) =>
        GetOrBuild((colour, bandColour, lidColour), () =>
            SpinningTopModel.Create(colour ?? Palette.Poppy, bandColour ?? Palette.Honey, lidColour ?? Palette.Ocean));

    public static Toy Yoyo(Colour? colour = null, Colour? starColour = null) =>
        GetOrBuildStatic((colour, starColour), "Yo-yo",
            mesh => YoyoModel.Draw(mesh, colour ?? Palette.Lagoon, starColour ?? Palette.Honey));

    public static Toy StackingRings() =>
        GetOrBuildStatic("Stacking rings", StackingRingsModel.Draw);

    public static Toy ShapeSorter(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shape sorter", mesh => ShapeSorterModel.Draw(mesh, colour ?? Palette.Lagoon));

    public static Toy Abacus() =>
        GetOrBuildStatic("Abacus", AbacusModel.Draw);

    // Drawing and painting

    public static Toy Crayon(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Crayon", mesh => CrayonModel.Draw(mesh, colour ?? Palette.Leaf));

    public static Toy Pencil(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Pencil", mesh => PencilModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy PaintBox() =>
        GetOrBuildStatic("Paint box", PaintBoxModel.Draw);

    public static Toy Easel(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Easel", mesh => EaselModel.Draw(mesh, frame ?? wood));

    public static Toy Blackboard(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Blackboard", mesh => BlackboardModel.Draw(mesh, frame ?? wood));

    // Outings

    public static Toy PhotoCamera(Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((colour, trim), "Photo camera",
            mesh => PhotoCameraModel.Draw(mesh, colour ?? Palette.Poppy, trim ?? Palette.Milk));

    public static Toy BubbleWand(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var wand = CreateStaticToy("Bubble wand", mesh => BubbleWandModel.Draw(mesh, colour ?? Palette.Plum));
        var bubbles = new Toy
        {
            Name = "Bubbles",
            Model = Model.Create(BubbleWandModel.DrawBubbles),
            Colour = Palette.Sky.Mix(Palette.Milk, .4f),
            Role = RenderRole.Transparent,
            Opacity = .45f,
            CollisionShapes = [],
        };
        return wand.WithPieces([new(bubbles)]);
    });

    public static Toy Umbrella(Colour? colour = null, Colour? secondColour = null) => GetOrBuild((colour, secondColour),
        () => CreateStaticToy("Umbrella", mesh => UmbrellaModel.Draw(mesh, colour ?? Palette.Lagoon, secondColour ?? Palette.Milk))
        .WithSockets(CreateGripSocket(0, height: .5f)));

    // Soft toys, dolls and pull toys

    public static Toy TeddyBear(Colour? fur = null, Colour? bow = null) =>
        GetOrBuildStatic((fur, bow), "Teddy bear",
            mesh => TeddyBearModel.Draw(mesh, fur ?? Palette.Cocoa.Mix(Palette.Carrot, .45f), bow ?? Palette.Poppy));

    public static Toy SoftRabbit(Colour? fur = null) =>
        GetOrBuildStatic(fur, "Soft rabbit", mesh => SoftRabbitModel.Draw(mesh, fur ?? Palette.Blossom.Mix(Palette.Milk, .3f)));

    public static Toy Doll(Colour? dress = null, Colour? hair = null) =>
        GetOrBuildStatic((dress, hair), "Doll", mesh => DollModel.Draw(mesh, dress ?? Palette.Plum, hair ?? Palette.Carrot));

    /// <summary>Returns a rocking horse that faces the positive z axis.</summary>
    public static Toy RockingHorse(Colour? coat = null, Colour? mane = null, Colour? saddle = null) =>
        GetOrBuild((coat, mane, saddle), () => RockingHorseModel.Create(coat ?? wood, mane ?? Palette.Cocoa, saddle ?? Palette.Poppy));

    /// <summary>Returns a jack-in-the-box that jumps out when the box opens.</summary>
    public static Toy JackInTheBox(Colour? box = null, Colour? hat = null) =>
        GetOrBuild((box, hat), () => JackInTheBoxModel.Create(box ?? Palette.Ocean, hat ?? Palette.Lime));

    public static Toy PullDuck(Colour? colour = null) =>
        GetOrBuild(colour, () => PullDuckModel.Create(colour ?? Palette.Honey));

    /// <summary>Returns a toy train with an engine and two wagons, which faces left.</summary>
    public static Toy ToyTrain() =>
        GetOrBuildStatic("Toy train", mesh => mesh.AddToyTrain());

    public static Toy Cart(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Cart", mesh => mesh.AddCart(colour ?? Palette.Poppy)).WithSockets(CreateHoldSocket("Inside", 0, height: .6f)));

    public static Toy DollsHouse(Colour? walls = null, Colour? roof = null) =>
        GetOrBuildStatic((walls, roof), "Doll's house",
            mesh => DollsHouseModel.Draw(mesh, walls ?? Palette.Blossom, roof ?? Palette.Poppy));

    /// <summary>Returns a pram whose hood folds back when it opens.</summary>
    public static Toy Pram(Colour? colour = null, Colour? wheels = null) =>
        GetOrBuild((colour, wheels), () => DollsPramModel.Create(colour ?? Palette.Plum, wheels ?? Palette.Honey));

    // Robots and their parts

    /// <summary>Returns a robot that dances.</summary>
    public static Toy Robot(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => RobotModel.Create(colour ?? Palette.Lagoon, trim ?? Palette.Honey));

    public static Toy RobotBody(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () =>
            CreateStaticToy("Robot body", mesh => RobotBodyModel.Draw(mesh, colour ?? Palette.Lagoon, trim ?? Palette.Honey))
                .WithSockets(
                    new(SocketKind.Peg, RobotBodyModel.Neck, CustomName: "Neck"),
                    new(SocketKind.Peg, RobotBodyModel.RightShoulder, CustomName: "Right shoulder"),
                    new(SocketKind.Peg, RobotBodyModel.RightShoulder * new Vector3(-1, 1, 1), CustomName: "Left shoulder")));

    /// <summary>Returns the head of a robot.</summary>
    /// <param name="kind">0 for a box, 1 for a dome, 2 for a box with one eye.</param>
    public static Toy RobotHead(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((kind, colour, trim), "Robot head",
            mesh => RobotHeadModel.Draw(mesh, colour ?? Palette.Carrot, trim ?? Palette.Honey, (RobotStyle)kind));

    /// <summary>Returns the arm of a robot, which hangs down from the shoulder at its origin.</summary>
    /// <param name="kind">0 for a claw, 1 for a hand, 2 for a spanner.</param>
    public static Toy RobotArm(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((kind, colour, trim), "Robot arm",
            mesh => RobotArmModel.Draw(mesh, colour ?? Palette.Poppy, trim ?? Palette.Honey, (RobotStyle)kind));

    /// <summary>Returns the legs of a robot, on which its body stands.</summary>
    /// <param name="kind">0 for boots, 1 for caterpillar tracks, 2 for a wheel.</param>
    public static Toy RobotLegs(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((kind, colour, trim), () =>
            CreateStaticToy("Robot legs",
                    mesh => RobotLegsModel.Draw(mesh, colour ?? Palette.Plum, trim ?? Palette.Honey, (RobotStyle)kind))
                .WithSockets(new Socket(SocketKind.Peg, new(0, .82f, 0), CustomName: "Hips")));

    // Treasure and prizes

    /// <summary>Returns a treasure chest that opens.</summary>
    public static Toy TreasureChest(Colour? colour = null) =>
        GetOrBuild(colour, () => new ChestModel(colour ?? Palette.Cocoa.Mix(Palette.Carrot, .3f)).Create());

    public static Toy Coin(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Coin", mesh => CoinModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy Gem(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Gem", mesh => GemModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Key(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Key", mesh => KeyModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a padlock that opens.</summary>
    public static Toy Padlock(Colour? colour = null) =>
        GetOrBuild(colour, () => PadlockModel.Create(colour ?? Palette.Carrot));

    public static Toy Crown(Colour? cloth = null) =>
        GetOrBuildStatic(cloth, "Crown", mesh => CrownModel.Draw(mesh, cloth ?? Palette.Berry));

    public static Toy TreasureMap() =>
        GetOrBuildStatic("Treasure map", TreasureMapModel.Draw);

    public static Toy Compass(Colour? colour = null) =>
        GetOrBuild(colour, () => CompassModel.Create(colour ?? Palette.Honey));

    public static Toy Telescope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Telescope", mesh => TelescopeModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Trophy(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Trophy", mesh => TrophyModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a medal for the first, second or third place.</summary>
    public static Toy Medal(int place = 1, Colour? ribbon = null) => GetOrBuild((place, ribbon), () =>
    {
        var gold = Palette.Honey;
        var silver = Palette.Milk.Mix(Palette.Night, .25f);
        var bronze = Palette.Carrot.Mix(Palette.Cocoa, .3f);
        var metal = place switch { 1 => gold, 2 => silver, _ => bronze };
        char digit = (char)('0' + place);
        return CreateStaticToy("Medal", mesh => MedalModel.Draw(mesh, metal, ribbon ?? Palette.Poppy, digit));
    });

    public static Toy Rosette(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Rosette", mesh => RosetteModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy GoldStar(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Gold star", mesh => PuffySymbols.DrawStar(mesh, colour ?? Palette.Honey));

    public static Toy Heart(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Heart", mesh => PuffySymbols.DrawHeart(mesh, colour ?? Palette.Poppy));

    /// <summary>Returns a fluttering flag with three stripes.</summary>
    /// <param name="upright">Whether the stripes are vertical.</param>
    public static Toy Flag(Colour? colour = null, Colour? secondColour = null, Colour? thirdColour = null, bool upright = false) =>
        GetOrBuild((colour, secondColour, thirdColour, upright), () =>
            FlagModel.Create(colour ?? Palette.Poppy, secondColour ?? Palette.Milk, thirdColour ?? Palette.Ocean, upright));

    static Toy CreateBall(string name, Model ball, float radius) => new()
    {
        Name = name,
        Model = Model.Create(mesh =>
        {
            using (mesh.PushTransform(new Vector3(0, radius, 0), yaw: 15, pitch: 18, scale: radius)) mesh.AddModel(ball);
        }),
        CollisionShapes = [CollisionShape.Sphere(radius, new(0, radius, 0))],
    };
}
