using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// A building area: it knows all pieces that stand in the building and all that lie about, tells each where it may be dropped, and clears
/// everything away.
/// </summary>
/// <example when="Builds" seen="SpringChicks/BirdHouse">`BrickBuildingController`, `ToySlot` ([building](building.md))</example>
public class BrickBuildingController : Component
{
    /// <summary>Seconds until things may be cleared away: first there has to be something to see.</summary>
    const float ClearDelay = 5.6f;

    /// <summary>How much of a piece or a figure has to be in sight, from its foot up.</summary>
    const float MinVisibleFraction = .7f;

    /// <summary>Seconds in which the vacuum has everything on its way, however much it is.</summary>
    const float ClearDuration = .4f;

    public BrickBuildingClearBricksUI? brickBuildingClearBricksUI;

    public int maxBricks = 300;

    public BasePlate[] basePlates = [];

    /// <summary>Figures that live here. The vacuum does not take them.</summary>
    public List<BuildComponentTottle> permenentTottles = [];

    /// <summary>How near a piece stands to a place if it stands on it: a share of the screen's height.</summary>
    public float snapDistance = .03f;

    /// <summary>Nothing is put behind them, nor above the picture. Without any, everything may be anywhere.</summary>
    public List<UiRect> menus = [];

    // By the kind of piece that fits there.
    readonly Dictionary<BuildComponent.BaseType, List<Place>> places = [];

    // For one piece at a time, and used again for the next.
    readonly List<Place> fitting = [];
    readonly List<AttachPoint> offered = [];

    // While many pieces leave in one frame, all others hear of it once.
    bool isClearing;
    bool isOutdated;

    readonly record struct Place(BuildComponent On, BuildAttachPoint Point);

    /// <summary>The names of its sounds.</summary>
    public static class AudioID
    {
        public const string BrickClick = "sfx_rem_brick_click";
        public const string BrickUnclick = "sfx_rem_brick_un_click";
        public const string ClearBricks = "sfx_rem_hoover_oneshot";
    }

    public event Action? OnClearBricks;

    /// <summary>The child is here. Before that nothing is heard, and what leaves the picture stays.</summary>
    public bool IsActiveScene { get; private set; }

    public Camera? MainCam => Camera.Main;

    /// <summary>There is no room for more.</summary>
    public bool IsMaxBricks => AnchoredBricks.Count + LooseBricks.Count > maxBricks;

    /// <summary>All that stands in the building, and the plates below it.</summary>
    public List<BuildComponent> AnchoredBricks { get; private set; } = [];

    /// <summary>All that lies about or is in somebody's hand. What stands in the building and has been touched is here, too.</summary>
    public List<BuildComponent> LooseBricks { get; private set; } = [];

    public bool IsAnchored(BuildComponent piece) => AnchoredBricks.Contains(piece);

    /// <summary>To be called when the child comes, and when it leaves.</summary>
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

    public virtual void RemoveAnchoredBrick(BuildComponent piece) => AnchoredBricks.Remove(piece);

    public virtual void RemoveAnchoredBricks<T>(IEnumerable<T> pieces) where T : BuildComponent
    {
        foreach (var piece in pieces) RemoveAnchoredBrick(piece);
    }

    public virtual void AddLooseBrick(BuildComponent piece) => Add(LooseBricks, piece);

    public virtual void AddLooseBricks(IReadOnlyList<BuildComponent> pieces)
    {
        foreach (var piece in pieces) AddLooseBrick(piece);
    }

    public virtual void RemoveLooseBrick(BuildComponent piece) => LooseBricks.Remove(piece);

    public virtual void RemoveLooseBricks(IReadOnlyList<BuildComponent> pieces)
    {
        foreach (var piece in pieces) RemoveLooseBrick(piece);
    }

    /// <summary>Nobody carries the piece any more.</summary>
    public virtual void RemoveFromAllModuleBricks(BuildComponent piece)
    {
        foreach (var other in AnchoredBricks) other.RemoveModuleBrick(piece);
        foreach (var other in LooseBricks) other.RemoveModuleBrick(piece);
    }

    /// <summary>As at the beginning: only the plates, and those who live here.</summary>
    public virtual void ResetBrickLists()
    {
        AnchoredBricks.Clear();
        LooseBricks.Clear();
        AddAnchoredBricks(basePlates);
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Tells all pieces anew where they may be dropped. Needed whenever the building has changed.</summary>
    public virtual void UpdateAllBuildComponentAttachPoints()
    {
        isOutdated = isClearing;
        if (isClearing) return;
        // Many are of the same kind: each kind is looked for once.
        foreach (var list in places.Values) list.Clear();
        foreach (var piece in AnchoredBricks) Tell(piece);
        foreach (var piece in LooseBricks) Tell(piece);

        void Tell(BuildComponent piece)
        {
            if (!piece.IsAlive()) return;
            if (!places.TryGetValue(piece.baseTypeID, out var known)) places[piece.baseTypeID] = known = [];
            if (known.Count == 0) FindPlaces(piece.baseTypeID, known);
            AddOfferedPlaces(piece, known);
        }
    }

    /// <summary>Tells a piece where it may be dropped: on all places of the building that are made for its kind.</summary>
    public void SetComponentAttachPoints(BuildComponent piece)
    {
        fitting.Clear();
        FindPlaces(piece.baseTypeID, fitting);
        AddOfferedPlaces(piece, fitting);
    }

    /// <summary>The place on which something stands, as seen on the screen; none if it stands on none of them.</summary>
    public virtual BuildAttachPoint? GetModuleBrickNearestAttachPoint(Vector3 targetPos, IReadOnlyList<BuildAttachPoint> points,
        Camera camera) =>
        DistanceUtils.GetNearestObjectByScreenDistance(targetPos, points, camera, MathF.Pow(snapDistance * Screen.Height, 2));

    /// <summary>Whether something, with all that it carries, would be in the way of others if it stood at a point.</summary>
    public virtual bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (!item.TryGetComponent<BuildComponent>(out var piece)) return false;
        piece.UpdatePolymorphWorldOutline();
        var outline = piece.GetCollisionWorldOutline(point.Transform);
        foreach (var other in AnchoredBricks)
            if (other != piece && !piece.Carries(other) && GeometryClasses.DoOutlinesCollide(outline, other.WorldOutline)) return true;
        return menus.Count > 0 && !IsInSight(piece, point.Transform.Position);
    }

    // What it carries does not count: a finger gets at it without that.
    bool IsInSight(BuildComponent piece, Vector3 position) => SideOutline.IsInSight(
        [.. piece.LocalOutline.Select(corner => position.AsVector2() + corner)], MinVisibleFraction, position.Z, Camera.For(this), menus);

    /// <summary>Sucks up all that is not in somebody's hand. Plates stay, and so do those who live here.</summary>
    public virtual void ClearBricks()
    {
        RemoveAnchoredBricks(basePlates);
        foreach (var plate in basePlates) plate.ClearAttachPoints();
        foreach (var tottle in permenentTottles) RemoveLooseBrick(tottle);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        List<BuildComponent> anchored = GetAvailableBricks(AnchoredBricks);
        List<BuildComponent> loose = GetAvailableBricks(LooseBricks);
        Run(ClearBricksCoroutine(anchored));
        Run(ClearBricksCoroutine(loose));
        OnClearBricks?.Invoke();
        AddAnchoredBricks(basePlates);
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Sucks up one piece after the other, the highest first.</summary>
    public IEnumerator<Wait> ClearBricksCoroutine(IReadOnlyList<BuildComponent> pieces)
    {
        var waiting = pieces.OrderByDescending(static piece => piece.Transform.Position.Y).ToArray();
        double start = Time.Now;
        // By the clock, and not with a wait for each: several may be due in one frame.
        for (int i = 0; i < waiting.Length;)
        {
            isClearing = true;
            try
            {
                for (; i < waiting.Length && Time.Now - start >= ClearDuration * i / waiting.Length - Time.Step / 2; i++)
                    if (waiting[i].IsAlive()) waiting[i].SuckUp();
            }
            finally { isClearing = false; }
            if (isOutdated) UpdateAllBuildComponentAttachPoints();
            if (i < waiting.Length) yield return Wait.Frame;
        }
    }

    public void PlaySound3DAtTransform(string clip, Transform transform)
    {
        if (IsActiveScene) Sound.Play(clip, transform);
    }

    public void StopSoundGroupOfTransform(string clip, Transform transform)
    {
        if (IsActiveScene) Sound.Stop(clip, transform);
    }

    /// <summary>A piece is gone for good, though nobody has cleared it away.</summary>
    internal void Unregister(BuildComponent piece)
    {
        if (AnchoredBricks.Contains(piece)) RemoveAnchoredBrick(piece);
        if (LooseBricks.Contains(piece)) RemoveLooseBrick(piece);
        if (piece.ParentModuleBrick is not null) RemoveFromAllModuleBricks(piece);
    }

    /// <summary>Those that no finger holds, neither themselves nor what carries them.</summary>
    protected virtual List<BuildComponent> GetAvailableBricks(IReadOnlyList<BuildComponent> list) =>
        [.. list.Where(static piece => piece.IsAlive() && !piece.IsHeld)];

    protected override void OnCreated()
    {
        foreach (var plate in basePlates) plate.SetData(this);
        foreach (var tottle in permenentTottles) tottle.SetData(this);
    }

    protected override void OnStarted()
    {
        After(ClearDelay, () => brickBuildingClearBricksUI.OrNull()?.IsInteractable = true);
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    void FindPlaces(BuildComponent.BaseType kind, List<Place> into)
    {
        foreach (var piece in AnchoredBricks)
            foreach (var variation in piece.attachPointVariations)
                if (variation.BaseTypeID == kind)
                    foreach (var point in variation.BuildAttachPoints) into.Add(new(piece, point));
    }

    void AddOfferedPlaces(BuildComponent piece, List<Place> found)
    {
        if (piece.Get<IAttachPointCollection>() is not { } item) return;
        offered.Clear();
        foreach (var (on, point) in found)
            if (on != piece && !piece.Carries(on)) offered.Add(point);
        item.ClearAttachPoints();
        item.AddAttachPoints(offered);
        item.AddAttachPoints(piece.BaseAttachPoints);
    }

    static void Add<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
