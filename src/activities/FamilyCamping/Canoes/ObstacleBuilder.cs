namespace Mobbi.FamilyCamping;

/// <summary>Creates the inactive prefabs for the obstacles and the fish in the river.</summary>
sealed class ObstacleBuilder(Scene scene)
{
    /// <summary>Adds the prefab of a rock with ripples around it.</summary>
    public RiverObstacle AddRock(int variant)
    {
        var rock = AddObstacle<RiverObstacle>("Rock", new(1.1f, 1.2f, 1));
        scene.Add(Toy.Boulder(new(0x8C8498), variant), new(0, -.2f, 0), variant * 20, scale: 1.1f, rock.Transform).DisableColliders();
        rock.Object.AddRipple(new(0, -.06f, 0), new(2.1f, 1.7f));
        return rock;
    }

    /// <summary>Adds the prefab of rapids, with three bands of waves and spray.</summary>
    public RapidsObstacle AddRapids()
    {
        var rapids = AddObstacle<RapidsObstacle>("Rapids", new(2.2f, .8f, 1.8f));
        rapids.rapidsMeshes = [AddBand(-1), AddBand(0), AddBand(1)];
        rapids.rapidsScrollDirection = [1, -1, 1];
        rapids.Object.AddRipple(new(0, -.06f, 0), new(3.8f, 2.3f));
        var drops = scene.AddDrops(default, rapids.Transform);
        drops.Shape = EmissionShape.Box(new(4, 2, 0));
        drops.Rate = 30;
        return rapids;

        Transform AddBand(int row) => scene.Add(RiverToys.Waves, new(row * .25f, 0, row * .45f), parent: rapids.Transform).Transform;
    }

    /// <summary>Adds the prefab of an animal that swims towards the canoes.</summary>
    /// <param name="call">Name of the sound played when the animal flies up or dives.</param>
    /// <param name="depth">Depth of the animal's feet below the water surface, in units.</param>
    /// <param name="leavingHeight">Height that the animal flies up to when it leaves, in units. Negative if it dives.</param>
    public AnimalObstacle AddAnimal(string species, string call, float size, float depth, float leavingHeight)
    {
        // The collider is low enough for a canoe to pass over an animal that has dived.
        var animal = AddObstacle<AnimalObstacle>(species, new(1, .95f, 1), yaw: -90);
        var toy = scene.Add(Toy.Animal(species), new(0, -depth, 0), yaw: -25, size, animal.Transform).DisableColliders();
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = RiverAnimators.Swimmer;
        animal.paralaxSpeed = GorgeScenery.MaxSpeed;
        animal.leavingHeight = leavingHeight;
        animal.callSound = call;
        return animal;
    }

    /// <summary>Adds the prefab of a fish that leaps out of the water.</summary>
    public RiverFish AddFish()
    {
        var fish = scene.Add("Fish").Add<RiverFish>();
        fish.Object.IsActive = false;
        var toy = scene.Add(Toy.Animal("fish"), yaw: 90, scale: 1.1f, parent: fish.Transform).DisableColliders();
        toy.Add<SplashAnimationEvent>();
        fish.animator = toy.Require<Animator>();
        fish.animator.Controller = RiverAnimators.Fish;
        toy.Require<ProceduralAnimation>().IsEnabled = false;
        return fish;
    }

    /// <summary>Adds an obstacle prefab without a 3D model.</summary>
    /// <param name="size">Size of the obstacle's collider, in units.</param>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    T AddObstacle<T>(string name, Vector3 size, float yaw = 0) where T : RiverObstacle, new()
    {
        var sceneObject = scene.Add(name, new(0, 25, 0), new(0, yaw, 0));
        sceneObject.IsActive = false;
        sceneObject.Layer = RiverObstacle.Layer;
        sceneObject.AddTouchArea(size, new(0, size.Y / 2 - .3f, 0));
        return sceneObject.Add<T>(static obstacle => obstacle.paralaxSpeed = -GorgeScenery.MaxSpeed);
    }
}
