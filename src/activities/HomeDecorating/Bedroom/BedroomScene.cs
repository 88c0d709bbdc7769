using Mobbi.Paths;
using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>A child's room at dusk: a wall of bricks to paint, a star that lights the room, and a slide.</summary>
sealed class BedroomScene : SubScene
{
    const float Wall = 4.2f;

    static readonly Vector2 brickSize = new(1.02f, .8f);

    static readonly Colour lilac = new(0xB6A0EA);
    static readonly Colour blue = new(0x6F86E8);
    static readonly Colour heart = new(0xFF7FB0);

    /// <summary>What a finger finds behind the dusk.</summary>
    static readonly Colour[] paints = [Palette.Honey, new(0x45D2C8), new(0xFF8A4C)];

    /// <summary>The wall from its top row down, with the bricks that flash together.</summary>
    static readonly string[][] pictures =
    [
        ["..#..#..", ".######.", ".######.", "..####..", "...##..."],
        ["..#..#..", "..#..#..", "........", "#......#", ".######."],
        ["...##...", "..####..", "########", ".##..##.", ".##..##."],
        ["#.......", "##......", ".###....", "...####.", "......##"],
        ["...#....", "..###...", "#######.", ".#####..", ".#...#.."],
    ];

    HomeDecoratingBedroomSceneController room = null!;

    public override float ToySize => .5f;

    protected override SoundBook Book => DecorSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.5f, -13), new(0, 2.5f, 0));
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByNight, .45f) with
        {
            SunLight = new(.72f, .62f, .8f), SkyLight = new(.36f, .34f, .62f),
        };
        SetSoundscape("bedroom", around: "house_interior");
        room = AddController<HomeDecoratingBedroomSceneController>();
        Add(new RoomBackdrop(Pattern.Boards(new(0x8C7BC8)), Pattern.Stars(new(0x5A5FB8), new(0x7C82D6)))
        {
            Back = 2 * Wall, Trim = new(0x9C92DC),
        });
        Add(Toy.RoundRug(new(0x5663C4), lilac), new(.6f, .01f, -.6f), scale: 1.5f).Untouchable();
        AddColourWall();
        Slide();
        StarLight();
        AddFurniture();
    }

    void AddColourWall()
    {
        const int Columns = 8, Rows = 5;
        var size = brickSize * new Vector2(Columns, Rows);
        var wall = Add("Colour wall", new(-5.9f, 1.75f, Wall - .25f));
        wall.AddPart("Frame", BedroomToys.Frame(size));
        wall.Touchable(new Vector3(size, .5f), new(size / 2, 0));
        var brick = BedroomToys.WallBrick(brickSize);
        room.colorWall = wall.Add<HomeDecoratingColorWallSystem>(it =>
        {
            it.brickSize = brickSize;
            it.columns = Columns;
            for (int i = 0; i < Columns * Rows; i++) it.brickGrid.Add(Brick(i % Columns, i / Columns));
            it.brickLists = [.. pictures.Select(picture =>
                it.brickGrid.Where((_, i) => picture[Rows - 1 - i / Columns][i % Columns] == '#').ToList())];
            it.starsParticle = Burst(ParticleEffect.Stars, default, wall.Transform);
            it.starsParticle.Bursts.Clear();
        });
        wall.Add<MobbiTouchInput>(static input => input.isLongPressable = false).OnPlainTouch += room.colorWall.HandleTouch;

        HomeDecoratingColorBrick Brick(int column, int row)
        {
            var sceneObject =
                wall.AddChild("Brick", new((new Vector2(column, row) + new Vector2(.5f)) * brickSize, 0)).WithModel(brick, lilac);
            return sceneObject.Add<HomeDecoratingColorBrick>(it =>
            {
                it.colorMaterial = sceneObject.Add<KiroPlasticMaterial>();
                var dusk = blue.Mix(lilac, (row + .5f * (column % 2)) / (Rows - .5f));
                var bright = Enumerable.Range(0, paints.Length).Select(i => (Tint)paints[(i + column + row) % paints.Length]);
                // Somebody has begun with a heart.
                it.colors = pictures[0][Rows - 1 - row][column] == '#' ? [heart, .. bright, dusk] : [dusk, .. bright, heart];
            });
        }
    }

    void Slide()
    {
        var toy = Add("Slide", new(3.75f, 0, 1.7f));
        toy.AddRenderer(BedroomToys.Slide);
        toy.WithBox(new(1.25f, BedroomToys.TowerHeight, 1.35f), new(.05f, BedroomToys.TowerHeight / 2, 0), isTrigger: true);
        // Flat, below whoever slides.
        foreach (var (from, to) in BedroomToys.SlidePath.Zip(BedroomToys.SlidePath.Skip(1)))
        {
            float tilt = float.RadiansToDegrees(MathF.Atan2(from.Y - to.Y, from.X - to.X));
            toy.AddChild("Chute", (from + to) / 2, new(0, 0, tilt)).Touchable(new Vector3(Vector3.Distance(from, to), .25f, 1.2f));
        }
        toy.WithTapResponse("sfx_wood_knock");
        var slide = toy.Add<HDBEDRSlide>(it =>
        {
            it.slidePath = toy.Add<Interactions.SlidePath>();
            it.slidePath.path = toy.AddChild("Way down").Add<WayPath>(static way => way.points = [.. BedroomToys.SlidePath]);
            it.startSlidePoint = Mark("Start", BedroomToys.SlidePath[0], -90, toy.Transform);
            it.slideFirstStep = Mark("First step", BedroomToys.Step, -90, toy.Transform);
            it.bottomAttachpoint = Seat<AttachPoint>("Foot of the slide", BedroomToys.Foot, isSeat: false, parent: toy.Transform);
            it.topAttachpoint = Seat<AttachPoint>("Top of the slide", new(.05f, BedroomToys.TowerHeight, 0), isSeat: false,
                parent: toy.Transform);
        });
        room.wrennaBedroomTottle = AddFigure<HomeDecoratingBedroomTottle>(Characters.Wrenna, new(1.3f, 0, -1), scale: 1.45f,
            set: wrenna => wrenna.Slide = slide);
        var cushion = Seat<AttachPoint>("On the cushion", new(-.75f, .42f, 1.7f));
        room.propsAttachPoints = [slide.topAttachpoint, slide.bottomAttachpoint, cushion];
    }

    void StarLight()
    {
        var brick = Add(StarBrick.Prefab, new(-2.95f, 0, -.2f), yaw: 6, scale: 1.3f);
        brick.Add<HomeDecoratingStarLightBrick>(it =>
        {
            it.star = brick.Require<FlashingStar>();
            it.sky = Add("Stars on the walls", new(-1, 2.6f, -2))
                .Add<Projector>(static sky => (sky.ProjectsStars, sky.Intensity, sky.TurnSpeed) = (true, 0, 8));
        });
        brick.Add<MobbiTouchInput>().isDraggable = false;
    }

    void AddFurniture()
    {
        Add(Toy.Cushion(new(0xFF9CC4)), new(-.75f, 0, 1.7f), scale: 2.4f).WithTapResponse("sfx_boing_small");
        var chest = Add("Chest", new(-5, 0, 2.7f));
        chest.AddRenderer(BedroomToys.Chest);
        chest.Touchable(new Vector3(1.8f, 1.4f, 1.1f), new(0, .7f, 0));
        var drawer = chest.AddPart("Drawer", BedroomToys.Drawer, new(0, .66f, -.42f)).Transform;
        var stars = chest.WithEffect<TappableEffect>(SFX.hd_drawer_stars, new(0, 1.1f, -.7f), ParticleEffect.Stars);
        stars.drawer = drawer;
        stars.maxOpenZ = -1.1f;
        Add(Toy.Moon(), new(5.2f, 5.1f, Wall - .5f), scale: .85f)
            .WithEffect<TappableEffect>(SFX.hd_brick_starlight, new(0, 1, -1), BurstEffects.Glitter);
    }
}
