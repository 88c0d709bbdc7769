namespace Mobbi.RescueAdventure;

/// <summary>Adds the hydrant, which sprays water in three directions, and the dog beside it.</summary>
static class HydrantCorner
{
    /// <summary>Adds the hydrant, which sprays water while pressed.</summary>
    public static Transform AddHydrant(this SubScene scene, Puddles puddles)
    {
        var toy = scene.Add(Toy.Hydrant(), new(-4.75f, 0, .9f), scale: 1.15f);
        toy.Add<Hydrant>(hydrant => hydrant.squirters =
        [
            AddNozzle(pitch: -30, yaw: 100),
            AddNozzle(pitch: -34, yaw: 170),
            AddNozzle(pitch: -62, yaw: 90),
        ]);
        return toy.Transform;

        WaterSquirter AddNozzle(float pitch, float yaw)
        {
            var nozzle = toy.AddChild("Nozzle", new(0, 1.5f, 0), new(pitch, yaw, 0));
            return scene.AddSquirter(nozzle, FireYardLayers.Default, puddles);
        }
    }

    /// <summary>Adds the fire brigade's dog beside the hydrant.</summary>
    public static FireDog AddFireDog(this SubScene scene, Transform hydrant)
    {
        Vector3 position = new(-3.35f, 0, -.35f);
        var toy = scene.Add(Toy.Animal("dalmatian"), position, yaw: 170, scale: 1.1f);
        toy.Layer = FireYardLayers.Dog;
        toy.Require<Animator>().Controller = RescueAnimators.Dog;
        scene.AddWetEffect(toy.Transform, height: 1);
        return toy.AddCharacter<FireDog>(dog =>
        {
            dog.barkClip = scene.FindSound("dog_bark");
            dog.moanClip = scene.FindSound("dog_moan");
            dog.shakeClip = scene.FindSound("dog_shake");
            dog.peeingClip = scene.FindSound("peeing");
            dog.hydrantTransform = hydrant;
            dog.besideHydrant = scene.AddMarker("Hydrant-side position", position);
            dog.puddles = scene.AddPuddles("Small puddles", 10, size: 1);
        });
    }
}
