using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Builds the animals that bathe, each with its coat of mud and foam.</summary>
static class BathAnimals
{
    /// <summary>Adds all animals, inactive until the controller lets them in.</summary>
    public static void AddBathAnimals(this SubScene scene, BathTimeController controller, AgentBounds yard, MudSnapPeg mud,
        WashingPoolSnapPeg water, BathTimeExitPeg step)
    {
        Transform front = scene.AddMarker("Front", new(1, 0, -7.4f));
        Transform besideMud = scene.AddMarker("Beside the mud", new(.9f, 0, -6.8f));
        Transform left = scene.AddMarker("Off left", new(-11, 0, -7));
        Transform right = scene.AddMarker("Off right", new(11, 0, -6));

        controller.pig = AddAnimal<BathTimePig>("pig", scale: 2.1f, AudioId.PigLand);
        AddAnimal<BathTimeLamb>("lamb", scale: 2.7f, AudioId.LambLand);
        AddAnimal<BathTimePug>("pug", scale: 2.5f, AudioId.PugLand);
        AddAnimal<BathTimeCalf>("calf", scale: 2.1f);
        AddAnimal<BathTimeCat>("white cat", scale: 2.3f);
        AddAnimal<BathTimeChicken>("hen", scale: 2.3f);
        AddAnimal<BathTimeDuck>("duck", scale: 2.4f);
        AddAnimal<BathTimeRooster>("rooster", scale: 2.1f);

        T AddAnimal<T>(string species, float scale, string? landing = null) where T : BathTimeAnimal, new()
        {
            var toy = scene.Add(Toy.Animal(species), yaw: 90, scale: scale);
            toy.IsActive = false;
            toy.Require<Collider>().IsTrigger = true;
            toy.Add<PhysicsBody>().IsDynamic = false;
            toy.Add<SteeredAgent>().Bounds = yard;

            var animal = toy.AddCharacter<T>();
            toy.Require<Animator>().Controller = BathAnimators.CreateController(animal, landing);
            toy.Add<FarmAnimEvents>().call = animal is BathTimeRooster ? AudioId.RoosterCluck : animal.VoiceId;
            animal.snapPegs = [mud, water, step];
            animal.exitWashingPoolPoint = step;
            animal.exitMudPoint = besideMud;
            animal.frontAndCenterPoint = front;
            animal.exitStageLeftPoint = left;
            animal.exitStageRightPoint = right;
            scene.SetUpAnimal(animal);
            controller.allAnimals.Add(animal);
            return animal;
        }
    }

    static void SetUpAnimal(this SubScene scene, BathTimeAnimal animal)
    {
        var toy = animal.Object;
        float height = toy.GetRestBounds().Max.Y;
        animal.bucketTarget = toy.AddChild("BucketTarget", new(0, height * .85f, 0)).Transform;
        var sparkles = scene.Add(ParticleEffect.Stars, new(0, height / 2, 0), scale: .8f, parent: toy.Transform);
        animal.sparkleParticles = sparkles.Require<ParticleSystem>();
        animal.coat = toy.Add<DirtController>();
        animal.coat.body = toy.Require<RiggedModelRenderer>();
        animal.coat.sudsParticles = scene.Add(Lather.Foam, new(0, height * .5f, -.2f), parent: toy.Transform).Require<ParticleSystem>();

        // Attaches the foam on the head to the head joint.
        var head = toy.GetJoint(Joint.Head);
        var capPosition = toy.Transform.PointFromWorld(head.Position).Add(z: .1f).With(y: height * .85f);
        var cap = scene.Add(Lather.Foam, capPosition, parent: toy.Transform);
        cap.Transform.Parent = head;
        animal.coat.headSudsParticles = cap.Require<ParticleSystem>();
        animal.coat.headSudsParticles.Shape = EmissionShape.Hemisphere(radius: .32f, isHollow: true);
    }
}
