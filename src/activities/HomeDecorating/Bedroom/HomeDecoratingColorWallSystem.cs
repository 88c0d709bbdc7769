namespace Mobbi.HomeDecorating;

/// <summary>
/// Brick wall that the player can paint. A tap changes the colour of one brick, and a drag changes all bricks along its path.
/// </summary>
public sealed class HomeDecoratingColorWallSystem : Component
{
    // Number of stars that a painted brick emits.
    const int PaintedStars = 7;

    // Number of stars that a brick emits when it flashes.
    const int FlashedStars = 3;

    // Delay between the flashes of two consecutive bricks in the wall, in seconds.
    const float FlashInterval = .05f;

    // Distance between the points along a drag at which bricks are detected, as a fraction of a brick's height.
    const float SweepStep = .3f;

    /// <summary>Width and height of a brick, in world units.</summary>
    public Vector2 brickSize;

    /// <summary>All bricks in row-major order, from the bottom left corner, which is also the position of the wall.</summary>
    public List<HomeDecoratingColorBrick> brickGrid = [];

    public int columns;

    /// <summary>Groups of bricks that flash together, for example in the shape of a heart.</summary>
    public List<List<HomeDecoratingColorBrick>> brickLists = [];

    /// <summary>Stars for painted and flashing bricks. The particle system is moved to each brick before emitting.</summary>
    public ParticleSystem starsParticle = null!;

    // Position of the pointer at the last update of the drag, in world space. Null if there is no drag.
    Vector3? lastPoint;

    // Last brick of the wall that the current drag has reached, or null.
    HomeDecoratingColorBrick? currentBrick;

    static HomeDecoratingBedroomSceneController Controller => HomeDecoratingBedroomSceneController.Instance;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap: HandleTap(pointer); break;
            case MobbiTouchInputType.DragBegin: StartPainting(pointer); break;
            case MobbiTouchInputType.DragUpdate when GetPointUnder(pointer) is { } point: ContinuePainting(point); break;
            case MobbiTouchInputType.DragEnd: FinishPainting(); break;
        }
    }

    void StartPainting(PointerEvent? pointer)
    {
        // Otherwise, a tap with a finger that slips would paint the brick twice.
        pointer?.CanClick = false;
        Controller.CancelTimeout();
        lastPoint = GetPointUnder(pointer);
        currentBrick = null;
    }

    void ContinuePainting(Vector3 point)
    {
        PaintBetween(lastPoint ?? point, point);
        lastPoint = point;
    }

    void FinishPainting()
    {
        Controller.ResetTimeout();
        Sound.Play(SFX.default_brick_un_click, Transform);
    }

    /// <summary>Makes a random group of bricks flash one by one, to prompt the player to paint.</summary>
    public void InviteToPlay() => RunCoroutine(Flash(GameRandom.Pick(brickLists)));

    /// <summary>Returns the brick at a world position, or null if there is none.</summary>
    public HomeDecoratingColorBrick? GetBrick(Vector3 point)
    {
        var cell = (point - Transform.Position).AsVector2() / brickSize;
        int column = (int)MathF.Floor(cell.X);
        int row = (int)MathF.Floor(cell.Y);
        bool isOnWall = column >= 0 && column < columns && row >= 0;
        return isOnWall ? brickGrid.ElementAtOrDefault(row * columns + column) : null;
    }

    void HandleTap(PointerEvent? pointer)
    {
        Controller.ResetTimeout();
        if (GetPointUnder(pointer) is not { } point || GetBrick(point) is not { } brick) return;
        TryPaint(brick);
        // Also sounds if the brick is still changing colour, so that each of several quick taps is heard.
        Sound.Play(SFX.default_brick_click_01, brick.Transform);
    }

    Vector3? GetPointUnder(PointerEvent? pointer)
    {
        if (pointer is null) return null;
        return DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.GetCameraOf(this));
    }

    // Paints all bricks of the wall between two positions of the pointer.
    void PaintBetween(Vector3 start, Vector3 end)
    {
        int steps = 1 + (int)(Vector3.Distance(start, end) / (SweepStep * brickSize.Y));
        for (int i = 1; i <= steps; i++)
        {
            var brick = GetBrick(Vector3.Lerp(start, end, i / (float)steps));
            // Only the brick under the pointer can be painted repeatedly.
            bool isUnderPointer = i == steps;
            bool isNext = brick != currentBrick;
            if (brick is null || !(isNext || isUnderPointer)) continue;
            currentBrick = brick;
            if (TryPaint(brick)) Sound.PlayIfIdle(SFX.hd_brick_wall_click, brick.Transform);
        }
    }

    // Starts to change a brick to its next colour. Returns false if its previous change is still in progress.
    bool TryPaint(HomeDecoratingColorBrick brick)
    {
        if (!brick.SetColor()) return false;
        Sparkle(brick, PaintedStars, size: 1);
        return true;
    }

    void Sparkle(HomeDecoratingColorBrick brick, int count, float size)
    {
        starsParticle.Transform.Position = brick.Transform.Position.Add(z: -.3f);
        starsParticle.SizeFactor = size;
        starsParticle.Emit(count);
    }

    IEnumerator<Wait> Flash(List<HomeDecoratingColorBrick> bricks)
    {
        foreach (var brick in bricks)
        {
            brick.InviteToPlayColorWall();
            Sound.PlayIfIdle(SFX.hd_brick_wall_click, brick.Transform);
            Sparkle(brick, FlashedStars, size: .5f);
            yield return Wait.Seconds(FlashInterval);
        }
    }
}
