namespace Mobbi.ConstructionSite;

/// <summary>Brick of a house. It is delivered by truck, and placed with a tap, by dragging or with the crane.</summary>
public sealed class BuildItKiroBrick : KiroPlasticBrick
{
    /// <summary>Horizontal distance from the centre of the building at which a brick is beside the base plate, in units.</summary>
    const float PlotReach = 3.3f;

    /// <summary>Maximum distance of the top of a loose brick outside the limits for loose bricks, in units.</summary>
    const float TopReach = 1.3f;

    /// <summary>
    /// Maximum horizontal distance between a falling brick and the position where it snaps, in units. With a larger distance, pegs beside
    /// its path would pull it sideways.
    /// </summary>
    const float MaxSideSnapDistance = .45f;

    /// <summary>Gap between two bricks in the row of loose bricks, in units.</summary>
    public const float Clearance = .08f;

    /// <summary>Height above the building from which a brick returns to the view, in units.</summary>
    const float DropHeight = 5.5f;

    /// <summary>Tolerance when the positions of two bricks are compared, in units.</summary>
    const float ContactTolerance = .1f;

    public Renderer meshRenderer = null!;

    /// <summary>Point at which the hook attaches to the brick.</summary>
    public Transform hookPoint = null!;

    /// <summary>Width of the brick when it stands upright, in units.</summary>
    float uprightWidth;

    /// <summary>X coordinate at which the brick will land, in world space. Null when it has landed.</summary>
    public float? Landing { get; set; }

    /// <summary>Height of the hook point above the origin of the brick, in units.</summary>
    public float HookOffset => hookPoint.LocalPosition.Y;

    /// <summary>
    /// Width that the brick needs in the row of loose bricks, in units. It does not shrink while the brick scales up, and is larger if the
    /// brick has fallen over.
    /// </summary>
    public float Width => MathF.Max(uprightWidth, meshRenderer.Bounds.Max.X - meshRenderer.Bounds.Min.X);

    public bool IsHooked { get; private set; }

    public bool CanBeHooked => Interactable && IsLooseBrick();

    static BuildItController Site => BuildItController.Instance;

    BuildItBuildBlueprint House => (BuildItBuildBlueprint)buildBlueprint;

    /// <summary>X coordinate of the brick in the row of loose bricks, even if it is still falling.</summary>
    float RowX => Landing ?? Transform.Position.X;

    bool IsInFrontOfHouse => Transform.Position.Z < Building.Transform.Position.Z - .25f;

    /// <param name="extra">Whether the brick is visible.</param>
    public override void InitializeBrick(IFreeBuildController controller, bool extra)
    {
        base.InitializeBrick(controller, extra);
        uprightWidth = meshRenderer.Bounds.Max.X - meshRenderer.Bounds.Min.X;
        meshRenderer.IsEnabled = this.Require<Collider>().IsEnabled = extra;
    }

    public void AttachToHook(Transform hookBase)
    {
        IsHooked = true;
        House.TappedBlock = this;
        House.CancelTimeout();
        touchEventData = null;
        rgdbody?.IsDynamic = false;
        SetSolid(false);
        Transform.Parent = hookBase;
        Transform.SetLocal(-hookPoint.LocalPosition, Quaternion.Identity, Vector3.One);
    }

    /// <summary>
    /// Releases the brick from the hook, so that it snaps to the nearest peg or falls. Has no other effect if the player is dragging the
    /// brick.
    /// </summary>
    public void OverridePointerUp()
    {
        IsHooked = false;
        Transform.Parent = null;
        if (House.TappedBlock == this) House.TappedBlock = null;
        if (IsDragged) return;
        velocity = default;
        SetSolid(true);
        if (IsInPlay) SnapOrFall();
        if (!IsClicked) DropLoose();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        Site.RandomFamilyBlockLook(Transform);
    }

    /// <summary>Makes the brick bounce a little, even if it is not the next one to place.</summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (IsHooked) return;
        Bounce(new(0, -.14f, 0), .35f, 4);
        Sound.Play("brick_unclick", Transform);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        bool isTap = eventData is not null && eventData == touchEventData && !IsDragged;
        if (IsHooked && !IsDragged) touchEventData = null;
        else if (isTap && House.BlockingBrick is { } blockingBrick) MakeRoom(blockingBrick);
        else base.OnPointerUp(eventData);
    }

    /// <summary>Whether the brick stands directly on another one.</summary>
    public bool StandsOn(BuildItKiroBrick other)
    {
        float gap = Transform.Position.Y - other.Transform.Position.Y - other.HookOffset;
        return MathF.Abs(gap) < ContactTolerance && OverlapsHorizontally(other);
    }

    /// <summary>Whether the brick is above or below another one, at least with a part of its width.</summary>
    public bool OverlapsHorizontally(BuildItKiroBrick other)
    {
        var bounds = meshRenderer.Bounds;
        var otherBounds = other.meshRenderer.Bounds;
        return bounds.Min.X < otherBounds.Max.X - ContactTolerance && bounds.Max.X > otherBounds.Min.X + ContactTolerance;
    }

    /// <summary>Shakes the brick as a hint, with a sound.</summary>
    public void ShakeForAttention()
    {
        Bounce(new(.18f, .12f, 0), .8f, 6);
        controller.PlayPromptAudio();
    }

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        rgdbody?.AngularVelocity = default;
        var position = new Vector3(FindFreeX(), Building.Transform.Position.Y + DropHeight, BuildItController.LooseDepth);
        Transform.SetPose(position, Quaternion.Identity);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!buildBlueprint.IsAlive() || !IsLooseBrick()) return;
        if (IsBesidePlot() || IsHalfOut()) OffScreen();
        else if (IsFallingOntoPeg()) SnapOrFall();
    }

    protected override IEnumerator<Wait> BlockExplodePath()
    {
        const float FlightSeconds = .55f;
        const float FlightHeight = 2.5f;
        const float LandingSeconds = .5f;
        var start = Site.truckBlockSpawnPoint.Position;
        var target = new Vector3(Landing!.Value, 2.5f, BuildItController.LooseDepth);
        Transform.Parent = null;
        InitializeBrick(controller, true);
        SetSolid(false);
        controller.PlayExplodingAudio();
        Site.buildItTruck.SpawnBlockAnimation();
        yield return Over(FlightSeconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress).Add(y: FlightHeight * explodeCurve.Evaluate(progress));
            Transform.LocalScale = new(MathF.Min(.3f + 2 * progress, 1));
        });
        LetFall();
        yield return Wait.Seconds(LandingSeconds);
        isExploded = true;
        Interactable = true;
        Landing = null;
    }

    /// <summary>
    /// Returns the x of a random free place beside another brick in the row of loose bricks. If the row is full, returns the x of a brick
    /// with pegs, since this brick does not roll off the pegs.
    /// </summary>
    float FindFreeX()
    {
        float min = Site.RowStart;
        float max = Site.HighBound;
        BuildItKiroBrick[] others = [.. House.buildComponenets.OfType<BuildItKiroBrick>()
            .Where(brick => brick != this && (brick.Landing is not null || brick.IsLooseBrick()))];
        if (others.Length == 0) return Chance.Range(min, max);
        var freePlaces = FindFreePlaces(others, min, max);
        if (freePlaces.Count > 0) return Chance.Pick(freePlaces);
        var support = FindSupport(others, (min + max) / 2);
        return support?.RowX ?? Chance.Range(min, max);
    }

    /// <summary>Returns the distance between the centres of this brick and another one when they lie side by side.</summary>
    float GetSpacing(BuildItKiroBrick other) => (Width + other.Width) / 2 + Clearance;

    List<float> FindFreePlaces(BuildItKiroBrick[] others, float min, float max)
    {
        const float Tolerance = .04f;
        var places = others.SelectMany(other => new[] { other.RowX - GetSpacing(other), other.RowX + GetSpacing(other) });
        return [.. places.Where(x => x > min - Tolerance && x < max + Tolerance && others.All(other => IsBeside(other, x)))];

        bool IsBeside(BuildItKiroBrick other, float x) => MathF.Abs(x - other.RowX) > GetSpacing(other) - Tolerance;
    }

    /// <summary>Returns the brick nearest to an x that has pegs on top and no other brick on them, or null.</summary>
    BuildItKiroBrick? FindSupport(BuildItKiroBrick[] others, float x)
    {
        return others.Where(brick => brick.pegs.Length > 0 && !IsCovered(brick)).MinBy(brick => MathF.Abs(brick.RowX - x));

        bool IsCovered(BuildItKiroBrick brick) =>
            Array.Exists(others, other => other != brick && MathF.Abs(other.RowX - brick.RowX) < Width / 2);
    }

    // A brick that is still scaling up would return to its current scale after the bounce, and keep it.
    void Bounce(Vector3 amount, float seconds, int vibrato)
    {
        Tweening.Finish(Transform);
        if (Transform.LocalScale == Vector3.One) Transform.PunchScale(amount, seconds, vibrato);
    }

    // A tap on the blocking brick removes it. A tap on any other brick shakes the blocking one as a hint.
    void MakeRoom(BuildItKiroBrick blockingBrick)
    {
        touchEventData = null;
        if (!IsClicked) rgdbody?.IsDynamic = true;
        if (blockingBrick == this)
        {
            House.RemoveBricks(this);
            OffScreen();
        }
        else blockingBrick.ShakeForAttention();
        House.ResetTimeout();
    }

    // There, the brick would lie behind the family or the sign, where the player cannot reach it.
    bool IsBesidePlot()
    {
        var offset = Transform.Position - Building.Transform.Position;
        bool isBelowPlate = offset.Y < -.1f;
        bool isBesidePlate = offset.Y < 1 && MathF.Abs(offset.X) > PlotReach;
        return offset.Z > -1 && (isBelowPlate || isBesidePlate);
    }

    // If a brick falls over at the edge of the view, its top may be outside, where neither the player nor the hook can reach it.
    bool IsHalfOut() => hookPoint.Position.X < Site.LowBound - TopReach || hookPoint.Position.X > Site.HighBound + TopReach;

    // If a brick that was released high above the house did not snap, it would lie on the pegs as if it were connected, or slip through the
    // base plate.
    bool IsFallingOntoPeg()
    {
        if (!IsInPlay || IsInFrontOfHouse) return false;
        if (GetSnappingPegAndHolePair(SnapTargetAt(Transform.Position)) is not { } pair) return false;
        return MathF.Abs(pair.SnapSpot.X - Transform.Position.X) < MaxSideSnapDistance;
    }

    void SnapOrFall()
    {
        touchEventData = null;
        rgdbody?.IsDynamic = false;
        // Simulate the end of a drag. After a tap, the brick would fly to its target position from anywhere.
        IsDragged = true;
        OnPointerUp(null);
        IsDragged = false;
        if (IsClicked) Building.PlayClickedAudio();
    }

    // The hook can release a brick anywhere, but it can only be reached again in the row in front of the house.
    void DropLoose()
    {
        LetFall();
        if (IsInFrontOfHouse) Transform.Position = Transform.Position with { Z = BuildItController.LooseDepth };
    }
}
