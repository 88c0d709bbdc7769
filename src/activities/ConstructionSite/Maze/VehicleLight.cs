namespace Mobbi.ConstructionSite;

/// <summary>The light on the ground around a vehicle of the maze. It is out while the vehicle is hidden.</summary>
sealed class VehicleLight : Component
{
    UiImage light = null!, vehicle = null!;

    protected override void OnCreated()
    {
        light = this.Get<UiImage>()!;
        vehicle = Transform.Children[0].Get<UiImage>()!;
    }

    protected override void OnLateUpdate() => light.Colour = vehicle.Colour;
}
