using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Builds the animals for the bath scene, each with a coat of mud and foam.</summary>
sealed class BathAnimals(SubScene scene, BathTimeController controller)
{
    readonly Transform front = scene.AddMarker("Front", new(1, 0, -7.4f));
    readonly Transform besideMud = scene.AddMarker("Mud-side position", new(.9f, 0, -6.8f));
    readonly Transform left = scene.AddMarker("Off-stage left", new(-11, 0, -7));
    readonly Transform right = scene.AddMarker("Off-stage right", new(11, 0, -6));

    /// <summary>Walking area of the animals.</summary>
    public required AgentBounds Yard { get; init; }

    public required MudSnapPeg Mud { get; init; }

    public required WashingPoolSnapPeg Water { get; init; }

    /// <summary>Peg on the step beside the washing trough, where clean animals get out of the water.</summary>
    public required BathTimeExitPeg Step { get; init; }

    /// <summary>Adds all animals. They stay inactive until the controller lets them in.</summary>
    public void Build()
    {
        controller.pig = AddAnimal<BathTimePig>("pig", scale: 2.1f, AudioId.PigLand);
        AddAnimal<BathTimeLamb>("lamb", scale: 2.7f, AudioId.LambLand);
        AddAnimal<BathTimePug>("pug", scale: 2.5f, AudioId.PugLand);
        AddAnimal<BathTimeCalf>("calf", scale: 2.1f);
        AddAnimal<BathTimeCat>("white cat", scale: 2.3f);
        AddAnimal<BathTimeChicken>("hen", scale: 2.3f);
        AddAnimal<BathTimeDuck>("duck", scale: 2.4f);
        AddAnimal<BathTimeRooster>("rooster", scale: 2.1f);
    }

    T AddAnimal<T>(string species, float scale, string? landing = null) where T : BathTimeAnimal, new()
    {
        var toy = scene.Add(Toy.Animal(species), yaw: 90, scale: scale);
        toy.IsActive = false;
        toy.Require<Collider>().IsTrigger = true;
        toy.Add<PhysicsBody>().IsDynamic = false;
        toy.Add<SteeredAgent>().Bounds = Yard;

        var animal = toy.AddCharacter<T>();
        toy.Require<Animator>().Controller = BathAnimators.CreateController(animal, landing);
        toy.Add<FarmAnimEvents>().call = animal is BathTimeRooster ? AudioId.RoosterCluck : animal.VoiceId;
        AssignPlaces(animal);
        AddCoat(animal);
        controller.allAnimals.Add(animal);
        return animal;
    }

    void AssignPlaces(BathTimeAnimal animal)
    {
        animal.snapPegs = [Mud, Water, Step];
        animal.exitWashingPoolPoint = Step;
        animal.exitMudPoint = besideMud;
        animal.frontAndCenterPoint = front;
        animal.exitStageLeftPoint = left;
        animal.exitStageRightPoint = right;
    }

    /// <summary>Adds the mud and foam that can cover an animal, and the sparkles for when it is clean.</summary>
    void AddCoat(BathTimeAnimal animal)
    {
        var toy = animal.Object;
        float height = toy.GetRestBounds().Max.Y;
        animal.bucketTarget = toy.AddChild("BucketTarget", new(0, height * .85f, 0)).Transform;
        var sparkles = scene.Add(ParticleEffect.Stars, new(0, height / 2, 0), scale: .8f, parent: toy.Transform);
        animal.sparkleParticles = sparkles.Require<ParticleSystem>();
        animal.coat = toy.Add<DirtController>();
        animal.coat.body = toy.Require<RiggedModelRenderer>();
        var suds = scene.Add(SoapEffects.Foam, new(0, height * .5f, -.2f), parent: toy.Transform);
        animal.coat.sudsParticles = suds.Require<ParticleSystem>();

        // Attaches the foam on the head to the head joint.
        var head = toy.GetJoint(Joint.Head);
        var headSudsPosition = toy.Transform.PointFromWorld(head.Position).Add(z: .1f).With(y: height * .85f);
        var headSuds = scene.Add(SoapEffects.Foam, headSudsPosition, parent: toy.Transform);
        headSuds.Transform.Parent = head;
        animal.coat.headSudsParticles = headSuds.Require<ParticleSystem>();
        animal.coat.headSudsParticles.Shape = EmissionShape.Hemisphere(radius: .32f, isHollow: true);
    }
}
