using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// The place of a scene where bricks are clicked together: a base, the bricks on it, the loose ones around it, and the people and animals
/// that sit on it. It says what has room, and clears itself with a vacuum cleaner. It only refers to bricks; they belong to the scene.
/// </summary>
/// <example when="Builds" seen="CreativeBuilding/Free">`BrickBuilding`, `BrickGuest`, `BrickMenu` ([bricks](bricks.md))</example>
public class BrickBuilding : Component
{
    /// <summary>How much of somebody has to be in sight, from his feet up: his face too.</summary>
    const float MinVisibleFraction = .75f;

    static readonly WorldSingleton<BrickBuilding> instances = new();

    /// <summary>How near to a peg a hole has to be, as a share of the screen's height.</summary>
    public float snappingDistanceNormalizedToScreen = .1f;

    /// <summary>How high above a peg a brick hovers, and how much room it needs to be lifted off.</summary>
    public float pegHeight = .2f;

    /// <summary>All people of the scene who can be put on bricks, wherever they are. Small figures join them by themselves.</summary>
    public IBrickGuest[] humanBricks = [];

    /// <summary>
    /// How far from the viewer bricks fall and lie, and pass before the building. Without it, where the first person stands.
    /// </summary>
    public float? looseDepth;

    /// <summary>What a menu drops falls onto the lowest free pegs, and only before the building when it is full.</summary>
    public bool catchesBricks;

    /// <summary>Menus hand out nothing while there are so many bricks, with the base and the loose ones.</summary>
    public int brickLimit = int.MaxValue;

    public SoundSource? aSource;

    public SoundClip? clickAudioClip;
    public SoundClip? unclickAudioClip;

    /// <summary>Clears the building; wired in the scene to <see cref="Reset"/>.</summary>
    public UiButton? resetButton;

    /// <summary>The button wakes when there are more bricks than that, with the base.</summary>
    public int resetAvailableBrickCountTreshold = 1;

    /// <summary>
    /// The first one is the base, and others may be; see <see cref="KiroBrick.isBase"/>. The scene lists those that stand there from the
    /// beginning.
    /// </summary>
    public List<KiroBrick> AnchoredKiroBricks = [];

    public List<IBrickGuest> AnchoredHumanBricks = [];

    public List<AnimalBrick> AnchoredAnimalBricks = [];

    public List<KiroBrick> LooseBricks = [];

    /// <summary>Where bricks are dragged; the other one is nearer to the viewer, for when everything else is in the way.⧉2</summary>
    public Plane Plane;
    public Plane BackupDraggingPlane;

    /// <summary>How a brick is shaken before the vacuum takes it, over a time from 0 to 1.</summary>
    public KeyCurve? shakeCurve;

    public SoundClip? vacuumLoop;

    public float vacuumLoopPitch = 1;

    /// <summary>One of them for each brick that is swallowed.</summary>
    public SoundClip[] suckInClips = [];

    /// <summary>All seats of the building. It stays the same list, so others may keep it.</summary>
    public readonly List<BaseSnapPeg> SnapPegsForHuman = [];

    /// <summary>Menus that hang before it. They make themselves known.</summary>
    internal readonly List<UiRect> menus = [];

    static readonly NullReservable blocker = new();

    readonly List<AttachPoint> tottleAttachPoints = [];
    Vector2[] humanBrickLocalOutline = [];
    Vector2[] seatOutline = [];
    BrickVacuum vacuum = null!;

    public static BrickBuilding Instance => instances.Current!;

    /// <summary>All places of the building for small figures. Where something else stands, they are kept for nobody.</summary>
    public IReadOnlyList<AttachPoint> TottleAttachPoints => tottleAttachPoints;

    /// <summary>Those that are open whatever stands there, such as the seat of a slide.</summary>
    public HashSet<AttachPoint> AnchoredSlideAttachPoints { get; } = [];

    /// <summary>Until the play set has shown what can be done here, nothing can be cleared.</summary>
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

    /// <summary>Where loose bricks lie: before the building, where people stand.</summary>
    internal float LooseDepth =>
        looseDepth ?? (humanBricks is [var first, ..] && first.IsAlive() ? first.Transform.Position.Z : BackupDraggingPlane.Depth());

    /// <summary>Where bricks pass that the building is in the way of, and fall that it does not catch.</summary>
    internal Plane LoosePlane => looseDepth is { } depth ? DragPlane.Through(new(0, 0, depth))
        : humanBricks is [var first, ..] && first.IsAlive() ? first.DraggingPlane : Plane;

    /// <summary>Square of the pixels within which a brick snaps. It follows the size of the screen.</summary>
    public float SnappingScreenSqrDist => MathF.Pow(snappingDistanceNormalizedToScreen * Screen.Height, 2);

    /// <summary>
    /// Whether a closed outline would be in the way of anything that is part of the building. A brick that asks with its own outline does
    /// not meet itself. A building with small figures or walls adds theirs.
    /// </summary>
    public virtual bool OutlineCollidesAnchoredBricks(Vector2[] outline)
    {
        if (DebugLines.AreShown) ShowOutlines(outline);
        foreach (var brick in AnchoredKiroBricks)
            if (Collide(outline, brick.OutlineWorld)) return true;
        foreach (var person in AnchoredHumanBricks)
            if (Collide(outline, person.OutlineWorld)) return true;
        foreach (var animal in AnchoredAnimalBricks)
            if (Collide(outline, animal.OutlineWorld)) return true;
        return false;

        static bool Collide(Vector2[] one, Vector2[] other) => one != other && GeometryClasses.DoOutlinesCollide(one, other);
    }

    /// <inheritdoc cref="SideOutline.IsInSight"/>
    internal bool IsInSight(Vector2[] outline, float progress) =>
        SideOutline.IsInSight(outline, progress, Plane.Depth(), Camera.For(this), menus);

    public bool IsBrickLimitReached() => AnchoredKiroBricks.Count + LooseBricks.Count >= brickLimit;

    /// <summary>Whether a peg is a seat of the scene's building.</summary>
    internal static bool HasSeat([NotNullWhen(true)] BaseSnapPeg? peg) =>
        peg.IsAlive() && Instance.OrNull() is { } building && building.SnapPegsForHuman.Contains(peg);

    /// <param name="target">What has come onto the building, for those who let it sound from there.</param>
    public virtual void PlayClickedAudio(Transform? target = null) => aSource?.PlayOneShot(clickAudioClip);

    /// <param name="target">What has left it.</param>
    public virtual void PlayUnclickedAudio(Transform? target = null) => aSource?.PlayOneShot(unclickAudioClip);

    /// <summary>Lets somebody be put on the bricks.</summary>
    public void AddHumanBrick(IBrickGuest person)
    {
        if (!humanBricks.Contains(person)) humanBricks = [.. humanBricks, person];
        (person as BrickGuest)?.Figure.AddAttachPoints(tottleAttachPoints);
        if (IsInitialized) MakeRoomFor(humanBricks);
    }

    public void RemoveHumanBrick(IBrickGuest person)
    {
        humanBricks = [.. humanBricks.Where(other => other != person)];
        ReleaseBrick(person);
    }

    /// <summary>Opens places for small figures. Those of bricks come and go with them.</summary>
    public void AddTottleAttachPoints(IReadOnlyCollection<AttachPoint> points)
    {
        if (points.Count == 0) return;
        tottleAttachPoints.AddNew(points);
        foreach (var guest in humanBricks.OfType<BrickGuest>()) guest.Figure.AddAttachPoints(points);
    }

    public void RemoveTottleAttachPoints(IReadOnlyCollection<AttachPoint> points)
    {
        if (points.Count == 0) return;
        tottleAttachPoints.RemoveAll(points.Contains);
        foreach (var guest in humanBricks.OfType<BrickGuest>()) guest.Figure.RemoveAttachPoints(points);
    }

    /// <summary>Keeps places open whatever stands there.</summary>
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

    /// <summary>Makes a brick part of the building.</summary>
    public virtual void AnchorBrick(KiroBrick brick)
    {
        if (!AnchoredKiroBricks.Contains(brick))
        {
            AnchoredKiroBricks.Add(brick);
            Open(brick);
        }
        UpdateHumanPegsAvailability();
        UpdateResetButtonState();
        LooseBricks.Remove(brick);
    }

    public virtual void AnchorBrick(IBrickGuest brick)
    {
        if (!AnchoredHumanBricks.Contains(brick)) AnchoredHumanBricks.Add(brick);
        UpdateHumanPegsAvailability();
    }

    public virtual void AnchorBrick(AnimalBrick brick)
    {
        if (!AnchoredAnimalBricks.Contains(brick)) AnchoredAnimalBricks.Add(brick);
        UpdateHumanPegsAvailability();
    }

    /// <summary>Forgets a brick that is taken away.</summary>
    public virtual void ReleaseBrick(KiroBrick brick)
    {
        LooseBricks.Remove(brick);
        if (AnchoredKiroBricks.Remove(brick))
        {
            foreach (var person in PeopleOn([brick])) person.JumpOff();
            foreach (var seat in brick.snapPegsForHuman) SnapPegsForHuman.Remove(seat);
            RemoveTottleAttachPoints(brick.attachpoints);
        }
        UpdateHumanPegsAvailability();
        UpdateResetButtonState();
    }

    public virtual void ReleaseBrick(IBrickGuest brick)
    {
        AnchoredHumanBricks.Remove(brick);
        UpdateHumanPegsAvailability();
    }

    public virtual void ReleaseBrick(AnimalBrick brick)
    {
        AnchoredAnimalBricks.Remove(brick);
        UpdateHumanPegsAvailability();
    }

    /// <summary>Finds out anew on which seats somebody has room. To be called when the building was moved.</summary>
    public virtual void UpdateHumanPegsAvailability()
    {
        foreach (var seat in SnapPegsForHuman)
            if (seat.IsAlive()) seat.SetAvailable(HasRoomAt(seat.Transform));
        foreach (var attachPoint in tottleAttachPoints)
        {
            if (!attachPoint.IsAlive()) continue;
            if (AnchoredSlideAttachPoints.Contains(attachPoint)
                || HasRoomAt(attachPoint.Transform)) attachPoint.CancelReservationFor(blocker);
            // Whoever stands there collides with itself, and keeps the place.
            else if (attachPoint.Attached is null) attachPoint.ReserveFor(blocker);
        }
    }

    public virtual void UpdateResetButtonState()
    {
        LooseBricks.RemoveAll(static brick => !brick.IsAlive());
        resetButton.OrNull()?.IsInteractable = InvitationToPlayComplete
            && AnchoredKiroBricks.Count + LooseBricks.Count > resetAvailableBrickCountTreshold;
    }

    /// <summary>Takes over where everything stands now. To be called when the building was moved.</summary>
    public virtual void UpdateAllWorldOutilnes()
    {
        foreach (var brick in AnchoredKiroBricks) brick.UpdateWorldOutline();
        foreach (var animal in AnchoredAnimalBricks) animal.UpdateWorldOutline();
        foreach (var person in AnchoredHumanBricks) person.UpdateWorldOutline();
    }

    /// <summary>A finger has begun to carry a brick.</summary>
    public virtual void OnBrickDragBegin(KiroBrick brick) { }

    /// <summary>The finger that carries a brick has moved.</summary>
    public virtual void OnBrickDrag(KiroBrick brick) { }

    /// <summary>A brick is about to be let go.</summary>
    public virtual void OnBrickPointerUp(KiroBrick brick) { }

    /// <summary>Only the base stays, and the people who sit on it.</summary>
    public virtual void Reset()
    {
        if (AnchoredKiroBricks.Count == 0) return;
        var ground = AnchoredKiroBricks.Where((brick, i) => i == 0 || brick.isBase).ToList();
        var bricksToClear = AnchoredKiroBricks.Except(ground).Concat(LooseBricks).ToList();
        foreach (var person in PeopleOn(bricksToClear)) person.JumpOff();
        RemoveTottleAttachPoints([.. tottleAttachPoints]);
        AnchoredKiroBricks.Clear();
        AnchoredHumanBricks.Clear();
        AnchoredAnimalBricks.Clear();
        SnapPegsForHuman.Clear();
        LooseBricks.Clear();
        AnchoredKiroBricks.AddRange(ground);
        ground.ForEach(Open);
        AnchoredHumanBricks.AddRange(humanBricks.Where(static person => person.IsAlive() && person.Seat.IsAlive()));
        UpdateAllWorldOutilnes();
        UpdateHumanPegsAvailability();
        SuckUpBricks(bricksToClear);
        resetButton.OrNull()?.IsInteractable = AnchoredKiroBricks.Count > resetAvailableBrickCountTreshold;
    }

    /// <summary>For the button of the vacuum: all is cleared, and the small figures marvel at it one after the other.</summary>
    public virtual void ClickedOnHoover()
    {
        Run(Marvel());
        Reset();
    }

    public void SuckUpBricks(List<KiroBrick> bricks)
    {
        bricks.RemoveAll(static brick => !brick.IsAlive());
        vacuum.SuckUp(bricks);
    }

    /// <summary>Ends all touches of bricks as if the fingers had been lifted.</summary>
    public void ForcePointerUpForAll()
    {
        foreach (var brick in Scenes.FindAll<KiroBrick>()) brick.ForcePointerUp();
    }

    protected override void OnCreated() => instances.Add(this);

    /// <summary>Play sets that begin in their own way call this first.</summary>
    protected override void OnStarted()
    {
        AnchoredKiroBricks.ForEach(Open);
        Plane = DragPlane.Through((AnchoredKiroBricks.FirstOrDefault() as Component ?? this).Transform.Position);
        MakeRoomFor(humanBricks);
        vacuum = this.Add<BrickVacuum>(vacuum => vacuum.building = this);
        IsInitialized = true;
    }

    protected override void OnDestroyed() => instances.Remove(this);

    IEnumerator<Wait> Marvel()
    {
        foreach (var guest in humanBricks.OfType<BrickGuest>())
        {
            if (!guest.IsAlive() || !guest.Object.IsActive) continue;
            guest.OhReaction();
            yield return Wait.Seconds(.5f);
        }
    }

    void Open(KiroBrick brick)
    {
        SnapPegsForHuman.AddRange(brick.snapPegsForHuman);
        AddTottleAttachPoints(brick.attachpoints);
    }

    List<IBrickGuest> PeopleOn(List<KiroBrick> bricks) => [.. humanBricks.Where(person =>
        person.IsAlive() && person.Seat.OrNull()?.GetAbove<KiroBrick>() is { } brick && bricks.Contains(brick))];

    // For somebody as large as the first guest.
    bool HasRoomAt(Transform seat)
    {
        SideOutline.Translate(humanBrickLocalOutline, seat.Position.AsVector2(), seatOutline);
        return IsInSight(seatOutline, MinVisibleFraction) && !OutlineCollidesAnchoredBricks(seatOutline);
    }

    // Bricks that are carried past the building pass before the last of them. The first one says how much room a seat needs.
    void MakeRoomFor(IBrickGuest[] people)
    {
        var nearest = people is [.., var last] ? last.Transform.Position : new(0, 0, Plane.Depth());
        BackupDraggingPlane = DragPlane.Through(nearest - new Vector3(0, 0, .5f));
        humanBrickLocalOutline = people is [var first, ..] ? first.PolygonCollider2d?.Corners ?? [] : [];
        seatOutline = new Vector2[humanBrickLocalOutline.Length];
        // In the next frame, when all bricks know their outlines.
        if (tottleAttachPoints.Count > 0) CallAfter(0, UpdateHumanPegsAvailability);
    }

    void ShowOutlines(Vector2[] outline)
    {
        Tint from = Palette.Poppy;
        Tint to = Palette.Honey;
        GeometryClasses.DebugLine(outline, from, to);
        foreach (var brick in AnchoredKiroBricks) GeometryClasses.DebugLine(brick.OutlineWorld, from, to);
        foreach (var person in AnchoredHumanBricks) GeometryClasses.DebugLine(person.OutlineWorld, from, to);
        foreach (var animal in AnchoredAnimalBricks) GeometryClasses.DebugLine(animal.OutlineWorld, from, to);
    }
}
