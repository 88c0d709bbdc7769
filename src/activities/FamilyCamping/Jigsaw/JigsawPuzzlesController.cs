using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Controller of the jigsaw sub-scene. Cuts a picture into pieces, joins matching groups of pieces, and celebrates the completed puzzle.
/// </summary>
public sealed class JigsawPuzzlesController : CampingController<JigsawPuzzlesController>
{
    public static readonly int[] allowedDifficulties = [4, 9, 16, 25];

    /// <summary>Square pictures for the jigsaw puzzles, in order of use.</summary>
    public List<Texture> textures = [];

    /// <summary>Possible outlines for the tabs of the puzzle pieces.</summary>
    public EdgeMask[] outterMasks = [];

    /// <summary>Possible outlines for the blanks of the puzzle pieces.</summary>
    public EdgeMask[] innerMasks = [];

    public PieceHolder holderTemplate = null!;
    public Piece pieceTemplate = null!;

    /// <summary>Parent of all groups of puzzle pieces.</summary>
    public Transform container = null!;

    /// <summary>Spawn position of a new puzzle's pieces, above the screen, where the board has gone.</summary>
    public Transform originPoint = null!;

    /// <summary>Target position for the centre of the completed puzzle.</summary>
    public Transform centerPoint = null!;

    /// <summary>Off-screen exit position of the completed puzzle, on the left.</summary>
    public Transform finishPoint = null!;

    /// <summary>Camera pose for the completed puzzle, farther away than usual because the puzzle is enlarged.</summary>
    public CameraPose finishView;

    /// <summary>Target positions for scattering the pieces of a new puzzle. A puzzle with fewer pieces uses only the first ones.</summary>
    public List<Transform> startPiecePoints = [];

    /// <summary>Resolution of the picture, in pixels per unit.</summary>
    public int ppuMultiplier = 250;

    public SceneObject puzzleView = null!;
    public PuzzleBoard puzzleBoard = null!;
    public JigsawHintPanel puzzleHint = null!;
    public ParticleSystem[] confettis = [];
    public ParticleSystem rainConfetti = null!;
    public ParticleSystem shinyStars = null!;
    public CollectableObject collectableObject = null!;

    readonly PuzzleTable table = new();
    readonly PuzzleCelebration celebration;
    Texture? storedTexture;
    Tweener? slideOut;
    string newPuzzleAudioId = AudioId.NewPuzzle;
    bool isInteracting;

    public JigsawPuzzlesController() => celebration = new(this);

    public enum PlayState { None, InProgress, Complete }

    public static class AudioId
    {
        public const string HintPanelOpened = "JigsawSolutionOpen";
        public const string HintPanelClosed = "JigsawSolutionClose";
        public const string Confetti = "JigsawConfetti";
        public const string KidsCheer = "JigsawKidsCheer";
        public const string DifficultySelect_01 = "JigsawDiffSelect_01";
        public const string DifficultySelect_02 = "JigsawDiffSelect_02";
        public const string DifficultySelect_03 = "JigsawDiffSelect_03";
        public const string DifficultySelect_04 = "JigsawDiffSelect_04";
        public const string JigsawComplete = "JigsawComplete";
        public const string PieceConnect = "JigsawPieceConnect";
        public const string NewPuzzle = "JigsawNew";
        public const string UpdatePuzzle = "JigsawUpdate";
        public const string JigsawSwipe = "JigsawSwipe";
        public const string StarTap = "JigsawStarTap";
        public const string TimeoutPrompt = "JigsawPrompt";
    }

    static JigsawPuzzlesController() => World.Ended += static () => TextureIndex = 0;

    public static JigsawPuzzleSelectionData DifficultyLevel { get; private set; } =
        JigsawPuzzleSelectionData.ForLevel(JigsawPuzzleSelectionData.DefaultLevel);

    /// <summary>Index of the next puzzle's picture. Persists until the app is closed, even if the player leaves the play set.</summary>
    public static int TextureIndex { get; private set; }

    public PlayState playState { get; private set; }

    /// <summary>All groups of joined puzzle pieces.</summary>
    public IReadOnlyList<PieceHolder> Holders => table.Holders;

    /// <summary>Returns the offset from the static group of puzzle pieces to the moved group, in cells.</summary>
    /// <param name="moveCorner">Centre of the lower left cell of the moved group.</param>
    /// <param name="staticCorner">Centre of the lower left cell of the static group.</param>
    /// <param name="pieceSize">Width of a cell, in units.</param>
    public static GridPoint RectOffset(Vector2 moveCorner, Vector2 staticCorner, float pieceSize)
    {
        var cells = (moveCorner - staticCorner) / pieceSize;
        return new(cells.X.Rounded(), cells.Y.Rounded());
    }

    public bool IsGameCompleted() => playState == PlayState.Complete;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        collectableObject.HandleTransitionIn();
        if (playState == PlayState.None) ShowBoard();
        else if (playState == PlayState.InProgress) ResumePuzzle();
        else rainConfetti.Play();
    }

    void ResumePuzzle()
    {
        puzzleView.IsActive = true;
        puzzleHint.Show(storedTexture!);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        collectableObject.HandleTransitionAway();
        StopSparkling();
        slideOut?.CompleteNow();
        if (puzzleBoard.IsShown) puzzleBoard.Hide(HideView);
        else if (puzzleHint.IsShown) puzzleHint.Hide(HideView);
        else HideView();

        void HideView() => puzzleView.IsActive = false;
    }

    public override void HandleTimeOut()
    {
        if (playState == PlayState.None || isInteracting) return;
        PlayAudio(AudioId.TimeoutPrompt);
        if (playState == PlayState.InProgress) table.WobblePieces();
        else table.LastHolder!.Transform.PunchScale(new(.15f, .15f, 0), seconds: .4f);
    }

    /// <inheritdoc cref="TakeNextTexture"/>
    public Texture GetPuzzleTexture() => TakeNextTexture();

    /// <summary>Returns the picture for the next jigsaw puzzle, and advances to the one after it.</summary>
    internal Texture TakeNextTexture()
    {
        var texture = textures[TextureIndex % textures.Count];
        TextureIndex = (TextureIndex + 1) % textures.Count;
        return texture;
    }

    /// <summary>
    /// Stores whether the player is holding a puzzle piece, and restarts the idle timer. Called when a piece is picked up or put down.
    /// </summary>
    public void RegisterInteraction(bool value)
    {
        isInteracting = value;
        ResetTimeout();
    }

    /// <summary>Stores the group of pieces that the player has just put down, which stays on top of the others.</summary>
    public void RegisterLastHolder(PieceHolder holder) => table.PutOnTop(holder);

    /// <summary>
    /// Joins two groups of puzzle pieces if they fit together at their current positions. Returns whether they were joined.
    /// </summary>
    public bool TryMatchPieces(PieceHolder movingHolder, PieceHolder staticHolder)
    {
        var offset = RectOffset(movingHolder.Corner, staticHolder.Corner, movingHolder.PieceSize);
        if (!JigsawPuzzle.TryFit(movingHolder.CreateBoard(), staticHolder.CreateBoard(), offset, out _)) return false;
        PlayAudio(AudioId.PieceConnect);
        bool isComplete = table.MergeHolders(movingHolder, staticHolder);
        if (isComplete) FinishJigsaw(movingHolder);
        return true;
    }

    /// <summary>Removes the completed puzzle and shows the next picture. Called when the player taps the completed puzzle.</summary>
    public void NotifyNewGame()
    {
        if (slideOut is { IsAlive: true }) return;
        StopSparkling();
        CancelTimeout();
        PlayAudio(AudioId.JigsawSwipe);
        SubSceneSession.FindFor(this).Camera.ReturnToDefault(seconds: .75f);
        var puzzle = table.LastHolder!.Transform;
        Tweening.Kill(puzzle);
        slideOut = puzzle.MoveTo(.5f, x: finishPoint.Position.X).WhenDone(() =>
        {
            playState = PlayState.None;
            newPuzzleAudioId = AudioId.UpdatePuzzle;
            ShowBoard();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        puzzleView.IsActive = false;
        DifficultyLevel = JigsawPuzzleSelectionData.Load();
        collectableObject.OnObjectTapped += ObjectTapped;
        puzzleBoard.OnDifficultySelected += HandleDifficultySelection;
        puzzleBoard.OnPuzzleSet += CreatePuzzle;
        Screen.Resized += ReturnPiecesIntoView;
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= ReturnPiecesIntoView;
        base.OnDestroyed();
    }

    // Moves puzzle pieces back into view, after the camera has adapted to the new screen size.
    void ReturnPiecesIntoView() => After(Time.FrameSeconds, () =>
    {
        if (playState == PlayState.InProgress) table.ReturnIntoView();
    });

    void ObjectTapped() => PlayAudio(AudioId.StarTap);

    void ShowBoard()
    {
        puzzleView.IsActive = true;
        puzzleBoard.SetBorderColorAndLevel(DifficultyLevel);
        puzzleBoard.Show();
    }

    void HandleDifficultySelection(JigsawPuzzleSelectionData data)
    {
        DifficultyLevel = data;
        data.Save();
        puzzleBoard.SetBorderColorAndLevel(data);
    }

    void CreatePuzzle(Texture puzzleTexture)
    {
        if (playState != PlayState.None) return;
        storedTexture = puzzleTexture;
        playState = PlayState.InProgress;
        table.Clear();
        ResetTimeout();
        PlayAudio(newPuzzleAudioId);
        // Store the current difficulty, because the player can already select the one for the next puzzle while the board leaves.
        int side = DifficultyLevel.Side;
        PieceFactory factory = new(this, puzzleTexture, side);
        puzzleBoard.Hide(() =>
        {
            if (IsActiveScene) puzzleHint.Show(puzzleTexture);
            table.Add(factory.CreatePieces());
        });
    }

    void FinishJigsaw(PieceHolder finished)
    {
        playState = PlayState.Complete;
        celebration.Start(finished);
    }

    void StopSparkling()
    {
        rainConfetti.Stop();
        shinyStars.Stop();
    }
}
