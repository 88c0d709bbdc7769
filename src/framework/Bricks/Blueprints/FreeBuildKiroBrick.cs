namespace Mobbi;

/// <summary>A brick of a model: it flies out of it, and wants to get back to where one like it belongs.</summary>
public partial class FreeBuildKiroBrick : KiroBrick
{
    /// <summary>Which highlighter shows the spot of this brick.</summary>
    public int highlightChoice;

    /// <summary>How high it is on its flights, over a time from 0 to 1.</summary>
    public KeyCurve explodeCurve = BrickCurves.Arch;

    /// <summary>Printed on it. Bricks with the same print look alike.</summary>
    public Picture? blockTexture;

    /// <summary>For play sets with several solutions.</summary>
    protected readonly List<FreeBuildKiroBrick> multiSolutionBlocks = [];

    protected BuildBlueprint? buildBlueprint;

    /// <summary>It has flown out and landed.</summary>
    protected bool isExploded;

    protected IFreeBuildController? controller;

    /// <summary>Those of the same model that look like this one, and itself.</summary>
    public List<FreeBuildKiroBrick> SimilarBlocks { get; } = [];

    /// <summary>Itself while it is locked in a spot.</summary>
    public FreeBuildKiroBrick? LockedPosition { get; set; }

    public bool IsLocked { get; set; }

    public int HighlightChoice => highlightChoice;

    public bool IsCorrectlyPlaced => IsClicked && buildBlueprint!.CorrectBricks.Contains(this);

    /// <summary>Something stands on it.</summary>
    public bool IsAnchoredBlocked => IsAnchored && !IsTopBrick();

    /// <param name="extra">For bricks of play sets.</param>
    public virtual void InitializeBrick(IFreeBuildController controller, bool extra)
    {
        this.controller = controller;
        isExploded = false;
        SetWorldOutline();
    }

    public virtual void FindSimilarBlocks() => FindSimilarBlocks(brick => brick.Print == Print);

    /// <summary>It lies around.</summary>
    public bool IsLooseBrick() => !IsDragged && !IsClicked && isExploded && buildBlueprint!.TappedBlock != this;

    public bool IsOutsideScreenBounds() =>
        Transform.Position.X < buildBlueprint!.ScreenLeftBounds.X || Transform.Position.X > buildBlueprint.ScreenRightBounds.X;

    public bool IsTooLowDown()
    {
        // Beside the table, or right through the ground.
        Vector3 place = Transform.Position, model = buildBlueprint!.Transform.Position;
        return place.Y < model.Y - .4f && place.Z > model.Z - .25f || place.Y < floorLevel - 2;
    }

    public bool IsTooFarBack() => Transform.Position.Z > buildBlueprint!.Transform.Position.Z + .25f;

    protected override void OnCreated()
    {
        buildBlueprint = this.GetAbove<BuildBlueprint>();
        SetTexture(blockTexture);
        Interactable = false;
    }

    /// <summary>It is never lost: whatever leaves the picture comes back from above.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (buildBlueprint.IsAlive() && IsLooseBrick() && (IsOutsideScreenBounds() || IsTooLowDown() || IsTooFarBack())) OffScreen();
    }

    protected override void OnBecameInvisible() { }

    protected void FindSimilarBlocks(Func<FreeBuildKiroBrick, bool> isLike)
    {
        SimilarBlocks.Clear();
        SimilarBlocks.Add(this);
        foreach (var brick in buildBlueprint!.BuildComponenets)
            if (brick != this && isLike(brick)) SimilarBlocks.Add(brick);
    }

    Picture? Print => this.GetBelow<Renderer>(inactive: true)?.Material.Values.Picture(Surface.Decal);
}
