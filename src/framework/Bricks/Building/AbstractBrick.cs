using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Base class for bricks, with their colour, pegs, holes, seats and collision outline.</summary>
public abstract class AbstractBrick : Component, IOutlined
{
    /// <summary>Pegs on top of the brick, which fit into the holes of other bricks.</summary>
    public Transform[] pegs = [];

    /// <summary>
    /// Holes on the underside of the brick, which fit onto the pegs of other bricks. Must be direct children of the brick's transform.
    /// </summary>
    public Transform[] holes = [];

    /// <summary>Pegs on the brick that serve as seats for people and animals.</summary>
    public BaseSnapPeg[] snapPegsForHuman = [];

    /// <summary>Attach points on the brick for figures. Only available while the brick is part of the building.</summary>
    public List<AttachPoint> attachpoints = [];

    /// <summary>
    /// Silhouette of the brick for collisions in the XY plane, slightly smaller than the brick. If null, the brick never collides.
    /// </summary>
    public Silhouette? polygonCollider2d;

    CollisionOutline outline = new([]);

    /// <summary>Collision outline of the brick in world space, at its current position or the position last tested.</summary>
    public Vector2[] OutlineWorld
    {
        get => outline.outlineWorld;
        set => outline.outlineWorld = value;
    }

    /// <summary>Creates the brick's collision outline from its silhouette.</summary>
    public void SetWorldOutline()
    {
        outline = CollisionOutline.Around(polygonCollider2d);
        // The outline may be needed before the brick has moved for the first time.
        UpdateWorldOutline();
    }

    public void UpdateWorldOutline() => outline.MoveTo(Transform.Position.AsVector2());

    /// <summary>Moves the collision outline to a position without moving the brick, to test for collisions there.</summary>
    public void UpdateWorldOutline(float x, float y) => outline.MoveTo(new(x, y));

    /// <inheritdoc cref="CollisionOutline.GetCornersAt"/>
    internal Vector2[] GetOutlineAt(Vector3 position) => outline.GetCornersAt(position.AsVector2());

    /// <summary>Sets the texture printed on the brick.</summary>
    public void SetTexture(Texture? texture) =>
        this.GetInChildren<Renderer>(includeInactive: true)?.Material.Properties.Set(Surface.Decal, texture);

    /// <summary>Sets the colour of all plastic parts of the brick.</summary>
    public void SetColor(RgbaColour colour)
    {
        foreach (var material in this.GetAllInChildren<KiroPlasticMaterial>(includeInactive: true)) material.Color = colour;
    }

    /// <summary>Fades the colour of all plastic parts of the brick to a new colour.</summary>
    /// <param name="transitionTime">Duration of the fade, in seconds.</param>
    public void SetColor(RgbaColour colour, float transitionTime)
    {
        foreach (var material in this.GetAllInChildren<KiroPlasticMaterial>())
        {
            var startColour = material.Color;
            Over(transitionTime, progress => material.Color = RgbaColour.Lerp(startColour, colour, progress));
        }
    }

    public void SetColorOnFirstMaterial(RgbaColour colour) =>
        this.GetInChildren<KiroPlasticMaterial>(includeInactive: true)?.Color = colour;
}
