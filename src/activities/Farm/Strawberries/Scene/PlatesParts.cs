namespace Mobbi.Farm;

/// <summary>
/// Extension method that adds the two plates: one for the player to collect strawberries on, and one for the customer to eat from.
/// </summary>
static class PlatesParts
{
    /// <summary>Adds both plates, and returns their controller.</summary>
    public static PlatesController AddPlates(this SubScene scene)
    {
        var plates = scene.Add<PlatesController>();
        scene.AddPlayerPlate(plates);

        var customerPlate = scene.Add(Toy.Plate(Palette.Milk, Palette.Sky), scale: 1.5f);
        customerPlate.Require<Collider>().IsEnabled = false;
        plates.plate3D = customerPlate.Transform;
        plates.lookReferencePoint = scene.AddMarker("Plate look-at target", new(2.5f, 4.5f, -2));
        var juice = SplashEffect.CreatePrefab(Palette.Poppy, Palette.Blossom, size: .35f);
        plates.particles = scene.Add(juice, plates.plate2D.Position.Add(z: -.4f)).Require<ParticleSystem>();
        plates.particles.SpeedFactor = 4;
        return plates;
    }

    static void AddPlayerPlate(this SubScene scene, PlatesController plates)
    {
        var plate = scene.Add("Child's plate", new(1.75f, 1.05f, StrawberriesScene.DragPlaneZ));
        plate.Add<ModelRenderer>().Model = StrawberryToys.PlayerPlate;
        plate.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, 0, .9f);
            box.Size = new(4.4f, 4.4f, .2f);
        });
        plate.Add<PointerRelay>().Down = _ => plates.HandlePlateTap();
        plates.plate2D = plate.Transform;
        plates.platePositions = [.. Angle.Directions(5).Select(direction => plate.AddChild("Spot", new(direction * 1.3f, 0)).Transform)];
    }
}
