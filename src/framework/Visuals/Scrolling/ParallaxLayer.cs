namespace Mobbi;

/// <summary>
/// One ring of tiles that scrolls past a vehicle, at a share of its speed. The tiles hang on it: see <see cref="ScrollingTiles"/>.
/// </summary>
/// <example when="Watches the scenery" seen="FamilyCamping/Canoes">
/// `ParallaxLayer` for one layer, `ParallaxingController` for five; `layer.AddTiles`, `tile.AddOptional`, `tile.AddOneOf`
/// </example>
public class ParallaxLayer : Component
{
    public ParallaxingElement[] backgrounds = [];

    public float spriteWidth = 19.2f;

    /// <summary>The share of the vehicle's speed: less for what is far away.</summary>
    public float paralaxSpeed = 1;

    /// <summary>Of the vehicle, in units a second to the right; the row goes the other way.</summary>
    public virtual float Speed { get; set; }

    protected override void OnStarted()
    {
        foreach (var tile in backgrounds) tile.Redraw();
    }

    protected override void OnUpdate()
    {
        ScrollingTiles.Move(backgrounds, -paralaxSpeed * Speed * Time.Delta);
        ScrollingTiles.Wrap(backgrounds, spriteWidth);
    }
}
