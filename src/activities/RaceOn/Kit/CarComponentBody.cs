namespace Mobbi.RacingCars;

/// <summary>The body of a racing car. It sits on whatever wheels the car has.</summary>
public sealed class CarComponentBody : CarComponent
{
    public CarSelector.BodyType bodyType;

    /// <summary>On its bonnet.</summary>
    public AttachPoint attachPoint = null!;

    /// <summary>To be copied when the body is new.</summary>
    public SceneObject CreationVFX { get; set; } = null!;
}
