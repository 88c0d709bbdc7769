namespace Mobbi.FoodFun;

/// <summary>
/// Sub-scene of the park on an autumn afternoon, with a pizza stall, a swing, a slide and a table, and with a pug, a squirrel and a bird.
/// </summary>
sealed class ParkScene : FoodFunSubScene
{
    /// <summary>Z coordinate at which pizzas are dragged and the pug walks.</summary>
    const float FrontZ = -1.5f;

    /// <summary>Scale of the pizza stall.</summary>
    const float StallSize = 1.15f;

    /// <summary>Scale of the customers.</summary>
    const float GuestSize = 1.3f;

    /// <summary>Scale of the pizzas.</summary>
    const float PizzaSize = 1.35f;

    PizzaParkController park = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.75f, -9.6f), new(0, 1.5f, 1.5f));
        park = AddController<PizzaParkController>();
        park.audioAsset = AddSoundscape("ambience_park").WithIds<PizzaParkController.AudioId>()
            .Map("Pug_Barks", "pug_bark").Map("Pug_Grunts", "pug_snuffle").Map("Pug_Munchs", "pug_munch").Map("Pug_Whines", "pug_whine")
            .Map("effort_start", Voice.ForAppearance(Characters.Cook).GetSoundName("effort_start"))
            .Map("effort_end", Voice.ForAppearance(Characters.Cook).GetSoundName("relief"))
            .Map("Playground_Slide_Small_Bump", "bump_small").Map("Playground_Swing_Cheer", "vo_kid_whee");
        park.itemDragPlaneRef = AddMarker("Pizza plane", new(0, 0, FrontZ));
        park.xDragMin = AddMarker("Left bound", new(-3.6f, 0, 0));
        park.xDragMax = AddMarker("Right bound", new(3.6f, 0, 0));
        // The lanes are off the screen, so that characters whom the player drops never block the way to the stall.
        park.zDrags = [.. Enumerable.Range(0, 7).Select(i => Add<ZDrag>(new(7, 0, -.8f - .17f * i), $"Lane {i + 1}"))];
        park.BackgroundWalkR = [AddMarker("Stroll", new(13.5f, 0, 5.2f)), AddMarker("Stroll", new(13.5f, 0, 5.9f))];
        park.BackgroundWalkL = [AddMarker("Stroll's end", new(-13.5f, 0, 5.2f)), AddMarker("Stroll's end", new(-13.5f, 0, 5.9f))];

        AddScenery();
        AddStall(new(-1, 0, .9f));
        AddTable(new(-2.5f, 0, -1.3f));
        AddSlide(new(2.95f, 0, 2.8f));
        AddSwing(new(-4.05f, 0, 2.9f));
        AddCustomers();
        AddPug();
        AddSquirrel();
        AddTree(new(4.4f, .95f, 3.5f));
        AddBird();

        park.forbiddenDragSnapPegsWhileHoldingPizza = [.. park.slide.occupyPegs, .. park.swing.occupyPegs];
        park.humanSnapPegs =
            [.. park.forbiddenDragSnapPegsWhileHoldingPizza, .. park.stall.occupyPegs, .. park.table.occupyPegs, .. park.tree.occupyPegs];
        park.pizzaPrefabs = [.. new Topping?[] { null, Topping.Salami, Topping.Tomato, Topping.Pineapple }.Select(AddPizzaTemplate)];
    }

    void AddScenery()
    {
        LightingZone.Lighting = LightingPresets.Golden.Mix(LightingPresets.Day, .3f);
        Add(new LandBackdrop(Pattern.Grass(new(0xA8C058), Palette.Carrot),
            Skyline.Trees(new(0xF4A040), new(0xE08868)) with { Height = .8f }) { BackZ = 15 });
        Add(new FloorPanel(Pattern.Sand(new(0xF0D8A0))) { FrontZ = 9.4f, BackZ = 12.8f, IsSolid = false }, new(0, .025f, 0));
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy));
        foreach (var (x, z, size) in new[] { (-8.2f, 4.2f, 1.7f), (1.9f, 6.9f, 1.4f) })
            Add(Toy.AutumnTree(), new(x, 0, z), x * 40, size).AddTapResponse("sfx_leaves_rustle");
        Add(Toy.PumpkinPlant(), new(-4.8f, 0, .9f)).AddTapResponse();
    }

    void AddStall(Vector3 position)
    {
        var stall = Add(ParkModels.Stall, position, scale: StallSize);
        stall.Add<TapResponse>(static bell => bell.sound = "counter_bell_ding").movement = "Pulse";
        (Toy, float)[] shelf = [(Toy.Tomato(), -2.1f), (Toy.Cheese(), -1.55f), (Toy.Jar(Palette.Leaf), 1.55f), (Toy.Jar(), 2.15f)];
        foreach (var (toy, x) in shelf) AddVisual(stall, toy, new(x, 3.62f, 3.2f));
        Add(ParkModels.Oven, position + new Vector3(-1.85f, 0, 1.7f), yaw: 8, scale: .85f).AddTapResponse("fire_puff");

        park.stall = Add<ParkPizzaStand>(position, "Stall");
        park.stall.ItemRef = park.stall.Object.AddChild("Counter", new(0, .86f * StallSize, .12f), new(-16, 0, 0)).Transform;
        park.stall.occupyPegs = [AddPeg(position + new Vector3(-1.6f, 0, -.7f), 115), AddPeg(position + new Vector3(1.5f, 0, -.7f), 245)];
        park.stall.waitPegs = [AddPeg(position + new Vector3(2.85f, 0, -1.8f), 250)];

        var appearance = Characters.Cook.DressedAs(Characters.PizzaBaker) with { Hat = Characters.Cook.Hat, HatColour = Palette.Milk };
        var chef = park.pizzaGuy = Person<PizzaGuy>(appearance, position + new Vector3(0, .46f, 1.2f), 180);
        chef.Object.Name = "Chef";
        chef.Transform.LocalScale = new(1.4f);
        chef.floorLevel = .46f;
        chef.lookForward = AddMarker("Before the stall", position.Add(z: -4));
    }

    void AddTable(Vector3 position)
    {
        Add(Toy.RoundTable(Palette.Milk, Palette.Poppy, radius: 1.35f), position).AddTapResponse("sfx_wood_knock");
        park.table = Add<ParkTable>(position, "Table");
        park.table.ItemRef = park.table.Object.AddChild("Top", new(0, .72f, 0)).Transform;
        park.table.waitPegs = [AddPeg(position + new Vector3(1.35f, 0, -.45f), 270)];
        foreach (var direction in new[] { Angle.Direction(172), Angle.Direction(72) })
        {
            var stool = position + new Vector3(direction.X, 0, direction.Y) * 1.1f;
            Add(Toy.Stool(Palette.Poppy), stool).AddTapResponse("sfx_wood_knock");
            park.table.occupyPegs.Add(AddPeg(stool.Add(y: .42f), direction.X < 0 ? 130 : 195, isSeat: true));
        }
        // The pegs cover the whole table, so that no character can stand in its middle.
        park.humanDropPegs = [.. from x in (float[])[-.9f, -.3f, .3f, .9f] from z in (float[])[-.2f, .2f]
            select AddPeg(position + new Vector3(x, 0, z), 180)];
    }

    void AddSlide(Vector3 position)
    {
        Add(ParkModels.Slide, position).AddTapResponse("sfx_wood_knock", "Pulse");
        var slide = park.slide = Add<ParkSlide>(position, "Slide's steps");
        slide.occupyPegs = [.. Enumerable.Range(0, 3).Select(step =>
        {
            Vector3 offset = new((step - 2) * ParkModels.StepRun, (step + 1) * ParkModels.StepRise, 0);
            return AddPeg(position + ToyScale * offset, 135, isSeat: step == 2);
        })];
        slide.topOfChute = slide.occupyPegs[2];
        slide.initialOccupyPegs = [slide.occupyPegs[0], slide.topOfChute];
        foreach (var (point, previous) in ParkModels.Chute.Skip(1).Zip(ParkModels.Chute))
        {
            float tilt = float.RadiansToDegrees(MathF.Atan2(previous.Y - point.Y, point.X - previous.X));
            slide.slidePoints =
                [.. slide.slidePoints, Add("Chute", position + new Vector3(point * ToyScale, 0), new(tilt * .6f, 100, 0)).Transform];
        }
        slide.bouncePegs = [.. Enumerable.Range(0, 8)
            .Select(i => AddPeg(position + new Vector3(1.7f - i % 4 * .6f - i / 4 * .3f, 0, -1.3f - i / 4 * .8f - i % 2 * .15f), 200))];
    }

    void AddSwing(Vector3 position)
    {
        var swing = park.swing = Add(ParkModels.SwingFrame, position, yaw: 150).Add<ParkSwing>();
        var seat = swing.Object.AddChild("Seat", new(0, ParkModels.SwingBar, 0));
        seat.AddRenderer(ParkModels.SwingSeat);
        swing.seat = seat.Transform;
        swing.occupyPegs =
            [seat.AddChild("Peg", new(0, -ParkModels.SwingRope, 0)).Add<SwingSnapPeg>(static peg => peg.IsSitPegForHuman = true)];
    }

    void AddCustomers()
    {
        Appearance[] looks =
        [
            Characters.Amara, Characters.Leo, Characters.Mei, Characters.Ravi, Characters.Noor, Characters.Grandfather,
            Characters.Layla, Characters.Singh,
        ];
        foreach (var (i, appearance) in looks.Index())
        {
            var customer = Person<PizzaCustomer>(appearance, new(9 + .25f * i, 0, -.1f - i % 3 * .3f), 270);
            customer.Transform.LocalScale = new(GuestSize);
            customer.IsKid = appearance.Age.IsChild;
            customer.eatingParticles = customer.Object.AddCrumbs();
            park.customers.Add(customer);
        }
    }

    void AddPug()
    {
        var toy = Add(Toy.Animal("pug"), new(.7f, 0, FrontZ), yaw: 235, name: "Pug");
        toy.Require<Animator>().Controller = FoodMoves.Pug;
        park.pug = toy.AddCharacter<PizzaParkPug>();
        park.pug.zPos = FrontZ;
        park.pug.walkMaxSpeed = 3;
        park.pug.eatingParticles = toy.AddCrumbs();
        park.pug.paths =
        [
            AddPath((.7f, 0, FrontZ, 90), (1.5f, 0, -1.2f, 20), (1.1f, 0, -.9f, 300), (.5f, 0, -1.2f, 250)),
            AddPath((.5f, 0, -1.2f, 90), (1, 0, -1.6f, 120), (1.7f, 0, -1.4f, 0), (1.2f, 0, -1.1f, 290)),
        ];
    }

    void AddSquirrel()
    {
        Add(Toy.Stump(), new(3.35f, 0, -1.6f)).AddTapResponse("sfx_wood_knock");
        var squirrel = Add(Toy.Animal("squirrel"), new(3.35f, .42f, -1.6f), yaw: 200, name: "Squirrel").AddCharacter<Squirrel>();
        squirrel.jumpClip = Sound.GetClip("sfx_hop");
        squirrel.callClip = Sound.GetClip("squirrel_call");
        // Paths of the squirrel. The first path leads down past the pug, the second up to the roof of the stall, where the pug cannot reach
        // the squirrel, and the third back to the start.
        squirrel.paths =
        [
            AddPath((3.35f, .42f, -1.6f, 200), (2.7f, 0, -1.4f, 260), (2, 0, -1.7f, 270), (1.4f, 0, -1.5f, 290)),
            AddPath((1.4f, 0, -1.5f, 290), (1.3f, 0, -.4f, 340), (.3f, .9f, 1.15f, 330), (.1f, 3.47f, 2.9f, 190)),
            AddPath((.1f, 3.47f, 2.9f, 190), (1.1f, 0, 1.2f, 140), (1.9f, 0, -.3f, 130), (2.7f, 0, -1, 110), (3.35f, .42f, -1.6f, 120)),
        ];
    }

    void AddTree(Vector3 tip)
    {
        Add(Toy.AutumnTree(), new(tip.X + 1.4f, 0, tip.Z + .3f), yaw: 40, scale: 1.7f).AddTapResponse("sfx_leaves_rustle");
        Add(ParkModels.Branch, tip).AddTapResponse("sfx_leaves_rustle");
        park.tree = Add<ParkTree>(tip, "Tree");
        park.tree.occupyPegs = [AddPeg(tip, 195, isSeat: true)];
    }

    void AddBird()
    {
        var perch = park.tree.occupyPegs[0];
        var toy = Add(Toy.Animal("robin"), perch.Transform.Position, yaw: 215, scale: 1.6f, name: "Bird");
        toy.Require<Animator>().Controller = FoodMoves.Bird;
        var bird = toy.AddCharacter<Bird>();
        bird.flyingSquawkClip = Sound.GetClip("robin_chirp");
        bird.activePeg = perch;
        // This is just below the upper edge of the screen, where the bird waits while a character sits on its perch.
        bird.maxHeight = 3.8f;
    }

    SceneObject AddPizzaTemplate(Topping? topping)
    {
        var sceneObject = AddToyTemplate("Pizza");
        var pizza = sceneObject.Add<Pizza>();
        pizza.look = AddVisual(sceneObject, Toy.Pizza(topping), scale: PizzaSize).Transform;
        pizza.holdInHandsRef = sceneObject.AddChild("Grip", new(0, -.05f, -.8f)).Transform;
        pizza.steam = AddSteam(sceneObject, .7f);
        sceneObject.WithBoxCollider(new(2.5f, .8f, 2.3f), new(0, .2f, 0));
        return sceneObject;
    }

    BaseSnapPeg AddPeg(Vector3 position, float yaw, bool isSeat = false) =>
        AddMarker("Peg", position, yaw).Object.Add<BaseSnapPeg>(peg => peg.IsSitPegForHuman = isSeat);

    SquirrelPath AddPath(params (float X, float Y, float Z, float Yaw)[] points) =>
        Add("Path").Add<SquirrelPath>(path => path.wayPoints = [.. points.Select(p => AddMarker("Way point", new(p.X, p.Y, p.Z), p.Yaw))]);
}
