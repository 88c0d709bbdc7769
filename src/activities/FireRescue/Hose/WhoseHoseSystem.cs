using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>
/// Component for the board of the hose puzzle, on which the player lays a hose from the start brick to an end brick. A drag extends the
/// hose from brick to brick, or shortens it when the finger moves back. A tap extends the hose automatically towards the tapped brick.
/// </summary>
sealed class WhoseHoseSystem : Component
{
    public const int Size = 7;
    public const int MaxObstacles = 6;

    /// <summary>Number of bricks by which the demonstration for new players extends the hose to the right.</summary>
    public const int DemonstrationLength = 2;

    /// <summary>Physics layer of the bricks on the hose board.</summary>
    public const int BrickLayer = 21;

    const string DragLoop = "sfx_fr_hose_water_drag_ui_loop";

    const float hoseRetractionDelay = .025f;
    const float revealDelay = .15f;

    /// <summary>Types of animals that sleep on the hose board, in the order in which they appear.</summary>
    public SleepingAnimal[] sleepers = [];

    /// <summary>All bricks of the hose board, row by row from the top left corner.</summary>
    public List<WhoseHoseBrick> brickGrid = [];

    public WhoseHoseBrick startBrick = null!;
    public WhoseHoseBrick[] endBricks = [];

    readonly List<WhoseHoseBrick> selectedBricks = [];
    MobbiTouchInput touchInput = null!;
    WhoseHoseBrick? currentBrick;
    Coroutine? creeping;
    Coroutine? rollingUp;
    State state;

    /// <summary>Raised when the player has led the hose to an outlet. The argument is the last brick.</summary>
    public event Action<WhoseHoseBrick>? OnComplete;

    enum DragType { Invalid, FirstSelection, Regular, BackTracking }

    enum State { None, Dragging }

    /// <summary>Whether the current level of the hose puzzle is complete. Also true before the first level.</summary>
    public bool IsComplete { get; private set; } = true;

    /// <summary>Bricks that the hose covers, starting with the start brick.</summary>
    public IReadOnlyList<WhoseHoseBrick> Hose => selectedBricks;

    WhoseHoseBrick? Last => selectedBricks.Count > 0 ? selectedBricks[^1] : null;

    static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public static int GetNumObstaclesForLevel(int level) => Math.Clamp(level, 0, MaxObstacles);

    /// <summary>Removes the hose, and places the sleeping animals of a level on the board.</summary>
    public void StartNewLevel(int level, bool setInteractive) =>
        RetractHose(setInteractive, () => PlaceObstacles(GetNumObstaclesForLevel(level)));

    /// <summary>Removes the hose from the board, so that the player can try the same level again.</summary>
    public void Clear(bool setInteractive) => RetractHose(setInteractive);

    public void SetInteractive(bool value) => touchInput.SetInteractive(value);

    /// <summary>Stops the automatic extension of the hose.</summary>
    public void StopExtendingHose()
    {
        creeping?.Stop();
        Sound.RaiseEvent(WhoseHoseSceneController.AudioId.DragLoopEnd, Transform);
    }

    /// <summary>Highlights the bricks of the board where the hose can continue, as a hint.</summary>
    public void Signal()
    {
        if (IsComplete) return;
        if (Last is not { } last)
        {
            startBrick.Signal();
            return;
        }
        foreach (var (x, y) in ((int, int)[])[(-1, 0), (1, 0), (0, -1), (0, 1)])
        {
            var neighbour = GetBrickFromGrid(last.GridPosition.X + x, last.GridPosition.Y + y);
            if (neighbour is null || neighbour.IsObstacle || selectedBricks.Contains(neighbour)) continue;
            neighbour.Signal();
        }
    }

    public void StopSignalling()
    {
        foreach (var brick in brickGrid) brick.StopSignalling();
    }

    /// <summary>Wakes all sleeping animals on the hose board for the given number of seconds.</summary>
    public void WakeAll(float seconds)
    {
        foreach (var brick in brickGrid)
            if (brick.IsObstacle) brick.WakeFor(seconds);
    }

    /// <summary>Makes the hose swell brick by brick, as if surges of water passed through.</summary>
    public IEnumerator<Wait> AnimatePumping(float seconds)
    {
        const float SecondsPerBrick = .06f;
        double endTime = Time.Now + seconds;
        while (Time.Now < endTime)
        {
            for (int i = 0; i < selectedBricks.Count; i++)
            {
                selectedBricks[i].AnimateSwell();
                yield return Wait.Seconds(SecondsPerBrick);
            }
        }
    }

    /// <summary>Demonstrates the hose puzzle to a new player: the hose extends automatically to the right.</summary>
    public void OnBoard()
    {
        var target = GetBrickFromGrid(startBrick.GridPosition.X + DemonstrationLength, startBrick.GridPosition.Y);
        if (target is not null) ExtendHoseTo(target);
    }

    public WhoseHoseBrick? GetBrickFromGrid(int x, int y)
    {
        if (x is < 0 or >= Size || y is < 0 or >= Size) return null;
        int index = x + y * Size;
        return index < brickGrid.Count ? brickGrid[index] : null;
    }

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += HandleTouch;
        for (int i = 0; i < brickGrid.Count; i++) brickGrid[i].SetGridPosition(i % Size, i / Size);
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
        state = State.None;
        creeping?.Stop();
        if (GetBrickUnderFinger(pointer) is not { } brick) return;
        if (!CanStartDragAt(brick))
        {
            Signal();
            return;
        }
        currentBrick = brick;
        UpdateSelection(Last, brick);
        state = State.Dragging;
        PlayDragLoop();
    }

    // Returns whether a drag can start at a brick: at the end of the hose or beside it, or at the start brick if there is no hose yet.
    bool CanStartDragAt(WhoseHoseBrick brick)
    {
        if (Last is not { } last) return brick == startBrick;
        return brick == last || brick.IsAdjacentTo(last);
    }

    void HandleDragUpdate(PointerEvent pointer)
    {
        if (state != State.Dragging || GetBrickUnderFinger(pointer) is not { } brick) return;
        if (brick.IsObstacle && brick != currentBrick) brick.WakeBriefly();
        UpdateSelection(currentBrick, brick);
        currentBrick = brick;
    }

    void HandleDragEnd()
    {
        Game.ResetTimeout();
        state = State.None;
        Game.PlayAudio(WhoseHoseSceneController.AudioId.DragLoopEnd);
        CheckForLastBrick();
    }

    void UpdateSelection(WhoseHoseBrick? previous, WhoseHoseBrick current)
    {
        switch (GetDragType(previous, current))
        {
            case DragType.BackTracking:
                Unselect(previous!);
                break;

            case DragType.Regular:
                Join(Last!, current);
                Select(current);
                break;

            case DragType.FirstSelection:
                current.UpdateEntered(Left);
                Select(current);
                break;
        }
    }

    DragType GetDragType(WhoseHoseBrick? previous, WhoseHoseBrick current)
    {
        if (previous is null) return DragType.FirstSelection;
        bool isBackTracking = selectedBricks.Count > 1 && previous == Last && current == selectedBricks[^2];
        if (isBackTracking) return DragType.BackTracking;
        if (previous == current || current.IsObstacle || selectedBricks.Contains(current)) return DragType.Invalid;
        bool isConnected = Last is not { } last || current.IsAdjacentTo(last);
        return isConnected ? DragType.Regular : DragType.Invalid;
    }

    void Select(WhoseHoseBrick brick)
    {
        Game.PlayBrickClick();
        selectedBricks.Add(brick);
        StopSignalling();
    }

    void Unselect(WhoseHoseBrick brick)
    {
        selectedBricks.Remove(brick);
        StopSignalling();
        brick.SetUnselected();
        Game.PlayBrickUnclick();
    }

    static void Join(WhoseHoseBrick last, WhoseHoseBrick next)
    {
        var (exit, entrance) = GetConnectedSides(last.GridPosition, next.GridPosition);
        next.UpdateEntered(entrance);
        last.UpdatedExited(exit);
    }

    static (WhoseHoseDirection Exit, WhoseHoseDirection Entrance) GetConnectedSides((int X, int Y) from, (int X, int Y) to)
    {
        if (from.X < to.X) return (Right, Left);
        if (to.X < from.X) return (Left, Right);
        return from.Y < to.Y ? (Bottom, Top) : (Top, Bottom);
    }

    void CheckForLastBrick()
    {
        if (IsComplete || Last is not { } last || !endBricks.Contains(last)) return;
        last.UpdatedExited(last.endDirection);
        IsComplete = true;
        OnComplete?.Invoke(last);
    }

    void ExtendHoseTo(WhoseHoseBrick target) => Restart(ref creeping, AnimateBrickPath(Last ?? startBrick, target, Last));

    /// <summary>
    /// Extends the hose brick by brick along the row and then along the column of the target, until it reaches an obstacle.
    /// </summary>
    IEnumerator<Wait> AnimateBrickPath(WhoseHoseBrick start, WhoseHoseBrick target, WhoseHoseBrick? previous)
    {
        PlayDragLoop();
        var (targetX, targetY) = target.GridPosition;
        var row = GetFreeBricks(start.GridPosition, (targetX, start.GridPosition.Y));
        foreach (var delay in ExtendAlong(row, previous)) yield return delay;
        if (Last is { } corner && corner.GridPosition.X == targetX && corner.GridPosition.Y != targetY)
        {
            int nextY = corner.GridPosition.Y + Math.Sign(targetY - corner.GridPosition.Y);
            var column = GetFreeBricks((targetX, nextY), (targetX, targetY));
            foreach (var delay in ExtendAlong(column, corner)) yield return delay;
        }
        Sound.RaiseEvent(WhoseHoseSceneController.AudioId.DragLoopEnd, Transform);
        if (Last == target) CheckForLastBrick();
    }

    // Extends the hose over a row of bricks, one at a time. Returns the delay after each brick.
    IEnumerable<Wait> ExtendAlong(IEnumerable<WhoseHoseBrick> bricks, WhoseHoseBrick? previous)
    {
        foreach (var brick in bricks)
        {
            UpdateSelection(previous, brick);
            previous = brick;
            yield return Wait.Seconds(revealDelay);
        }
    }

    // Returns the bricks between two positions in the same row or column, including both ends, up to the first obstacle.
    IEnumerable<WhoseHoseBrick> GetFreeBricks((int X, int Y) from, (int X, int Y) to)
    {
        int stepX = Math.Sign(to.X - from.X);
        int stepY = Math.Sign(to.Y - from.Y);
        int distance = Math.Abs(to.X - from.X) + Math.Abs(to.Y - from.Y);
        for (int i = 0; i <= distance; i++)
        {
            if (GetBrickFromGrid(from.X + i * stepX, from.Y + i * stepY) is not { IsObstacle: false } brick) yield break;
            yield return brick;
        }
    }

    void RetractHose(bool setInteractive, Action? prepareBoard = null)
    {
        StopSignalling();
        creeping?.Stop();
        Restart(ref rollingUp, ResetHose(() =>
        {
            prepareBoard?.Invoke();
            selectedBricks.Clear();
            SetInteractive(setInteractive);
            IsComplete = false;
        }));
    }

    IEnumerator<Wait> ResetHose(Action onComplete)
    {
        for (int i = selectedBricks.Count - 1; i >= 0; i--)
        {
            selectedBricks[i].ResetBrick();
            yield return Wait.Seconds(hoseRetractionDelay);
        }
        onComplete();
    }

    void PlaceObstacles(int count)
    {
        foreach (var brick in brickGrid) brick.ResetBrick();
        var obstacles = ChooseObstacles(count);
        for (int i = 0; i < obstacles.Count; i++) obstacles[i].SetAsObstacle(sleepers[i % sleepers.Length]);
    }

    /// <summary>Selects random bricks of the hose board for the sleeping animals. The hose can still reach every end brick.</summary>
    List<WhoseHoseBrick> ChooseObstacles(int count)
    {
        List<WhoseHoseBrick> obstacles = [];
        List<WhoseHoseBrick> candidates = [.. brickGrid.Where(static brick => brick.canBeObstacle)];
        while (obstacles.Count < count && candidates.Count > 0)
        {
            int index = GameRandom.Range(0, candidates.Count);
            obstacles.Add(candidates[index]);
            candidates.RemoveAt(index);
            if (!AreEndsReachable(obstacles)) obstacles.RemoveAt(obstacles.Count - 1);
        }
        return obstacles;
    }

    bool AreEndsReachable(List<WhoseHoseBrick> obstacles)
    {
        HashSet<WhoseHoseBrick> reached = [startBrick];
        Queue<WhoseHoseBrick> queue = new(reached);
        while (queue.TryDequeue(out var brick))
        {
            // The search does not continue from an end brick, because the hose would be complete there.
            if (endBricks.Contains(brick)) continue;
            foreach (var next in brickGrid)
            {
                bool isFree = next.IsAdjacentTo(brick) && !obstacles.Contains(next);
                if (isFree && reached.Add(next)) queue.Enqueue(next);
            }
        }
        return endBricks.All(reached.Contains);
    }

    void PlayDragLoop()
    {
        if (!Sound.IsPlaying(DragLoop)) Game.PlayAudio(WhoseHoseSceneController.AudioId.DragLoopBegin);
    }
}
