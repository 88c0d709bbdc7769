namespace Mobbi.HomeDecorating;

/// <summary>
/// A wall of bricks that a finger paints: a tap gives one its next colour, and a sweep each that it passes, however fast it is.
/// </summary>
public sealed class HomeDecoratingColorWallSystem : Component
{
    const int PaintedStars = 7;
    const int FlashedStars = 3;

    /// <summary>Seconds from one brick of an invitation to the next.</summary>
    const float BeatSeconds = .05f;

    /// <summary>Of one brick, in the units of the world.</summary>
    public Vector2 brickSize;

    /// <summary>Row by row from the lower left corner, which is where the wall has its own place.</summary>
    public List<HomeDecoratingColorBrick> brickGrid = [];

    public int columns;

    /// <summary>Groups that flash together, such as a heart.</summary>
    public List<List<HomeDecoratingColorBrick>> brickLists = [];

    /// <summary>Flies to wherever there is something to sparkle.</summary>
    public ParticleSystem starsParticle = null!;

    Vector3? last;
    HomeDecoratingColorBrick? currentBrick;

    static HomeDecoratingBedroomSceneController Room => HomeDecoratingBedroomSceneController.Instance;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap:
                Room.ResetTimeout();
                if (PointUnder(pointer) is { } position && BrickAt(position) is { } tapped && Paint(tapped))
                    Sound.Play(SFX.default_brick_click_01, tapped.Transform);
                break;
            case MobbiTouchInputType.DragBegin:
                Room.CancelTimeout();
                last = PointUnder(pointer);
                currentBrick = null;
                break;
            case MobbiTouchInputType.DragUpdate when PointUnder(pointer) is { } point:
                Sweep(last ?? point, point);
                last = point;
                break;
            case MobbiTouchInputType.DragEnd:
                Room.ResetTimeout();
                Sound.Play(SFX.default_brick_un_click, Transform);
                break;
        }
    }

    /// <summary>The bricks of one group flash one after the other.</summary>
    public void InviteToPlay() => Run(Flash(Chance.Pick(brickLists)));

    /// <summary>The brick at a point of the wall, if there is one.</summary>
    public HomeDecoratingColorBrick? BrickAt(Vector3 point)
    {
        var cell = (point - Transform.Position).AsVector2() / brickSize;
        int column = (int)MathF.Floor(cell.X);
        int row = (int)MathF.Floor(cell.Y);
        return column >= 0 && column < columns && row >= 0 ? brickGrid.ElementAtOrDefault(row * columns + column) : null;
    }

    Vector3? PointUnder(PointerEvent? pointer) =>
        pointer is null ? null : DragPlane.Through(Transform.Position).PointUnder(pointer, Camera.For(this));

    void Sweep(Vector3 from, Vector3 to)
    {
        int steps = 1 + (int)(Vector3.Distance(from, to) / (.3f * brickSize.Y));
        for (int i = 1; i <= steps; i++)
        {
            if (BrickAt(Vector3.Lerp(from, to, i / (float)steps)) is not { } brick || brick == currentBrick && i < steps) continue;
            currentBrick = brick;
            if (Paint(brick)) Sound.PlayIfIdle(SFX.hd_brick_wall_click, brick.Transform);
        }
    }

    bool Paint(HomeDecoratingColorBrick brick)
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
            yield return Wait.Seconds(BeatSeconds);
        }
    }
}
