using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>
/// The board on which a hose is laid, from the start brick to one of the end bricks. A finger draws it from brick to brick and takes it up
/// again on the way back; a tap lets it creep toward a brick by itself.
/// </summary>
sealed class WhoseHoseSystem : Component
{
    public const int Size = 7;
    public const int MaxObstacles = 6;

    /// <summary>Where fingers look for bricks.</summary>
    public const int BrickLayer = 21;

    const string DragLoop = "sfx_fr_hose_water_drag_ui_loop";

    const float hoseRetractionDelay = .025f;
    const float revealDelay = .15f;

    /// <summary>Who may be in the way, in the order in which they come.</summary>
    public Sleeper[] sleepers = [];

    /// <summary>Row by row, from the top left.</summary>
    public List<WhoseHoseBrick> brickGrid = [];

    public WhoseHoseBrick startBrick = null!;
    public WhoseHoseBrick[] endBricks = [];

    readonly List<WhoseHoseBrick> selectedBricks = [];
    MobbiTouchInput touchInput = null!;
    WhoseHoseBrick? currentBrick;
    Coroutine? revealing;
    Coroutine? rollingUp;
    State state;

    /// <summary>The hose ends on an end brick, and nobody moves it any more.</summary>
    public event Action<WhoseHoseBrick>? OnComplete;

    enum DragType { Invalid, FirstSelection, Regular, BackTracking }

    enum State { None, Dragging }

    /// <summary>No level is being played: the last one is won or lost, or the first one is still to come.</summary>
    public bool IsComplete { get; private set; } = true;

    /// <summary>The bricks under the hose, from the start on.</summary>
    public IReadOnlyList<WhoseHoseBrick> Hose => selectedBricks;

    WhoseHoseBrick? Last => selectedBricks.Count > 0 ? selectedBricks[^1] : null;

    static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public static int GetNumObstaclesForLevel(int level) => Math.Clamp(level, 0, MaxObstacles);

    /// <summary>Rolls up the hose and puts other things in its way.</summary>
    public void StartNewLevel(int level, bool setInteractive) => Begin(setInteractive, () =>
    {
        foreach (var brick in brickGrid) brick.ResetBrick();
        foreach (var (i, brick) in ChooseObstacles(GetNumObstaclesForLevel(level)).Index())
            brick.SetAsObstacle(sleepers[i % sleepers.Length]);
    });

    /// <summary>Rolls up the hose for another try at the same level.</summary>
    public void Clear(bool setInteractive) => Begin(setInteractive, static () => { });

    public void SetInteractive(bool value) => touchInput.SetInteractive(value);

    /// <summary>The hose stays where it has crept to.</summary>
    public void StopCreeping()
    {
        revealing?.Stop();
        Sound.Fire(WhoseHoseSceneController.AudioId.DragLoopEnd, Transform);
    }

    /// <summary>Flashes where the hose can go on.</summary>
    public void Signal()
    {
        if (IsComplete) return;
        if (Last is not { } last)
        {
            startBrick.Signal();
            return;
        }
        foreach (var (x, y) in ((int, int)[])[(-1, 0), (1, 0), (0, -1), (0, 1)])
            if (GetBrickFromGrid(last.GridPosition.X + x, last.GridPosition.Y + y) is { IsObstacle: false } next
                && !selectedBricks.Contains(next))
                next.Signal();
    }

    public void StopSignalling()
    {
        foreach (var brick in brickGrid) brick.StopSignalling();
    }

    /// <summary>Nobody sleeps through a feast.</summary>
    public void WakeAll(float seconds)
    {
        foreach (var brick in brickGrid)
            if (brick.IsObstacle) brick.Wake(seconds);
    }

    /// <summary>The water runs through the hose in lumps.</summary>
    public IEnumerator<Wait> Pump(float seconds)
    {
        const float FromBrickToBrick = .06f;
        for (double end = Time.Now + seconds; Time.Now < end;)
            for (int i = 0; i < selectedBricks.Count; i++)
            {
                selectedBricks[i].Swell();
                yield return Wait.Seconds(FromBrickToBrick);
            }
    }

    /// <summary>Shows how it goes: the hose creeps two bricks to the right by itself.</summary>
    public void OnBoard()
    {
        if (GetBrickFromGrid(startBrick.GridPosition.X + 2, startBrick.GridPosition.Y) is { } goal) CreepTo(goal);
    }

    public WhoseHoseBrick? GetBrickFromGrid(int x, int y) =>
        x is >= 0 and < Size && y is >= 0 and < Size && x + y * Size < brickGrid.Count ? brickGrid[x + y * Size] : null;

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnPlainTouch += HandleTouch;
        for (int i = 0; i < brickGrid.Count; i++) brickGrid[i].SetGridPosition(i % Size, i / Size);
    }

    protected override void OnStarted()
    {
        foreach (var brick in brickGrid) brick.ResetBrick();
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    static WhoseHoseBrick? GetBrickUnderFinger(PointerEvent pointer) =>
        Camera.Main is { } camera && Toybox.Physics.RayCast(camera.RayThrough(pointer.Position), 100, 1u << BrickLayer) is { } hit
            ? hit.Object.GetAbove<WhoseHoseBrick>() : null;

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
        if (brick.IsObstacle) brick.Nudge();
        CreepTo(brick);
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        currentBrick = null;
        state = State.None;
        revealing?.Stop();
        if (GetBrickUnderFinger(pointer) is not { } brick) return;
        if (Last is { } last ? brick != last && !brick.IsAdjacentTo(last) : brick != startBrick)
        {
            Signal();
            return;
        }
        currentBrick = brick;
        UpdateSelection(Last, brick);
        state = State.Dragging;
        PlayDragLoop();
    }

    void HandleDragUpdate(PointerEvent pointer)
    {
        if (state != State.Dragging || GetBrickUnderFinger(pointer) is not { } brick) return;
        if (brick.IsObstacle && brick != currentBrick) brick.Nudge();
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
                selectedBricks.Remove(previous!);
                StopSignalling();
                previous!.SetUnselected();
                Game.PlayBrickUnclick();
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
        if (selectedBricks.Count > 1 && previous == Last && current == selectedBricks[^2]) return DragType.BackTracking;
        return previous == current || current.IsObstacle || Last is { } last && !current.IsAdjacentTo(last)
            || selectedBricks.Contains(current)
            ? DragType.Invalid : DragType.Regular;
    }

    void Select(WhoseHoseBrick brick)
    {
        Game.PlayBrickClick();
        selectedBricks.Add(brick);
        StopSignalling();
    }

    static void Join(WhoseHoseBrick last, WhoseHoseBrick next)
    {
        var ((x, y), (nextX, nextY)) = (last.GridPosition, next.GridPosition);
        var (exit, entrance) = x < nextX ? (Right, Left) : nextX < x ? (Left, Right) : y < nextY ? (Bottom, Top) : (Top, Bottom);
        next.UpdateEntered(entrance);
        last.UpdatedExited(exit);
    }

    void CheckForLastBrick()
    {
        if (IsComplete || Last is not { } last || !endBricks.Contains(last)) return;
        last.UpdatedExited(last.endDirection);
        IsComplete = true;
        OnComplete?.Invoke(last);
    }

    void CreepTo(WhoseHoseBrick brick)
    {
        Restart(ref revealing, AnimateBrickPath(Last ?? startBrick, brick, Last));
    }

    /// <summary>Along the row first, then along the column. What is in the way ends it.</summary>
    IEnumerator<Wait> AnimateBrickPath(WhoseHoseBrick start, WhoseHoseBrick target, WhoseHoseBrick? previous)
    {
        PlayDragLoop();
        var (goalX, goalY) = target.GridPosition;
        var (x, y) = start.GridPosition;
        int step = goalX < x ? -1 : 1;
        for (; (goalX - x) * step >= 0 && GetBrickFromGrid(x, y) is { IsObstacle: false } brick; x += step)
        {
            UpdateSelection(previous, brick);
            previous = brick;
            yield return Wait.Seconds(revealDelay);
        }
        if (Last is { } bend && bend.GridPosition.X == goalX && bend.GridPosition.Y != goalY)
        {
            previous = bend;
            step = bend.GridPosition.Y < goalY ? 1 : -1;
            for (y = bend.GridPosition.Y + step; (goalY - y) * step >= 0
                && GetBrickFromGrid(goalX, y) is { IsObstacle: false } brick; y += step)
            {
                UpdateSelection(previous, brick);
                previous = brick;
                yield return Wait.Seconds(revealDelay);
            }
        }
        Sound.Fire(WhoseHoseSceneController.AudioId.DragLoopEnd, Transform);
        if (Last == target) CheckForLastBrick();
    }

    void Begin(bool setInteractive, Action furnish)
    {
        StopSignalling();
        revealing?.Stop();
        Restart(ref rollingUp, ResetHose(() =>
        {
            furnish();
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

    /// <summary>By chance, but never so that a wall of them keeps the hose from one of its ends.</summary>
    List<WhoseHoseBrick> ChooseObstacles(int count)
    {
        List<WhoseHoseBrick> drawn = [];
        List<WhoseHoseBrick> left = [.. brickGrid.Where(static brick => brick.canBeObstacle)];
        while (drawn.Count < count && left.Count > 0)
        {
            int pick = Chance.Range(0, left.Count);
            drawn.Add(left[pick]);
            left.RemoveAt(pick);
            if (!AreEndsWithinReach(drawn)) drawn.RemoveAt(drawn.Count - 1);
        }
        return drawn;
    }

    bool AreEndsWithinReach(List<WhoseHoseBrick> obstacles)
    {
        HashSet<WhoseHoseBrick> reached = [startBrick];
        Queue<WhoseHoseBrick> edge = new(reached);
        while (edge.TryDequeue(out var brick))
        {
            // Nobody should have to draw it across another end.
            if (endBricks.Contains(brick)) continue;
            foreach (var next in brickGrid)
                if (next.IsAdjacentTo(brick) && !obstacles.Contains(next) && reached.Add(next)) edge.Enqueue(next);
        }
        return endBricks.All(reached.Contains);
    }

    void PlayDragLoop()
    {
        if (!Sound.IsPlaying(DragLoop)) Game.PlayAudio(WhoseHoseSceneController.AudioId.DragLoopBegin);
    }
}
