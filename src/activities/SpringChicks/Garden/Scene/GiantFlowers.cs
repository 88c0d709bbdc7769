namespace Mobbi.SpringToLife;

/// <summary>Adds the four giant flowers, which stay hidden until the player makes them grow.</summary>
static class GiantFlowers
{
    /// <summary>Z coordinate of the giant flowers.</summary>
    public const float Z = 1.9f;

    /// <summary>Position of a giant flower's head, relative to the base of the stem.</summary>
    static readonly Vector3 blossom =
        GardenToys.JointOffsets[0] + GardenToys.JointOffsets[1] + GardenToys.JointOffsets[2] + new Vector3(0, 1.3f, 0);

    /// <summary>Adds the giant flowers, and returns them from left to right.</summary>
    public static Plant_SPUP[] AddFlowers(this SubScene scene) =>
    [
        scene.AddPlant(0, GardenToys.Daisy, Palette.Poppy, SFX.stl_springup_flower_01),
        scene.AddPlant(1, GardenToys.Daffodil, Palette.Honey, SFX.stl_springup_flower_02),
        scene.AddPlant(2, GardenToys.Violet, Palette.Sky, SFX.stl_springup_flower_03),
        scene.AddPlant(3, GardenToys.Rose, Palette.Blossom, SFX.stl_springup_flower_04),
    ];

    static Plant_SPUP AddPlant(this SubScene scene, int index, Model flower, Colour pollenColour, string flowerSound)
    {
        const float Spacing = 2.45f;
        const float MiddleIndex = 1.5f;
        bool isFurtherBack = index % 2 == 1;
        Vector3 position = new(Spacing * (index - MiddleIndex), 0, isFurtherBack ? Z + .35f : Z);
        var plantObject = scene.AddToyRoot($"Flower {index + 1}", position);
        plantObject.Transform.LocalScale = new(1.28f);
        plantObject.AddTouchArea(new Vector3(4.2f, 7.2f, 1.6f), new(0, 3.6f, 0));
        return plantObject.Add<Plant_SPUP>(plant =>
        {
            plant.shadow = plantObject.AddPart("Earth", GardenToys.Soil);
            plant.parts = AddParts(plantObject, flower);
            var landingPosition = blossom + new Vector3(0, 1.1f, -.9f);
            plant.beePosition = plantObject.AddChild("Landing position", landingPosition, new(0, SubScene.FacingCamera, 0)).Transform;
            plant.flowerSpawnClip = flowerSound;
            plant.highlight = AddHighlight(plantObject);
            scene.AddGrowthParticles(plant);
            scene.AddPollen(plant, pollenColour);
        });
    }

    static Highlight_SPUP AddHighlight(SceneObject plantObject) => plantObject.Add<Highlight_SPUP>(highlight =>
    {
        highlight.glow = plantObject.AddChild("Glow", blossom + new Vector3(0, 0, .7f)).AddRenderer(ParticleArt.Glow, new(7.5f));
        highlight.glow.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
        highlight.glow.FacesCamera = true;
    });

    static void AddGrowthParticles(this SubScene scene, Plant_SPUP plant)
    {
        var parent = plant.Transform;
        plant.baseGrowthParticles = scene.AddBurst(ParticleEffect.Sparkles, new(0, .6f, -.4f), parent, seconds: .6f);
        var leaves = scene.AddBurst(ParticleEffect.Stars, new(0, 2.4f, -.4f), parent);
        plant.growthParticles = [plant.baseGrowthParticles, leaves, leaves];
        plant.flowerGrowthParticles = [scene.AddBurst(ParticleEffect.Stars, blossom, parent, scale: 1.2f)];
    }

    static void AddPollen(this SubScene scene, Plant_SPUP plant, Colour colour)
    {
        var parent = plant.Transform;
        var landingPosition = blossom + new Vector3(0, .8f, 0);
        plant.pollenBurstParticles = [AddPollenBurst(colour, count: 18, blossom)];
        plant.pollenLandingParticles = [AddPollenBurst(Palette.Honey, count: 10, landingPosition)];

        ParticleSystem AddPollenBurst(Colour pollenColour, int count, Vector3 position) =>
            scene.AddBurst(GardenEffects.CreatePollenEffect(pollenColour, count), position, parent);
    }

    // Adds the parts of a giant flower from bottom to top. Each part is attached to the tip of the part below it.
    static SceneObject[] AddParts(SceneObject plant, Model flower)
    {
        Model[] models = [GardenToys.Sprout, GardenToys.LowStem, GardenToys.HighStem, flower];
        var parts = new SceneObject[models.Length];
        var root = plant;
        for (int i = 0; i < models.Length; i++)
        {
            parts[i] = root.AddPart($"Part {i + 1}", models[i]);
            if (i < GardenToys.JointOffsets.Length) root = parts[i].AddChild("Tip", GardenToys.JointOffsets[i]);
        }
        return parts;
    }
}
