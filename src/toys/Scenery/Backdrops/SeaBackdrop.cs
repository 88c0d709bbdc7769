namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a sea floor with a reef behind it, swaying seaweed and drifting specks. The lighting preset of the scene adds the water, the
/// light shafts and the ripples.
/// </summary>
public sealed record SeaBackdrop : IPrefab
{
    public string Name => "Sea floor";

    public float Width { get; init; } = 80;

    /// <summary>Z coordinate of the front of the reef, where the sea floor ends.</summary>
    public float ReefZ { get; init; } = 14;

    public Pattern Ground { get; init; } = Pattern.Sand(new(0xF6E6BC));

    public Skyline Reef { get; init; } = Skyline.Reef();

    public Seaweed Weed { get; init; } = new();

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new LandBackdrop(Ground, Reef) { Width = Width, BackZ = ReefZ });
        sceneObject.AddScaledPrefab(Weather.Specks);
        AddWeeds(sceneObject);
    }

    void AddWeeds(SceneObject sceneObject)
    {
        const float FirstClumpX = 3, MinClumpSpacing = 5, SpacingRange = 2;
        var random = new Random(3);
        for (float x = FirstClumpX - Width / 2; x < Width / 2; x += MinClumpSpacing + SpacingRange * random.NextSingle())
            AddClump(sceneObject, x, random);
    }

    /// <summary>Adds a clump of three plants in front of the reef.</summary>
    void AddClump(SceneObject sceneObject, float x, Random random)
    {
        const int PlantCount = 3;
        const float PlantSpacing = .8f;
        const float GameHalfWidth = 9;
        // The plants are smaller in the middle, so that they do not hide the game.
        float minScale = MathF.Abs(x) < GameHalfWidth ? .4f : .8f;
        for (int i = 0; i < PlantCount; i++)
        {
            Vector3 position = new(x + i * PlantSpacing, 0, ReefZ - 2 - 4 * random.NextSingle());
            float scale = minScale + .5f * random.NextSingle();
            sceneObject.AddScaledPrefab(Weed, position, scale);
        }
    }
}
