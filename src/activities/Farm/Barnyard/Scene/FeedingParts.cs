namespace Mobbi.Farm;

/// <summary>
/// Builds everything that the two kids need to feed the animals: food, a stump to put it on, a water bucket and spots to stand.
/// </summary>
static class FeedingParts
{
    /// <summary>Adds the controller for the two kids who feed and water the animals, with everything that they need.</summary>
    public static GM_Feeding AddFeeding(this SubScene scene)
    {
        var feeding = scene.Add<GM_Feeding>();
        scene.AddWalkingMarks(feeding);
        feeding.feedingDistance = 1.1f;
        feeding.feedingDurations = (Food: .5f, Water: 1.8f);
        feeding.foodPrefabs = [.. BarnFood.All.Select(food => FoodPrefab.Create(food.GetToyAfterBites, food.Skin, food.Pulp))];
        var stump = scene.Add(Toy.Stump(), new(-1.7f, 0, -2.3f));
        stump.AddTapResponse(sound: "sfx_wood_knock");
        feeding.foodSnapPegs = [stump.AddChild("Top", new(0, .84f, 0)).Add<BaseSnapPeg>()];
        scene.AddBucket(feeding);
        return feeding;
    }

    static void AddWalkingMarks(this SubScene scene, GM_Feeding feeding)
    {
        Transform left = scene.AddMarker("Left yard position", new(-3.3f, 0, -1.9f));
        Transform right = scene.AddMarker("Right yard position", new(4.1f, 0, -.7f));
        Transform foodkidStart = scene.AddMarker("Food kid start position", new(-10.5f, 0, -2), yaw: 90);
        Transform besideTractor = scene.AddMarker("Tractor-side position", new(-4.1f, 0, -1.6f));
        Transform waterkidStart = scene.AddMarker("Water kid start position", new(11, 0, -.5f), yaw: 270);
        Transform besideBale = scene.AddMarker("Bale-side position", new(4.6f, 0, -.9f));
        Transform betweenDoors = scene.AddMarker("Barn door position", new(-.9f, 0, -1.5f));
        feeding.foodkidMarks = new(foodkidStart, inviteToPlay: left, doneJob: [left, besideTractor]);
        feeding.waterkidMarks = new(waterkidStart, inviteToPlay: right, doneJob: [right, besideBale]);
        feeding.foodkidWanderingPoints = [left, right, betweenDoors];
    }

    static void AddBucket(this SubScene scene, GM_Feeding feeding)
    {
        var bucket = scene.Add(Toy.Bucket(Palette.Ocean), scale: 1.2f);
        bucket.Require<Collider>().IsEnabled = false;
        feeding.Bucket = bucket.Add<Item>();
        feeding.Bucket.holdInHandsRef = bucket.AddChild("Grip", new(0, .7f, -.3f)).Transform;
        feeding.Bucket.skinColor = Palette.Sky;
        feeding.Bucket.pulpColor = Palette.Sky;
        var water = SplashEffect.CreatePrefab(Palette.Sky, Palette.Milk, size: .35f);
        feeding.bucketSplash = scene.Add(water, new(0, 1, 0), scale: 2, parent: bucket.Transform).Require<SplashEffect>();
    }
}
