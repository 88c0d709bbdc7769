namespace Mobbi.SchoolDays;

/// <summary>Builds the counting game's plinth and its spot markers.</summary>
static class CountingPlinth
{
    // Indices of the plinth's spots that are used in each round of the counting game, arranged symmetrically. Spots 0 to 4 are on the back
    // tier.
    static readonly int[][] spotIndicesByRound =
    [
        [2],
        [6, 7],
        [2, 6, 7],
        [1, 3, 6, 7],
        [1, 2, 3, 6, 7],
        [1, 3, 5, 6, 7, 8],
        [1, 2, 3, 5, 6, 7, 8],
        [0, 1, 3, 4, 5, 6, 7, 8],
        [0, 1, 2, 3, 4, 5, 6, 7, 8],
    ];

    /// <summary>Adds the two-tier plinth with nine spots for objects.</summary>
    public static void AddPlinth(this SubScene scene, CountingGame game, Vector3 position)
    {
        var plinth = scene.Add("Plinth", position);
        plinth.Transform.Sizing = Sizing.Toy;
        plinth.AddPart("Steps", CountingModels.Plinth);
        plinth.AddTouchArea(new Vector3(11.8f, CountingModels.BackTierHeight, 3), new(0, CountingModels.BackTierHeight / 2, 0));
        plinth.AddTapResponse(sound: "wood_knock");
        var backTier = scene.AddTier(plinth, spotCount: 5, CountingModels.BackTierHeight, z: .75f);
        var frontTier = scene.AddTier(plinth, spotCount: 4, CountingModels.FrontTierHeight, z: -.7f);
        AttachPoint[] spots = [.. backTier, .. frontTier];
        game.spotsByRound = [.. spotIndicesByRound.Select(indices => indices.Select(i => spots[i]).ToList())];
    }

    static List<AttachPoint> AddTier(this SubScene scene, SceneObject plinth, int spotCount, float height, float z)
    {
        const float SpotDistance = 2.3f;
        List<AttachPoint> spots = [];
        for (int i = 0; i < spotCount; i++)
        {
            float x = (i - (spotCount - 1) / 2f) * SpotDistance;
            spots.Add(scene.AddAttachPoint<AttachPoint>("Plinth attach point", new(x, height, z), yaw: 0, isSeat: false,
                parent: plinth.Transform));
        }
        return spots;
    }

    /// <summary>Adds the prefab of the ring that marks a free spot on the plinth.</summary>
    public static void AddSpotMarker(this SubScene scene, CountingGame game)
    {
        game.marker = SubScene.MakeTemplate(scene.Add("Mark"));
        game.marker.Transform.Sizing = Sizing.Toy;
        game.marker.AddRenderer(CountingModels.SpotMarker);
    }
}
