namespace Mobbi.AtTheVet;

/// <summary>Builds the prefabs for the pets that visit the quiet room.</summary>
sealed class FrightenedPets(SubScene scene)
{
    /// <summary>Maximum height of a pet in the quiet room, including its ears, in units.</summary>
    const float MaxPetHeight = 3.7f;

    const float MaxPetScale = 2.4f;

    /// <summary>Species of the pets, in the order of their visits to the quiet room.</summary>
    static readonly string[] speciesInOrder =
        ["black cat", "duck", "pug", "rabbit", "sloth", "kitten", "toucan", "panda", "white pug", "budgie", "llama"];

    /// <summary>Particle effect for the beads of sweat above a frightened pet's head.</summary>
    static readonly ParticleEffect worry = new("Worry", static drops =>
    {
        ParticleEffect.Splash.Configure(drops);
        drops.Bursts.Clear();
        drops.PlaysOnStart = false;
        drops.Loops = true;
        drops.Rate = 3;
        drops.Shape = EmissionShape.Cone(angle: 60, radius: .5f);
        drops.Speed = (1.2f, 2.2f);
        drops.Size = (.16f, .28f);
        drops.StartColourChoices = [new Colour(0x9CD4FF)];
    });

    public CALM_Tottle[] Build() => [.. speciesInOrder.Select(Add)];

    CALM_Tottle Add(string species)
    {
        float scale = MathF.Min(MaxPetScale, MaxPetHeight / AnimalCatalogue.GetModel(species).RestBounds.Max.Y);
        var toy = scene.Add(Toy.AnimalFigure(species), scale: scale);
        toy.SetSad(species);
        var pet = toy.AddFigure<CALM_Tottle>();
        pet.species = species;
        pet.snackPoint = toy.Require("Mouth").Transform;
        var head = toy.Require<RiggedModelRenderer>()[Joint.Head];
        pet.distressParticles = worry.Instantiate(head, new(0, .8f, 0)).Require<ParticleSystem>();
        SubScene.MakeTemplate(toy);
        return pet;
    }
}
