using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Controller of a building area. Tracks all connected and loose bricks (<see cref="BuildComponent"/>), determines where each brick can be
/// attached, and clears the area.
/// </summary>
/// <example section="Building" seen="SpringChicks/BirdHouse">See [Stacking](stacking.md)</example>
public class BrickBuildingController : Component
{
    /// <summary>IDs of the sounds for connecting, disconnecting and clearing bricks.</summary>
    public static class AudioID
    {
        public const string BrickClick = "sfx_rem_brick_click";
        public const string BrickUnclick = "sfx_rem_brick_un_click";
        public const string ClearBricks = "sfx_rem_hoover_oneshot";
    }

    /// <summary>Delay between the start of the scene and enabling the clear button, in seconds.</summary>
    const float ClearButtonDelay = 5.6f;

    /// <summary>Minimum fraction of a brick's height that must be visible where it is attached, measured from the bottom.</summary>
    const float MinVisibleFraction = .7f;

    /// <summary>Time over which the vacuum cleaner starts sucking in the bricks, one after another, in seconds.</summary>
    const float ClearDuration = .4f;

    public BrickBuildingClearBricksUI? brickBuildingClearBricksUI;

    public int maxBricks = 300;

    public BasePlate[] basePlates = [];

    /// <summary>Figures that belong to the scene and stay when the building area is cleared.</summary>
    public List<BuildComponentTottle> permenentTottles = [];

    /// <summary>
    /// Maximum distance in screen space between a brick and an attach point for the brick to count as standing on it, as a fraction of the
    /// screen height.
    /// </summary>
    public float snapDistance = .03f;

    /// <summary>
    /// Menus that cover parts of the building area. Bricks cannot be attached behind them or above the top of the screen. If empty, bricks
    /// can be attached anywhere.
    /// </summary>
    public List<UiRect> menus = [];

    readonly AttachPointUpdater attachPointUpdater = new();

    public event Action? OnClearBricks;

    /// <summary>
    /// Whether the player is in the building area's sub-scene. Otherwise, the area plays no sounds and keeps bricks that are off-screen.
    /// </summary>
    public bool IsActiveScene { get; private set; }

    public Camera? MainCam => Camera.Main;

    /// <summary>Whether the building area has exceeded its maximum number of bricks.</summary>
    public bool IsMaxBricks => AnchoredBricks.Count + LooseBricks.Count > maxBricks;

    /// <summary>Whether there are bricks to clear: anything other than a single base plate and the permanent figures.</summary>
    internal bool HasBricksToClear => AnchoredBricks.Count >= 2 || LooseBricks.Except(permenentTottles).Any();

    /// <summary>All bricks connected to the building, including the base plates.</summary>
    public List<BuildComponent> AnchoredBricks { get; private set; } = [];

    /// <summary>All bricks that are loose or being dragged, as well as connected bricks that have been touched.</summary>
    public List<BuildComponent> LooseBricks { get; private set; } = [];

    protected override void OnCreated()
    {
        foreach (var plate in basePlates) plate.SetData(this);
        foreach (var tottle in permenentTottles) tottle.SetData(this);
    }

    protected override void OnStarted()
    {
        After(ClearButtonDelay, () => brickBuildingClearBricksUI.AliveOrNull()?.IsInteractable = true);
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    // Adds the bricks that always belong to the building area: the base plates and the permanent figures.
    void AddPermanentBricks()
    {
        AddAnchoredBricks(basePlates);
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    void RemovePermanentBricks()
    {
        RemoveAnchoredBricks(basePlates);
        foreach (var plate in basePlates) plate.ClearAttachPoints();
        foreach (var tottle in permenentTottles) RemoveLooseBrick(tottle);
    }

    /// <summary>Toggles <see cref="IsActiveScene"/> when the player enters or leaves the building area's sub-scene.</summary>
    public virtual void ToggleIsActiveScene() => IsActiveScene = !IsActiveScene;

    public virtual void AddTottle(BuildComponentTottle tottle) => Add(permenentTottles, tottle);

    public virtual void AddTottles(IReadOnlyList<BuildComponentTottle> tottles)
    {
        foreach (var tottle in tottles) AddTottle(tottle);
    }

    public virtual void RemoveTottle(BuildComponentTottle tottle) => permenentTottles.Remove(tottle);

    public virtual void RemoveTottles(IReadOnlyList<BuildComponentTottle> tottles)
    {
        foreach (var tottle in tottles) RemoveTottle(tottle);
    }

    public virtual void AddAnchoredBrick(BuildComponent brick) => Add(AnchoredBricks, brick);

    public virtual void AddAnchoredBricks<T>(IEnumerable<T> bricks) where T : BuildComponent
    {
        foreach (var brick in bricks) AddAnchoredBrick(brick);
    }

    public virtual void AddLooseBrick(BuildComponent brick) => Add(LooseBricks, brick);

    public virtual void AddLooseBricks(IReadOnlyList<BuildComponent> bricks)
    {
        foreach (var brick in bricks) AddLooseBrick(brick);
    }

    static void Add<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }

    public virtual void RemoveAnchoredBrick(BuildComponent brick) => AnchoredBricks.Remove(brick);

    public virtual void RemoveAnchoredBricks<T>(IEnumerable<T> bricks) where T : BuildComponent
    {
        foreach (var brick in bricks) RemoveAnchoredBrick(brick);
    }

    public virtual void RemoveLooseBrick(BuildComponent brick) => LooseBricks.Remove(brick);

    public virtual void RemoveLooseBricks(IReadOnlyList<BuildComponent> bricks)
    {
        foreach (var brick in bricks) RemoveLooseBrick(brick);
    }

    /// <summary>Removes a brick from the <see cref="BuildComponent.ModuleBricks"/> of all other bricks.</summary>
    public virtual void RemoveFromAllModuleBricks(BuildComponent brick)
    {
        foreach (var other in AnchoredBricks) other.RemoveModuleBrick(brick);
        foreach (var other in LooseBricks) other.RemoveModuleBrick(brick);
    }

    /// <summary>Moves a newly connected brick from <see cref="LooseBricks"/> to <see cref="AnchoredBricks"/>.</summary>
    internal void Anchor(BuildComponent brick)
    {
        AddAnchoredBrick(brick);
        RemoveLooseBrick(brick);
    }

    /// <summary>Moves a newly disconnected brick from <see cref="AnchoredBricks"/> to <see cref="LooseBricks"/>.</summary>
    internal void Loosen(BuildComponent brick)
    {
        RemoveAnchoredBrick(brick);
        AddLooseBrick(brick);
    }

    /// <summary>Unregisters a brick that is being cleared, and updates the attach points of the remaining bricks.</summary>
    internal void RemoveCleared(BuildComponent brick)
    {
        bool wasInBuilding = AnchoredBricks.Contains(brick) || LooseBricks.Contains(brick);
        RemoveFromAllModuleBricks(brick);
        RemoveAnchoredBrick(brick);
        RemoveLooseBrick(brick);
        if (wasInBuilding) UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Unregisters a brick that was destroyed without being cleared first.</summary>
    internal void RemoveDestroyed(BuildComponent brick)
    {
        if (AnchoredBricks.Contains(brick)) RemoveAnchoredBrick(brick);
        if (LooseBricks.Contains(brick)) RemoveLooseBrick(brick);
        if (brick.ParentModuleBrick is not null) RemoveFromAllModuleBricks(brick);
    }

    public bool IsAnchored(BuildComponent brick) => AnchoredBricks.Contains(brick);

    /// <summary>Updates the attach points available to each brick. Must be called after every change to the building.</summary>
    public virtual void UpdateAllBuildComponentAttachPoints() => attachPointUpdater.UpdateAll(AnchoredBricks, LooseBricks);

    /// <summary>
    /// Updates the attach points available to a brick: all those on other bricks of the building that accept its base type.
    /// </summary>
    public void SetComponentAttachPoints(BuildComponent brick) => attachPointUpdater.Update(brick, AnchoredBricks);

    /// <summary>
    /// Returns the attach point nearest to a brick's position in screen space, or null if none is within <see cref="snapDistance"/>.
    /// </summary>
    public virtual BuildAttachPoint? GetModuleBrickNearestAttachPoint(Vector3 position, IReadOnlyList<BuildAttachPoint> points,
        Camera camera) =>
        DistanceUtils.GetNearestObjectByScreenDistance(position, points, camera, MathF.Pow(snapDistance * Screen.Height, 2));

    /// <summary>
    /// Whether a brick, if attached to a point, would be hidden or would collide with other bricks. The collision check includes all bricks
    /// stacked on it.
    /// </summary>
    public virtual bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (!item.TryGetComponent<BuildComponent>(out var brick)) return false;
        brick.UpdatePolymorphWorldOutline();
        return CollidesAt(brick, point.Transform) || IsHiddenAt(brick, point.Transform.Position);
    }

    // Whether a brick, together with all bricks on top of it, would collide with other connected bricks at a point.
    bool CollidesAt(BuildComponent brick, Transform point)
    {
        var outline = brick.GetCollisionWorldOutline(point);
        foreach (var other in AnchoredBricks)
            if (other != brick && !brick.HasModuleBrick(other) && GeometryClasses.DoOutlinesCollide(outline, other.WorldOutline))
                return true;
        return false;
    }

    // Whether a brick would be hidden by a menu or the edge of the screen at a position. The bricks on top of it are ignored, because the
    // player can remove them separately.
    bool IsHiddenAt(BuildComponent brick, Vector3 position)
    {
        if (menus.Count == 0) return false;
        Vector2[] outline = [.. brick.LocalOutline.Select(corner => position.AsVector2() + corner)];
        return !OutlineVisibility.IsInSight(outline, MinVisibleFraction, position.Z, Camera.GetCameraOf(this), menus);
    }

    /// <summary>Clears the building area. Only base plates, permanent figures and bricks that the player is dragging remain.</summary>
    public virtual void ClearBricks()
    {
        RemovePermanentBricks();
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        var anchoredBricks = GetAvailableBricks(AnchoredBricks);
        var looseBricks = GetAvailableBricks(LooseBricks);
        RunCoroutine(ClearBricksCoroutine(anchoredBricks));
        RunCoroutine(ClearBricksCoroutine(looseBricks));
        OnClearBricks?.Invoke();
        AddPermanentBricks();
    }

    /// <summary>Returns the bricks that the player is not dragging, either directly or as part of a stack.</summary>
    protected virtual List<BuildComponent> GetAvailableBricks(IReadOnlyList<BuildComponent> list) =>
        [.. list.Where(static brick => brick.IsAlive() && !brick.IsHeld)];

    /// <summary>Coroutine that makes the vacuum cleaner suck in the bricks one after another, from top to bottom.</summary>
    public IEnumerator<Wait> ClearBricksCoroutine(IReadOnlyList<BuildComponent> bricks)
    {
        BuildComponent[] sortedBricks = [.. bricks.OrderByDescending(static brick => brick.Transform.Position.Y)];
        double start = Time.Now;
        int clearedCount = 0;
        while (clearedCount < sortedBricks.Length)
        {
            // At a low frame rate, several bricks are due in the same frame.
            attachPointUpdater.UpdateOnceAfter(SuckUpDueBricks, AnchoredBricks, LooseBricks);
            if (clearedCount < sortedBricks.Length) yield return Wait.NextFrame;
        }

        void SuckUpDueBricks()
        {
            while (clearedCount < sortedBricks.Length && IsDue(clearedCount))
            {
                sortedBricks[clearedCount].AliveOrNull()?.SuckUp();
                clearedCount++;
            }
        }

        bool IsDue(int index)
        {
            float dueTime = ClearDuration * index / sortedBricks.Length;
            float tolerance = Time.FrameSeconds / 2;
            return Time.Now - start >= dueTime - tolerance;
        }
    }

    /// <summary>
    /// Resets <see cref="AnchoredBricks"/> and <see cref="LooseBricks"/> to the base plates and permanent figures. Destroys no bricks.
    /// </summary>
    public virtual void ResetBrickLists()
    {
        AnchoredBricks.Clear();
        LooseBricks.Clear();
        AddPermanentBricks();
    }

    public void PlaySound3DAtTransform(string clip, Transform transform)
    {
        if (IsActiveScene) Sound.Play(clip, transform);
    }

    public void StopSoundGroupOfTransform(string clip, Transform transform)
    {
        if (IsActiveScene) Sound.Stop(clip, transform);
    }
}
