namespace Mobbi.RacingCars;

/// <summary>Body of a racing car. The wheels determine its position.</summary>
public sealed class CarComponentBody : CarComponent
{
    public CarSelector.BodyType bodyType;

    /// <summary>Attach point on the bonnet of the car.</summary>
    public AttachPoint attachPoint = null!;

    /// <summary>Prefab of the particle effect that plays when the player selects this body.</summary>
    public SceneObject CreationVFX { get; set; } = null!;
}
