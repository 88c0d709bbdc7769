using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Sub-scene of the bedtime story: a nursery at night with two children, and next to it a living room with their parents.
/// </summary>
sealed class BedtimeScene : SubScene
{
    // Z coordinate of the plane in which the player drags the children and the toys.
    const float AisleZ = -1.3f;

    /// <summary>Z coordinate of the back wall of both rooms.</summary>
    const float Back = 3;

    /// <summary>X coordinate of the wall between the nursery and the living room.</summary>
    const float DividingWallX = 1.85f;

    // Minimum and maximum X coordinate to which the player can drag children and toys.
    static readonly Vector2 walkRange = new(-3.9f, 3.7f);

    static readonly Colour violet = new(0x9A86D8);
    static readonly Colour amber = new(0xF2B97E);

    SceneController_GBTB home = null!;
    AgentBounds? playArea;

    public override float ToyScale => .5f;

    protected override SoundBook Book => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(-.05f, 3.5f, -10.2f), new(-.05f, 1.5f, 0));
        LightingZone.Lighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .25f);
        ViewSettings.ambientLoop = FindSound(SFX.hh_ambience_ditl_night_loop);
        home = AddController<SceneController_GBTB>();
        home.hotZoneBorder = AddMarker("Where parents notice", new(DividingWallX, 0, AisleZ));
        AddRooms();
        AddNursery();
        AddParlour();
        AddToys();
    }

    void AddRooms()
    {
        var nurseryWindow = new WallWindow(25.1f, Width: 4, Height: 3.6f, SillHeight: 4.3f) { Curtains = Palette.Blossom, IsArched = true };
        var starryPaper = Pattern.Stars(violet, violet.Mix(Palette.Honey, .35f));
        var stripedPaper = Pattern.Stripes(amber, amber.Mix(Palette.Milk, .2f));
        AddWall("Nursery", DividingWallX - 16, starryPaper, new(0x8470C4), nurseryWindow);
        AddWall("Parlour", DividingWallX + 16, stripedPaper, new(0xC98250));
        Add(new FloorPanel(Pattern.Boards(new(0xB98D6A))) { BackZ = Back / ToyScale });
        Add(Skyline.Trees(), new(0, 0, Back + 5));
        Add(Toy.Moon(), new(-2.2f, 4, Back + 3), scale: .5f);
        Add("Wall between the rooms", new(DividingWallX, 0, Back)).AddRenderer(BedtimeToys.Partition).Transform.Sizing = Sizing.Toy;

        void AddWall(string name, float x, Pattern wallpaper, Colour panelling, params WallWindow[] windows)
        {
            var boards = Pattern.Boards(panelling) with { IsRotated = true };
            var wall = new WallPanel(wallpaper) { Width = 64, LowerPattern = boards, LowerHeight = 2.7f, Windows = windows };
            Add(wall, new(x, 0, Back), name: name);
        }
    }

    void AddNursery()
    {
        Add(Toy.RoundRug(Palette.Plum, Palette.Blossom), new(-1.6f, .01f, -.9f), scale: 1.5f).DisableColliders();
        var sisterBed = new Vector3(-3.25f, 0, 1.25f);
        var brotherBed = new Vector3(.1f, 0, 1.25f);
        home.kid1 = AddChild(Family.WithPyjamas(Family.Daughter, Palette.Honey, Badge.Moon), sisterBed, yaw: 14, Palette.Poppy, "Sister");
        home.bed1Jump = AddMarker("Before the bed of the sister", sisterBed with { Z = -.6f });
        home.kid2 = AddChild(Family.WithPyjamas(Family.Son, Palette.Lagoon, Badge.Star), brotherBed, yaw: 166, Palette.Lagoon, "Brother");
        home.bed2Jump = AddMarker("Before the bed of the brother", brotherBed with { Z = -.6f });
        AddNightLight();
        AddReadingCorner();
        home.lullaby = AddMarker("Where he sings", new(1.7f, 0, .1f));
    }

    void AddReadingCorner()
    {
        Add(Toy.Armchair(Palette.Plum.Mix(Palette.Night, .2f), Palette.Blossom), new(-1.58f, 0, .55f), scale: .9f)
            .AddTapResponse(sound: "sfx_boing_small");
        home.couch = AddSeat<AttachPoint>("Reading seat", new(-1.58f, .4f, .45f));
        home.couchJump = AddMarker("Before the reading seat", new(-1.58f, 0, -.35f));
    }

    void AddNightLight()
    {
        Add(Toy.BedsideTable(), new(-1.58f, 0, 2.1f), scale: 1.15f);
        var lamp = Add(BedtimeToys.StarLamp, new(-1.58f, .92f, 1.95f), name: "Night light");
        lamp.AddTouchArea(new Vector3(2.2f, 2.4f, 1), new(0, 1.1f, 0));
        home.starlight = lamp.Add<Starlight>(static light => light.returnToOrigin = false);
        lamp.Add<MobbiTouchInput>().isDraggable = false;
        var shine = lamp.AddChild("Light", new(0, 1.3f, -.6f));
        home.starlight.vfx = shine;
        shine.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFE08A);
            glow.Radius = 4;
            glow.Range = 11;
        });
        home.starlight.stars =
        [
            AddWallStar(-4.3f, 4.1f, size: .9f),
            AddWallStar(-3.6f, 2.5f, size: .6f),
            AddWallStar(-3, 4.9f, size: .55f),
            AddWallStar(.3f, 2.4f, size: .65f),
            AddWallStar(.9f, 4.2f, size: .95f),
            AddWallStar(1.35f, 3, size: .5f),
            AddWallStar(-4.9f, 3.2f, size: .5f),
        ];

        // Adds a star-shaped spot of light to the nursery wall. The star is flat against the wall, so that it is not distorted.
        Transform AddWallStar(float x, float y, float size)
        {
            var star = Add("Star of light", parent: shine.Transform);
            star.Transform.Position = new(x, y, Back - .1f);
            star.AddRenderer(BedtimeToys.StarOfLight, RenderRole.Backdrop).Opacity = .38f;
            star.Transform.LocalScale = new(size);
            return star.Transform;
        }
    }

    /// <summary>Adds a bed to the nursery, with a child in it.</summary>
    /// <param name="quilt">Colour of the quilt.</param>
    Child_GBTB AddChild(Appearance appearance, Vector3 position, float yaw, Colour quilt, string name)
    {
        const float BedSize = .68f;
        var bed = Add(Toy.Bed(quilt, Palette.Honey, Palette.Milk), position, yaw, BedSize);
        bed.AddTapResponse(sound: "sfx_boing_small");
        // The offset prevents the hair from clipping through the headboard, and the toes from clipping through the quilt.
        var pillow = bed.Require("Sleeper").Transform.Position + bed.Transform.DirectionToWorld(new(.12f, -.06f, 0));
        float facing = yaw + 90;
        var child = AddFigure<Child_GBTB>(appearance, pillow, facing, configure: kid =>
        {
            kid.bed = AddSeat<AttachPoint>($"Bed of the {name.ToLower()}", pillow, facing);
            kid.snoreParticles = AddBurst(Snoring.SleepLetters, pillow.Add(y: .6f), home.Transform, scale: .5f);
            kid.zDraggingPlane = AisleZ;
            kid.xBoundry = walkRange;
            kid.mattressHeight = BedSize * 1.14f;
        });
        child.Object.Name = name;
        child.Object.MakeCollidersTriggers();
        child.Object.AddFaceCollider();
        child.Require<Animator>().Controller = FigureControllers.InBed;
        playArea ??= AddAgentBounds(new(-1.5f, 0, AisleZ + .2f), width: 5, depth: .5f);
        child.Object.AddCollisionAvoidance<FigureCollisionHandler>(playArea);
        return child;
    }

    void AddParlour()
    {
        const float DadX = 2.75f;
        const float MomX = 4.15f;
        const float StoolZ = 1;
        home.dad = AddParent(Family.Dad, DadX, yaw: 150);
        home.stool1 = AddStoolSeat(DadX, yaw: 150);
        home.stool1Jump = AddPlaceBesideStool(DadX);
        home.mom = AddParent(Family.Mom, MomX, yaw: 210);
        home.stool2 = AddStoolSeat(MomX, yaw: 210);
        home.stool2Jump = AddPlaceBesideStool(MomX);
        home.dadGuitarPoint = home.dad.Object.AddGuitarGrip();
        home.momBookPoint = home.mom.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        home.loveHearts = AddBurst(ParticleEffect.Hearts, new(3.45f, 1.9f, 1), home.Transform, scale: 1.1f);
        AddTableWithCandles();
        home.guitar =
            MakeHoldable(Add(Toy.Guitar(Palette.Poppy), new(2.35f, 0, 2.3f), yaw: -12).Add<Guitar>().Object, sound: "sfx_guitar_strum");
        home.book = MakeHoldable(AddStoryBook(), sound: "sfx_page_turn");

        Adult_GBTB AddParent(Appearance appearance, float x, float yaw)
        {
            Add(Toy.Stool(Palette.Poppy), new(x, 0, StoolZ));
            var parent = AddFigure<Adult_GBTB>(appearance, new(x, 0, StoolZ), yaw);
            parent.Add<MobbiTouchInput>().isDraggable = false;
            parent.Object.MakeCollidersTriggers();
            return parent;
        }

        AttachPoint AddStoolSeat(float x, float yaw)
        {
            const float StoolHeight = .42f;
            return AddSeat<AttachPoint>("Stool", new(x, StoolHeight, StoolZ), yaw);
        }

        AttachPoint AddPlaceBesideStool(float x) =>
            AddSeat<AttachPoint>("Beside the stool", new(x - .2f, 0, -.1f), yaw: 210, triggersSit: false);

        static BaseProp MakeHoldable(SceneObject sceneObject, string sound)
        {
            sceneObject.AddTapResponse(sound);
            sceneObject.Add<MobbiTouchInput>().isDraggable = false;
            return sceneObject.Add<BaseProp>(static prop => prop.holdPosition = HoldPosition.BothHands);
        }
    }

    void AddTableWithCandles()
    {
        const float X = 3.45f;
        Add(Toy.RoundTable(Palette.Poppy, Palette.Cocoa, radius: 1.3f), new(X, 0, 2.1f));
        AddCandle(-.3f, scale: 1.1f, lightRange: 0);
        // Only the candle in the middle illuminates the room.
        AddCandle(.02f, scale: 1.5f, lightRange: 26);
        AddCandle(.33f, scale: .9f, lightRange: 0);

        void AddCandle(float offsetX, float scale, float lightRange)
        {
            var candle = Add(BedtimeToys.Candle, new(X + offsetX, .98f, 2 + offsetX * offsetX), scale: scale);
            Add(new Flame { IsSingle = true, Range = lightRange }, new(0, .82f, 0), scale: .22f, parent: candle.Transform);
        }
    }

    SceneObject AddStoryBook()
    {
        var book = Add("Story book", new(4.85f, .62f, 1.9f), new(0, 192, 0));
        book.Transform.Sizing = Sizing.Toy;
        // The book is held below the reader's face. The star on its cover faces the listeners.
        Add(Toy.Book(Palette.Lagoon), new(0, -1.25f, .1f), yaw: 180, scale: .8f, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.3f, 1.6f, .6f), new(0, -.6f, 0));
        return book;
    }

    void AddToys()
    {
        home.ball = AddThrowable(Toy.BeachBall(radius: .75f), radius: .75f, "Beach ball");
        home.bear = AddThrowable(Toy.TeddyBear(), radius: .85f, "Teddy bear");
        // The bear is heavier than the ball, so that it does not roll away.
        home.bear.physBody.Mass = 2;
        home.bearPlace = AddMarker("Where the bear waits", new(.55f, .43f, AisleZ));

        FunBall AddThrowable(Toy toy, float radius, string name)
        {
            var sceneObject = Add(name, new(0, 0, AisleZ));
            sceneObject.Transform.Sizing = Sizing.Toy;
            sceneObject.AddPart("Look", toy.Model!, new(0, -radius, 0), new(0, 180, 0));
            sceneObject.Add<SphereCollider>(ball => ball.Radius = radius);
            var body = sceneObject.Add<PhysicsBody>(static body =>
            {
                body.FrozenAxes = Axes.OutOfPlane;
                body.IsDynamic = false;
                body.Mass = 1.4f;
                body.Drag = .3f;
                body.AngularDrag = 1.6f;
            });
            return sceneObject.Add<FunBall>(funBall =>
            {
                funBall.physBody = body;
                funBall.floorLevel = radius * ToyScale;
                funBall.draggingPlane = new(0, 0, AisleZ);
                funBall.returnToOrigin = false;
                funBall.xBoundry = walkRange;
                funBall.holdPosition = HoldPosition.BothHands;
                foreach (var kid in new[] { home.kid1, home.kid2 })
                    funBall.AddAttachPoint(kid.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>());
            });
        }
    }
}
