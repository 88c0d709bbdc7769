namespace Mobbi.CreativeBuilding;

/// <summary>The building that may become anything: the camera makes room for it, and those around it are glad about it.</summary>
public sealed class FreeBuilding : BrickBuilding
{
    /// <summary>Only after so many bricks somebody cheers, or nobody would ever stand still.</summary>
    const int BricksPerCheer = 3;

    /// <summary>Seconds in which the vacuum does its work.</summary>
    const float ClearSeconds = 2;

    public CameraZoomController zoom = null!;

    public WobbleController menu = null!;

    public List<Animal> onlookers = [];

    /// <summary>They are part of the building from the beginning, from the lowest up.</summary>
    public List<KiroBrick> welcome = [];

    int placedCount;

    static FreeBuilding() => World.Ended += static () => SavedBricks = [];

    /// <summary>What the child has left there, from the lowest up.</summary>
    internal static IReadOnlyList<SavedBrick> SavedBricks { get; private set; } = [];

    /// <summary>After the camera, which has to know what fits into the picture.</summary>
    protected override int Order => 1;

    public override void AnchorBrick(KiroBrick brick)
    {
        bool isNew = !AnchoredKiroBricks.Contains(brick);
        base.AnchorBrick(brick);
        if (!isNew) return;
        zoom.CheckCameraZoomOut(brick.Transform.Position);
        if (++placedCount % BricksPerCheer == 0) CharacterCelebration.CheerAt(onlookers[placedCount / BricksPerCheer % onlookers.Count],
            brick.Transform);
    }

    /// <summary>Heads are wider than a peg: right beside a person there is no room for another.</summary>
    public override void UpdateHumanPegsAvailability()
    {
        base.UpdateHumanPegsAvailability();
        foreach (var seat in SnapPegsForHuman)
            if (seat.IsAlive() && AnchoredHumanBricks.Exists(person => IsBeside(person.Transform.Position, seat.Transform.Position)))
                seat.SetAvailable(false);

        static bool IsBeside(Vector3 person, Vector3 seat) =>
            MathF.Abs(person.X - seat.X) < 1.5f * Grid.PegSpacing && MathF.Abs(person.Y - seat.Y) < Sitters.Height;
    }

    public override void OnBrickDragBegin(KiroBrick brick)
    {
        foreach (var onlooker in onlookers) onlooker.SetTemporaryObjectOfInterest(brick.Transform, 3, overrideCurrent: true);
    }

    public override void Reset()
    {
        // People get off by themselves; animals would be left in the air.
        foreach (var animal in AnchoredAnimalBricks.ToArray()) BuildAssistant.SendDown(animal);
        base.Reset();
        CallAfter(ClearSeconds, ZoomInIfPossible);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var brick in welcome) brick.BrickInvitationLocked(brick);
        menu.OnTransitionComplete();
        InvitationToPlayComplete = true;
        UpdateResetButtonState();
        Run(WalkBackIntoView());
    }

    protected override void OnDestroyed()
    {
        SavedBricks = [.. AnchoredKiroBricks.OfType<MenuBrick>().OrderBy(static brick => brick.Transform.Position.Y)
            .Select(static brick => new SavedBrick(brick))];
        base.OnDestroyed();
    }

    /// <summary>
    /// A finger can put somebody below the menu, and the camera leaves others beside the picture when it steps forward: they walk back to
    /// where fingers reach.
    /// </summary>
    IEnumerator<Wait> WalkBackIntoView()
    {
        var shelf = new Vector3[4];
        while (true)
        {
            yield return Wait.Seconds(1);
            menu.Require<UiRect>().GetCorners(shelf);
            // On its way in or out the whole page is beside the picture.
            if (Camera.Main is { } camera && shelf[0].X > Screen.Width / 2) Sitters.WalkBackIntoView(onlookers, camera, shelf[0].X);
        }
    }

    void ZoomInIfPossible()
    {
        for (int step = 0; step < CameraZoomController.maxZoomCount; step++) zoom.CheckAllBlocksPosition();
    }
}
