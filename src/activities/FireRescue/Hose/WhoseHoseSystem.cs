namespace Mobbi.FireRescue;

/// <summary>
/// Board of the hose puzzle, on which the player lays a hose from the start brick to an end brick. Dragging extends the hose brick by
/// brick, or shortens it when backtracking. A tap extends it automatically towards the tapped brick.
/// </summary>
sealed class WhoseHoseSystem : Component
{
    public const int MaxObstacles = 6;

    /// <summary>Number of bricks that the hose extends to the right in the demonstration for new players.</summary>
    public const int DemonstrationLength = 2;

    /// <summary>Physics layer of the hose board's bricks.</summary>
    public const int BrickLayer = 21;

    const string DragLoop = "sfx_fr_hose_water_drag_ui_loop";

    const float hoseRetractionDelay = .025f;

    /// <summary>Types of sleeping animals, in order of appearance.</summary>
    public SleepingAnimal[] sleepingAnimals = [];

    /// <summary>All bricks of the hose board in row-major order, from the top left.</summary>
    public List<WhoseHoseBrick> brickGrid = [];

    public WhoseHoseBrick startBrick = null!;
    public WhoseHoseBrick[] endBricks = [];

    readonly HosePath hose = new();
    BrickGrid grid = null!;
    HoseExtender extender = null!;
    MobbiTouchInput touchInput = null!;
    Coroutine? extending;
    Coroutine? retracting;

    // Brick under the finger during a drag that moves the hose, otherwise null.
    WhoseHoseBrick? currentBrick;

    /// <summary>Raised when the hose reaches an outlet. The argument is the last brick of the hose.</summary>
    public event Action<WhoseHoseBrick>? OnComplete;

    /// <summary>Whether the hose has reached an outlet. Also true before the first level.</summary>
    public bool IsComplete { get; private set; } = true;

    /// <summary>Bricks covered by the hose, from the start brick to the end of the hose.</summary>
    public IReadOnlyList<WhoseHoseBrick> Hose => hose.Bricks;

    static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public static int GetNumObstaclesForLevel(int level) => Math.Clamp(level, 0, MaxObstacles);

    /// <summary>Clears the hose from the board, and places the sleeping animals for a level.</summary>
    public void StartNewLevel(int level, bool setInteractive) =>
        RetractHose(setInteractive, () => PlaceObstacles(GetNumObstaclesForLevel(level)));

    /// <summary>Clears the hose from the board so that the player can retry the level.</summary>
    public void Clear(bool setInteractive) => RetractHose(setInteractive);

    public void SetInteractive(bool value) => touchInput.SetInteractive(value);

    /// <summary>Stops extending the hose automatically.</summary>
    public void StopExtendingHose()
    {
        extending?.Stop();
        StopDragLoop();
    }

    /// <summary>Hints where the hose can start or continue by making the bricks there sparkle.</summary>
    public void Signal()
    {
        if (IsComplete) return;
        if (hose.Last is not { } last)
        {
            startBrick.Signal();
            return;
        }
        foreach (var neighbour in grid.GetNeighbours(last))
            if (!neighbour.IsObstacle && !Hose.Contains(neighbour)) neighbour.Signal();
    }

    public void StopSignalling()
    {
        foreach (var brick in brickGrid) brick.StopSignalling();
    }

    /// <summary>Wakes all sleeping animals on the hose board for a number of seconds.</summary>
    public void WakeAllAnimals(float seconds)
    {
        foreach (var brick in brickGrid)
            if (brick.IsObstacle) brick.WakeFor(seconds);
    }

    /// <summary>Coroutine that makes the hose bulge brick by brick, like water being pumped through.</summary>
    public IEnumerator<Wait> AnimatePumping(float seconds)
    {
        const float SecondsPerBrick = .06f;
        double endTime = Time.Now + seconds;
        while (Time.Now < endTime && Hose.Count > 0)
        {
            for (int i = 0; i < Hose.Count; i++)
            {
                Hose[i].AnimateSwell();
                yield return Wait.Seconds(SecondsPerBrick);
            }
        }
    }

    /// <summary>Shows a new player how the hose puzzle works by automatically extending the hose to the right.</summary>
    public void OnBoard()
    {
        var (x, y) = startBrick.GridPosition;
        if (GetBrickFromGrid(x + DemonstrationLength, y) is { } target) ExtendHoseTo(target);
    }

    public WhoseHoseBrick? GetBrickFromGrid(int x, int y) => grid.Find(x, y);

    protected override void OnCreated()
    {
        grid = new(brickGrid);
        extender = new(grid, hose, UpdateSelection);
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += HandleTouch;
        for (int i = 0; i < brickGrid.Count; i++) brickGrid[i].SetGridPosition(i % BrickGrid.Size, i / BrickGrid.Size);
    }

    protected override void OnStarted()
    {
        foreach (var brick in brickGrid) brick.ResetBrick();
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    static WhoseHoseBrick? GetBrickUnderFinger(PointerEvent pointer)
    {
        if (Camera.Main is not { } camera) return null;
        var hit = Toybox.Physics.RayCast(camera.RayThrough(pointer.Position), maxDistance: 100, 1u << BrickLayer);
        return hit?.Object.GetInParents<WhoseHoseBrick>();
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap: HandleTap(pointer!); break;
            case MobbiTouchInputType.DragBegin: HandleDragBegin(pointer!); break;
            case MobbiTouchInputType.DragUpdate: HandleDragUpdate(pointer!); break;
            case MobbiTouchInputType.DragEnd: HandleDragEnd(); break;
        }
    }

    void HandleTap(PointerEvent pointer)
    {
        Game.ResetTimeout();
        if (GetBrickUnderFinger(pointer) is not { } brick) return;
        if (brick.IsObstacle) brick.WakeBriefly();
        ExtendHoseTo(brick);
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        currentBrick = null;
        extending?.Stop();
        if (GetBrickUnderFinger(pointer) is not { } brick) return;
        if (!CanStartDragAt(brick))
        {
            Signal();
            return;
        }
        UpdateSelection(hose.Last, brick);
        currentBrick = brick;
        PlayDragLoop();
    }

    // Returns whether a drag can start at a brick: at the end of the hose or beside it, or at the start brick if there is no hose yet.
    bool CanStartDragAt(WhoseHoseBrick brick)
    {
        if (hose.Last is not { } last) return brick == startBrick;
        return brick == last || brick.IsAdjacentTo(last);
    }

    void HandleDragUpdate(PointerEvent pointer)
    {
        if (currentBrick is null || GetBrickUnderFinger(pointer) is not { } brick) return;
        if (brick.IsObstacle && brick != currentBrick) brick.WakeBriefly();
        UpdateSelection(currentBrick, brick);
        currentBrick = brick;
    }

    void HandleDragEnd()
    {
        Game.ResetTimeout();
        currentBrick = null;
        Game.PlayAudio(WhoseHoseSceneController.AudioId.DragLoopEnd);
        CheckForLastBrick();
    }

    void UpdateSelection(WhoseHoseBrick? previous, WhoseHoseBrick current)
    {
        var type = hose.ApplyDrag(previous, current);
        if (type == HosePath.DragType.Invalid) return;
        StopSignalling();
        if (type == HosePath.DragType.BackTracking) Game.PlayBrickUnclick();
        else Game.PlayBrickClick();
    }

    void CheckForLastBrick()
    {
        if (!IsComplete && hose.Last is { } last && endBricks.Contains(last)) CompleteHose(last);
    }

    void CompleteHose(WhoseHoseBrick last)
    {
        last.UpdatedExited(last.endDirection);
        IsComplete = true;
        OnComplete?.Invoke(last);
    }

    void ExtendHoseTo(WhoseHoseBrick target) => Restart(ref extending, AnimateBrickPath(target));

    IEnumerator<Wait> AnimateBrickPath(WhoseHoseBrick target)
    {
        PlayDragLoop();
        foreach (var delay in extender.ExtendTo(target, start: hose.Last ?? startBrick)) yield return delay;
        StopDragLoop();
        if (hose.Last == target) CheckForLastBrick();
    }

    void RetractHose(bool setInteractive, Action? prepareBoard = null)
    {
        StopSignalling();
        extending?.Stop();
        Restart(ref retracting, ResetHose(() =>
        {
            prepareBoard?.Invoke();
            hose.Clear();
            SetInteractive(setInteractive);
            IsComplete = false;
        }));
    }

    IEnumerator<Wait> ResetHose(Action onComplete)
    {
        for (int i = Hose.Count - 1; i >= 0; i--)
        {
            Hose[i].ResetBrick();
            yield return Wait.Seconds(hoseRetractionDelay);
        }
        onComplete();
    }

    void PlaceObstacles(int count)
    {
        foreach (var brick in brickGrid) brick.ResetBrick();
        var obstacles = new ObstaclePicker(brickGrid, startBrick, endBricks).Choose(count);
        for (int i = 0; i < obstacles.Count; i++) obstacles[i].SetAsObstacle(sleepingAnimals[i % sleepingAnimals.Length]);
    }

    void StopDragLoop() => Sound.RaiseEvent(WhoseHoseSceneController.AudioId.DragLoopEnd, Transform);

    void PlayDragLoop()
    {
        if (!Sound.IsPlaying(DragLoop)) Game.PlayAudio(WhoseHoseSceneController.AudioId.DragLoopBegin);
    }
}
