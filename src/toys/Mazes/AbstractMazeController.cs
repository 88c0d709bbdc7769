using Mobbi;
using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Runs a maze game: the choice of a vehicle, the walls coming up, the drive by finger, tile or arrow button, hints, the star, and the
/// choice again. Only what stands on the walls has sounds of its own: for the rest a play set answers its <see cref="MazeCue"/>s.
/// </summary>
/// <typeparam name="T">The play set's own class.</typeparam>
public abstract class AbstractMazeController<T> : AbstractSceneController<T> where T : AbstractMazeController<T>
{
    /// <summary>An arrow that is let go sooner has been tapped, and moves the vehicle by one cell.</summary>
    const float ClickTime = .12f;

    const float StarScale = 6;

    public MazeBoardView board = null!;
    public MazeArrowPanel buttonPanel = null!;
    public MazeChoiceScreen selectionScreenContainer = null!;

    /// <summary>Shown while a maze is played.</summary>
    public SceneObject mazeContainer = null!;

    /// <summary>It flies from the goal to where the scene has put it.</summary>
    public SceneObject rewardStar = null!;

    /// <summary>Lifts the star's flight, by 1.5 cells for 1.</summary>
    public KeyCurve rewardStarCurve = Utils.JumpCurve;

    /// <summary>What stands there as long as no maze needs the room.</summary>
    public SceneObject idleScenery = null!;

    public MazeWallLayout wallLayout = null!;

    /// <summary>Shows the way for a hint.</summary>
    public MazePointer pointer = null!;

    /// <summary>Runs until the star has gone.</summary>
    public ParticleSystem smokeParticles = null!;

    /// <summary>Seconds from the goal to the star.</summary>
    public float starDelay;

    /// <summary>Seconds between the star's steps, from the star to the next choice, of a hint, and from one wall to the next.⧉4</summary>
    public float celebrationPause = 1.4f;
    public float smokeDelay = 2.25f;
    public float hintTime = 1;
    public float wallDelay = .01f;

    MazeSequence sequence = null!;
    MazeDirection desiredDirection;
    SceneObject? pressedButton;
    double buttonTime;
    Vector3 starPosition;

    static AbstractMazeController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>The straight corridor comes once in a run of the app, in each play set.</summary>
    public static bool HasOnboarded { get; private set; }

    /// <summary>A maze lies on the board and has not been won yet.</summary>
    public bool IsPlaying { get; private set; }

    protected MobbiDraggableMazePiece Player => board.Player;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // A car that was chosen while the view left has driven off since then.
        EndPlay();
        selectionScreenContainer.Object.IsActive = false;
        mazeContainer.IsActive = false;
        idleScenery.IsActive = true;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        board.PickRandomTheme();
        ShowSelectionScreen();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        EndPlay();
        smokeParticles.Stop();
        selectionScreenContainer.HandleTransitionAway();
        HandleCue(MazeCue.Left);
    }

    public override void HandleTimeOut()
    {
        if (selectionScreenContainer.Object.IsActive) selectionScreenContainer.HandleTimeOut();
        else if (IsPlaying) ShowHint();
    }

    public void HandleButtonPress(SceneObject button, MazeDirection direction)
    {
        if (!IsPlaying) return;
        ResetTimeout();
        if (pressedButton is not null) return;
        pressedButton = button;
        buttonTime = Time.Now;
        desiredDirection = direction;
        HandleCue(MazeCue.ButtonPressed);
        if (direction == MazeDirection.Up) Player.MoveUp();
        else if (direction == MazeDirection.Down) Player.MoveDown();
        else if (direction == MazeDirection.Left) Player.MoveLeft();
        else Player.MoveRight();
    }

    public void HandleButtonRelease(SceneObject releasedButton)
    {
        if (!IsPlaying) return;
        ResetTimeout();
        if (releasedButton != pressedButton) return;
        pressedButton = null;
        Player.StopMoving();
        HandleCue(MazeCue.ButtonReleased);
        if (Time.Now - buttonTime < ClickTime) Player.MoveOneSquare(desiredDirection);
    }

    protected abstract void HandleCue(MazeCue cue);

    /// <summary>Override it to put other vehicles on the buttons first.</summary>
    protected virtual void ShowSelectionScreen()
    {
        mazeContainer.IsActive = false;
        idleScenery.IsActive = true;
        selectionScreenContainer.Object.IsActive = true;
        selectionScreenContainer.HandleTransitionIn();
        ResetTimeout();
    }

    protected virtual void HandlePlayerSelection(Texture sprite)
    {
        idleScenery.IsActive = false;
        rewardStar.IsActive = false;
        selectionScreenContainer.Object.IsActive = false;
        mazeContainer.IsActive = true;
        board.DisplayMaze(sequence.GetMaze(), sprite);
        wallLayout.Arrange();
        HasOnboarded = true;
        Player.Hide();
        IsPlaying = true;
        ResetTimeout();
        Run(IntroduceMazeAndPlayer());
    }

    protected override void OnStarted()
    {
        sequence = new(board.mazeSize, onboards: !HasOnboarded);
        starPosition = rewardStar.Transform.LocalPosition;
        board.Init();
        board.OnTap += HandleTap;
        selectionScreenContainer.OnPlayerSelection += HandlePlayerSelection;
        Player.OnCollision += HandleCollision;
        Player.OnStartDrag += HandlePlayerStart;
        Player.OnStartProgrammaticMove += HandlePlayerStart;
        Player.OnEndDrag += HandleLetGo;
        Player.OnEndProgrammaticMove += HandlePlayerEnd;
        Player.OnInviteToPlay += () => CueInPlay(MazeCue.Arrived);
        base.OnStarted();
    }

    IEnumerator<Wait> IntroduceMazeAndPlayer()
    {
        for (int i = 0; i < board.WallPieces.Count; i++)
        {
            board.WallPieces[i].Object.IsActive = true;
            if (i % 6 == 0) HandleCue(MazeCue.WallsAppear);
            yield return Wait.Seconds(wallDelay);
        }
        HandleCue(MazeCue.WallsShown);
        Player.MoveOntoBoard(() =>
        {
            if (!IsPlaying) return;
            ResetTimeout();
            buttonPanel.Show();
        });
        Player.Show();
    }

    void HandlePlayerStart()
    {
        if (!IsPlaying) return;
        CancelTimeout();
        HandleCue(MazeCue.MoveStarted);
    }

    void HandlePlayerEnd()
    {
        if (!IsPlaying) return;
        ResetTimeout();
        HandleCue(MazeCue.MoveEnded);
    }

    void HandleLetGo()
    {
        HandlePlayerEnd();
        if (IsPlaying) Run(ArriveIfBesideGoal());
    }

    // A vehicle is larger than its cell, and covers the goal from the next one already: whoever lets go there has brought it home.
    IEnumerator<Wait> ArriveIfBesideGoal()
    {
        yield return Wait.Until(() => Player.IsInteractable);
        if (board.NextStep() is null) Player.TryMoveToMazePiece(board.Target);
    }

    void HandleTap(MobbiMazePiece piece)
    {
        if (!IsPlaying) return;
        ResetTimeout();
        if (piece is MobbiPathMazePiece) Player.TryMoveToMazePiece(piece);
        else if (piece == Player) HandleCue(MazeCue.VehicleTapped);
        else Sound.Play(wallLayout.ObstacleOn(piece).Sound);
    }

    void HandleCollision(MobbiMazePiece piece, Transform other)
    {
        if (other.Name == CellType.Name(CellType.Wall) && Player.IsMovingProgrammatically) CueInPlay(MazeCue.WallHit);
        if (other.Name != CellType.Name(CellType.Target) || !IsPlaying) return;
        EndPlay();
        Run(CelebrateRoutine());
    }

    void CueInPlay(MazeCue cue)
    {
        if (IsPlaying) HandleCue(cue);
    }

    void EndPlay()
    {
        IsPlaying = false;
        pressedButton = null;
        CancelTimeout();
        StopCoroutines();
    }

    void ShowHint()
    {
        if (board.NextStep() is { } tile)
        {
            pointer.Point(Player, tile);
            Run(HintRoutine(tile));
        }
        HandleCue(MazeCue.Hint);
    }

    IEnumerator<Wait> HintRoutine(MobbiMazePiece tile)
    {
        buttonPanel.SignalButton((MazeDirection)MobbiMazeGenerator.GetDirection(Player.Cell, tile.Cell));
        tile.Color = Tint.White.WithAlpha(.15f);
        try { yield return Wait.Seconds(hintTime); }
        finally { tile.Color = Tint.Clear; }
    }

    IEnumerator<Wait> CelebrateRoutine()
    {
        var star = rewardStar.Transform;
        var cell = new Vector3(board.cellPixelSize.Width, board.cellPixelSize.Height, 0);
        var start = star.Parent!.PointFromWorld(board.Target.Transform.Position) + cell / 2;
        star.SetLocal(start, Quaternion.Identity, Vector3.One);
        HandleCue(MazeCue.Won);
        yield return Wait.Seconds(starDelay);
        rewardStar.IsActive = true;
        smokeParticles.Play();
        board.RemoveTarget();
        HandleCue(MazeCue.StarFlies);
        yield return Over(.75f, progress => star.LocalPosition =
            Vector3.Lerp(start, starPosition, Easing.Quadratic.Out(progress))
            + new Vector3(0, 1.5f * cell.Y * rewardStarCurve.Evaluate(progress), 0));
        yield return Wait.Seconds(celebrationPause);
        yield return Over(1.5f, progress =>
        {
            star.LocalScale = new(1 + (StarScale - 1) * Math.Clamp(Easing.Back.Out(progress), 0, 1));
            star.LocalAngles = new(0, 0, -360 * Easing.Back.Out(progress));
        });
        yield return Wait.Seconds(celebrationPause);
        HandleCue(MazeCue.StarShrinks);
        yield return Over(1, progress => star.LocalScale = new(StarScale * (1 - Easing.Back.In(progress, 5.75f))));
        smokeParticles.Stop();
        Player.Hide();
        buttonPanel.Hide();
        mazeContainer.IsActive = false;
        rewardStar.IsActive = false;
        idleScenery.IsActive = true;
        yield return Wait.Seconds(smokeDelay);
        ShowSelectionScreen();
    }
}
