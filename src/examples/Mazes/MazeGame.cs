using Mobbi;
using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Examples;

/// <summary>
/// Scene controller of the maze game. Starts with a tutorial and increasingly difficult mazes, then generates random ones endlessly. Shows
/// idle players the path to the goal.
/// </summary>
sealed class MazeGame : AbstractSceneController<MazeGame>
{
    public MobbiMazeSettings settings = null!;
    public MazePiecePool pool = null!;
    public ParticleSystem confetti = null!;
    public List<SceneObject> onlookers = [];

    /// <summary>Wall decorations and their probabilities in percent. Most walls stay undecorated.</summary>
    public FilledPieceList theme = new();

    readonly List<MobbiMazePiece> pieces = [];
    List<MazeCell[,]> mazes = [];
    MobbiMazeGenerator generator = null!;
    MazeCell[,] maze = new MazeCell[0, 0];
    MobbiDraggableMazePiece player = null!;
    Coroutine? hint;

    public override void HandleTimeOut()
    {
        if (player is { IsInteractable: true, IsMovingProgrammatically: false }) Restart(ref hint, ShowPathHint());
    }

    protected override void OnStarted()
    {
        var size = settings.mazeSize;
        generator = new(size.Width, size.Height);
        mazes =
        [
            generator.DataToMaze(MobbiMazeGenerator.OnboardingMap),
            .. generator.Take(2, MazeType.Easy),
            .. generator.Take(2, MazeType.Medium),
            .. generator.Take(2, MazeType.Hard),
        ];
        pool.Init(size.Width * size.Height);
        StartNextMaze();
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        pool.Dispose();
    }

    void StartNextMaze()
    {
        maze = mazes.FirstOrAlternative(generator.GetRandomMaze);
        foreach (var cell in maze) AddCell(cell);
        player = pieces.OfType<MobbiDraggableMazePiece>().Single();
        WelcomePlayer();
    }

    void WelcomePlayer()
    {
        player.Transform.MoveToFront();
        player.Init();
        player.Show();
        player.OnCollision += HandleCollision;
        player.GetInChildren<MazeWalker>()!.Jump();
        player.MoveOntoBoard(onEntered: null);
        Sound.Play("brick_transition");
    }

    void AddCell(MazeCell cell)
    {
        MobbiMazePiece piece = cell.Value switch
        {
            CellType.Wall => pool.GetWall(),
            CellType.Player => pool.GetPlayer(),
            CellType.Target => pool.GetTarget(),
            _ => pool.GetPath(),
        };
        piece.Cell = cell;
        piece.Position = settings.MazeCellToPosition(cell);
        piece.OnTap += HandleTap;
        pieces.Add(piece);
        if (cell.Value == CellType.Wall) Plant(piece.ImageTransform.GetInChildren<ModelRenderer>()!);
        RunCoroutine(PopUp(piece.ImageTransform.Transform, delay: .02f * (cell.X + cell.Y)));
    }

    void Plant(ModelRenderer wall)
    {
        var texture = theme.FilledPieces.RandomWeightedSprite(100);
        wall.Model = texture == MazeArt.Empty ? MazeArt.Hedge : MazeArt.FlowerBed;
        wall.Colour = Palette.Leaf.Mix(Palette.Lime, GameRandom.Range(0, .4f));
        wall.Properties.Set(Surface.Decal, texture);
    }

    void HandleTap(MobbiMazePiece piece)
    {
        if (piece == player) Sound.PlayIfIdle("bark_pug", player.Transform);
        else player.TryMoveToMazePiece(piece);
    }

    void HandleCollision(MobbiMazePiece piece, Transform other)
    {
        if (other.Name == CellType.Name(CellType.Target)) RunCoroutine(Win());
    }

    IEnumerator<Wait> Win()
    {
        hint?.Stop();
        Sound.Play("StarCelebration");
        confetti.Play();
        foreach (var onlooker in onlookers) onlooker.TriggerAnimation("Celebrate");
        for (int hop = 0; hop < 3; hop++)
        {
            player.GetInChildren<Animator>()!.Play("Hop");
            yield return Wait.Seconds(.65f);
        }
        var visual = player.ImageTransform.Transform;
        yield return Over(.3f, progress => visual.LocalScale = new(1 - progress * progress));
        ClearBoard();
        StartNextMaze();
    }

    void ClearBoard()
    {
        player.OnCollision -= HandleCollision;
        foreach (var piece in pieces)
        {
            piece.OnTap -= HandleTap;
            pool.ReturnPiece(piece);
        }
        pieces.Clear();
    }

    // Shows paw prints along the path from the player's maze piece to the goal.
    IEnumerator<Wait> ShowPathHint()
    {
        foreach (var cell in MazePath.Find(maze, player.Cell))
        {
            if (pieces.Find(piece => piece != player && piece.Cell == cell) is { } tile)
                Over(2.2f, progress => tile.Color = RgbaColour.White.WithAlpha(MathF.Min(2 * MathF.Sin(progress * MathF.PI), 1)));
            yield return Wait.Seconds(.12f);
        }
    }

    IEnumerator<Wait> PopUp(Transform visual, float delay)
    {
        visual.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(delay);
        yield return Over(.4f, progress => visual.LocalScale = new(BrickCurves.Grow.Evaluate(progress)));
    }
}
