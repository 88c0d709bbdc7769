using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;
using Quillmark.JigsawPuzzle.Graphics;

namespace Mobbi.FamilyCamping;

/// <summary>Runs the jigsaws: cuts the picture on the board into pieces, joins groups that fit, and celebrates the last join.</summary>
public sealed class JigsawPuzzlesController : CampingController<JigsawPuzzlesController>
{
    const int DefaultLevel = 9;
    const float EnlargedScale = 1.6f;

    public static readonly int[] allowedDifficulties = [4, 9, 16, 25];

    /// <summary>Square pictures, shown in turn.</summary>
    public List<Texture> textures = [];

    public EdgeMask[] outterMasks = [];
    public EdgeMask[] innerMasks = [];
    public PieceHolder holderTemplate = null!;
    public Piece pieceTemplate = null!;

    /// <summary>What the groups hang on, where they appear, where the finished one is shown, and where it leaves.⧉4</summary>
    public Transform container = null!;
    public Transform originPoint = null!;
    public Transform centerPoint = null!;
    public Transform finishPoint = null!;

    /// <summary>From where the finished picture is looked at: further back, since it has grown.</summary>
    public CameraPose finishView;

    /// <summary>Where new pieces come to lie. A smaller puzzle takes the first ones.</summary>
    public List<Transform> startPiecePoints = [];

    /// <summary>Pixels of a picture for one unit of the whole puzzle.</summary>
    public int ppuMultiplier = 250;

    public SceneObject puzzleView = null!;
    public PuzzleBoard puzzleBoard = null!;
    public JigsawHintPanel puzzleHint = null!;
    public ParticleSystem[] confettis = [];
    public ParticleSystem rainConfetti = null!;
    public ParticleSystem shinyStars = null!;
    public CollectableObject collectableObject = null!;

    readonly List<PieceHolder> holders = [];
    Texture? storedTexture;
    JigsawPuzzle? jigsawPuzzle;
    PieceHolder? lastHolder;
    Tweener? slideOut;
    string newPuzzleAudioId = AudioId.NewPuzzle;
    bool isInteracting;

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

    public static JigsawPuzzleSelectionData DifficultyLevel { get; private set; } = JigsawPuzzleSelectionData.ForLevel(DefaultLevel);

    /// <summary>The next picture; it is remembered for as long as the app runs.</summary>
    public static int TextureIndex { get; private set; }

    public PlayState playState { get; private set; }

    /// <summary>The groups on the table.</summary>
    public IReadOnlyList<PieceHolder> Holders => holders;

    /// <summary>How many pieces one corner is from another, on each axis.</summary>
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
        if (playState == PlayState.Complete) rainConfetti.Play();
        else if (playState == PlayState.None) ShowBoard();
        else
        {
            puzzleView.IsActive = true;
            puzzleHint.Show(storedTexture!);
        }
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        collectableObject.HandleTransitionAway();
        StopSparkling();
        slideOut?.Finish();
        if (puzzleBoard.IsShown) puzzleBoard.Hide(HideView);
        else if (puzzleHint.IsShown) puzzleHint.Hide(HideView);
        else HideView();

        void HideView() => puzzleView.IsActive = false;
    }

    public override void HandleTimeOut()
    {
        if (playState == PlayState.None || isInteracting) return;
        PlayAudio(AudioId.TimeoutPrompt);
        if (playState == PlayState.InProgress) holders.ForEach(static holder => holder.WobblePieces());
        else lastHolder!.Transform.PunchScale(new(.15f, .15f, 0), .4f);
    }

    public Texture GetPuzzleTexture()
    {
        var texture = textures[TextureIndex % textures.Count];
        TextureIndex = (TextureIndex + 1) % textures.Count;
        return texture;
    }

    /// <summary>A piece is picked up or put down.</summary>
    public void RegisterInteraction(bool value)
    {
        isInteracting = value;
        ResetTimeout();
    }

    public void RegisterLastHolder(PieceHolder holder)
    {
        lastHolder.OrNull()?.ResetPiecesOrder();
        lastHolder = holder;
    }

    /// <summary>Joins two groups if they lie as they belong.</summary>
    public bool TryMatchPieces(PieceHolder movingHolder, PieceHolder staticHolder)
    {
        var offset = RectOffset(movingHolder.Corner, staticHolder.Corner, movingHolder.GetAllPieces()[0].Size);
        if (!JigsawPuzzle.TryFit(BoardOf(movingHolder), BoardOf(staticHolder), offset, out _)) return false;
        PlayAudio(AudioId.PieceConnect);
        MergeHolders(movingHolder, staticHolder);
        if (holders.Count == 1) FinishJigsaw(movingHolder);
        return true;

        static JigsawBoard BoardOf(PieceHolder holder) => new([.. holder.GetAllPieces().Select(static piece => piece.JigsawPiece)]);
    }

    /// <summary>The finished puzzle has been tapped.</summary>
    public void NotifyNewGame()
    {
        if (slideOut is { IsAlive: true }) return;
        StopSparkling();
        CancelTimeout();
        PlayAudio(AudioId.JigsawSwipe);
        SubSceneSession.Of(this).Camera.ReturnToDefault(.75f);
        Tweening.Kill(lastHolder!.Transform);
        slideOut = lastHolder.Transform.MoveTo(.5f, x: finishPoint.Position.X).WhenDone(() =>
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
        int stored = Preferences.GetInt(PreferenceKeys.JigsawPuzzleDifficulty, DefaultLevel);
        DifficultyLevel = JigsawPuzzleSelectionData.ForLevel(allowedDifficulties.Contains(stored) ? stored : DefaultLevel);
        collectableObject.OnObjectTapped += ObjectTapped;
        puzzleBoard.OnDifficultySelected += HandleDifficultySelection;
        puzzleBoard.OnPuzzleSet += CreatePuzzle;
        Screen.Resized += BringBackPieces;
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= BringBackPieces;
        base.OnDestroyed();
    }

    // As soon as the camera has its new picture.
    void BringBackPieces() => After(Time.Step, () =>
    {
        if (playState != PlayState.InProgress) return;
        foreach (var holder in holders)
            if (holder.GetAllPieces() is var pieces && !pieces.Exists(static piece => piece.IsMoving)) pieces[0].ReturnIntoView();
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
        Preferences.Set(PreferenceKeys.JigsawPuzzleDifficulty, data.Level);
        Preferences.Save();
        puzzleBoard.SetBorderColorAndLevel(data);
    }

    void CreatePuzzle(Texture puzzleTexture)
    {
        if (playState != PlayState.None) return;
        storedTexture = puzzleTexture;
        playState = PlayState.InProgress;
        holders.Clear();
        ResetTimeout();
        lastHolder.OrNull()?.Object.Destroy();
        lastHolder = null;
        PlayAudio(newPuzzleAudioId);
        // A difficulty that is tapped while the board leaves is for the next puzzle.
        int side = DifficultyLevel.Side;
        jigsawPuzzle = new(puzzleTexture, new(side, side), outterMasks, innerMasks, JigsawGraphics.GraphicsSettings.SplitSprite);
        puzzleBoard.Hide(() => LayOutPieces(side));
    }

    void LayOutPieces(int side)
    {
        if (IsActiveScene) puzzleHint.Show(storedTexture!);
        var spots = startPiecePoints.GetRange(0, side * side);
        Chance.Shuffle(spots);
        foreach (var (target, cell) in spots.Zip(new GridPoint(side, side).Cells()))
        {
            var holder = holderTemplate.Object.Copy(container, originPoint.Position, isActive: true).Require<PieceHolder>();
            var piece = pieceTemplate.Object.Copy(holder.Transform, originPoint.Position, isActive: true).Require<Piece>();
            holders.Add(holder);
            piece.Object.Name = $"piece_{cell.X}_{cell.Y}";
            piece.Holder = holder;
            piece.SetCell(jigsawPuzzle!, cell, side * ppuMultiplier);
            holder.Transform.MoveTo(target.Position, .5f).Eased(Ease.OutSine);
            piece.Transform.RotateTo(new Vector3(0, 0, Chance.Range(-15, 15f)), .15f);
        }
    }

    void MergeHolders(PieceHolder movingHolder, PieceHolder staticHolder)
    {
        movingHolder.Snap(staticHolder.GetAllPieces());
        holders.Remove(staticHolder);
        staticHolder.Object.Destroy();
    }

    void FinishJigsaw(PieceHolder finished)
    {
        lastHolder = finished;
        playState = PlayState.Complete;
        foreach (var piece in finished.GetAllPieces()) piece.Fix();
        puzzleHint.SetEnabled(false);
        puzzleHint.Hide();
        collectableObject.RevealCollectableObject();
        PlayAudio(AudioId.JigsawComplete);
        PlayAudio(AudioId.Confetti);
        PlayAudio(AudioId.KidsCheer);
        foreach (var particles in confettis.Append(rainConfetti).Append(shinyStars)) particles.Play();
        ResetTimeout();
        CenterGrowPuzzle(finished.Transform, finished.GetCenter());
    }

    void CenterGrowPuzzle(Transform puzzle, Vector2 centre)
    {
        const float Seconds = 1.25f;
        var tilt = Angle.Euler(-10, 0, 0);
        puzzle.MoveTo(centerPoint.Position - Vector3.Transform((new Vector3(centre, 0) - puzzle.Position) * EnlargedScale, tilt), Seconds);
        puzzle.RotateTo(tilt, Seconds);
        puzzle.ScaleTo(EnlargedScale, Seconds);
        SubSceneSession.Of(this).Camera.MoveTo(finishView, Seconds);
    }

    void StopSparkling()
    {
        rainConfetti.Stop();
        shinyStars.Stop();
    }
}
