using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Controller of a building area. Keeps track of all connected and loose building pieces (<see cref="BuildComponent"/>), determines where
/// each piece can be attached, and can clear the area.
/// </summary>
/// <example section="Building" seen="SpringChicks/BirdHouse">See [Stacking](stacking.md)</example>
public class BrickBuildingController : Component
{
    /// <summary>IDs of the sounds of a building area.</summary>
    public static class AudioID
    {
        public const string BrickClick = "sfx_rem_brick_click";
        public const string BrickUnclick = "sfx_rem_brick_un_click";
        public const string ClearBricks = "sfx_rem_hoover_oneshot";
    }

    /// <summary>Delay after the start of the scene before the building area can be cleared, in seconds.</summary>
    const float ClearDelay = 5.6f;

    /// <summary>
    /// Minimum fraction of a building piece's height that must be visible for the piece to be attached. Measured from its lower end.
    /// </summary>
    const float MinVisibleFraction = .7f;

    /// <summary>Time within which the vacuum cleaner starts to suck in all building pieces, one after the other, in seconds.</summary>
    const float ClearDuration = .4f;

    public BrickBuildingClearBricksUI? brickBuildingClearBricksUI;

    public int maxBricks = 300;

    public BasePlate[] basePlates = [];

    /// <summary>Figures that belong to the scene, and are not removed when the area is cleared.</summary>
    public List<BuildComponentTottle> permenentTottles = [];

    /// <summary>
    /// Maximum distance from an attach point at which a building piece counts as standing on it, as a fraction of the screen height.
    /// </summary>
    public float snapDistance = .03f;

    /// <summary>
    /// Menus in front of the building area. Building pieces cannot be attached behind the menus or above the screen. If the list is empty,
    /// there is no limit.
    /// </summary>
    public List<UiRect> menus = [];

    readonly OfferedAttachPoints offeredAttachPoints = new();

    public event Action? OnClearBricks;

    /// <summary>
    /// Whether the player is in the sub-scene of the building area. If not, no sounds are played, and building pieces off the screen are
    /// kept.
    /// </summary>
    public bool IsActiveScene { get; private set; }

    public Camera? MainCam => Camera.Main;

    /// <summary>Whether the building area contains more than the maximum number of pieces.</summary>
    public bool IsMaxBricks => AnchoredBricks.Count + LooseBricks.Count > maxBricks;

    /// <summary>Whether the building area contains more than a single base plate and the permanent figures.</summary>
    internal bool HasBricksToClear => AnchoredBricks.Count >= 2 || permenentTottles.Count < LooseBricks.Count;

    /// <summary>All building pieces that are connected to the building, including the base plates.</summary>
    public List<BuildComponent> AnchoredBricks { get; private set; } = [];

    /// <summary>All building pieces that are loose or being dragged. Also contains connected pieces that have been touched.</summary>
    public List<BuildComponent> LooseBricks { get; private set; } = [];

    protected override void OnCreated()
    {
        foreach (var plate in basePlates) plate.SetData(this);
        foreach (var tottle in permenentTottles) tottle.SetData(this);
    }

    protected override void OnStarted()
    {
        After(ClearDelay, () => brickBuildingClearBricksUI.AliveOrNull()?.IsInteractable = true);
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    void AddPermanentPieces()
    {
        AddAnchoredBricks(basePlates);
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Toggles <see cref="IsActiveScene"/>. Called when the player enters or leaves the sub-scene.</summary>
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

    public virtual void AddAnchoredBrick(BuildComponent piece) => Add(AnchoredBricks, piece);

    public virtual void AddAnchoredBricks<T>(IEnumerable<T> pieces) where T : BuildComponent
    {
        foreach (var piece in pieces) AddAnchoredBrick(piece);
    }

    public virtual void AddLooseBrick(BuildComponent piece) => Add(LooseBricks, piece);

    public virtual void AddLooseBricks(IReadOnlyList<BuildComponent> pieces)
    {
        foreach (var piece in pieces) AddLooseBrick(piece);
    }

    static void Add<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }

    public virtual void RemoveAnchoredBrick(BuildComponent piece) => AnchoredBricks.Remove(piece);

    public virtual void RemoveAnchoredBricks<T>(IEnumerable<T> pieces) where T : BuildComponent
    {
        foreach (var piece in pieces) RemoveAnchoredBrick(piece);
    }

    public virtual void RemoveLooseBrick(BuildComponent piece) => LooseBricks.Remove(piece);

    public virtual void RemoveLooseBricks(IReadOnlyList<BuildComponent> pieces)
    {
        foreach (var piece in pieces) RemoveLooseBrick(piece);
    }

    /// <summary>Removes a building piece from the lists of all pieces that carry it.</summary>
    public virtual void RemoveFromAllModuleBricks(BuildComponent piece)
    {
        foreach (var other in AnchoredBricks) other.RemoveModuleBrick(piece);
        foreach (var other in LooseBricks) other.RemoveModuleBrick(piece);
    }

    /// <summary>Moves a building piece that has been connected from the loose pieces to the anchored ones.</summary>
    internal void Anchor(BuildComponent piece)
    {
        AddAnchoredBrick(piece);
        RemoveLooseBrick(piece);
    }

    /// <summary>Moves a building piece that has been disconnected from the anchored pieces to the loose ones.</summary>
    internal void Loosen(BuildComponent piece)
    {
        RemoveAnchoredBrick(piece);
        AddLooseBrick(piece);
    }

    /// <summary>Removes a building piece that is being cleared, and updates the attach points of the remaining pieces.</summary>
    internal void RemoveCleared(BuildComponent piece)
    {
        bool wasInBuilding = AnchoredBricks.Contains(piece) || LooseBricks.Contains(piece);
        RemoveFromAllModuleBricks(piece);
        RemoveAnchoredBrick(piece);
        RemoveLooseBrick(piece);
        if (wasInBuilding) UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Removes a building piece that was destroyed without being cleared.</summary>
    internal void RemoveDestroyed(BuildComponent piece)
    {
        if (AnchoredBricks.Contains(piece)) RemoveAnchoredBrick(piece);
        if (LooseBricks.Contains(piece)) RemoveLooseBrick(piece);
        if (piece.ParentModuleBrick is not null) RemoveFromAllModuleBricks(piece);
    }

    public bool IsAnchored(BuildComponent piece) => AnchoredBricks.Contains(piece);

    /// <summary>Updates the attach points of all building pieces. Must be called after each change to the building.</summary>
    public virtual void UpdateAllBuildComponentAttachPoints() => offeredAttachPoints.UpdateAll(AnchoredBricks, LooseBricks);

    /// <summary>
    /// Updates the attach points to which a building piece can be attached: all points of the building that accept its base type.
    /// </summary>
    public void SetComponentAttachPoints(BuildComponent piece) => offeredAttachPoints.Update(piece, AnchoredBricks);

    /// <summary>Returns the attach point on which a building piece appears to stand on the screen, or null.</summary>
    public virtual BuildAttachPoint? GetModuleBrickNearestAttachPoint(Vector3 targetPos, IReadOnlyList<BuildAttachPoint> points,
        Camera camera) =>
        DistanceUtils.GetNearestObjectByScreenDistance(targetPos, points, camera, MathF.Pow(snapDistance * Screen.Height, 2));

    /// <summary>
    /// Whether a building piece, together with all pieces on top of it, would collide with others or be hidden if it was attached to a
    /// point.
    /// </summary>
    public virtual bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (!item.TryGetComponent<BuildComponent>(out var piece)) return false;
        piece.UpdatePolymorphWorldOutline();
        var outline = piece.GetCollisionWorldOutline(point.Transform);
        foreach (var other in AnchoredBricks)
            if (other != piece && !piece.Carries(other) && GeometryClasses.DoOutlinesCollide(outline, other.WorldOutline))
                return true;
        return menus.Count > 0 && !IsInSight(piece, point.Transform.Position);
    }

    // Whether a building piece would be visible at a position. The pieces on top of it are ignored, because the player can remove them
    // separately.
    bool IsInSight(BuildComponent piece, Vector3 position)
    {
        Vector2[] outline = [.. piece.LocalOutline.Select(corner => position.AsVector2() + corner)];
        return OutlineVisibility.IsInSight(outline, MinVisibleFraction, position.Z, Camera.GetCameraOf(this), menus);
    }

    /// <summary>Clears the building area: removes all pieces that are not held, except base plates and permanent figures.</summary>
    public virtual void ClearBricks()
    {
        RemoveAnchoredBricks(basePlates);
        foreach (var plate in basePlates) plate.ClearAttachPoints();
        foreach (var tottle in permenentTottles) RemoveLooseBrick(tottle);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        var anchoredBricks = GetAvailableBricks(AnchoredBricks);
        var looseBricks = GetAvailableBricks(LooseBricks);
        RunCoroutine(ClearBricksCoroutine(anchoredBricks));
        RunCoroutine(ClearBricksCoroutine(looseBricks));
        OnClearBricks?.Invoke();
        AddPermanentPieces();
    }

    /// <summary>
    /// Returns the building pieces in a list that the player is not dragging. Pieces on top of a dragged piece are dragged too.
    /// </summary>
    protected virtual List<BuildComponent> GetAvailableBricks(IReadOnlyList<BuildComponent> list) =>
        [.. list.Where(static piece => piece.IsAlive() && !piece.IsHeld)];

    /// <summary>Coroutine in which the vacuum cleaner sucks in building pieces one after the other, from top to bottom.</summary>
    public IEnumerator<Wait> ClearBricksCoroutine(IReadOnlyList<BuildComponent> pieces)
    {
        BuildComponent[] sortedPieces = [.. pieces.OrderByDescending(static piece => piece.Transform.Position.Y)];
        double start = Time.Now;
        int clearedCount = 0;
        while (clearedCount < sortedPieces.Length)
        {
            int dueCount = clearedCount;
            while (dueCount < sortedPieces.Length && IsDue(dueCount)) dueCount++;
            SuckUp(sortedPieces.AsSpan(clearedCount..dueCount));
            clearedCount = dueCount;
            if (clearedCount < sortedPieces.Length) yield return Wait.NextFrame;
        }

        bool IsDue(int index)
        {
            float dueTime = ClearDuration * index / sortedPieces.Length;
            float tolerance = Time.FrameSeconds / 2;
            return Time.Now - start >= dueTime - tolerance;
        }
    }

    void SuckUp(ReadOnlySpan<BuildComponent> pieces)
    {
        offeredAttachPoints.IsPostponed = true;
        try
        {
            foreach (var piece in pieces) piece.AliveOrNull()?.SuckUp();
        }
        finally { offeredAttachPoints.IsPostponed = false; }
        if (offeredAttachPoints.IsOutdated) UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Resets the building area's lists of pieces to the base plates and the permanent figures.</summary>
    public virtual void ResetBrickLists()
    {
        AnchoredBricks.Clear();
        LooseBricks.Clear();
        AddPermanentPieces();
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
