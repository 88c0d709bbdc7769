namespace Toybox.Toys;

// Toys for figures, from balls to treasure. Toys with moving parts move while the animator parameter "IsWorking" is set.
public partial class Toy
{
    // Balls and other sports equipment

    public static Toy Football(Colour? fields = null) => Once((nameof(Football), fields), () =>
        CreateBall("Football", Sports.Football(fields ?? Palette.Night), .45f));

    public static Toy Basketball(Colour? skin = null) => Once((nameof(Basketball), skin), () =>
        CreateBall("Basketball", Sports.Basketball(skin ?? Palette.Carrot), .48f));

    public static Toy Volleyball(Colour? colour = null, Colour? other = null) => Once((nameof(Volleyball), colour, other), () =>
        CreateBall("Volleyball", Sports.Volleyball(colour ?? Palette.Honey, other ?? Palette.Ocean), .45f));

    public static Toy TennisBall(Colour? skin = null, Colour? seam = null) => Once((nameof(TennisBall), skin, seam), () =>
        CreateBall("Tennis ball", Sports.TennisBall(skin ?? Palette.Lime, seam ?? Palette.Milk), .17f));

    public static Toy Baseball() =>
        Once(nameof(Baseball), () => CreateBall("Baseball", Sports.TennisBall(Palette.Milk, Palette.Poppy), .19f));

    public static Toy RugbyBall(Colour? skin = null) => Once((nameof(RugbyBall), skin), () =>
        StaticToy("Rugby ball", mesh => Sports.RugbyBall(mesh, skin ?? Palette.Cocoa.Mix(Palette.Carrot, .4f))));

    public static Toy BowlingBall(Colour? colour = null) => Once((nameof(BowlingBall), colour), () =>
        StaticToy("Bowling ball", mesh => Sports.BowlingBall(mesh, colour ?? Palette.Plum)));

    public static Toy Skittle(Colour? stripe = null) => Once((nameof(Skittle), stripe), () =>
        StaticToy("Skittle", mesh => Sports.Skittle(mesh, stripe ?? Palette.Poppy)));

    public static Toy TennisRacket(Colour? rim = null, Colour? grip = null) => Once((nameof(TennisRacket), rim, grip), () =>
        StaticToy("Tennis racket", mesh => Sports.Racket(mesh, rim ?? Palette.Ocean, grip ?? Palette.Night)));

    public static Toy BaseballBat(Colour? grip = null) => Once((nameof(BaseballBat), grip), () =>
        StaticToy("Baseball bat", mesh => Sports.Bat(mesh, grip ?? Palette.Poppy)));

    public static Toy HockeyStick(Colour? colour = null) => Once((nameof(HockeyStick), colour), () =>
        StaticToy("Hockey stick", mesh => Sports.HockeyStick(mesh, colour ?? Palette.Leaf)));

    public static Toy GolfClub(Colour? grip = null) => Once((nameof(GolfClub), grip), () =>
        StaticToy("Golf club", mesh => Sports.GolfClub(mesh, grip ?? Palette.Ocean)));

    public static Toy Goal(Colour? frame = null) => Once((nameof(Goal), frame), () =>
        StaticToy("Goal", mesh => Sports.Goal(mesh, frame ?? Palette.Milk)));

    public static Toy BasketballHoop(Colour? post = null, Colour? board = null) => Once((nameof(BasketballHoop), post, board), () =>
        StaticToy("Basketball hoop", mesh => Sports.Hoop(mesh, post ?? Palette.Ocean, board ?? Palette.Poppy))
            .With(HoldSocket("Ring", 0, 2.98f, -.32f)));

    /// <summary>Net between two posts. Use a high net for volleyball and a low one for tennis.</summary>
    public static Toy Net(Colour? posts = null, float height = 2.6f) => Once((nameof(Net), posts, height), () =>
        StaticToy("Net", mesh => Sports.Net(mesh, posts ?? Palette.Ocean, height)));

    // Skates, sledges and hoops

    public static Toy RollerSkate(Colour? boot = null, Colour? wheels = null) =>
        Once((nameof(RollerSkate), boot, wheels), () => Sports.RollerSkate(boot ?? Palette.Blossom, wheels ?? Palette.Honey));

    public static Toy IceSkate(Colour? boot = null) => Once((nameof(IceSkate), boot), () =>
        StaticToy("Ice skate", mesh => Sports.IceSkate(mesh, boot ?? Palette.Sky)));

    /// <summary>Sledge that faces the positive z axis.</summary>
    public static Toy Sledge(Colour? cushion = null) => Once((nameof(Sledge), cushion), () =>
        StaticToy("Sledge", mesh => Sports.Sledge(mesh, cushion ?? Palette.Ocean))
            .With(new Socket(SocketKind.Seat, new(0, .7f, .25f)),
            new Socket(SocketKind.Seat, new(0, .7f, -.85f), CustomName: "Back seat")));

    public static Toy Frisbee(Colour? colour = null, Colour? other = null) => Once((nameof(Frisbee), colour, other), () =>
        StaticToy("Frisbee", mesh => Sports.Frisbee(mesh, colour ?? Palette.Poppy, other ?? Palette.Honey)));

    public static Toy HulaHoop(Colour? colour = null, Colour? other = null) => Once((nameof(HulaHoop), colour, other), () =>
        StaticToy("Hula hoop", mesh => Sports.HulaHoop(mesh, colour ?? Palette.Blossom, other ?? Palette.Honey)));

    public static Toy SkippingRope(Colour? grips = null) => Once((nameof(SkippingRope), grips), () =>
        StaticToy("Skipping rope", mesh => Sports.SkippingRope(mesh, grips ?? Palette.Poppy)));

    // Letters, numbers and board games

    /// <summary>Letter or digit that faces the camera. It consists of round bars.</summary>
    public static Toy Sign(char sign = 'A', Colour? colour = null) => Once((nameof(Sign), sign, colour), () =>
        StaticToy(char.ToUpperInvariant(sign).ToString(), mesh => mesh.In(colour ?? Palette.Poppy).Glyph(sign, 1.1f, .11f)));

    public static Toy LetterBlock(char letter = 'A', Colour? colour = null) => Once((nameof(LetterBlock), letter, colour), () =>
        StaticToy("Letter block", mesh => Games.Block(mesh, colour ?? Palette.Poppy, p => Games.Letter(p, letter, .52f))));

    public static Toy NumberBlock(int number = 1, Colour? colour = null) => Once((nameof(NumberBlock), number, colour), () =>
        StaticToy("Number block", mesh =>
            Games.Block(mesh, colour ?? Palette.Ocean, p => Games.Letter(p, (char)('0' + number % 10), .52f))));

    /// <summary>
    /// Piece of a jigsaw puzzle with four by four pieces. The values are 1 for a side with a knob, -1 for a side with a hole, and 0 for a
    /// straight edge.
    /// </summary>
    public static Toy JigsawPiece(Colour? colour = null, int left = -1, int right = 1, int bottom = -1, int top = 1) =>
        Once((nameof(JigsawPiece), colour, left, right, bottom, top), () =>
            StaticToy("Jigsaw piece", mesh => Games.JigsawPiece(mesh.In(colour ?? Palette.Sky), left, right, bottom, top)));

    /// <summary>Playing card.</summary>
    /// <param name="motif">0 for a heart, 1 for a star, 2 for a flower, 3 for a moon, 4 for a drop, and 5 for a sun.</param>
    public static Toy Card(int motif = 0, Colour? colour = null) => Once((nameof(Card), motif, colour), () =>
        StaticToy("Card", mesh => Games.Card(mesh, colour ?? Palette.Ocean, motif)));

    public static Toy Domino(int left = 3, int right = 2, Colour? colour = null) => Once((nameof(Domino), left, right, colour), () =>
        StaticToy("Domino", mesh => Games.Domino(mesh, left, right, colour ?? Palette.Leaf)));

    public static Toy Dice(Colour? colour = null, Colour? dots = null) => Once((nameof(Dice), colour, dots), () =>
        StaticToy("Dice", mesh => Games.Dice(mesh, colour ?? Palette.Poppy, dots ?? Palette.Milk)));

    public static Toy Stickers() => Once(nameof(Stickers), () => StaticToy("Stickers", mesh => Games.Stickers(mesh)));

    public static Toy SpinningTop(Colour? colour = null, Colour? second = null, Colour? third = null) =>
        Once((nameof(SpinningTop), colour, second, third), () =>
            Games.SpinningTop(colour ?? Palette.Poppy, second ?? Palette.Honey, third ?? Palette.Ocean));

    public static Toy Yoyo(Colour? colour = null, Colour? other = null) => Once((nameof(Yoyo), colour, other), () =>
        StaticToy("Yo-yo", mesh => Games.Yoyo(mesh, colour ?? Palette.Lagoon, other ?? Palette.Honey)));

    public static Toy StackingRings() => Once(nameof(StackingRings), () => StaticToy("Stacking rings", mesh => Games.StackingRings(mesh)));

    public static Toy ShapeSorter(Colour? colour = null) => Once((nameof(ShapeSorter), colour), () =>
        StaticToy("Shape sorter", mesh => Games.ShapeSorter(mesh, colour ?? Palette.Lagoon)));

    public static Toy Abacus() => Once(nameof(Abacus), () => StaticToy("Abacus", mesh => Games.Abacus(mesh)));

    // Drawing and painting

    public static Toy Crayon(Colour? colour = null) => Once((nameof(Crayon), colour), () =>
        StaticToy("Crayon", mesh => Games.Crayon(mesh, colour ?? Palette.Leaf)));

    public static Toy Pencil(Colour? colour = null) => Once((nameof(Pencil), colour), () =>
        StaticToy("Pencil", mesh => Games.Pencil(mesh, colour ?? Palette.Honey)));

    public static Toy PaintBox() => Once(nameof(PaintBox), () => StaticToy("Paint box", mesh => Games.PaintBox(mesh)));

    public static Toy Easel(Colour? frame = null) =>
        Once((nameof(Easel), frame), () => StaticToy("Easel", mesh => Games.Easel(mesh, frame ?? wood)));

    public static Toy Blackboard(Colour? frame = null) => Once((nameof(Blackboard), frame), () =>
        StaticToy("Blackboard", mesh => Games.Blackboard(mesh, frame ?? wood)));

    // Outings

    public static Toy PhotoCamera(Colour? colour = null, Colour? trim = null) => Once((nameof(PhotoCamera), colour, trim), () =>
        StaticToy("Photo camera", mesh => Games.Camera(mesh, colour ?? Palette.Poppy, trim ?? Palette.Milk)));

    public static Toy BubbleWand(Colour? colour = null) => Once((nameof(BubbleWand), colour), () =>
        StaticToy("Bubble wand", mesh => Games.BubbleWand(mesh, colour ?? Palette.Plum)).WithPieces([new(new()
        {
            Name = "Bubbles", Model = Model.Create(Games.Bubbles), Colour = Palette.Sky.Mix(Palette.Milk, .4f),
            Role = RenderRole.Transparent,
                Opacity = .45f, CollisionShapes = [],
        })]));

    public static Toy Umbrella(Colour? colour = null, Colour? other = null) => Once((nameof(Umbrella), colour, other), () =>
        StaticToy("Umbrella", mesh => Games.Umbrella(mesh, colour ?? Palette.Lagoon, other ?? Palette.Milk)).With(GripSocket(0, .5f)));

    // Soft toys, dolls and pull toys

    public static Toy TeddyBear(Colour? fur = null, Colour? bow = null) => Once((nameof(TeddyBear), fur, bow), () =>
        StaticToy("Teddy bear", mesh => Nursery.Teddy(mesh, fur ?? Palette.Cocoa.Mix(Palette.Carrot, .45f), bow ?? Palette.Poppy)));

    public static Toy SoftRabbit(Colour? fur = null) => Once((nameof(SoftRabbit), fur), () =>
        StaticToy("Soft rabbit", mesh => Nursery.Rabbit(mesh, fur ?? Palette.Blossom.Mix(Palette.Milk, .3f))));

    public static Toy Doll(Colour? dress = null, Colour? hair = null) => Once((nameof(Doll), dress, hair), () =>
        StaticToy("Doll", mesh => Nursery.Doll(mesh, dress ?? Palette.Plum, hair ?? Palette.Carrot)));

    /// <summary>Rocking horse that faces the positive z axis.</summary>
    public static Toy RockingHorse(Colour? coat = null, Colour? mane = null, Colour? saddle = null) =>
        Once((nameof(RockingHorse), coat, mane, saddle), () =>
            Nursery.RockingHorse(coat ?? wood, mane ?? Palette.Cocoa, saddle ?? Palette.Poppy));

    /// <summary>Jack-in-the-box that jumps out when the box opens.</summary>
    public static Toy JackInTheBox(Colour? box = null, Colour? hat = null) =>
        Once((nameof(JackInTheBox), box, hat), () => Nursery.JackInTheBox(box ?? Palette.Ocean, hat ?? Palette.Lime));

    public static Toy PullDuck(Colour? colour = null) => Once((nameof(PullDuck), colour), () => Nursery.PullDuck(colour ?? Palette.Honey));

    /// <summary>Toy train with an engine and two trucks, which faces left.</summary>
    public static Toy ToyTrain() => Once(nameof(ToyTrain), () => StaticToy("Toy train", mesh => mesh.ToyTrain()));

    public static Toy Cart(Colour? colour = null) => Once((nameof(Cart), colour), () =>
        StaticToy("Cart", mesh => mesh.Cart(colour ?? Palette.Poppy)).With(HoldSocket("Inside", 0, .6f)));

    public static Toy DollsHouse(Colour? walls = null, Colour? roof = null) => Once((nameof(DollsHouse), walls, roof), () =>
        StaticToy("Doll's house", mesh => Nursery.DollsHouse(mesh, walls ?? Palette.Blossom, roof ?? Palette.Poppy)));

    /// <summary>Pram whose hood folds back when it opens.</summary>
    public static Toy Pram(Colour? colour = null, Colour? wheels = null) => Once((nameof(Pram), colour, wheels), () =>
        Nursery.Pram(colour ?? Palette.Plum, wheels ?? Palette.Honey));

    // Robots and their parts

    /// <summary>Robot that dances.</summary>
    public static Toy Robot(Colour? colour = null, Colour? trim = null) => Once((nameof(Robot), colour, trim), () =>
        Robots.Whole(colour ?? Palette.Lagoon, trim ?? Palette.Honey));

    public static Toy RobotBody(Colour? colour = null, Colour? trim = null) => Once((nameof(RobotBody), colour, trim), () =>
        StaticToy("Robot body", mesh => Robots.Body(mesh, colour ?? Palette.Lagoon, trim ?? Palette.Honey))
            .With(new(SocketKind.Peg, new(0, Robots.Height + .08f, 0), CustomName: "Neck"),
            new(SocketKind.Peg, new(Robots.Width / 2 + .18f, Robots.Shoulder, 0), CustomName: "Right shoulder"),
            new(SocketKind.Peg, new(-Robots.Width / 2 - .18f, Robots.Shoulder, 0), CustomName: "Left shoulder")));

    /// <summary>Head of a robot.</summary>
    /// <param name="kind">0 for a box, 1 for a dome, 2 for a box with one eye.</param>
    public static Toy RobotHead(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        Once((nameof(RobotHead), kind, colour, trim), () =>
            StaticToy("Robot head", mesh => Robots.Head(mesh, colour ?? Palette.Carrot, trim ?? Palette.Honey, kind)));

    /// <summary>Arm of a robot, which hangs down from the shoulder at its origin.</summary>
    /// <param name="kind">0 for a claw, 1 for a hand, 2 for a spanner.</param>
    public static Toy RobotArm(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        Once((nameof(RobotArm), kind, colour, trim), () =>
            StaticToy("Robot arm", mesh => Robots.Arm(mesh, colour ?? Palette.Poppy, trim ?? Palette.Honey, kind)));

    /// <summary>Legs of a robot, on which its body stands.</summary>
    /// <param name="kind">0 for boots, 1 for caterpillar tracks, 2 for a wheel.</param>
    public static Toy RobotLegs(int kind = 0, Colour? colour = null, Colour? trim = null) =>
        Once((nameof(RobotLegs), kind, colour, trim), () =>
            StaticToy("Robot legs", mesh => Robots.Legs(mesh, colour ?? Palette.Plum, trim ?? Palette.Honey, kind))
                .With(new Socket(SocketKind.Peg, new(0, .82f, 0), CustomName: "Hips")));

    // Treasure and prizes

    /// <summary>Treasure chest that opens.</summary>
    public static Toy TreasureChest(Colour? colour = null) => Once((nameof(TreasureChest), colour), () =>
        Treasures.Chest(colour ?? Palette.Cocoa.Mix(Palette.Carrot, .3f)));

    public static Toy Coin(Colour? colour = null) => Once((nameof(Coin), colour), () =>
        StaticToy("Coin", mesh => Treasures.Coin(mesh, colour ?? Palette.Honey)));

    public static Toy Gem(Colour? colour = null) => Once((nameof(Gem), colour), () =>
        StaticToy("Gem", mesh => Treasures.Gem(mesh, colour ?? Palette.Poppy)));

    public static Toy Key(Colour? colour = null) => Once((nameof(Key), colour), () =>
        StaticToy("Key", mesh => Treasures.Key(mesh, colour ?? Palette.Honey)));

    /// <summary>Padlock that opens.</summary>
    public static Toy Padlock(Colour? colour = null) => Once((nameof(Padlock), colour), () => Treasures.Padlock(colour ?? Palette.Carrot));

    public static Toy Crown(Colour? cloth = null) => Once((nameof(Crown), cloth), () =>
        StaticToy("Crown", mesh => Treasures.Crown(mesh, cloth ?? Palette.Berry)));

    public static Toy TreasureMap() => Once(nameof(TreasureMap), () => StaticToy("Treasure map", mesh => Treasures.Map(mesh)));

    public static Toy Compass(Colour? colour = null) => Once((nameof(Compass), colour), () => Treasures.Compass(colour ?? Palette.Honey));

    public static Toy Telescope(Colour? colour = null) => Once((nameof(Telescope), colour), () =>
        StaticToy("Telescope", mesh => Treasures.Telescope(mesh, colour ?? Palette.Ocean)));

    public static Toy Trophy(Colour? colour = null) => Once((nameof(Trophy), colour), () =>
        StaticToy("Trophy", mesh => Treasures.Trophy(mesh, colour ?? Palette.Honey)));

    /// <summary>Medal for the first, second or third place.</summary>
    public static Toy Medal(int place = 1, Colour? ribbon = null) => Once((nameof(Medal), place, ribbon), () =>
        StaticToy("Medal", mesh =>
            Treasures.Medal(mesh, place switch { 1 => Palette.Honey, 2 => Palette.Milk.Mix(Palette.Night, .25f),
                _ => Palette.Carrot.Mix(Palette.Cocoa, .3f) }, ribbon ?? Palette.Poppy, (char)('0' + place))));

    public static Toy Rosette(Colour? colour = null) => Once((nameof(Rosette), colour), () =>
        StaticToy("Rosette", mesh => Treasures.Rosette(mesh, colour ?? Palette.Ocean)));

    public static Toy GoldStar(Colour? colour = null) => Once((nameof(GoldStar), colour), () =>
        StaticToy("Gold star", mesh => Treasures.Star(mesh, colour ?? Palette.Honey)));

    public static Toy Heart(Colour? colour = null) => Once((nameof(Heart), colour), () =>
        StaticToy("Heart", mesh => Treasures.Heart(mesh, colour ?? Palette.Poppy)));

    /// <summary>Fluttering flag with three stripes.</summary>
    /// <param name="upright">Whether the stripes are vertical.</param>
    public static Toy Flag(Colour? colour = null, Colour? second = null, Colour? third = null, bool upright = false) =>
        Once((nameof(Flag), colour, second, third, upright), () =>
            Treasures.Flag(colour ?? Palette.Poppy, second ?? Palette.Milk, third ?? Palette.Ocean, upright));

    static Toy CreateBall(string name, Model ball, float radius) => new()
    {
        Name = name,
        Model = Model.Create(mesh => { using (mesh.At(new Vector3(0, radius, 0), yaw: 15, pitch: 18, scale: radius)) mesh.Put(ball); }),
            CollisionShapes = [CollisionShape.Sphere(radius, new(0, radius, 0))],
    };
}
