using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Visual of the obstacle on a wall tile. The obstacle drops from above and bounces while its shadow fades in.</summary>
sealed class MazeObstacleView : Component
{
    const float FallSeconds = .5f;

    /// <summary>Height from which obstacles drop onto their wall tiles, in board units.</summary>
    const float FallHeight = 260;

    /// <summary>Texture of the shadow under obstacles, except flat ones.</summary>
    public Texture shadowTexture = null!;

    UiImage shadow = null!;
    Transform obstacle = null!;
    double startTime;

    // Large obstacle of a neighbouring tile that also covers this tile, or null.
    MazeObstacleView? coveringView;

    /// <summary>
    /// Transform of the obstacle that is visible on this wall tile: its own, or the large obstacle of a neighbouring tile that covers it.
    /// </summary>
    public Transform VisibleObstacle => coveringView?.obstacle ?? obstacle;

    bool IsFalling => obstacle.LocalPosition.Y != 0;

    /// <summary>Shows an obstacle that covers only this wall tile.</summary>
    /// <param name="isFlat">Whether the obstacle lies flat on the ground. It is then rotated at random and has no shadow.</param>
    public void ShowSmall(bool isFlat)
    {
        CoverTiles(tilesPerSide: 1, isFlat ? null : shadowTexture);
        obstacle.LocalEulerAngles = new(0, 0, isFlat ? GameRandom.Range(0, 360f) : 0);
    }

    /// <summary>Shows a large obstacle that covers 2 × 2 tiles. This wall tile is the lower left one.</summary>
    public void ShowLarge()
    {
        CoverTiles(tilesPerSide: 2, shadowTexture);
        obstacle.LocalEulerAngles = default;
    }

    /// <summary>Hides the obstacle of this wall tile, because the large obstacle of a neighbouring tile covers it.</summary>
    public void HideBehind(MazeObstacleView largeView)
    {
        coveringView = largeView;
        Object.IsActive = false;
    }

    protected override void OnCreated()
    {
        shadow = this.Require<UiImage>();
        obstacle = Transform.Children[0];
    }

    protected override void OnEnabled()
    {
        startTime = Time.Now;
        SetFallProgress(0);
    }

    protected override void OnLateUpdate()
    {
        if (!IsFalling) return;
        float secondsSinceStart = (float)(Time.Now - startTime);
        SetFallProgress(MathF.Min(secondsSinceStart / FallSeconds, 1));
    }

    void CoverTiles(int tilesPerSide, Texture? shadowTexture)
    {
        coveringView = null;
        Object.IsActive = true;
        Transform.LocalScale = new(tilesPerSide);
        shadow.Texture = shadowTexture;
        shadow.IsEnabled = shadowTexture is not null;
        shadow.Rect.AnchoredPosition = Transform.Parent!.Require<UiRect>().Size * (tilesPerSide - 1) / 2;
    }

    void SetFallProgress(float progress)
    {
        float height = 1 - Easing.Bounce.Out(progress);
        obstacle.LocalPosition = new(0, FallHeight * height, 0);
        shadow.Alpha = 1 - height;
    }
}
