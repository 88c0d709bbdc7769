namespace Mobbi.FoodFun;

/// <summary>
/// Sub-scene of the park on an autumn afternoon, with a pizza stall, a swing, a slide and a table, and with a pug, a squirrel and a bird.
/// </summary>
sealed class ParkScene : FoodFunSubScene
{
    /// <summary>Z coordinate at which the player drags pizzas, and at which the pug walks.</summary>
    const float FrontZ = -1.5f;

    /// <summary>Scale of the pizza stall.</summary>
    const float StallSize = 1.15f;

    /// <summary>Scale of the park's customers.</summary>
    const float GuestSize = 1.3f;

    /// <summary>Scale of the pizzas.</summary>
    const float PizzaSize = 1.35f;

    readonly record struct PathPoint(float X, float Y, float Z, float Yaw);

    PizzaParkController park = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.75f, -9.6f), new(0, 1.5f, 1.5f));
        park = AddController<PizzaParkController>();
        AddSounds();
        park.itemDragPlaneRef = AddMarker("Pizza plane", new(0, 0, FrontZ));
        AddDragBounds();
        AddStrollPaths();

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

        CollectPegs();
        AddPizzaTemplates();
    }

    void AddDragBounds()
    {
        park.xDragMin = AddMarker("Left bound", new(-3.6f, 0, 0));
        park.xDragMax = AddMarker("Right bound", new(3.6f, 0, 0));
        // The lanes are off the screen, so that characters whom the player drops never block the way to the stall.
        park.zDrags = [.. Enumerable.Range(0, 7).Select(i => Add<ZDrag>(new(7, 0, -.8f - .17f * i), $"Lane {i + 1}"))];
    }

    void AddStrollPaths()
    {
        park.BackgroundWalkR = [AddMarker("Stroll", new(13.5f, 0, 5.2f)), AddMarker("Stroll", new(13.5f, 0, 5.9f))];
        park.BackgroundWalkL = [AddMarker("Stroll's end", new(-13.5f, 0, 5.2f)), AddMarker("Stroll's end", new(-13.5f, 0, 5.9f))];
    }

    void CollectPegs()
    {
        park.forbiddenDragSnapPegsWhileHoldingPizza = [.. park.slide.occupyPegs, .. park.swing.occupyPegs];
        park.humanSnapPegs =
        [
            .. park.forbiddenDragSnapPegsWhileHoldingPizza,
            .. park.stall.occupyPegs,
            .. park.table.occupyPegs,
            .. park.tree.occupyPegs,
        ];
    }

    void AddPizzaTemplates() => park.pizzaPrefabs =
    [
        AddPizzaTemplate(topping: null),
        AddPizzaTemplate(Topping.Salami),
        AddPizzaTemplate(Topping.Tomato),
        AddPizzaTemplate(Topping.Pineapple),
    ];

    void AddSounds()
    {
        var chef = Voice.ForAppearance(Characters.Cook);
        park.audioAsset = AddSoundscape("ambience_park")
            .WithIds<PizzaParkController.AudioId>()
            .Map("Pug_Barks", sound: "pug_bark")
            .Map("Pug_Grunts", sound: "pug_snuffle")
            .Map("Pug_Munchs", sound: "pug_munch")
            .Map("Pug_Whines", sound: "pug_whine")
            .Map("effort_start", chef.GetSoundName("effort_start"))
            .Map("effort_end", chef.GetSoundName("relief"))
            .Map("Playground_Slide_Small_Bump", sound: "bump_small")
            .Map("Playground_Swing_Cheer", sound: "vo_kid_whee");
    }

    void AddScenery()
    {
        LightingZone.Lighting = LightingPresets.Golden.Mix(LightingPresets.Day, .3f);
        var grass = Pattern.Grass(new(0xA8C058), Palette.Carrot);
        var trees = Skyline.Trees(new(0xF4A040), new(0xE08868)) with { Height = .8f };
        Add(new LandBackdrop(grass, trees) { BackZ = 15 });
        Add(new FloorPanel(Pattern.Sand(new(0xF0D8A0))) { FrontZ = 9.4f, BackZ = 12.8f, IsSolid = false }, new(0, .025f, 0));
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy));
        AddTreeInBackground(x: -8.2f, z: 4.2f, scale: 1.7f);
        AddTreeInBackground(x: 1.9f, z: 6.9f, scale: 1.4f);
        Add(Toy.PumpkinPlant(), new(-4.8f, 0, .9f)).AddTapResponse();

        void AddTreeInBackground(float x, float z, float scale) =>
            Add(Toy.AutumnTree(), new(x, 0, z), yaw: x * 40, scale).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddStall(Vector3 position)
    {
        var stall = Add(ParkModels.Stall, position, scale: StallSize);
        stall.AddTapResponse(sound: "counter_bell_ding", movement: "Pulse");
        AddToShelf(Toy.Tomato(), x: -2.1f);
        AddToShelf(Toy.Cheese(), x: -1.55f);
        AddToShelf(Toy.Jar(Palette.Leaf), x: 1.55f);
        AddToShelf(Toy.Jar(), x: 2.15f);
        Add(ParkModels.Oven, position + new Vector3(-1.85f, 0, 1.7f), yaw: 8, scale: .85f).AddTapResponse(sound: "fire_puff");

        park.stall = Add<ParkPizzaStand>(position, name: "Stall");
        park.stall.ItemRef = park.stall.Object.AddChild("Counter", new(0, .86f * StallSize, .12f), new(-16, 0, 0)).Transform;
        park.stall.occupyPegs =
        [
            AddPeg(position + new Vector3(-1.6f, 0, -.7f), yaw: 115),
            AddPeg(position + new Vector3(1.5f, 0, -.7f), yaw: 245),
        ];
        park.stall.waitPegs = [AddPeg(position + new Vector3(2.85f, 0, -1.8f), yaw: 250)];
        AddChef(position);

        void AddToShelf(Toy toy, float x) => AddVisual(stall, toy, new(x, 3.62f, 3.2f));
    }

    void AddChef(Vector3 stall)
    {
        const float FloorLevel = .46f;
        var appearance = Characters.Cook.DressedAs(Characters.PizzaBaker) with { Hat = Characters.Cook.Hat, HatColour = Palette.Milk };
        var chef = AddPerson<PizzaGuy>(appearance, stall + new Vector3(0, FloorLevel, 1.2f), yaw: 180);
        park.pizzaGuy = chef;
        chef.Object.Name = "Chef";
        chef.Transform.LocalScale = new(1.4f);
        chef.floorLevel = FloorLevel;
        chef.lookForward = AddMarker("Before the stall", stall.Add(z: -4));
    }

    void AddTable(Vector3 position)
    {
        Add(Toy.RoundTable(Palette.Milk, Palette.Poppy, radius: 1.35f), position).AddTapResponse(sound: "sfx_wood_knock");
        park.table = Add<ParkTable>(position, name: "Table");
        park.table.ItemRef = park.table.Object.AddChild("Top", new(0, .72f, 0)).Transform;
        park.table.waitPegs = [AddPeg(position + new Vector3(1.35f, 0, -.45f), yaw: 270)];
        park.table.occupyPegs = [AddStool(position, degrees: 172, yaw: 130), AddStool(position, degrees: 72, yaw: 195)];
        // The pegs cover the whole table, so that no character can stand in its middle.
        List<BaseSnapPeg> dropPegs = [];
        foreach (float x in new[] { -.9f, -.3f, .3f, .9f })
            foreach (float z in new[] { -.2f, .2f }) dropPegs.Add(AddPeg(position + new Vector3(x, 0, z), yaw: 180));
        park.humanDropPegs = [.. dropPegs];
    }

    /// <summary>Adds a stool at the park's table. Returns the peg on which a customer sits.</summary>
    /// <param name="degrees">Direction from the centre of the table to the stool.</param>
    /// <param name="yaw">Rotation of a customer who sits on the stool, in degrees.</param>
    BaseSnapPeg AddStool(Vector3 table, float degrees, float yaw)
    {
        var direction = Angle.Direction(degrees);
        var position = table + new Vector3(direction.X, 0, direction.Y) * 1.1f;
        Add(Toy.Stool(Palette.Poppy), position).AddTapResponse(sound: "sfx_wood_knock");
        return AddPeg(position.Add(y: .42f), yaw, isSeat: true);
    }

    void AddSlide(Vector3 position)
    {
        Add(ParkModels.Slide, position).AddTapResponse(sound: "sfx_wood_knock", movement: "Pulse");
        var slide = Add<ParkSlide>(position, name: "Slide's steps");
        park.slide = slide;
        slide.occupyPegs = [.. Enumerable.Range(0, 3).Select(AddStepPeg)];
        slide.topOfChute = slide.occupyPegs[2];
        slide.initialOccupyPegs = [slide.occupyPegs[0], slide.topOfChute];
        slide.slidePoints = [.. ParkModels.Chute.Skip(1).Zip(ParkModels.Chute, AddSlidePoint)];
        slide.bouncePegs = [.. Enumerable.Range(0, 8).Select(AddBouncePeg)];

        BaseSnapPeg AddStepPeg(int step)
        {
            Vector3 offset = new((step - 2) * ParkModels.StepRun, (step + 1) * ParkModels.StepRise, 0);
            return AddPeg(position + ToyScale * offset, yaw: 135, isSeat: step == 2);
        }

        // Adds a point on the slide's chute, which is tilted by the slope from the previous point.
        Transform AddSlidePoint(Vector2 point, Vector2 previous)
        {
            float slope = float.RadiansToDegrees(MathF.Atan2(previous.Y - point.Y, point.X - previous.X));
            return Add("Chute", position + new Vector3(point * ToyScale, 0), new(slope * .6f, 100, 0)).Transform;
        }

        // Adds a peg in front of the slide, on which a kid lands. The pegs form two rows of four, slightly staggered.
        BaseSnapPeg AddBouncePeg(int i)
        {
            int column = i % 4;
            int row = i / 4;
            Vector3 offset = new(1.7f - column * .6f - row * .3f, 0, -1.3f - row * .8f - i % 2 * .15f);
            return AddPeg(position + offset, yaw: 200);
        }
    }

    void AddSwing(Vector3 position)
    {
        var swing = Add(ParkModels.SwingFrame, position, yaw: 150).Add<ParkSwing>();
        park.swing = swing;
        var seat = swing.Object.AddChild("Seat", new(0, ParkModels.SwingBarHeight, 0));
        seat.AddRenderer(ParkModels.SwingSeat);
        swing.seat = seat.Transform;
        swing.occupyPegs =
            [seat.AddChild("Peg", new(0, -ParkModels.SwingRopeLength, 0)).Add<SwingSnapPeg>(static peg => peg.IsSitPegForHuman = true)];
    }

    void AddCustomers()
    {
        Appearance[] appearances =
        [
            Characters.Amara, Characters.Leo, Characters.Mei, Characters.Ravi, Characters.Noor, Characters.Grandfather,
            Characters.Layla, Characters.Singh,
        ];
        foreach (var (i, appearance) in appearances.Index())
        {
            var customer = AddPerson<PizzaCustomer>(appearance, new(9 + .25f * i, 0, -.1f - i % 3 * .3f), yaw: 270);
            customer.Transform.LocalScale = new(GuestSize);
            customer.IsKid = appearance.Age.IsChild;
            customer.eatingParticles = customer.Object.AddCrumbs();
            park.customers.Add(customer);
        }
    }

    void AddPug()
    {
        var toy = Add(Toy.Animal("pug"), new(.7f, 0, FrontZ), yaw: 235, name: "Pug");
        toy.Require<Animator>().Controller = FoodAnimators.Pug;
        park.pug = toy.AddCharacter<PizzaParkPug>();
        park.pug.zPos = FrontZ;
        park.pug.walkMaxSpeed = 3;
        park.pug.eatingParticles = toy.AddCrumbs();
        park.pug.paths =
        [
            AddPath(
                new(.7f, 0, FrontZ, Yaw: 90),
                new(1.5f, 0, -1.2f, Yaw: 20),
                new(1.1f, 0, -.9f, Yaw: 300),
                new(.5f, 0, -1.2f, Yaw: 250)),
            AddPath(
                new(.5f, 0, -1.2f, Yaw: 90),
                new(1, 0, -1.6f, Yaw: 120),
                new(1.7f, 0, -1.4f, Yaw: 0),
                new(1.2f, 0, -1.1f, Yaw: 290)),
        ];
    }

    void AddSquirrel()
    {
        PathPoint stump = new(3.35f, .42f, -1.6f, Yaw: 200);
        PathPoint ground = new(1.4f, 0, -1.5f, Yaw: 290);
        PathPoint roof = new(.1f, 3.47f, 2.9f, Yaw: 190);
        Add(Toy.Stump(), new(stump.X, 0, stump.Z)).AddTapResponse(sound: "sfx_wood_knock");
        var squirrel = Add(Toy.Animal("squirrel"), new(stump.X, stump.Y, stump.Z), stump.Yaw, name: "Squirrel").AddCharacter<Squirrel>();
        squirrel.jumpClip = Sound.GetClip("sfx_hop");
        squirrel.callClip = Sound.GetClip("squirrel_call");
        // Paths of the squirrel. The first path leads down past the pug, the second up to the roof of the stall, where the pug cannot reach
        // the squirrel, and the third back to the start.
        squirrel.paths =
        [
            AddPath(
                stump,
                new(2.7f, 0, -1.4f, Yaw: 260),
                new(2, 0, -1.7f, Yaw: 270),
                ground),
            AddPath(
                ground,
                new(1.3f, 0, -.4f, Yaw: 340),
                new(.3f, .9f, 1.15f, Yaw: 330),
                roof),
            AddPath(
                roof,
                new(1.1f, 0, 1.2f, Yaw: 140),
                new(1.9f, 0, -.3f, Yaw: 130),
                new(2.7f, 0, -1, Yaw: 110),
                stump with { Yaw = 120 }),
        ];
    }

    void AddTree(Vector3 tip)
    {
        Add(Toy.AutumnTree(), new(tip.X + 1.4f, 0, tip.Z + .3f), yaw: 40, scale: 1.7f).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(ParkModels.Branch, tip).AddTapResponse(sound: "sfx_leaves_rustle");
        park.tree = Add<ParkTree>(tip, name: "Tree");
        park.tree.occupyPegs = [AddPeg(tip, yaw: 195, isSeat: true)];
    }

    void AddBird()
    {
        var perch = park.tree.occupyPegs[0];
        var toy = Add(Toy.Animal("robin"), perch.Transform.Position, yaw: 215, scale: 1.6f, name: "Bird");
        toy.Require<Animator>().Controller = FoodAnimators.Bird;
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
        pizza.model = AddVisual(sceneObject, Toy.Pizza(topping), scale: PizzaSize).Transform;
        pizza.holdInHandsRef = sceneObject.AddChild("Grip", new(0, -.05f, -.8f)).Transform;
        pizza.steam = AddSteam(sceneObject, height: .7f);
        sceneObject.WithBoxCollider(new(2.5f, .8f, 2.3f), new(0, .2f, 0));
        return sceneObject;
    }

    BaseSnapPeg AddPeg(Vector3 position, float yaw, bool isSeat = false) =>
        AddMarker("Peg", position, yaw).Object.Add<BaseSnapPeg>(peg => peg.IsSitPegForHuman = isSeat);

    SquirrelPath AddPath(params PathPoint[] points)
    {
        var path = Add("Path");
        return path.Add<SquirrelPath>(component => component.wayPoints = [.. points.Select(AddWayPoint)]);

        Transform AddWayPoint(PathPoint point) => AddMarker("Way point", new(point.X, point.Y, point.Z), point.Yaw);
    }
}
