using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of a wall: a thing that drops from above and lands with a bounce, its shadow waiting for it.</summary>
sealed class MazeWallView : Component
{
    const float Fall = .5f;

    /// <summary>In units of the board.</summary>
    const float Height = 260;

    /// <summary>Lies under all that is not flat.</summary>
    public Texture shade = null!;

    UiImage shadow = null!;
    Transform look = null!;
    double startTime;
    MazeWallView? neighbour;

    /// <summary>What is seen on its tile.</summary>
    public Transform VisibleTransform => neighbour?.look ?? look;

    /// <summary>It has a tile for itself.</summary>
    /// <param name="isFlat">It throws no shadow, and lies as it has fallen.</param>
    public void Stand(bool isFlat)
    {
        CoverTiles(1, isFlat ? null : shade);
        Transform.Children[0].LocalAngles = new(0, 0, isFlat ? Chance.Range(0, 360f) : 0);
    }

    /// <summary>It stands on four tiles, of which its own is the lower left one.</summary>
    public void StandLarge()
    {
        CoverTiles(2, shade);
        Transform.Children[0].LocalAngles = default;
    }

    /// <summary>It leaves its tile to a large neighbour.</summary>
    public void YieldTo(MazeWallView large)
    {
        neighbour = large;
        Object.IsActive = false;
    }

    protected override void OnCreated()
    {
        shadow = this.Require<UiImage>();
        look = Transform.Children[0];
    }

    protected override void OnEnabled()
    {
        startTime = Time.Now;
        Move(0);
    }

    protected override void OnLateUpdate()
    {
        if (look.LocalPosition.Y != 0) Move(MathF.Min((float)(Time.Now - startTime) / Fall, 1));
    }

    void CoverTiles(int tiles, Texture? ground)
    {
        neighbour = null;
        Object.IsActive = true;
        Transform.LocalScale = new(tiles);
        var image = this.Require<UiImage>();
        image.Texture = ground;
        image.IsEnabled = ground is not null;
        image.Rect.AnchoredPosition = Transform.Parent!.Require<UiRect>().Size * (tiles - 1) / 2;
    }

    void Move(float progress)
    {
        float height = 1 - Easing.Bounce.Out(progress);
        look.LocalPosition = new(0, Height * height, 0);
        shadow.Alpha = 1 - height;
    }
}
