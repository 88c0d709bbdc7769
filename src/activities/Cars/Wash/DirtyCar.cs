using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Prefab of a muddy car with a driver and flies. The front points along the z axis.</summary>
sealed record DirtyCar(CarSelector.DriverType Driver, CarSelector.BaseType Base, CarSelector.TopType Top) : IPrefab
{
    public string Name => $"Dirty {Top}";

    public void Build(SceneObject sceneObject)
    {
        new Car(Base, Top).Build(sceneObject);
        var top = sceneObject.RequireInChildren<ComponentType_Top>();
        MergeColliders(sceneObject, top);

        var driver = AddDriver(top);
        var washableTop = AddDirt(sceneObject, top);
        sceneObject.Add<CarWashCar>(car =>
        {
            car.kind = top;
            car.top = washableTop;
            car.driver = driver;
            car.flies = Flies.Effect.Instantiate(sceneObject.Transform, new(0, 2.6f, 0)).Require<ParticleSystem>();
        });
    }

    /// <summary>Enlarges the car top's collider to cover the whole car, so that scrubbing the wheels also cleans the car.</summary>
    static void MergeColliders(SceneObject sceneObject, ComponentType_Top top)
    {
        sceneObject.Require<BoxCollider>().IsEnabled = false;
        var box = top.Require<BoxCollider>();
        float height = box.Size.Y;
        box.Centre = box.Centre with { Y = (height - CarBase.DeckHeight) / 2 };
        box.Size = new(box.Size.X + 1, height + CarBase.DeckHeight, box.Size.Z + .4f);
        // Widen the ladder's collider, so that the larger collider of the car does not cover it.
        if (top.Ladder is { } ladder) ladder.RequireInChildren<BoxCollider>().Size += Vector3.UnitX;
    }

    CarWashDriver AddDriver(ComponentType_Top top)
    {
        var appearance = CarDrivers.All[Driver];
        var person = top.Object.Scene.Add(Toy.RoundPerson(appearance), parent: top.Seat.Transform);
        var head = person.AddHeadController<MobbiCharacterHead>();
        var face = appearance.AnimalSpecies is null ? person.AddFaceController<MobbiHumanFace>() : null;
        var animator = person.Require<Animator>();
        animator.SetBool("isSitting", true);
        return person.Add<CarWashDriver>(driver =>
        {
            driver.anim = animator;
            driver.face = face;
            driver.head = head;
        });
    }

    /// <summary>Adds dirt to a car, with foam, sparkles, and the small animals and plants that live in the dirt.</summary>
    static CarWashCarTop AddDirt(SceneObject sceneObject, ComponentType_Top top)
    {
        var body = top.Object.Require("Body");
        ModelRenderer[] renderers =
            [.. sceneObject.GetAllInChildren<ModelRenderer>().Where(renderer => renderer.GetInParents<CarsSiren>() is null)];
        var foam = AddFoam(body);
        var sparkles = AddSparkles(sceneObject);
        var washableTop = top.Object.Add<CarWashCarTop>(component =>
        {
            component.draggable = top.Object.Add<DraggableItem>();
            component.dirtyBodyRenderers = renderers;
            component.sudEmitters = [foam];
            component.sparkleEmitter = sparkles;
        });
        HiddenToys.AddTo(body, washableTop);
        return washableTop;
    }

    static ParticleSystem AddFoam(SceneObject body)
    {
        var foam = Suds.ClingingFoam.Instantiate(body.Transform).Require<ParticleSystem>();
        foam.Shape = EmissionShape.Surface(body.Require<ModelRenderer>());
        foam.SizeFactor = .5f;
        foam.MaxParticles = 110;
        return foam;
    }

    /// <summary>Adds sparkles on the side of the car that faces the camera.</summary>
    static ParticleSystem AddSparkles(SceneObject car)
    {
        var sparkles = Suds.Sparkle.Instantiate(car.Transform, new(1.8f, 1.7f, 0)).Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Box(new(.6f, 5.2f, 2.6f));
        sparkles.Rate = 20;
        sparkles.Duration = 2.4f;
        return sparkles;
    }
}
