using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain;

/// <summary>Adds inactive prefabs of the surprises in the gift boxes: a rabbit at Easter, a ghost and bats at Halloween.</summary>
static class HuntSurprises
{
    /// <summary>Adds the prefab of the rabbit that hops out of a gift box.</summary>
    public static SceneObject AddRabbit(this Scene scene) =>
        CreateTemplate(scene, Toy.Animal("rabbit"), static sceneObject => sceneObject.Add<Seasonal_Rabbit>(rabbit =>
        {
            rabbit.animator = sceneObject.Require<Animator>();
            rabbit.popUpClip = Sound.GetClip("boing_big");
            rabbit.rabbitClip = Sound.GetClip("rabbit_hop");
        }));

    /// <summary>Adds the prefab of the ghost that pops out of a gift box.</summary>
    public static SceneObject AddGhost(this Scene scene) =>
        CreateTemplate(scene, Toy.Animal("ghost"), static sceneObject => sceneObject.Add<Ghost>(ghost =>
        {
            ghost.popUpClip = Sound.GetClip("boing_big");
            ghost.moanClip = Sound.GetClip("ghost_moan");
        }));

    /// <summary>Adds the prefab of the five bats that fly out of a gift box.</summary>
    public static SceneObject AddBats(this Scene scene)
    {
        var flock = scene.Add("Bats");
        flock.IsActive = false;
        flock.Add<Bats>(bats =>
        {
            bats.batFlightClip = Sound.GetClip("bats_flutter");
            bats.bats = [.. Enumerable.Range(0, 5).Select(AddBat)];
        });
        return flock;

        Bat AddBat(int index)
        {
            var bat = scene.Add(Toy.Animal("bat"), new(.2f * (index - 2), 0, 0), yaw: 180, scale: .5f, flock.Transform);
            bat.Require<Animator>().SetBool("isFlying", true);
            bat.IsActive = false;
            return bat.DisableColliders().Add<Bat>();
        }
    }

    static SceneObject CreateTemplate(Scene scene, Toy toy, Action<SceneObject> configure)
    {
        var sceneObject = scene.Add(toy, default, yaw: 180, scale: .8f);
        sceneObject.IsActive = false;
        configure(sceneObject.DisableColliders());
        return sceneObject;
    }
}
