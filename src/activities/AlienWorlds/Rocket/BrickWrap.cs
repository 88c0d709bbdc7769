namespace Mobbi.SpaceShuttle;

/// <summary>Bricks come in again at the other side, and from above, but what flies out at the top sinks back by itself.</summary>
public sealed class BrickWrap : ScreenWrap
{
    protected override Vector2? Opposite(Vector2 spot) => spot.Y > 1 ? null : base.Opposite(spot);
}
