namespace Mobbi;

/// <summary>
/// Parallax layer: a row of scenery tiles that scrolls past a vehicle endlessly, at a fraction of its speed. See
/// <see cref="ScrollingTiles"/>.
/// </summary>
/// <example section="Scenery and effects" seen="FamilyCamping/Canoes">
/// `layer.AddTiles`, `tile.AddOptional`, `tile.AddRandomOption`. For five layers: `ParallaxingController`
/// </example>
public class ParallaxLayer : Component
{
    public ParallaxingElement[] backgrounds = [];

    /// <summary>Width of a tile, in units.</summary>
    public float spriteWidth = 19.2f;

    /// <summary>Scrolling speed as a fraction of the vehicle's speed. Lower for distant layers.</summary>
    public float paralaxSpeed = 1;

    /// <summary>
    /// Speed of the vehicle, in units per second. If positive, the vehicle drives to the right and the scenery scrolls to the left.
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
