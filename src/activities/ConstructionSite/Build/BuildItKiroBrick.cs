namespace Mobbi.ConstructionSite;

/// <summary>A brick of a house. It comes by truck, and goes to its place by tap, by hand or on the crane's hook.</summary>
public sealed class BuildItKiroBrick : KiroPlasticBrick
{
    /// <summary>From this distance to the side of the building's middle a brick is off the base plate.</summary>
    const float PlotReach = 3.3f;

    /// <summary>How far beyond the ends of the row the top of a loose brick may be.</summary>
    const float TopReach = 1.3f;

    /// <summary>How far to the side a peg may be that catches a falling brick. Higher ones beside its way would draw it aside.</summary>
    const float MaxSideSnapDistance = .45f;

    /// <summary>The air between two bricks of the row.</summary>
    public const float Clearance = .08f;

    public Renderer meshRenderer = null!;

    /// <summary>Where the hook takes it.</summary>
    public Transform hookPoint = null!;

    /// <summary>How wide it is when it stands upright.</summary>
    float uprightWidth;

    /// <summary>The x where it comes down, until it lies there.</summary>
    public float? Landing { get; set; }

    public float HookOffset => hookPoint.LocalPosition.Y;

    /// <summary>The room that it needs: also while it still grows, and more if it has toppled.</summary>
    public float Width => MathF.Max(uprightWidth, meshRenderer.Bounds.Max.X - meshRenderer.Bounds.Min.X);

    public bool IsHooked { get; private set; }

    public bool CanBeHooked => Interactable && IsLooseBrick();

    static BuildItController Site => BuildItController.Instance;

    BuildItBuildBlueprint House => (BuildItBuildBlueprint)buildBlueprint;

    bool IsInFrontOfHouse => Transform.Position.Z < Building.Transform.Position.Z - .25f;

    /// <param name="extra">Whether it is seen.</param>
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

    /// <summary>The crane lets go: it snaps onto the nearest peg, or falls. One that a finger has taken stays with that.</summary>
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

    /// <summary>Only one brick comes next, but each gives a little under a finger.</summary>
    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (IsHooked) return;
        Bounce(new(0, -.14f, 0), .35f, 4);
        Sound.Play("brick_unclick", Transform);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (IsHooked && !IsDragged) touchEventData = null;
        else if (eventData is not null && eventData == touchEventData && !IsDragged && House.BlockingBrick is { } other) MakeRoom(other);
        else base.OnPointerUp(eventData);
    }

    public bool StandsOn(BuildItKiroBrick other)
    {
        var own = meshRenderer.Bounds;
        var below = other.meshRenderer.Bounds;
        return MathF.Abs(Transform.Position.Y - other.Transform.Position.Y - other.HookOffset) < .1f
            && own.Min.X < below.Max.X - .1f && own.Max.X > below.Min.X + .1f;
    }

    /// <summary>Shakes where it stands.</summary>
    public void ShakeForAttention()
    {
        Bounce(new(.18f, .12f, 0), .8f, 6);
        controller.PlayPromptAudio();
    }

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        rgdbody?.AngularVelocity = default;
        Transform.SetPose(new(FindFreeX(), Building.Transform.Position.Y + 5.5f, BuildItController.LooseDepth), Quaternion.Identity);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!buildBlueprint.IsAlive() || !IsLooseBrick()) return;
        if (IsBesidePlot() || IsHalfOut()) OffScreen();
        // Let go high above the house, it would come to lie on the pegs as if it had clicked in, or slip through the plate.
        else if (IsInPlay && !IsInFrontOfHouse && GetSnappingPegAndHolePair(SnapTargetAt(Transform.Position)) is { } pair
            && MathF.Abs(pair.SnapSpot.X - Transform.Position.X) < MaxSideSnapDistance) SnapOrFall();
    }

    protected override IEnumerator<Wait> BlockExplodePath()
    {
        var start = Site.truckBlockSpawnPoint.Position;
        var target = new Vector3(Landing!.Value, 2.5f, BuildItController.LooseDepth);
        Transform.Parent = null;
        InitializeBrick(controller, true);
        SetSolid(false);
        controller.PlayExplodingAudio();
        Site.buildItTruck.SpawnBlockAnimation();
        yield return Over(.55f, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress).Add(y: 2.5f * explodeCurve.Evaluate(progress));
            Transform.LocalScale = new(MathF.Min(.3f + 2 * progress, 1));
        });
        LetFall();
        yield return Wait.Seconds(.5f);
        isExploded = true;
        Interactable = true;
        Landing = null;
    }

    /// <summary>
    /// A place in the row of loose bricks, close beside another, so that none lies on another while there is room. Once the row is full, a
    /// brick comes down on one with pegs, off which it does not roll.
    /// </summary>
    float FindFreeX()
    {
        const float Slack = .04f;
        float low = Site.RowStart;
        float height = Site.HighBound;
        BuildItKiroBrick[] others = [.. House.buildComponenets.OfType<BuildItKiroBrick>()
            .Where(brick => brick != this && (brick.Landing is not null || brick.IsLooseBrick()))];
        if (others.Length == 0) return Chance.Range(low, height);
        var free = others.SelectMany(other => new[] { PlaceOf(other) - StepTo(other), PlaceOf(other) + StepTo(other) })
            .Where(x => x > low - Slack && x < height + Slack && others.All(other => MathF.Abs(x - PlaceOf(other)) > StepTo(other) - Slack))
            .ToList();
        if (free.Count > 0) return Chance.Pick(free);
        var bearer = others.Where(brick => brick.pegs.Length > 0
                && !others.Any(other => other != brick && MathF.Abs(PlaceOf(other) - PlaceOf(brick)) < Width / 2))
            .MinBy(brick => MathF.Abs(PlaceOf(brick) - (low + height) / 2));
        return bearer is null ? Chance.Range(low, height) : PlaceOf(bearer);

        float StepTo(BuildItKiroBrick other) => (Width + other.Width) / 2 + Clearance;

        static float PlaceOf(BuildItKiroBrick brick) => brick.Landing ?? brick.Transform.Position.X;
    }

    // One that is still growing would swing back to the size that it has just now, and keep it.
    void Bounce(Vector3 by, float seconds, int vibrato)
    {
        Tweening.Finish(Transform);
        if (Transform.LocalScale == Vector3.One) Transform.PunchScale(by, seconds, vibrato);
    }

    // A tap on what is in the way takes it down; one on any other brick shows that it has to go.
    void MakeRoom(BuildItKiroBrick other)
    {
        touchEventData = null;
        if (!IsClicked) rgdbody?.IsDynamic = true;
        if (other != this) other.ShakeForAttention();
        else
        {
            House.RemoveBricks(this);
            OffScreen();
        }
        House.ResetTimeout();
    }

    // There it would lie behind the family or the sign, where no finger gets at it.
    bool IsBesidePlot()
    {
        var from = Transform.Position - Building.Transform.Position;
        return from.Z > -1 && (from.Y < -.1f || from.Y < 1 && MathF.Abs(from.X) > PlotReach);
    }

    // One that has toppled at the edge of the picture lies with its top outside, where neither finger nor hook takes it.
    bool IsHalfOut() => hookPoint.Position.X < Site.LowBound - TopReach || hookPoint.Position.X > Site.HighBound + TopReach;

    void SnapOrFall()
    {
        touchEventData = null;
        rgdbody?.IsDynamic = false;
        // Let go as after a drag, not as after a tap, which would fly it to its place from anywhere.
        IsDragged = true;
        OnPointerUp(null);
        IsDragged = false;
        if (IsClicked) Building.PlayClickedAudio();
    }

    // From the hook it may come down anywhere, and only in the row before the house can it be reached again.
    void DropLoose()
    {
        LetFall();
        if (IsInFrontOfHouse) Transform.Position = Transform.Position with { Z = BuildItController.LooseDepth };
    }
}
