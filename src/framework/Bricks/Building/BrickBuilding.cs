using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Building area of a scene, where bricks are connected. Keeps track of the base, the bricks on it, the loose bricks around it, and the
/// characters on the bricks. Detects collisions, and can be cleared with a vacuum cleaner. The bricks are not children of this object.
/// </summary>
/// <example section="Building" seen="CreativeBuilding/Free">See [Bricks](bricks.md)</example>
public class BrickBuilding : AbstractBrickBuilding
{
    static readonly WorldSingleton<BrickBuilding> instances = new();

    /// <summary>Snapping distance: maximum distance between a brick's hole and a peg, as a fraction of the screen height.</summary>
    public float snappingDistanceNormalizedToScreen = .1f;

    /// <summary>
    /// Height of a peg, in units. A dragged brick hovers this far above the pegs, and needs this much free space to be lifted off.
    /// </summary>
    public float pegHeight = .2f;

    /// <summary>
    /// All people and figures in the scene that can be placed on bricks. Each <see cref="TottleBrick"/> registers itself.
    /// </summary>
    public IHumanBrick[] humanBricks = [];

    /// <summary>
    /// Z coordinate of loose bricks: those that are falling, lying on the ground or being dragged past the building. If null, the depth of
    /// the first of the <see cref="humanBricks"/> is used.
    /// </summary>
    public float? looseDepth;

    /// <summary>
    /// Whether bricks that are dropped from a menu land on the lowest free pegs. If there are none, or if this is false, they fall in front
    /// of the building.
    /// </summary>
    public bool catchesBricks;

    /// <summary>
    /// Maximum number of bricks in the scene, including the base and loose bricks. Once it is reached, brick menus dispense no more bricks.
    /// </summary>
    public int brickLimit = int.MaxValue;

    /// <summary>Button that clears the building. The scene must connect it to <see cref="Reset"/>.</summary>
    public UiButton? resetButton;

    /// <summary>Number of bricks, including the base, above which the reset button is enabled.</summary>
    public int resetAvailableBrickCountTreshold = 1;

    /// <summary>
    /// All bricks that are part of the building. The first one always counts as a base, the others only if <see cref="KiroBrick.isBase"/>
    /// is true. The scene must add the bricks that exist from the start.
    /// </summary>
    public List<KiroBrick> AnchoredKiroBricks = [];

    public List<IHumanBrick> AnchoredHumanBricks = [];

    public List<AnimalBrick> AnchoredAnimalBricks = [];

    public List<KiroBrick> LooseBricks = [];

    /// <summary>Plane in which bricks are dragged over the building.</summary>
    public Plane Plane;

    /// <summary>Dragging plane closer to the camera, used when there are obstacles in the other planes.</summary>
    public Plane BackupDraggingPlane;

    /// <summary>
    /// All pegs of the building that serve as seats for people and animals. The list instance never changes, so it can be stored.
    /// </summary>
    public readonly List<BaseSnapPeg> SnapPegsForHuman = [];

    /// <summary>Brick menus in front of the building. They register themselves.</summary>
    internal readonly List<UiRect> menus = [];

    readonly BuildingSeats seats;
    readonly BuildingClearing clearing;
    readonly BuildingOutlines outlines;
    BrickVacuum vacuum = null!;

    public BrickBuilding()
    {
        seats = new(this);
        clearing = new(this, seats);
        outlines = new(this);
    }

    public static BrickBuilding Instance => instances.Current!;

    /// <summary>Attach points of the building for figures. Points without enough room are reserved for a placeholder.</summary>
    public IReadOnlyList<AttachPoint> TottleAttachPoints => seats.AttachPoints;

    /// <summary>Attach points for figures that stay available even when obstructed, such as the seat of a slide.</summary>
    public HashSet<AttachPoint> AnchoredSlideAttachPoints => seats.AlwaysAvailable;

    /// <summary>Whether the activity's building tutorial is over. Until then, the building cannot be cleared.</summary>
    public bool InvitationToPlayComplete
    {
        get;
        set
        {
            field = value;
            UpdateResetButtonState();
        }
    }

    public bool IsInitialized { get; private set; }

    /// <summary>Squared snapping distance of bricks on the screen, in square pixels.</summary>
    public float SnappingScreenSqrDist => MathF.Pow(snappingDistanceNormalizedToScreen * Screen.Height, 2);

    /// <summary>Z coordinate of loose bricks, which lie in front of the building.</summary>
    internal float LooseBrickDepth =>
        looseDepth ?? FirstHumanBrick?.Transform.Position.Z ?? BackupDraggingPlane.GetDepth();

    /// <summary>Plane in which loose bricks fall, and in which bricks are dragged past the building.</summary>
    internal Plane LooseBrickPlane
    {
        get
        {
            if (looseDepth is { } depth) return DragPlane.CreateThrough(new(0, 0, depth));
            return FirstHumanBrick?.DraggingPlane ?? Plane;
        }
    }

    /// <summary>
    /// All figures that can be placed on the building. They stand on attach points, while people and animals sit on pegs.
    /// </summary>
    internal IEnumerable<TottleBrick> TottleBricks => humanBricks.OfType<TottleBrick>();

    int BrickCount => AnchoredKiroBricks.Count + LooseBricks.Count;

    IHumanBrick? FirstHumanBrick => humanBricks is [var first, ..] && first.IsAlive() ? first : null;

    protected override void OnCreated() => instances.Add(this);

    /// <summary>Initialises the building. Overrides must call the base method first.</summary>
    protected override void OnStarted()
    {
        AnchoredKiroBricks.ForEach(seats.AddFrom);
        Plane = DragPlane.CreateThrough((AnchoredKiroBricks.FirstOrDefault() as Component ?? this).Transform.Position);
        UpdateBackupPlaneAndSeats();
        UpdateResetButtonState();
        vacuum = this.Add<BrickVacuum>(vacuum => vacuum.building = this);
        IsInitialized = true;
    }

    // Updates the values derived from the figures: the front drag plane (last figure) and the space that a seat requires (first figure).
    void UpdateBackupPlaneAndSeats()
    {
        const float DistanceToFrontPlane = .5f;
        var lastHumanBrickPosition = humanBricks is [.., var last] ? last.Transform.Position : new(0, 0, Plane.GetDepth());
        BackupDraggingPlane = DragPlane.CreateThrough(lastHumanBrickPosition - new Vector3(0, 0, DistanceToFrontPlane));
        seats.SetHumanBrickOutline(humanBricks.FirstOrDefault());
        // The outlines of all bricks are only known in the next frame.
        if (TottleAttachPoints.Count > 0) CallAfter(0, UpdateHumanPegsAvailability);
    }

    /// <summary>Registers a person or figure that can be placed on the building.</summary>
    public void AddHumanBrick(IHumanBrick humanBrick)
    {
        if (!humanBricks.Contains(humanBrick)) humanBricks = [.. humanBricks, humanBrick];
        (humanBrick as TottleBrick)?.Tottle.AddAttachPoints(TottleAttachPoints);
        if (IsInitialized) UpdateBackupPlaneAndSeats();
    }

    public void RemoveHumanBrick(IHumanBrick humanBrick)
    {
        humanBricks = [.. humanBricks.Where(other => other != humanBrick)];
        ReleaseBrick(humanBrick);
    }

    /// <summary>Adds attach points for figures to the building. The attach points of bricks are added and removed automatically.</summary>
    public void AddTottleAttachPoints(IReadOnlyCollection<AttachPoint> points) => seats.AddAttachPoints(points);

    public void RemoveTottleAttachPoints(IReadOnlyCollection<AttachPoint> points) => seats.RemoveAttachPoints(points);

    /// <summary>Keeps attach points for figures available even when they are obstructed.</summary>
    public virtual void AnchorSlideAttachPoints(IEnumerable<AttachPoint> points)
    {
        AnchoredSlideAttachPoints.UnionWith(points);
        UpdateHumanPegsAvailability();
    }

    public virtual void ReleaseSlideAttachPoint(IEnumerable<AttachPoint> points)
    {
        AnchoredSlideAttachPoints.ExceptWith(points);
        UpdateHumanPegsAvailability();
    }

    /// <summary>Adds a brick to the building, so that other bricks can connect to it.</summary>
    public virtual void AnchorBrick(KiroBrick brick)
    {
        if (!AnchoredKiroBricks.Contains(brick))
        {
            AnchoredKiroBricks.Add(brick);
            seats.AddFrom(brick);
        }
        UpdateHumanPegsAvailability();
        UpdateResetButtonState();
        LooseBricks.Remove(brick);
    }

    public virtual void AnchorBrick(IHumanBrick brick) => Anchor(brick, AnchoredHumanBricks);

    public virtual void AnchorBrick(AnimalBrick brick) => Anchor(brick, AnchoredAnimalBricks);

    void Anchor<T>(T brick, List<T> anchoredBricks)
    {
        if (!anchoredBricks.Contains(brick)) anchoredBricks.Add(brick);
        UpdateHumanPegsAvailability();
    }

    /// <summary>Removes a brick from the building. People and figures on the brick jump off.</summary>
    public virtual void ReleaseBrick(KiroBrick brick)
    {
        LooseBricks.Remove(brick);
        if (AnchoredKiroBricks.Remove(brick))
        {
            foreach (var humanBrick in seats.FindHumanBricksOn([brick])) humanBrick.JumpOff();
            seats.RemoveFrom(brick);
        }
        UpdateHumanPegsAvailability();
        UpdateResetButtonState();
    }

    public virtual void ReleaseBrick(IHumanBrick brick) => Release(brick, AnchoredHumanBricks);

    public virtual void ReleaseBrick(AnimalBrick brick) => Release(brick, AnchoredAnimalBricks);

    void Release<T>(T brick, List<T> anchoredBricks)
    {
        anchoredBricks.Remove(brick);
        UpdateHumanPegsAvailability();
    }

    /// <summary>
    /// Updates which seats and attach points of the building have enough room for a character. Must be called after the building has been
    /// moved.
    /// </summary>
    public virtual void UpdateHumanPegsAvailability() => seats.UpdateAvailability();

    public virtual void UpdateResetButtonState()
    {
        LooseBricks.RemoveAll(static brick => !brick.IsAlive());
        resetButton.AliveOrNull()?.IsInteractable = InvitationToPlayComplete && BrickCount > resetAvailableBrickCountTreshold;
    }

    /// <summary>Updates the collision outlines of all objects on the building. Must be called after the building has been moved.</summary>
    public virtual void UpdateAllWorldOutilnes() => outlines.Update();

    /// <summary>
    /// Whether a closed outline collides with any part of the building. A brick does not collide with its own outline. Derived classes can
    /// add other obstacles.
    /// </summary>
    public virtual bool OutlineCollidesAnchoredBricks(Vector2[] outline) => outlines.CollideWith(outline);

    /// <inheritdoc cref="OutlineVisibility.IsInSight"/>
    internal bool IsInSight(Vector2[] outline, float minFraction) =>
        OutlineVisibility.IsInSight(outline, minFraction, Plane.GetDepth(), Camera.GetCameraOf(this), menus);

    public bool IsBrickLimitReached() => BrickCount >= brickLimit;

    /// <summary>Whether a peg is a seat on the building of the current scene.</summary>
    internal static bool IsSeat([NotNullWhen(true)] BaseSnapPeg? peg) =>
        peg.IsAlive() && Instance.AliveOrNull() is { } building && building.SnapPegsForHuman.Contains(peg);

    /// <summary>Called when the player starts to drag a brick. Has no effect by default.</summary>
    public virtual void OnBrickDragBegin(KiroBrick brick) { }

    /// <summary>Called every frame while the player drags a brick. Has no effect by default.</summary>
    public virtual void OnBrickDrag(KiroBrick brick) { }

    /// <summary>Called before a brick is released. Has no effect by default.</summary>
    public virtual void OnBrickPointerUp(KiroBrick brick) { }

    /// <summary>Releases all bricks that the player is holding, as if the pointers had been lifted.</summary>
    public void ForcePointerUpForAll()
    {
        foreach (var brick in Scenes.FindAll<KiroBrick>()) brick.ForcePointerUp();
    }

    /// <summary>
    /// Clears the building with the vacuum cleaner, while the figures react one after the other. Intended for the vacuum cleaner button.
    /// </summary>
    public virtual void ClickedOnHoover()
    {
        RunCoroutine(clearing.PlayReactions());
        Reset();
    }

    /// <summary>Clears the building: the vacuum cleaner removes all bricks except the bases. People and figures on a base stay.</summary>
    public virtual void Reset()
    {
        if (AnchoredKiroBricks.Count == 0) return;
        SuckUpBricks(clearing.RemoveBricks());
        resetButton.AliveOrNull()?.IsInteractable = AnchoredKiroBricks.Count > resetAvailableBrickCountTreshold;
    }

    public void SuckUpBricks(List<KiroBrick> bricks)
    {
        bricks.RemoveAll(static brick => !brick.IsAlive());
        vacuum.SuckUp(bricks);
    }

    protected override void OnDestroyed() => instances.Remove(this);
}
