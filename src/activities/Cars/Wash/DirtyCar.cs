using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>A car of the kit under a crust of mud, with flies around it and somebody at the wheel. It faces +z.</summary>
sealed record DirtyCar(CarSelector.DriverType Driver, CarSelector.BaseType Base, CarSelector.TopType Top) : IPrefab
{
    public string Name => $"Dirty {Top}";

    public void Build(SceneObject sceneObject)
    {
        new Car(Base, Top).Build(sceneObject);
        var kind = sceneObject.RequireBelow<ComponentType_Top>();
        // One shape for all of it: whoever rubs the wheels rubs the car.
        sceneObject.Require<BoxCollider>().IsEnabled = false;
        var box = kind.Require<BoxCollider>();
        float roof = box.Size.Y;
        box.Centre = box.Centre with { Y = (roof - CarBase.DeckHeight) / 2 };
        box.Size = new(box.Size.X + 1, roof + CarBase.DeckHeight, box.Size.Z + .4f);
        // Or it would keep fingers off the ladder.
        if (kind.Ladder is { } ladder) ladder.RequireBelow<BoxCollider>().Size += Vector3.UnitX;

        var driver = AddDriver(kind);
        var dirty = AddDirt(sceneObject, kind);
        sceneObject.Add<CarWashCar>(car =>
        {
            car.kind = kind;
            car.top = dirty;
            car.driver = driver;
            car.flies = WashModels.Flies.Instantiate(sceneObject.Transform, new(0, 2.6f, 0)).Require<ParticleSystem>();
        });
    }

    CarWashDriver AddDriver(ComponentType_Top kind)
    {
        var appearance = CarDrivers.All[Driver];
        var person = kind.Object.Scene.Add(Toy.RoundPerson(appearance), parent: kind.Seat.Transform);
        var head = person.WithHead<MobbiCharacterHead>();
        var face = appearance.Animal is null ? person.WithFace<MobbiHumanFace>() : null;
        var animator = person.Require<Animator>();
        animator.SetBool("isSitting", true);
        return person.Add<CarWashDriver>(driver =>
        {
            driver.anim = animator;
            driver.face = face;
            driver.head = head;
        });
    }

    static CarWashCarTop AddDirt(SceneObject sceneObject, ComponentType_Top kind)
    {
        var body = kind.Object.Require("Body");
        ModelRenderer[] dirty = [.. sceneObject.GetAllBelow<ModelRenderer>().Where(renderer => renderer.GetAbove<CarsSiren>() is null)];
        var suds = Suds.ClingingFoam.Instantiate(body.Transform).Require<ParticleSystem>();
        suds.Shape = EmissionShape.Surface(body.Require<ModelRenderer>());
        suds.SizeFactor = .5f;
        suds.MaxParticles = 110;
        // All over the side that the child sees.
        var sparkles = Suds.Sparkle.Instantiate(sceneObject.Transform, new(1.8f, 1.7f, 0)).Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Box(new(.6f, 5.2f, 2.6f));
        sparkles.Rate = 20;
        sparkles.Duration = 2.4f;
        var dirt = kind.Object.Add<CarWashCarTop>(top =>
        {
            top.draggable = kind.Object.Add<DraggableItem>();
            top.dirtyBodyRenderers = dirty;
            top.sudEmitters = [suds];
            top.sparkleEmitter = sparkles;
        });
        Stowaways.AddTo(body, dirt);
        return dirt;
    }
}
