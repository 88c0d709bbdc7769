using Mobbi;
using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Base class for the controllers of maze games. Runs the whole game: choosing a vehicle, steering it through the maze, hints and the
/// reward star. Override <see cref="HandleCue"/> to play sounds.
/// </summary>
/// <typeparam name="T">The derived class itself.</typeparam>
public abstract class AbstractMazeController<T> : AbstractSceneController<T> where T : AbstractMazeController<T>
{
    /// <summary>Number of walls that appear for each <see cref="MazeCue.WallsAppear"/> cue.</summary>
    const int WallsPerCue = 6;

    /// <summary>Time that the scenery between mazes takes to shrink or to grow, in seconds.</summary>
    const float SceneryScalingTime = .3f;

    public MazeBoardView board = null!;
    public MazeArrowPanel buttonPanel = null!;
    public MazeChoiceScreen selectionScreenContainer = null!;

    /// <summary>Parent object of the maze. Active only while a maze is played.</summary>
    public SceneObject mazeContainer = null!;

    /// <summary>Reward star that flies up from the goal of a solved maze. Place it where its flight should end.</summary>
    public SceneObject rewardStar = null!;

    /// <summary>Arc of the reward star's flight: added height over normalised time (0 to 1).</summary>
    public KeyframeCurve rewardStarCurve = Utils.JumpCurve;

    /// <summary>
    /// Parent object of the scenery that is shown between mazes. Its children shrink before a maze, and grow to a scale of 1 afterwards.
    /// </summary>
    public SceneObject idleScenery = null!;

    public MazeObstacleLayout obstacleLayout = null!;

    /// <summary>Hint arrow that shows the way through the maze.</summary>
    public MazePointer pointer = null!;

    /// <summary>Particle effect of smoke around the reward star.</summary>
    public ParticleSystem smokeParticles = null!;

    /// <summary>Delay between the vehicle reaching the goal and the reward star appearing, in seconds.</summary>
    public float starDelay;

    /// <summary>Pause between the movements of the reward star, in seconds.</summary>
    public float celebrationPause = 1.4f;

    /// <summary>Delay between the reward star disappearing and the next vehicle selection, in seconds.</summary>
    public float smokeDelay = 2.25f;

    /// <summary>Duration of a hint, in seconds.</summary>
    public float hintTime = 1;

    /// <summary>Delay between one maze wall appearing and the next, in seconds.</summary>
    public float wallDelay = .01f;

    readonly MazeSteering steering = new();
    MazeSequence sequence = null!;
    MazeRewardStar starAnimation = null!;
    MazeHint hint = null!;
    Coroutine? sceneryScaling;

    static AbstractMazeController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>
    /// Whether the player has seen a maze of this activity since the app started. The first maze is a straight corridor that teaches the
    /// controls.
    /// </summary>
    public static bool HasOnboarded { get; private set; }

    /// <summary>Whether there is a maze that the player has not solved yet.</summary>
    public bool IsPlaying { get; private set; }

    protected MobbiDraggableMazePiece Player => board.Player;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // The player may have chosen a vehicle while leaving the scene.
        EndPlay();
        selectionScreenContainer.Object.IsActive = false;
        ShowIdleScenery();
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
        if (steering.IsButtonPressed || Player.IsDragged) return;
        steering.Press(button, direction);
        HandleCue(MazeCue.ButtonPressed);
        steering.Drive(Player);
    }

    public void HandleButtonRelease(SceneObject releasedButton)
    {
        if (!IsPlaying) return;
        ResetTimeout();
        if (!steering.IsPressed(releasedButton)) return;
        steering.Stop(Player);
        HandleCue(MazeCue.ButtonReleased);
        steering.FinishTap(Player);
    }

    protected abstract void HandleCue(MazeCue cue);

    /// <summary>Shows the vehicle selection screen. Override to replace the vehicles before they appear.</summary>
    protected virtual void ShowSelectionScreen()
    {
        ShowIdleScenery();
        selectionScreenContainer.Object.IsActive = true;
        selectionScreenContainer.HandleTransitionIn();
        ResetTimeout();
    }

    protected virtual void HandlePlayerSelection(Texture sprite)
    {
        HideIdleScenery();
        rewardStar.IsActive = false;
        selectionScreenContainer.Object.IsActive = false;
        mazeContainer.IsActive = true;
        board.DisplayMaze(sequence.GetMaze(), sprite);
        obstacleLayout.PlaceObstacles();
        HasOnboarded = true;
        Player.Hide();
        IsPlaying = true;
        ResetTimeout();
        RunCoroutine(IntroduceMazeAndPlayer());
    }

    protected override void OnStarted()
    {
        sequence = new(board.mazeSize, onboards: !HasOnboarded);
        starAnimation = new(this, rewardStar.Transform, rewardStarCurve);
        hint = new(board, pointer, buttonPanel);
        board.Init();
        board.OnTap += HandleTap;
        selectionScreenContainer.OnPlayerSelection += HandlePlayerSelection;
        SubscribeToPlayer();
        base.OnStarted();
    }

    /// <summary>Subscribes to the events of the player's maze piece. Needed only once, because all mazes share the same piece.</summary>
    void SubscribeToPlayer()
    {
        Player.OnCollision += HandleCollision;
        Player.OnStartDrag += HandleMoveStart;
        Player.OnStartProgrammaticMove += HandleMoveStart;
        Player.OnEndDrag += HandleDragEnd;
        Player.OnEndProgrammaticMove += HandleMoveEnd;
        Player.OnInviteToPlay += HandleArrival;
    }

    IEnumerator<Wait> IntroduceMazeAndPlayer()
    {
        for (int i = 0; i < board.WallPieces.Count; i++)
        {
            board.WallPieces[i].Object.IsActive = true;
            if (i % WallsPerCue == 0) HandleCue(MazeCue.WallsAppear);
            yield return Wait.Seconds(wallDelay);
        }
        HandleCue(MazeCue.WallsShown);
        Player.MoveOntoBoard(LetPlayerSteer);
        Player.Show();
    }

    void LetPlayerSteer()
    {
        if (!IsPlaying) return;
        ResetTimeout();
        buttonPanel.Show();
    }

    void HandleMoveStart()
    {
        if (!IsPlaying) return;
        CancelTimeout();
        HandleCue(MazeCue.MoveStarted);
    }

    void HandleMoveEnd()
    {
        if (!IsPlaying) return;
        ResetTimeout();
        HandleCue(MazeCue.MoveEnded);
    }

    void HandleDragEnd()
    {
        HandleMoveEnd();
        if (IsPlaying) RunCoroutine(ArriveIfBesideGoal());
    }

    // Moves the vehicle on to the goal if the player releases it in a neighbouring cell, from where the large vehicle already covers the
    // goal.
    IEnumerator<Wait> ArriveIfBesideGoal()
    {
        yield return Wait.Until(() => Player.IsInteractable);
        if (board.IsPlayerBesideGoal) Player.TryMoveToMazePiece(board.Target);
    }

    void HandleTap(MobbiMazePiece piece)
    {
        if (!IsPlaying) return;
        ResetTimeout();
        if (piece is MobbiPathMazePiece) Player.TryMoveToMazePiece(piece);
        else if (piece == Player) HandleCue(MazeCue.VehicleTapped);
        else Sound.Play(obstacleLayout.GetObstacle(piece).Sound);
    }

    void HandleCollision(MobbiMazePiece piece, Transform other)
    {
        if (!IsPlaying) return;
        if (other.Name == CellType.Name(CellType.Target)) Win();
        else if (other.Name == CellType.Name(CellType.Wall) && Player.IsMovingProgrammatically) HandleCue(MazeCue.WallHit);
    }

    void HandleArrival()
    {
        if (IsPlaying) HandleCue(MazeCue.Arrived);
    }

    void Win()
    {
        EndPlay();
        RunCoroutine(CelebrateRoutine());
    }

    /// <summary>Shows the scenery that fills the scene between mazes.</summary>
    void ShowIdleScenery()
    {
        sceneryScaling?.Stop();
        SetSceneryScale(1);
        mazeContainer.IsActive = false;
        idleScenery.IsActive = true;
    }

    void HideIdleScenery() =>
        Over(ref sceneryScaling, SceneryScalingTime, progress => SetSceneryScale(1 - progress), () => idleScenery.IsActive = false);

    void SetSceneryScale(float scale)
    {
        foreach (var child in idleScenery.Transform.Children) child.LocalScale = new(scale);
    }

    void EndPlay()
    {
        IsPlaying = false;
        steering.Reset();
        CancelTimeout();
        StopCoroutines();
    }

    void ShowHint()
    {
        RunCoroutine(hint.HintRoutine(hintTime));
        HandleCue(MazeCue.Hint);
    }

    IEnumerator<Wait> CelebrateRoutine()
    {
        HandleCue(MazeCue.Won);
        yield return Wait.Seconds(starDelay);
        ReplaceGoalWithStar();
        yield return starAnimation.FlyFromGoal(board);
        yield return Wait.Seconds(celebrationPause);
        yield return starAnimation.Grow();
        yield return Wait.Seconds(celebrationPause);
        HandleCue(MazeCue.StarShrinks);
        yield return starAnimation.Shrink();
        HideMaze();
        yield return Wait.Seconds(smokeDelay);
        ShowSelectionScreen();
    }

    void ReplaceGoalWithStar()
    {
        rewardStar.IsActive = true;
        smokeParticles.Play();
        board.RemoveTarget();
        HandleCue(MazeCue.StarFlies);
    }

    void HideMaze()
    {
        smokeParticles.Stop();
        Player.Hide();
        buttonPanel.Hide();
        rewardStar.IsActive = false;
        ShowIdleScenery();
        Over(ref sceneryScaling, SceneryScalingTime, SetSceneryScale);
    }
}
