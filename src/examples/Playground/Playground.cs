using Mobbi.AttachPoints;
using Mobbi.Interactions;
using Mobbi.Paths;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.Update2024;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Examples;

/// <summary>
/// An afternoon among small figures: carry them to the swings, the see-saw, the slide and the picnic, feed them, give them a guitar, throw
/// the ball, and let them float away on two balloons.
/// </summary>
sealed class Playground : Meadow
{
    // Where fingers carry things: in front of all that stands there.
    const float Front = -1;

    // No seat stands above another in the picture, so that each is easy to mean.
    static readonly Vector3 swings = new(-7.9f, 0, 6), table = new(-2.3f, 0, 1.3f), slide = new(2.5f, 0, 6.6f), seeSaw = new(6.4f, 0, 1.4f),
        balloons = new(10.2f, 0, 5.6f);

    PlaygroundGame game = null!;

    protected override Colour Ground(int x, int z, float share) =>
        x is >= -3 and < 3 && z <= 1 ? Palette.Straw.Mix(Palette.Honey, .08f + share * .08f) : base.Ground(x, z, share);

    protected override void Furnish()
    {
        var eye = Find("Camera")!;
        eye.Transform.SetLocal(new(0, 7, -21.5f), Angle.Turn(6, 0, 0), Vector3.One);
        game = Add<PlaygroundGame>();
        var ground = Add<WalkArea>();
        (ground.Outline, ground.Margin) = ([new(-8.8f, -2.4f), new(8.8f, -2.4f), new(11, 9), new(-11, 9)], .5f);

        Ride(Toy.Swings(), swings, 0, new(6.4f, 3), "Playground_Swing_Up_Down");
        Ride(Toy.SeeSaw(), seeSaw, -6, new(6.6f, 1.4f), "Playground_Swing_up");
        Picnic();
        Slide();
        foreach (var (name, look, x, z) in new[]
        {
            ("Leo", Folk.Leo, -5.2f, Front), ("Amara", Folk.Amara, 2.2f, -1.2f), ("Tom", Folk.Tom, 7.9f, Front),
            ("Zuri", Folk.Zuri, -8.2f, -1.2f), ("Noor", Folk.Noor, -3, Front),
        })
            Invite(name, look, new(x, 0, z));
        // She is there already.
        game.seats[1].attachedItem = game.figures[^1];
        // Small children aim roughly.
        foreach (var seat in game.seats) seat.snapDistance = .15f;
        foreach (var hand in game.hands) hand.snapDistance = .15f;

        Balloons();
        Guitar();
        Ball();
    }

    void Invite(string name, Look look, Vector3 at)
    {
        var person = Add(Toy.Person(look), at, 180, name: name);
        person.With<NavmeshAiAgent>();
        person.With<Walker>(walker => walker.Radius = .6f);
        person.With<BalloonHoldingBehaviorUpdate2024>();
        var figure = person.WithFigure<MobbiTottle>();
        person.With<Playfellow>(fellow => fellow.game = game);
        game.Announce(figure);
        game.figures.Add(figure);
        game.hands.AddRange(person.GetAllBelow<PropHoldPoint>(inactive: true));
    }

    void Ride(Toy toy, Vector3 at, float yaw, Vector2 size, string sound)
    {
        var ride = Add(toy, at, yaw);
        ride.With<Obstacle>(obstacle => obstacle.Size = size);
        var seats = ride.Points();
        game.seats.AddRange(seats);
        ride.With<Ride>(ride => (ride.seats, ride.sound, ride.game) = (seats, sound, game));
    }

    void Slide()
    {
        var tower = Add(Toy.Slide(), slide);
        tower.With<Obstacle>(obstacle => (obstacle.Centre, obstacle.Size) = (new(1.9f, 0, 0), new(8.6f, 2.4f)));
        var top = tower.Points(SpotKind.Stand)[0];
        top.shouldTriggerSit = true;
        game.seats.Add(top);
        tower.With<WayPath>(path => path.points =
        [
            new(.2f, 2.95f, 0), new(1.5f, 2.9f, 0), new(2.3f, 2.1f, 0), new(3.2f, 1.55f, 0), new(4.2f, .95f, 0), new(4.9f, .6f, 0),
            new(6.2f, .56f, 0),
        ]);
        tower.With<SlidePath>(way => way.path = tower.Get<WayPath>());
        tower.With<SlideTop>(way => way.top = top);
    }

    void Picnic()
    {
        var picnic = Add(Toy.PicnicTable(), table);
        picnic.With<Obstacle>(obstacle => obstacle.Size = new(4.4f, 4.2f));
        game.seats.AddRange(picnic.Points());
        Meal(-1.35f, Palette.Poppy, Palette.Milk, bites => Toy.Apple(bites: bites));
        Meal(-.45f, Palette.Blossom, Palette.Straw, bites => Toy.Cupcake(bites: bites));
        Serve<Drink>(_ => Toy.Juice(), .45f, drink =>
            (drink.color1, drink.color2, drink.numDrinksRequiredToConsume) = (Palette.Carrot, Palette.Honey, 3));
        Meal(1.35f, Palette.Lime, Palette.Milk, bites => Toy.Apple(Palette.Lime, bites));

        void Meal(float x, Colour skin, Colour inside, Func<int, Toy> look) => Serve<Food>(look, x, food =>
        {
            (food.color1, food.color2, food.numBitesRequiredToConsume) = (skin, inside, 3);
            food.With<Nibbled>(nibbled => nibbled.look = look);
        });

        void Serve<TKind>(Func<int, Toy> look, float x, Action<TKind> set) where TKind : Component, new()
        {
            // Larger than life, for small fingers.
            const float Size = 1.35f;
            picnic.Find("Top")!.Child("Plate", new(x, 0, -.3f)).With<Refill>(refill => refill.make = plate =>
            {
                var thing = look(0).Make(plate.Transform, isActive: false);
                thing.Transform.LocalScale = new(Size);
                return Finish(thing.WithProp(LeftHand | RightHand, set));
            });
        }
    }

    void Balloons()
    {
        var stand = Add(new Toy { Name = "Balloon stand", Model = Model.Of(b => b.BalloonStand(Palette.Milk, Palette.Poppy)) }, balloons);
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Plum];
        int made = 0;
        for (int i = -1; i <= 1; i++)
        {
            var place = stand.Child("Hook", new(i * .95f, i == 0 ? 1.85f : 1.5f, -.1f));
            place.With<Refill>(refill => refill.make = hook =>
            {
                var thing = Toy.Balloon(colours[made++ % colours.Length]).Make(hook.Transform, isActive: false);
                var prop = Finish(thing.WithProp<Balloon>(LeftHand | RightHand));
                prop.returnToOrigin = false;
                prop.With<Slippery>();
                return prop;
            });
        }
    }

    void Guitar()
    {
        var toy = new Toy
        {
            Name = "Guitar", Model = Model.Of(b => b.Guitar(Palette.Honey)), Solids = [Solid.Box(new(1.9f, 1.1f, .5f), new(-.3f, 0, 0))],
        };
        var thing = Add(toy, new(.3f, .46f, 1.1f));
        thing.Transform.LocalAngles = new(10, 0, -74);
        Finish(thing.WithProp<Guitar>(BothHands));
    }

    void Ball()
    {
        var ball = Add(Toy.BeachBall(.62f), new(5.2f, 0, Front));
        ball.With<Body>(body => (body.Mass, body.Frozen, body.Drag) = (.6f, Axes.MoveZ, .25f));
        foreach (var shape in ball.GetAll<Collider>()) shape.Bounce = .72f;
        Finish(ball.WithProp<Mobbi.Props.Physics>(None));
        ball.With<BallGame>();
        foreach (float side in new[] { -1, 1 })
            Add<BoxCollider>(new(side * 11.6f, 6, Front), "Wall").Size = new(1, 14, 3);
    }

    BaseProp Finish(BaseProp prop)
    {
        (prop.draggingPlane, prop.groundLevel) = (new(0, 0, Front), .3f);
        game.Announce(prop);
        return prop;
    }
}
