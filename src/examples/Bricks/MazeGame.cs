/*
 * Runs the maze game as a loop: Lay takes a maze and puts a pooled piece on each cell, taps and
 * drags move the player, and reaching the target starts Win, which gives the pieces back and calls
 * Lay again. The fields maze, pieces and player describe the maze on the board and change
 * together. A timer shows the way when nobody plays. Settings and pool have to be set before
 * OnStarted.
 */
using Mobbi;
using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Examples;

/// <summary>
/// Leads from maze to maze: an easy one to learn it, harder ones, and then new ones for ever. Who waits is shown the way.
/// </summary>
sealed class MazeGame : Component, ITimeOutHandler
{
    /// <summary>
    /// Seconds without play until the way is shown.
    /// </summary>
    const float HintAfter = 7;

    public MobbiMazeSettings? settings;

    public MazePiecePool? pool;

    public ParticleSystem? confetti;

    public List<Onlooker> onlookers = [];

    public Model? hedge, flowerBed;

    /// <summary>What grows on the walls, with weights that come to 100; most have nothing.</summary>
    public FilledPieceList theme = new();

    readonly TimeOutManager timeOuts = new(HintAfter);
    readonly List<MobbiMazePiece> pieces = [];
    /// <summary>
    /// Each hint takes a new run from it, which ends the older one; Win cancels it.
    /// </summary>
    readonly RunToken hint = new();
    List<MazeCell[,]> mazes = [];
    MobbiMazeGenerator? generator;
    MazeCell[,] maze = new MazeCell[0, 0];
    MobbiDraggableMazePiece? player;

    public void HandleTimeOut()
    {
        // No hint while the player can't be moved or is already running by itself.
        if (player is { IsInteractable: true, IsMovingProgrammatically: false }) Run(ShowWay());
    }

    protected override void OnStarted()
    {
        var size = settings!.MazeSize;
        generator = new(size.Width, size.Height);
        // Seven mazes: the one for learning, then two of each difficulty.
        mazes = [generator.DataToMaze(MobbiMazeGenerator.OnboardingMap), .. generator.Take(2, MazeType.Easy),
            .. generator.Take(2, MazeType.Medium), .. generator.Take(2, MazeType.Hard)];
        // Room for one piece on each cell of the board.
        pool!.Init(size.Width * size.Height);
        timeOuts.Register(this);
        Lay();
    }

    protected override void OnDestroyed()
    {
        timeOuts.Clear();
        pool!.Dispose();
    }

    void Lay()
    {
        // When the list has no maze to give, the generator makes a random one.
        maze = mazes.FirstOrAlternative(generator!.GetRandomMaze);
        foreach (var cell in maze)
        {
            // The player is picked up in passing here. Each maze needs a player cell: without one
            // in the first maze, the lines after the loop would fail on null.
            MobbiMazePiece piece = cell.Value switch
            {
                CellType.Wall => pool!.GetWall(), CellType.Player => player = pool!.GetPlayer(), CellType.Target => pool!.GetTarget(),
                _ => pool!.GetPath(),
            };
            (piece.Cell, piece.Position) = (cell, settings!.MazeCellToPosition(cell));
            pieces.Add(piece);
            if (cell.Value == CellType.Wall) Plant(piece.ImageTransform.Object.GetBelow<ModelRenderer>()!);
            piece.OnTap += HandleTap;
            // The pieces pop up in a wave from cell (0, 0): the one at (3, 4) waits .14 seconds.
            Run(PopUp(piece.ImageTransform.Transform, .02f * (cell.X + cell.Y)));
        }
        // Otherwise the pieces laid after it would cover it.
        player!.Transform.MoveToFront();
        player.Init();
        player.Show();
        // The pieces are used again, so Win has to take off each handler added here, or it would
        // answer twice in the next maze.
        player.OnCollision += HandleCollision;
        player.OnStartDrag += timeOuts.Stop;
        player.OnEndDrag += timeOuts.ResetTimer;
        // Makes the toy appear at its new place instead of gliding over from the last one.
        player.Object.GetBelow<MazeWalker>()!.Jump();
        // The waiting time for the hint is started by the callback, not by the laying itself.
        player.MoveOntoBoard(timeOuts.ResetTimer);
        Sound.Play("brick_transition");
    }

    void Plant(ModelRenderer wall)
    {
        var picture = theme.FilledPieces.RandomWeightedSprite(100);
        // A picture wider than one pixel needs a flat brick to be seen on; the others get a peg.
        wall.Model = picture.Width > 1 ? flowerBed : hedge;
        wall.Colour = Palette.Leaf.Mix(Palette.Lime, Chance.Between(0, .4f));
        wall.Values.Set(Surface.Decal, picture);
    }

    void HandleTap(MobbiMazePiece piece)
    {
        // Any tap counts as playing and puts the hint off.
        timeOuts.ResetTimer();
        if (piece == player) Sound.PlayOnce("bark_pug", player.Transform);
        else player!.TryMoveToMazePiece(piece);
    }

    void HandleCollision(MobbiMazePiece piece, Transform other)
    {
        // Walls are reported here too, so the name decides whether this is the end of the maze.
        if (other.Name == CellType.Name(CellType.Target)) Run(Win());
    }

    IEnumerator<Wait> Win()
    {
        // Timer and hint stop first, so that no paw prints run through the party.
        timeOuts.Stop();
        hint.Cancel();
        Sound.Play("StarCelebration");
        confetti!.Play();
        foreach (var onlooker in onlookers) onlooker.Cheer();
        var (look, toy) = (player!.ImageTransform.Transform, player.Object.GetBelow<Animator>()!);
        // Three hops of .65 seconds, nearly two seconds in all.
        for (int hop = 0; hop < 3; hop++)
        {
            toy.Play("Hop");
            yield return Wait.Seconds(.65f);
        }
        // Shrinks slowly at first: halfway it is still .75 of its size. PopUp brings the picture
        // back to full size in the next maze.
        yield return Wait.For(Run(Utils.DoActionForDuration(.3f, share => look.LocalScale = new(1 - share * share))));
        player.OnCollision -= HandleCollision;
        player.OnStartDrag -= timeOuts.Stop;
        player.OnEndDrag -= timeOuts.ResetTimer;
        foreach (var piece in pieces)
        {
            piece.OnTap -= HandleTap;
            pool!.ReturnPiece(piece);
        }
        // Has to be empty before Lay, which adds the next maze's pieces to the same list.
        pieces.Clear();
        Lay();
    }

    // Paw prints, from where the player is to the end.
    IEnumerator<Wait> ShowWay()
    {
        var run = hint.Next();
        // Looks for a way from where the player is now, not from the start; without one there is
        // no hint.
        if (!MobbiMazeGenerator.GetSolution(maze, player!.Cell)) yield break;
        var left = maze.SolutionCells();
        var at = player.Cell;
        // No print under the player itself.
        left.Remove(at);
        while (left.Count > 0 && run.IsNewest)
        {
            // Turns the loose set of cells into a walk by going to the nearest one left each time.
            // Each round removes a cell, so the loop ends.
            at = left.MinBy(cell => MazeCell.DistanceSquared(cell, at));
            left.Remove(at);
            if (pieces.Find(piece => piece != player && piece.Cell == at) is { } tile) Run(ShowPrint(tile));
            yield return Wait.Seconds(.12f);
        }
    }

    /// <summary>
    /// The sine is doubled and cut at 1, so the print is fully seen from a sixth to five sixths of
    /// the time, about .37 to 1.83 seconds, and fades at both ends.
    /// </summary>
    static IEnumerator<Wait> ShowPrint(MobbiMazePiece tile) => Utils.DoActionForDuration(2.2f,
        share => tile.Color = Tint.White.Faded(MathF.Min(MathF.Sin(share * MathF.PI) * 2, 1)), () => tile.Color = Tint.Clear);

    static IEnumerator<Wait> PopUp(Transform look, float after)
    {
        // Hidden before the first wait, or the piece would flash at full size until its turn
        // comes.
        look.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(after);
        for (float time = 0; time < .4f; time += Time.Delta)
        {
            look.LocalScale = new(BrickCurves.Grow.At(time / .4f));
            yield return Wait.Frame;
        }
        // The loop stops short of its last step, so the exact size is set here.
        look.LocalScale = Vector3.One;
    }
}
