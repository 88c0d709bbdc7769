using static Mobbi.FireRescue.WhoseHoseBrick;

namespace Mobbi.FireRescue;

/// <summary>Board of the hose puzzle: a grid of bricks on which the player routes the hose from the inlet to one of four outlets.</summary>
static class HoseBoard
{
    /// <summary>
    /// Width and height of a grid cell on the hose board, in units. Chosen so that the rows line up with the figures on the balconies.
    /// </summary>
    public const float CellSize = .967f;

    public const float HalfSize = BrickGrid.Size / 2f * CellSize;

    static readonly (int X, int Y) startCell = (0, 3);

    static readonly Dictionary<(int X, int Y), (Position EndPosition, WhoseHoseDirection EndDirection)> outlets = new()
    {
        [(6, 0)] = (Position.Top, WhoseHoseDirection.Right),
        [(6, 3)] = (Position.Middle, WhoseHoseDirection.Right),
        [(6, 6)] = (Position.Bottom, WhoseHoseDirection.Right),
        [(0, 6)] = (Position.Self, WhoseHoseDirection.Left),
    };

    public static WhoseHoseSystem AddHoseBoard(this Scene scene, Vector3 position)
    {
        var board = scene.Add("Hose board", position);
        var tiles = board.AddChild("Tiles", scale: CellSize).Add<ModelRenderer>();
        tiles.Model = HoseBoardModel.CreateBoard(BrickGrid.Size, [startCell, .. outlets.Keys]);
        var bricks = AddBricks(scene, board);
        var system = board.Add<WhoseHoseSystem>(system =>
        {
            system.brickGrid = bricks;
            system.startBrick = bricks[startCell.X + startCell.Y * BrickGrid.Size];
            system.endBricks = [.. bricks.Where(static brick => brick.endPosition != Position.None)];
            system.sleepingAnimals = SleepingAnimals.All;
        });
        PreloadSleepingAnimals(board);
        return system;
    }

    /// <summary>Adds the hose's animated nozzle to the board.</summary>
    public static HoseHead AddHead(this WhoseHoseSystem system) =>
        system.Object.AddChild("Hose head", new Vector3(-HalfSize, 0, 0), scale: CellSize).Add<HoseHead>(head =>
        {
            head.board = system;
            head.modelRenderer = head.Add<ModelRenderer>();
            head.openEyesModel = HoseModels.Head;
            head.closedEyesModel = HoseModels.BlinkingHead;
        });

    static List<WhoseHoseBrick> AddBricks(Scene scene, SceneObject board)
    {
        List<WhoseHoseBrick> bricks = [];
        for (int y = 0; y < BrickGrid.Size; y++)
            for (int x = 0; x < BrickGrid.Size; x++) bricks.Add(AddBrick(scene, board, x, y));
        return bricks;
    }

    // Creates hidden copies of all sleeping animals, so that their meshes are built with the scene and not when an animal first appears.
    static void PreloadSleepingAnimals(SceneObject board)
    {
        foreach (var animal in SleepingAnimals.All)
        {
            AddTemplate(animal.Asleep);
            AddTemplate(animal.Awake);
        }

        void AddTemplate(Model model)
        {
            var template = board.AddChild("Sleeper");
            template.Add<ModelRenderer>().Model = model;
            template.IsActive = false;
        }
    }

    static WhoseHoseBrick AddBrick(Scene scene, SceneObject board, int x, int y)
    {
        Vector3 position = new((x + .5f) * CellSize - HalfSize, HalfSize - (y + .5f) * CellSize, 0);
        var sceneObject = board.AddChild($"Brick {x} {y}", position, scale: CellSize);
        sceneObject.Layer = WhoseHoseSystem.BrickLayer;
        // The touch area of the start brick includes the nozzle in the wall beside it, so that the player can also pull the hose out there.
        float nozzleWidth = (x, y) == startCell ? 1.5f : 0;
        sceneObject.WithBoxCollider(new(1 + nozzleWidth, 1, .3f), new(-nozzleWidth / 2, 0, 0));
        var piece = sceneObject.AddChild("Piece").Add<ModelRenderer>();
        return sceneObject.Add<WhoseHoseBrick>(brick =>
        {
            brick.piece = piece;
            SetHoseModels(brick);
            brick.particleEffect = AddSplash(scene, sceneObject.Transform);
            brick.flashParticles = AddFlash(scene, sceneObject.Transform);
            SetRole(brick, x, y);
        });
    }

    // Sets the role of a brick on the hose board: an outlet, a possible obstacle, or a brick that always stays free.
    static void SetRole(WhoseHoseBrick brick, int x, int y)
    {
        if (outlets.TryGetValue((x, y), out var outlet))
        {
            brick.canBeObstacle = false;
            brick.endPosition = outlet.EndPosition;
            brick.endDirection = outlet.EndDirection;
            return;
        }
        // The hose covers some bricks in the demonstration of the first level.
        bool isInDemonstration = y == startCell.Y && x <= startCell.X + WhoseHoseSystem.DemonstrationLength;
        brick.canBeObstacle = !isInDemonstration;
    }

    static void SetHoseModels(WhoseHoseBrick brick)
    {
        brick.horizontal = HoseModels.Horizontal;
        brick.vertical = HoseModels.Vertical;
        brick.bottomRightRightBottom = HoseModels.BottomRight;
        brick.leftBottomBottomLeft = HoseModels.BottomLeft;
        brick.leftTopTopLeft = HoseModels.TopLeft;
        brick.topRightRightTop = HoseModels.TopRight;
    }

    static ParticleSystem AddSplash(Scene scene, Transform brick)
    {
        var splash = AddBrickEffect(scene, Toybox.ParticleEffect.Splash, brick);
        splash.Bursts.Clear();
        splash.Bursts.Add(new(0, 6));
        return splash;
    }

    static ParticleSystem AddFlash(Scene scene, Transform brick)
    {
        var flash = AddBrickEffect(scene, Toybox.ParticleEffect.Sparkles, brick);
        flash.Shape = EmissionShape.Box(new(1, .2f, 1));
        flash.SizeFactor = 1.8f;
        return flash;
    }

    // Adds a particle effect to a brick of the hose board. The effect is in front of the hose's nozzle, which overlaps the next brick.
    static ParticleSystem AddBrickEffect(Scene scene, ParticleEffect effect, Transform brick) =>
        scene.Add(effect, new(0, 0, -.9f), parent: brick).WithoutAutoplay();

    /// <summary>Turns off autoplay for an effect's particle system, and returns the particle system.</summary>
    public static ParticleSystem WithoutAutoplay(this SceneObject effect)
    {
        var system = effect.Require<ParticleSystem>();
        system.PlaysOnStart = false;
        return system;
    }
}
