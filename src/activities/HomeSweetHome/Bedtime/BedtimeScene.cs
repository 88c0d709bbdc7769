using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>Night: a violet nursery under turning stars, and next door two parents by candlelight.</summary>
sealed class BedtimeScene : SubScene
{
    // Children and toys play in one plane. The wall between the rooms ends well behind it.
    const float AisleZ = -1.3f;
    const float Back = 3;
    const float DividingWallX = 1.85f;

    // From and to where children and toys are carried.
    static readonly Vector2 walkRange = new(-3.9f, 3.7f);

    static readonly Colour violet = new(0x9A86D8);
    static readonly Colour amber = new(0xF2B97E);

    SceneController_GBTB home = null!;

    public override float ToySize => .5f;

    protected override SoundBook Book => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(-.05f, 3.5f, -10.2f), new(-.05f, 1.5f, 0));
        LightingZone.Lighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .25f);
        Data.ambientLoop = FindSound(SFX.hh_ambience_ditl_night_loop);
        home = AddController<SceneController_GBTB>();
        home.hotZoneBorder = Mark("Where parents notice", new(DividingWallX, 0, AisleZ));
        AddRooms();
        AddNursery();
        AddParlour();
        AddToys();
    }

    void AddRooms()
    {
        Wall("Nursery", DividingWallX - 16, Pattern.Stars(violet, violet.Mix(Palette.Honey, .35f)),
            Pattern.Boards(new(0x8470C4)) with { IsRotated = true },
            new WallWindow(25.1f, 4, 3.6f, 4.3f) { Curtains = Palette.Blossom, IsArched = true });
        Wall("Parlour", DividingWallX + 16, Pattern.Stripes(amber, amber.Mix(Palette.Milk, .2f)),
            Pattern.Boards(new(0xC98250)) with { IsRotated = true });
        Add(new FloorPanel(Pattern.Boards(new(0xB98D6A))) { Back = 2 * Back });
        Add(Skyline.Trees(), new(0, 0, Back + 5));
        Add(Toy.Moon(), new(-2.2f, 4, Back + 3), scale: .5f);
        Add("Wall between the rooms", new(DividingWallX, 0, Back)).AddRenderer(BedtimeToys.Partition).Transform.Sizing = Sizing.Toy;

        void Wall(string name, float x, Pattern upper, Pattern lower, params WallWindow[] windows) =>
            Add(new WallPanel(upper) { Width = 64, LowerPattern = lower, LowerHeight = 2.7f, Windows = windows },
            new(x, 0, Back), name: name);
    }

    void AddNursery()
    {
        const float Size = .68f;
        Add(Toy.RoundRug(Palette.Plum, Palette.Blossom), new(-1.6f, .01f, -.9f), scale: 1.5f).Untouchable();
        (home.kid1, home.bed1Jump) = Child(Family.InPyjamas(Family.Daughter), new(-3.25f, 0, 1.25f), 14, Palette.Poppy, "Sister");
        (home.kid2, home.bed2Jump) = Child(Family.InPyjamas(Family.Son), new(.1f, 0, 1.25f), 166, Palette.Lagoon, "Brother");

        var table = Add(Toy.BedsideTable(), new(-1.58f, 0, 2.1f), scale: 1.15f);
        var star = Add(BedtimeToys.StarLamp, new(-1.58f, .92f, 1.95f), name: "Night light")
            .Touchable(new Vector3(2.2f, 2.4f, 1), new(0, 1.1f, 0)).Object;
        home.starlight = star.Add<Starlight>(static light => light.returnToOrigin = false);
        star.Add<MobbiTouchInput>().isDraggable = false;
        var shine = home.starlight.vfx = star.AddChild("Light", new(0, 1.3f, -.6f));
        shine.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFE08A);
            glow.Radius = 4;
            glow.Range = 11;
        });
        // They lie on the wall itself, and so keep their shape.
        (float X, float Y, float Size)[] spots =
        [
            (-4.3f, 4.1f, .9f), (-3.6f, 2.5f, .6f), (-3, 4.9f, .55f), (.3f, 2.4f, .65f), (.9f, 4.2f, .95f), (1.35f, 3, .5f),
            (-4.9f, 3.2f, .5f),
        ];
        home.starlight.stars = [.. spots.Select(spot =>
        {
            var sceneObject = Add("Star of light", parent: shine.Transform);
            sceneObject.Transform.Position = new(spot.X, spot.Y, Back - .1f);
            var renderer = sceneObject.AddRenderer(BedtimeToys.Spot, RenderRole.Backdrop);
            renderer.Opacity = .38f;
            sceneObject.Transform.LocalScale = new(spot.Size);
            return sceneObject.Transform;
        })];

        Add(Toy.Armchair(Palette.Plum.Mix(Palette.Night, .2f), Palette.Blossom), new(-1.58f, 0, .55f), scale: .9f)
            .WithTapResponse("sfx_boing_small");
        home.couch = Seat<AttachPoint>("Reading seat", new(-1.58f, .4f, .45f));
        home.couchJump = Mark("Before the reading seat", new(-1.58f, 0, -.35f));
        home.lullaby = Mark("Where he sings", new(1.7f, 0, .1f));

        (Child_GBTB, Transform) Child(Appearance appearance, Vector3 position, float yaw, Colour quilt, string name)
        {
            var bed = Add(Toy.Bed(quilt, Palette.Honey, Palette.Milk), position, yaw, Size);
            bed.WithTapResponse("sfx_boing_small");
            // So that neither her bunches go through the end of the bed nor toes through the quilt.
            var pillow = bed.Require("Sleeper").Transform.Position + bed.Transform.DirectionToWorld(new(.12f, -.06f, 0));
            float facing = yaw + 90;
            var kid = AddFigure<Child_GBTB>(appearance, pillow, facing, set: kid =>
            {
                kid.bed = Seat<AttachPoint>($"Bed of the {name.ToLower()}", pillow, facing);
                kid.snores = Burst(Snoring.SleepLetters, pillow.Add(y: .6f), home.Transform, .5f);
                kid.zDraggingPlane = AisleZ;
                kid.xBoundry = walkRange;
                kid.mattressHeight = Size * 1.14f;
            });
            kid.Object.Name = name;
            kid.Object.PassThrough();
            kid.Object.AddFaceCollider();
            kid.Require<Animator>().Controller = FigureMoves.InBed;
            kid.Object.WithAvoidance<FigureCollisionHandler>(floor ??= AddAgentBounds(new(-1.5f, 0, AisleZ + .2f), 5, .5f));
            return (kid, Mark($"Before the bed of the {name.ToLower()}", position with { Z = -.6f }));
        }
    }

    AgentBounds? floor;

    void AddParlour()
    {
        (home.dad, home.stool1, home.stool1Jump) = Parent(Family.Dad, 2.75f, 150, Palette.Poppy);
        (home.mom, home.stool2, home.stool2Jump) = Parent(Family.Mom, 4.15f, 210, Palette.Poppy);
        home.dadGuitarPoint = home.dad.Object.WithGuitarGrip();
        home.momBookPoint = home.mom.Object.Require(Hold.BothHands).Require<PropHoldPoint>();
        home.loveHearts = Burst(ParticleEffect.Hearts, new(3.45f, 1.9f, 1), home.Transform, 1.1f);

        Add(Toy.RoundTable(Palette.Poppy, Palette.Cocoa, 1.3f), new(3.45f, 0, 2.1f));
        foreach (var (x, height) in new[] { (-.3f, 1.1f), (.02f, 1.5f), (.33f, .9f) })
        {
            var candle = Add(BedtimeToys.Candle, new(3.45f + x, .98f, 2 + x * x), scale: height);
            Add(new Flame { IsSingle = true, Range = x is .02f ? 26 : 0 }, new(0, .82f, 0), scale: .22f, parent: candle.Transform);
        }
        home.guitar = Holdable(Add(Toy.Guitar(Palette.Poppy), new(2.35f, 0, 2.3f), -12).Add<Guitar>().Object, "sfx_guitar_strum");
        var book = Add("Story book", new(4.85f, .62f, 1.9f), new(0, 192, 0));
        book.Transform.Sizing = Sizing.Toy;
        // Below the face of whoever reads, and with its star for those who listen.
        Add(Toy.Book(Palette.Lagoon), new(0, -1.25f, .1f), yaw: 180, scale: .8f, parent: book.Transform).Untouchable();
        home.book = Holdable(book.Touchable(new Vector3(1.3f, 1.6f, .6f), new(0, -.6f, 0)).Object, "sfx_page_turn");

        (Adult_GBTB, AttachPoint, AttachPoint) Parent(Appearance appearance, float x, float yaw, Colour seat)
        {
            Add(Toy.Stool(seat), new(x, 0, 1));
            var parent = AddFigure<Adult_GBTB>(appearance, new(x, 0, 1), yaw);
            parent.Add<MobbiTouchInput>().isDraggable = false;
            parent.Object.PassThrough();
            return (parent, Seat<AttachPoint>("Stool", new(x, .42f, 1), yaw),
                Seat<AttachPoint>("Beside the stool", new(x - .2f, 0, -.1f), yaw: 210, isSeat: false));
        }

        static BaseProp Holdable(SceneObject sceneObject, string sound)
        {
            sceneObject.WithTapResponse(sound);
            sceneObject.Add<MobbiTouchInput>().isDraggable = false;
            return sceneObject.Add<BaseProp>(static prop => prop.holdPosition = HoldPosition.BothHands);
        }
    }

    void AddToys()
    {
        home.ball = Thrown(Toy.BeachBall(.75f), .75f, "Beach ball");
        home.bear = Thrown(Toy.TeddyBear(), .85f, "Teddy bear");
        // It does not get far by itself.
        home.bear.physBody.Mass = 2;
        home.bearPlace = Mark("Where the bear waits", new(.55f, .43f, AisleZ));

        FunBall Thrown(Toy toy, float radius, string name)
        {
            var sceneObject = Add(name, new(0, 0, AisleZ));
            sceneObject.Transform.Sizing = Sizing.Toy;
            sceneObject.AddPart("Look", toy.Model!, new(0, -radius, 0), new(0, 180, 0));
            sceneObject.Add<SphereCollider>(ball => ball.Radius = radius);
            var body = sceneObject.Add<PhysicsBody>(static body =>
            {
                body.FrozenAxes = Axes.Depth;
                body.IsDynamic = false;
                body.Mass = 1.4f;
                body.Drag = .3f;
                body.AngularDrag = 1.6f;
            });
            return sceneObject.Add<FunBall>(toy =>
            {
                toy.physBody = body;
                toy.floorLevel = radius * ToySize;
                toy.draggingPlane = new(0, 0, AisleZ);
                toy.returnToOrigin = false;
                toy.xBoundry = walkRange;
                toy.holdPosition = HoldPosition.BothHands;
                foreach (var kid in new[] { home.kid1, home.kid2 })
                    toy.AddAttachPoint(kid.Object.Require(Hold.BothHands).Require<PropHoldPoint>());
            });
        }
    }
}
