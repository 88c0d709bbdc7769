namespace Mobbi.MarketFair;

/// <summary>Builds vegetables that rise out of a raised bed in three stages. Gardeners can carry them away.</summary>
static class GrowingVegetable
{
    /// <summary>Returns the height of a vegetable's greens, plus a small margin.</summary>
    public static float GetGreensClearance(Vegetable vegetable)
    {
        const float TopMargin = .1f;
        return vegetable.GreensHeight + TopMargin;
    }

    /// <summary>
    /// Adds a vegetable to the garden, initially below the soil. It rises in three growth stages: first the greens, then the slices down to
    /// the face, and finally the rest.
    /// </summary>
    public static LEGCGrowable AddTo(MarketFairSubScene scene, Vegetable vegetable)
    {
        var sceneObject = scene.AddToyRoot(vegetable.Name, default, yaw: 180);
        var view = sceneObject.AddChild("Vegetable view");
        var (face, slices, greens) = vegetable.AddTo(view);
        sceneObject.AddTouchArea(new Vector3(2 * vegetable.MaxRadius, vegetable.TotalHeight, 2 * vegetable.MaxRadius),
            new(0, vegetable.TotalHeight / 2, 0));
        MarketFairSubScene.AddCarriedProp(sceneObject);
        return sceneObject.Add<LEGCGrowable>(growable =>
        {
            growable.viewParent = view.Transform;
            growable.expression = face;
            growable.musicId = vegetable.MusicName;
            growable.oneShotId = vegetable.TapSoundName;
            growable.highestPoint = view.AddChild("Top", new(0, vegetable.TotalHeight + GetGreensClearance(vegetable), 0)).Transform;
            growable.segments = CreateSegments(sceneObject, vegetable, greens, slices);
        });
    }

    /// <summary>
    /// Creates the three growth stages of a vegetable: first the greens, then the slices down to the face, and finally the rest.
    /// </summary>
    static List<LEGCGrowable.Segment> CreateSegments(SceneObject sceneObject, Vegetable vegetable, SceneObject greens, SceneObject[] slices)
    {
        int faceIndex = vegetable.FaceSliceIndex;
        float topHeight = GetGreensClearance(vegetable);
        float faceHeight = topHeight + (vegetable.SliceCount - faceIndex) * vegetable.SliceHeight;
        float fullHeight = topHeight + vegetable.TotalHeight;
        return
        [
            new([greens], AddStage(topHeight), VeggieExpression.Smiling),
            new([.. slices[faceIndex..]], AddStage(faceHeight), VeggieExpression.Surprised),
            new([.. slices[..faceIndex]], AddStage(fullHeight), VeggieExpression.Laughing),
        ];

        Transform AddStage(float height) => sceneObject.AddChild("Stage", new(0, height, 0)).Transform;
    }
}
