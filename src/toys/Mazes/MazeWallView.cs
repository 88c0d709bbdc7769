using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Shows the obstacle on a wall tile of a maze. It drops from above and bounces, while its shadow fades in.</summary>
sealed class MazeWallView : Component
{
    const float FallSeconds = .5f;

    /// <summary>Height from which obstacles fall onto their wall tiles, in board units.</summary>
    const float FallHeight = 260;

    /// <summary>Texture of the shadow under the maze's obstacles. Flat obstacles have no shadow.</summary>
    public Texture shadowTexture = null!;

    UiImage shadow = null!;
    Transform obstacle = null!;
    double startTime;

    // View of a neighbouring tile whose large obstacle covers this tile, or null.
    MazeWallView? coveringWall;

    /// <summary>Transform of the obstacle that covers this wall tile. The obstacle can belong to a neighbouring tile.</summary>
    public Transform VisibleTransform => coveringWall?.obstacle ?? obstacle;

    /// <summary>Shows an obstacle that is the size of one tile.</summary>
    /// <param name="isFlat">Whether the obstacle lies flat on the ground, at a random angle and without a shadow.</param>
    public void ShowObstacle(bool isFlat)
    {
        CoverTiles(tilesPerSide: 1, isFlat ? null : shadowTexture);
        obstacle.LocalEulerAngles = new(0, 0, isFlat ? GameRandom.Range(0, 360f) : 0);
    }

    /// <summary>Shows a large obstacle, which covers this wall tile and its neighbours to the right and above.</summary>
    public void ShowLargeObstacle()
    {
        CoverTiles(tilesPerSide: 2, shadowTexture);
        obstacle.LocalEulerAngles = default;
    }

    /// <summary>Hides the obstacle of this wall tile, because the large obstacle of a neighbouring tile covers it.</summary>
    public void HideBehind(MazeWallView largeWall)
    {
        coveringWall = largeWall;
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
        if (obstacle.LocalPosition.Y != 0) SetFallProgress(MathF.Min((float)(Time.Now - startTime) / FallSeconds, 1));
    }

    void CoverTiles(int tilesPerSide, Texture? texture)
    {
        coveringWall = null;
        Object.IsActive = true;
        Transform.LocalScale = new(tilesPerSide);
        shadow.Texture = texture;
        shadow.IsEnabled = texture is not null;
        shadow.Rect.AnchoredPosition = Transform.Parent!.Require<UiRect>().Size * (tilesPerSide - 1) / 2;
    }

    void SetFallProgress(float progress)
    {
        float height = 1 - Easing.Bounce.Out(progress);
        obstacle.LocalPosition = new(0, FallHeight * height, 0);
        shadow.Alpha = 1 - height;
    }
}
