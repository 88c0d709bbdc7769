namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a sea floor with a reef behind it, swaying seaweed and drifting specks. The lighting preset of the scene adds the water, the
/// light shafts and the ripples.
/// </summary>
public sealed record SeaBackdrop : IPrefab
{
    public string Name => "Sea floor";

    public float Width { get; init; } = 80;

    /// <summary>Z coordinate at which the reef behind the sea floor begins.</summary>
    public float ReefZ { get; init; } = 14;

    public Pattern Ground { get; init; } = Pattern.Sand(new(0xF6E6BC));

    public Skyline Reef { get; init; } = Skyline.Reef();

    public Seaweed Weed { get; init; } = new();

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new LandBackdrop(Ground, Reef) { Width = Width, BackZ = ReefZ });
        sceneObject.AddScaledPrefab(Weather.Specks);
        var leaf = Weed.LeafModel;
        var random = new Random(3);
        // Add clumps of three plants. The plants are smaller in the middle, so that they do not hide the game.
        for (float x = 3 - Width / 2; x < Width / 2; x += 5 + 2 * random.NextSingle())
            for (int i = 0; i < 3; i++)
            {
                Vector3 position = new(x + i * .8f, 0, ReefZ - 2 - 4 * random.NextSingle());
                float scale = (MathF.Abs(x) < 9 ? .4f : .8f) + .5f * random.NextSingle();
                Seaweed.AddStem(sceneObject.AddChild(Weed.Name, position, scale: scale), leaf);
            }
    }
}
