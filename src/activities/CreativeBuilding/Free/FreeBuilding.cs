namespace Mobbi.CreativeBuilding;

/// <summary>
/// Building in the free building scene, which the player can give any shape. The camera zooms out as it grows, and characters cheer.
/// </summary>
public sealed class FreeBuilding : CharacterBuilding
{
    /// <summary>Number of bricks that the player has to place for a character to cheer.</summary>
    const int BricksPerCheer = 3;

    /// <summary>Time that the vacuum cleaner takes to suck in all bricks, in seconds.</summary>
    const float ClearSeconds = 2;

    public CameraZoomController zoom = null!;

    /// <summary>Idle prompt that wobbles the brick menu.</summary>
    public WobbleController menuHint = null!;

    /// <summary>Characters that watch the player build. They look at dragged bricks, and take turns to cheer.</summary>
    public List<Animal> characters = [];

    /// <summary>Bricks of the example model that the building initially contains, from bottom to top.</summary>
    public List<KiroBrick> exampleBricks = [];

    int placedCount;

    static FreeBuilding() => World.Ended += static () => SavedBricks = [];

    /// <summary>Bricks of the building when the free building scene was last closed, from bottom to top.</summary>
    internal static IReadOnlyList<SavedBrick> SavedBricks { get; private set; } = [];

    /// <summary>Execution order. Runs after <see cref="CameraZoomController"/>, which has to measure the view first.</summary>
    protected override int Order => 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var brick in exampleBricks) brick.BrickInvitationLocked(brick);
        menuHint.OnTransitionComplete();
        InvitationToPlayComplete = true;
        UpdateResetButtonState();
        RunCoroutine(WalkBackIntoView());
    }

    /// <summary>
    /// Coroutine that makes characters walk back within the player's reach. They can be behind the menu after a drag, off-screen after the
    /// camera has zoomed in, or inside each other after a jump.
    /// </summary>
    IEnumerator<Wait> WalkBackIntoView()
    {
        var menuCorners = new Vector3[4];
        while (true)
        {
            yield return Wait.Seconds(1);
            menuHint.Require<UiRect>().GetCorners(menuCorners);
            float menuLeft = menuCorners[0].X;
            if (Camera.Main is not { } camera) continue;
            CharacterWalk.WalkBackIntoView(characters, camera, menuLeft);
            CharacterWalk.StepApart(characters, camera);
        }
    }

    public override void AnchorBrick(KiroBrick brick)
    {
        bool isNew = !AnchoredKiroBricks.Contains(brick);
        base.AnchorBrick(brick);
        if (!isNew) return;
        // A tower can grow by more than a single step shows.
        for (int step = 0; step < CameraZoomController.maxZoomCount; step++) zoom.CheckCameraZoomOut(brick.Transform.Position);
        placedCount++;
        if (placedCount % BricksPerCheer == 0) CheerAt(brick);
    }

    /// <summary>Makes a character cheer at a newly placed brick. The characters take turns.</summary>
    void CheerAt(KiroBrick brick)
    {
        var character = characters[placedCount / BricksPerCheer % characters.Count];
        CharacterCelebration.CheerAt(character, brick.Transform);
    }

    public override void OnBrickDragBegin(KiroBrick brick)
    {
        foreach (var character in characters) character.SetTemporaryObjectOfInterest(brick.Transform, timeOut: 3, overrideCurrent: true);
    }

    public override void Reset()
    {
        BuildAssistant.MakeAnimalsJumpOff();
        base.Reset();
        CallAfter(ClearSeconds, ZoomInIfPossible);
    }

    void ZoomInIfPossible()
    {
        for (int step = 0; step < CameraZoomController.maxZoomCount; step++) zoom.CheckAllBlocksPosition();
    }

    protected override void OnDestroyed()
    {
        var bricks = AnchoredKiroBricks.OfType<MenuBrick>().OrderBy(static brick => brick.Transform.Position.Y);
        SavedBricks = [.. bricks.Select(static brick => new SavedBrick(brick))];
        base.OnDestroyed();
    }
}
