namespace Mobbi.ConstructionSite;

/// <summary>House brick that is delivered by truck, and that the player places with a tap, a drag or the crane.</summary>
public sealed class BuildItKiroBrick : KiroPlasticBrick
{
    /// <summary>
    /// Maximum horizontal distance at which a falling brick snaps to a peg, in units. If it were larger, pegs beside the brick's path would
    /// pull it sideways.
    /// </summary>
    const float MaxSideSnapDistance = .45f;

    /// <summary>Height above the building from which a brick is dropped back into view, in units.</summary>
    const float DropHeight = 5.5f;

    /// <summary>Tolerance for comparing brick positions, in units.</summary>
    const float ContactTolerance = .1f;

    /// <summary>Minimum distance from the house for a brick to count as lying in front of it, in units.</summary>
    const float MinDistanceFromHouse = .25f;

    public Renderer meshRenderer = null!;

    /// <summary>Point of the brick at which the crane's hook attaches.</summary>
    public Transform hookPoint = null!;

    readonly BrickReach reach;

    /// <summary>Width of the upright brick, in units.</summary>
    float uprightWidth;

    public BuildItKiroBrick() => reach = new(this);

    /// <summary>X coordinate where the falling brick will land, in world space. Null once it has landed.</summary>
    public float? LandingX { get; set; }

    /// <summary>Height of the <see cref="hookPoint"/> above the brick's origin, in units.</summary>
    public float HookOffset => hookPoint.LocalPosition.Y;

    /// <summary>
    /// Width that the brick takes up in the row of loose bricks, in units. It is the full width even while the brick is scaling up, and is
    /// larger if the brick has fallen over.
    /// </summary>
    public float Width => MathF.Max(uprightWidth, CurrentWidth);

    public bool IsHooked { get; private set; }

    public bool CanBeHooked => Interactable && IsLooseBrick();

    static BuildItController Game => BuildItController.Instance;

    BuildItBuildBlueprint Blueprint => (BuildItBuildBlueprint)buildBlueprint;

    /// <summary>
    /// X coordinate of the brick in the row of loose bricks, in world space. While the brick is falling, this is where it will land.
    /// </summary>
    internal float RowX => LandingX ?? Transform.Position.X;

    float CurrentWidth => meshRenderer.Bounds.Max.X - meshRenderer.Bounds.Min.X;

    bool IsInFrontOfHouse => Transform.Position.Z < Building.Transform.Position.Z - MinDistanceFromHouse;

    /// <summary>Prepares the brick for building a new house.</summary>
    /// <param name="extra">Whether the brick is visible and can be touched.</param>
    public override void InitializeBrick(IFreeBuildController controller, bool extra)
    {
        base.InitializeBrick(controller, extra);
        uprightWidth = CurrentWidth;
        this.Require<Collider>().IsEnabled = extra;
        meshRenderer.IsEnabled = extra;
    }

    public void AttachToHook(Transform hookBase)
    {
        IsHooked = true;
        Blueprint.TappedBlock = this;
        Blueprint.CancelTimeout();
        EndTouch();
        SetSolid(false);
        Transform.Parent = hookBase;
        Transform.SetLocalTransform(-hookPoint.LocalPosition, Quaternion.Identity, Vector3.One);
    }

    /// <summary>
    /// Releases the brick from the crane's hook, so that it snaps to the nearest peg or falls. If the player is dragging the brick, it is
    /// only unhooked.
    /// </summary>
    public void OverridePointerUp()
    {
        IsHooked = false;
        Transform.Parent = null;
        if (Blueprint.TappedBlock == this) Blueprint.TappedBlock = null;
        if (IsDragged) return;
        velocity = default;
        SetSolid(true);
        if (CanBeMoved && !TryAlignWithPlaceBelow()) SnapOrFall();
        if (!IsClicked) DropAsLooseBrick();
    }

    /// <summary>
    /// Aligns the brick with a free target position far below it, so that it falls there. Beside a higher brick, the crane's hook cannot be
    /// lowered to that position, and the brick would snap onto the higher one instead.
    /// </summary>
    /// <returns>Whether there is such a position.</returns>
    bool TryAlignWithPlaceBelow()
    {
        var position = Transform.Position;
        if (Blueprint.FindCoveredPosition(this, position) is not null) return false;
        if (Blueprint.BrickPositions.Where(IsOpenBelow).MinBy(GetSideDistance) is not { } place) return false;
        Transform.Position = place.Transform.Position with { Y = position.Y };
        return true;

        bool IsOpenBelow(PositionMarker marker) => marker.Transform.Position.Y < position.Y
            && GetSideDistance(marker) < MaxSideSnapDistance && Blueprint.IsTargetPositionFor(this, marker.Transform.Position);

        float GetSideDistance(PositionMarker marker) => MathF.Abs(marker.Transform.Position.X - position.X);
    }

    /// <summary>Ends the pointer's control of the brick, and disables the brick's physics so that it does not fall.</summary>
    void EndTouch()
    {
        touchEventData = null;
        rgdbody?.IsDynamic = false;
    }

    void SnapOrFall()
    {
        EndTouch();
        SimulateDragEnd();
        if (IsClicked) Building.PlayClickedAudio();
    }

    /// <summary>
    /// Releases the brick as if a drag had ended, so that it only snaps to a target nearby. A tapped brick would fly to its target from any
    /// distance.
    /// </summary>
    void SimulateDragEnd()
    {
        IsDragged = true;
        OnPointerUp(null);
        IsDragged = false;
    }

    // Drops the brick into the row of loose bricks in front of the house. The crane's hook can release a brick anywhere, but the player can
    // only reach it again in this row.
    void DropAsLooseBrick()
    {
        StartFall();
        if (IsInFrontOfHouse) Transform.Position = Transform.Position with { Z = BuildItController.LooseBrickZ };
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        Game.RandomFamilyBlockLook(Transform);
    }

    /// <summary>Makes the brick bounce slightly, even if it is not the next brick to place.</summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (IsHooked) return;
        Bounce(new(0, -.14f, 0), seconds: .35f, vibrato: 4);
        Sound.Play("brick_unclick", Transform);
    }

    // Skips the bounce while the brick is scaling up, because the brick would keep its current scale afterwards.
    void Bounce(Vector3 amount, float seconds, int vibrato)
    {
        Tweening.CompleteNow(Transform);
        if (Transform.LocalScale == Vector3.One) Transform.PunchScale(amount, seconds, vibrato);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        bool isTap = eventData is not null && eventData == touchEventData && !IsDragged;
        if (IsHooked && !IsDragged) touchEventData = null;
        else if (isTap && Blueprint.FindBlockingBrick() is { } blockingBrick) ClearBlockedPlace(blockingBrick);
        else base.OnPointerUp(eventData);
    }

    // Removes the brick that blocks the next place if it has been tapped. Otherwise, shakes it as a hint.
    void ClearBlockedPlace(BuildItKiroBrick blockingBrick)
    {
        touchEventData = null;
        if (!IsClicked) rgdbody?.IsDynamic = true;
        if (blockingBrick == this)
        {
            Blueprint.RemoveBricks(this);
            OffScreen();
        }
        else blockingBrick.ShakeAsPrompt();
        Blueprint.ResetTimeout();
    }

    /// <summary>Whether the brick stands directly on another brick.</summary>
    public bool IsStandingOn(BuildItKiroBrick other)
    {
        float gap = Transform.Position.Y - other.Transform.Position.Y - other.HookOffset;
        return MathF.Abs(gap) < ContactTolerance && OverlapsHorizontally(other);
    }

    /// <summary>Whether the brick and another brick overlap horizontally.</summary>
    public bool OverlapsHorizontally(BuildItKiroBrick other)
    {
        var bounds = meshRenderer.Bounds;
        var otherBounds = other.meshRenderer.Bounds;
        return bounds.Min.X < otherBounds.Max.X - ContactTolerance && bounds.Max.X > otherBounds.Min.X + ContactTolerance;
    }

    /// <summary>Shakes the brick with a sound, to prompt the player.</summary>
    public void ShakeAsPrompt()
    {
        Bounce(new(.18f, .12f, 0), seconds: .8f, vibrato: 6);
        controller.PlayPromptAudio();
    }

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        rgdbody?.AngularVelocity = default;
        float freeX = new LooseBrickRow(this, Blueprint).FindFreeX();
        float dropY = Building.Transform.Position.Y + DropHeight;
        Transform.SetPose(new(freeX, dropY, BuildItController.LooseBrickZ), Quaternion.Identity);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!buildBlueprint.IsAlive() || !IsLooseBrick()) return;
        if (reach.IsOutOfReach) OffScreen();
        else if (IsFallingOntoPeg()) SnapOrFall();
    }

    // Whether the brick is falling towards a peg. The brick then has to snap, because it would otherwise lie on the pegs as if it were
    // connected, or slip through the base plate.
    bool IsFallingOntoPeg()
    {
        if (!CanBeMoved || IsInFrontOfHouse) return false;
        var position = Transform.Position;
        if ((FindTarget(position) ?? GetSnappingPegAndHolePair(position)) is not { } pair) return false;
        return MathF.Abs(pair.SnapPosition.X - Transform.Position.X) < MaxSideSnapDistance;
    }

    protected override IEnumerator<Wait> BlockExplodePath()
    {
        const float FlightSeconds = .55f;
        const float FlightHeight = 2.5f;
        const float DropStartHeight = 2.5f;
        const float InitialScale = .3f;
        const float LandingSeconds = .5f;
        var start = Game.truckBlockSpawnPoint.Position;
        var target = new Vector3(LandingX!.Value, DropStartHeight, BuildItController.LooseBrickZ);
        Transform.Parent = null;
        InitializeBrick(controller, extra: true);
        SetSolid(false);
        controller.PlayExplodingAudio();
        Game.buildItTruck.SpawnBlockAnimation();
        yield return Over(FlightSeconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress).Add(y: FlightHeight * explodeCurve.Evaluate(progress));
            Transform.LocalScale = new(MathF.Min(InitialScale + 2 * progress, 1));
        });
        StartFall();
        yield return Wait.Seconds(LandingSeconds);
        isExploded = true;
        Interactable = true;
        LandingX = null;
    }
}
