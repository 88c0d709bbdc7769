namespace Mobbi.SpringToLife;

/// <summary>
/// Garden sub-scene, which changes from winter to spring. Four giant flowers grow behind a frozen pond, seen from near the ground.
/// </summary>
sealed class GardenScene : SpringSubScene
{
    /// <summary>Z coordinate of the figure that watches the memory game beside the flowers.</summary>
    const float FigureZ = GiantFlowers.Z - 1;

    protected override void Build()
    {
        LookFrom(new(0, 2.5f, -12.2f), new(0, 2.62f, 2));
        var garden = AddController<SceneController_SPUP>();
        garden.snow = this.AddSnowyLand();
        garden.sun = this.AddRisingSun();
        garden.butterflies = Add(GardenEffects.Butterflies, new(0, 2.2f, .6f)).Require<ParticleSystem>();
        this.AddFrozenPond(garden);
        garden.plants = this.AddFlowers();
        AddMemoryGame(garden);
        AddInhabitants(garden);
        garden.celebrationConfetti = AddScaledConfetti(1);
        garden.bigCelebrationConfetti = AddScaledConfetti(2);
    }

    void AddMemoryGame(SceneController_SPUP garden)
    {
        garden.bee = AddBee();
        garden.memoryGameController = Add<MemoryGameController_SPUP>(name: "Memory game");
        garden.memoryGameController.plants = [.. garden.plants];
        garden.memoryGameController.bee = garden.bee;
    }

    Bee_SPUP AddBee()
    {
        var bee = AddToyRoot("Bee", new(4.7f, 4.3f, .8f), FacingCamera);
        var body = bee.AddChild("Body");
        Add(Toy.Animal("bee"), scale: 1.7f, parent: body.Transform).DisableColliders();
        bee.AddTouchArea(1.2f);
        return bee.Add<Bee_SPUP>(beeController =>
        {
            beeController.modelContainer = body.Transform;
            beeController.beeResetPosition = AddMarker("Bee rest position", bee.Transform.Position);
        });
    }

    void AddInhabitants(SceneController_SPUP garden)
    {
        // The figure stands beside the flowers. In front of them, it would turn its back to the player while it watches the bee.
        garden.tottle = AddFigure<Tottle_SPUP>(Characters.WinterChild, new(10.5f, 0, FigureZ));
        garden.tottleSeekPosition = AddMarker("Best view", new(5, 0, FigureZ));
        AddMushroom(-4.5f, -2, scale: 1.25f);
        AddMushroom(-3.85f, -2.35f, scale: .8f);
        Add(Toy.Animal("robin"), new(1.3f, 0, -2.75f), yaw: 165, scale: 1.35f).AddTapResponse(SFX.stl_chick_chirping);
    }

    void AddMushroom(float x, float z, float scale)
    {
        var mushroom = Add(Toy.Mushroom(), new(x, 0, z), scale: scale);
        mushroom.Add<Mushroom_SPUP>(component => component.spores = AddBurst(GardenEffects.Spores, new(0, 1.2f, 0), mushroom.Transform));
    }

    /// <summary>Adds a confetti effect with more or fewer pieces than usual.</summary>
    /// <param name="factor">Multiplier for the number of pieces.</param>
    CelebrationConfetti AddScaledConfetti(float factor)
    {
        var confetti = AddConfettiCannons();
        foreach (var cannon in confetti.Object.GetAllInChildren<ParticleSystem>(includeInactive: true))
            for (int i = 0; i < cannon.Bursts.Count; i++)
                cannon.Bursts[i] = cannon.Bursts[i] with { Count = (int)(cannon.Bursts[i].Count * factor) };
        return confetti;
    }
}
