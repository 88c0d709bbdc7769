namespace Mobbi;

/// <summary>
/// Parallax layer: scenery that scrolls past a vehicle endlessly, at a fraction of its speed. The layer consists of tiles that are its
/// children. See <see cref="ScrollingTiles"/>.
/// </summary>
/// <example section="Scenery and effects" seen="FamilyCamping/Canoes">
/// `layer.AddTiles`, `tile.AddOptional`, `tile.AddRandomOption`. For five layers: `ParallaxingController`
/// </example>
public class ParallaxLayer : Component
{
    public ParallaxingElement[] backgrounds = [];

    /// <summary>Width of a scenery tile in units.</summary>
    public float spriteWidth = 19.2f;

    /// <summary>Scrolling speed of the parallax layer, as a fraction of the vehicle's speed. Distant layers have lower values.</summary>
    public float paralaxSpeed = 1;

    /// <summary>
    /// Speed of the vehicle past which the layer scrolls, in units per second. Positive values are to the right, so that the tiles move to
    /// the left.
    /// </summary>
    public virtual float Speed { get; set; }

    protected override void OnStarted()
    {
        foreach (var tile in backgrounds) tile.ShowRandomElements();
    }

    protected override void OnUpdate()
    {
        ScrollingTiles.Move(backgrounds, -paralaxSpeed * Speed * Time.Delta);
        ScrollingTiles.Wrap(backgrounds, spriteWidth);
    }
}
