using Toybox.Toys.Effects;
using static Mobbi.Farm.SleepyAnimal.BuildType;

namespace Mobbi.Farm;

/// <summary>Describes an animal that comes to bed: its species, sounds, bed type and dream.</summary>
/// <param name="VoicePrefix">Prefix of the ids of the animal's voice clips.</param>
sealed record SleeperDefinition(string Species, string VoicePrefix, float Scale, SleepyAnimal.BuildType BuildType, string Footsteps,
    Toy Dream, string DreamAudio)
{
    public static IEnumerable<SleeperDefinition> All =>
    [
        new("grey pony", "greyPony", Scale: 1.7f, Tall, "footsteps_pony", Dream: Toy.Carrot(), "munch_carrots"),
        new("white pony", "whitePony", Scale: 1.7f, Tall, "footsteps_pony", Dream: Toy.Animal("brown pony"), "brownPony_sound"),
        new("brown pony", "brownPony", Scale: 1.7f, Tall, "footsteps_pony", Dream: Toy.Animal("butterfly"), "butterfly_sound"),
        new("cow", "cow", Scale: 1.75f, Tall, "footsteps_cow", Dream: Toy.Animal("calf"), "calf_sound"),
        new("piglet", "piglet", Scale: 2.45f, Short, "footsteps_pig", Dream: Toy.Cupcake(), "munch_cupcakes"),
        new("lamb", "lamb", Scale: 2.65f, Short, "footsteps_lamb", Dream: Toy.Animal("sheep"), "sheep_sound"),
        new("hen", "chicken", Scale: 2.4f, Short, "footsteps_chicken", Dream: Toy.Animal("rooster"), "rooster_sound"),
        new("rooster", "rooster", Scale: 2.15f, Short, "footsteps_rooster", Dream: Toy.Animal("hen"), "chicken_sound"),
        new("drake", "duck", Scale: 2.5f, Short, "footsteps_duck", Dream: Toy.Animal("duck"), "ladyDuck_sound"),
    ];

    public string Yawn => $"{VoicePrefix}_yawn";

    public string Settle => $"{VoicePrefix}_settle";

    public string Snore => $"{VoicePrefix}_snore";

    /// <summary>Creates the prefab of the sleepy animal. Call this only once, because it also renders the picture of the dream.</summary>
    public InteractiveToy CreatePrefab()
    {
        var dream = new Portrait(Dream) { Width = 512 }.CreateTexture();
        return new(Species, toy =>
        {
            Toy.Animal(Species).Build(toy);
            toy.Transform.LocalScale = new(Scale);
            toy.Require<Collider>().IsTrigger = true;
            toy.Require<Animator>().Controller = BedtimeAnimators.Sleeper;
            toy.Add<FarmAnimEvents>().footstep = Footsteps;

            var animal = toy.AddCharacter<SleepyAnimal>();
            animal.footStepAudioClips = [];
            animal.animalBuildType = BuildType;
            animal.animalYawn = Yawn;
            animal.animalSettle = Settle;
            animal.animalSnore = Snore;
            animal.dreamSprite = dream;
            animal.dreamAudio = DreamAudio;
            animal.thoughtBubblePosition = toy.AddChildAboveHead("Thoughts").Transform;
            animal.sleepingEffect =
                Snoring.SleepLetters.Instantiate(toy.Transform, new(0, 1, toy.GetRestBounds().Max.Z + .3f), isActive: false);
            animal.sleepingEffect.Transform.LocalScale = new(.6f);
        });
    }
}
